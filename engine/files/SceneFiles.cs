using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Scenes, templates and tables that people write. Their format: content/scenes/guide.md.</summary>
public static class SceneFiles
{
    static readonly HashSet<string> s_beingRead = [];

    /// <summary>The top objects of a scene, in no scene yet. The file may lie in any folder of the scenes.</summary>
    internal static IReadOnlyList<SceneObject> Scene(string name)
    {
        var folder = Path.Combine(Folders.Content, "scenes");
        var file = (Directory.Exists(folder) ? Directory.EnumerateFiles(folder, name + ".xml", SearchOption.AllDirectories) : []).FirstOrDefault()
            ?? throw new FileNotFoundException($"There is no scene \"{name}\".");
        return Read(Path.GetRelativePath(Folders.Content, file).Replace('\\', '/'), File.ReadAllText(file));
    }

    internal static SceneObject? Template(AssetFile file) => Read(file.Path, file.Text) is [var top, ..] ? top : null;

    /// <summary>Makes the top objects of a file. Slips in it go to the log; only what is no XML at all fails.</summary>
    public static IReadOnlyList<SceneObject> Read(string name, string text)
    {
        var problems = new Problems(name);
        var tops = Read(problems, text, out _);
        foreach (var problem in problems.All) Log.Error(problem.ToString());
        return tops;
    }

    static IReadOnlyList<SceneObject> Read(Problems problems, string text, out FileReader reader)
    {
        reader = new(problems);
        if (!s_beingRead.Add(problems.File)) throw new FormatException($"{problems.File} uses itself.");
        try { return reader.Read(XDocument.Parse(text, LoadOptions.SetLineInfo).Root!); }
        catch (XmlException e) { throw new FormatException($"{problems.File}:{e.LineNumber}: {e.Message}", e); }
        finally { s_beingRead.Remove(problems.File); }
    }
}
