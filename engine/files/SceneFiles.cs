using System.Text;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Scenes, templates and tables that people write. Their format: content/scenes/guide.md.</summary>
public static partial class SceneFiles
{
    const int DeepestElement = 200;

    static readonly HashSet<string> s_beingRead = [];

    /// <summary>The top objects of a scene, in no scene yet.</summary>
    internal static IReadOnlyList<SceneObject> Scene(string name)
    {
        if (name.EndsWith(".xml", StringComparison.Ordinal)) return Read(name, File.ReadAllText(name));
        var file = Find(name) ?? throw new FileNotFoundException($"There is no scene \"{name}\".");
        return Read(Path.GetRelativePath(Folders.Content, file).Replace('\\', '/'), File.ReadAllText(file));
    }

    /// <summary>The same for the pictures and sounds that a scene needs, beside the frames. Together with its objects they would hold the game.</summary>
    internal static Task LoadPartsAsync(string name) => Find(name) is { } file ? LoadPartsOfAsync(File.ReadAllText(file)) : Task.CompletedTask;

    /// <summary>Reads the pictures and sounds that a file names, and those of the templates in it.</summary>
    internal static async Task LoadPartsOfAsync(string text)
    {
        var parts = await Wait.Work(() =>
        {
            var found = new Dictionary<string, Type?>();
            FindParts(text, found);
            return found;
        });
        await Wait.All(parts.Where(static part => part.Value != null).Select(static part => Resources.LoadAsync(part.Key, part.Value!)));
    }

    static void FindParts(string text, Dictionary<string, Type?> found)
    {
        foreach (var path in AssetPath().Matches(text).Select(static match => match.Value))
        {
            if (!found.TryAdd(path, null)) continue;
            if (Resources.ReadText(path + ".xml") is { } template) FindParts(template, found);
            else found[path] = Resources.BigPartAt(path);
        }
    }

    [GeneratedRegex("""(?<=[" ])[\w-]+(?:/[\w-]+)+(?=[" ])""")]
    private static partial Regex AssetPath();

    /// <summary>The file of a scene, or null: it may lie in any folder of the scenes. One from elsewhere is named by its path.</summary>
    public static string? Find(string name)
    {
        if (name.EndsWith(".xml", StringComparison.Ordinal)) return name;
        var folder = Path.Combine(Folders.Content, "scenes");
        if (name.Contains('/') || !Directory.Exists(folder)) return null; // a path would be looked for, and missed with a failure
        return Directory.EnumerateFiles(folder, name + ".xml", SearchOption.AllDirectories).FirstOrDefault();
    }

    internal static SceneObject? Template(AssetFile file) => Read(file.Origin, file.Text) is [var top, ..] ? top : null;

    internal static DataAsset? Data(AssetFile file)
    {
        var problems = new Problems(file.Origin);
        var data = ReadData(problems, Parse(problems, file.Text));
        Report(problems);
        return data;
    }

    /// <summary>Makes the top objects of a file. Slips in it go to the log; only what is no XML at all fails.</summary>
    public static IReadOnlyList<SceneObject> Read(string name, string text)
    {
        var problems = new Problems(name);
        var tops = ReadObjects(problems, Parse(problems, text), isCheck: false);
        Report(problems);
        return tops;
    }

    /// <summary>
    /// Reads every scene, template and table below a folder and tells what is wrong in them; also which references stay empty
    /// although the code counts on them.
    /// </summary>
    public static IReadOnlyList<Problem> Check(string folder)
    {
        var found = new List<Problem>();
        Dictionary<string, string> scenes = new(StringComparer.OrdinalIgnoreCase); // as some systems take them
        foreach (var file in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var problems = new Problems(Path.GetRelativePath(folder, file).Replace('\\', '/'));
            if (problems.File.StartsWith("scenes/") && !scenes.TryAdd(Path.GetFileName(file), problems.File))
                found.Add(new(problems.File, 1, $"{scenes[Path.GetFileName(file)]} is a scene of the same name."));
            try
            {
                var root = Parse(problems, File.ReadAllText(file));
                if (root.Name.LocalName is "Scene" or "Object" or "Use") ReadObjects(problems, root, isCheck: true);
                else ReadData(problems, root);
            }
            catch (FormatException e)
            {
                found.Add(e.InnerException is XmlException xml ? new(problems.File, xml.LineNumber, xml.Message) : new(problems.File, 1, e.Message));
            }
            found.AddRange(problems.All);
        }
        return found;
    }

    static IReadOnlyList<SceneObject> ReadObjects(Problems problems, XElement root, bool isCheck)
    {
        if (!s_beingRead.Add(problems.File)) throw new FormatException("The template uses itself.");
        try { return new FileReader(problems).Read(root, isCheck); }
        finally { s_beingRead.Remove(problems.File); }
    }

    static DataAsset? ReadData(Problems problems, XElement root) => (DataAsset?)new FieldReader(problems).ReadEntry(typeof(DataAsset), root, null);

    static XElement Parse(Problems problems, string text)
    {
        try
        {
            // This reader, unlike others, keeps a line break in a text.
            using var reader = new XmlTextReader(new StringReader(AllowTagsInTexts(text)))
            {
                WhitespaceHandling = WhitespaceHandling.None, DtdProcessing = DtdProcessing.Prohibit,
            };
            var root = XDocument.Load(reader, LoadOptions.SetLineInfo).Root!;
            CheckDepth(problems, root);
            return root;
        }
        catch (XmlException e) { throw new FormatException($"{problems.File}:{e.LineNumber}: {e.Message}", e); }
    }

    /// <summary>Whoever reads the file goes down into it call by call.</summary>
    static void CheckDepth(Problems problems, XElement root)
    {
        var depth = 0;
        for (XNode? at = root; at != null;)
        {
            if (at is XElement { FirstNode: { } inner })
            {
                if (++depth > DeepestElement)
                    throw new FormatException($"{problems.File}:{((IXmlLineInfo)at).LineNumber}: More than {DeepestElement} elements lie in each other.");
                at = inner;
                continue;
            }
            for (; at != root && at!.NextNode == null; depth--) at = at.Parent!;
            at = at == root ? null : at.NextNode;
        }
    }

    /// <summary>Texts of labels hold tags like &lt;ruby=…&gt;. XML wants their "&lt;" written as "&amp;lt;"; people don't.</summary>
    static string AllowTagsInTexts(string text)
    {
        var result = new StringBuilder(text.Length);
        var quote = '\0';
        var isInElement = false;
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (quote != 0)
            {
                if (c == quote) quote = '\0';
                else if (c == '<')
                {
                    result.Append("&lt;");
                    continue;
                }
            }
            else if (string.CompareOrdinal(text, i, "<!--", 0, 4) == 0 && text.IndexOf("-->", i, StringComparison.Ordinal) is > 0 and var end)
            {
                result.Append(text, i, end - i);
                i = end - 1;
                continue;
            }
            else if (c is '<' or '>') isInElement = c == '<';
            else if (isInElement && c is '"' or '\'') quote = c;
            result.Append(c);
        }
        return result.ToString();
    }

    static void Report(Problems problems)
    {
        foreach (var problem in problems.All) Log.Error(problem.ToString());
    }
}
