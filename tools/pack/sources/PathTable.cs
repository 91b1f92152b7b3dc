using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Pack;

/// <summary>Where the game finds a file. Resources are shipped beside the program, extra assets fetched as loose files; all else comes in
/// asset packages.</summary>
public enum Delivery { Resources, Packages, PackagesOneByOne, PackagesAtLogin, Extra }

/// <summary>One line of a path table: the game's path, the file it comes from, and what is done with it.</summary>
public sealed record PathLine(string Path, string Source, string[] Recipe, Delivery Delivery, string Folder, string Where);

/// <summary>
/// Reads a <c>paths.txt</c>. It lies beside the art of a folder and tells under which paths the game finds it:
/// <code>
/// in resources                       the lines below are shipped beside the program
/// in packages                        … are fetched when the game first asks for one, with all that lies in its folder
/// in packages one by one             … are fetched each alone: big things
/// in packages at login               … are fetched together at each login: little things only
/// in extra                           … are loose files, as those in the folder extra/
/// UI/*        pieces/*.svg           one line for many files: * stands for the same text all over the line
/// each cast.json cast with card      the indented lines below are repeated for each entry of that list that has a card;
///   CharaImage/{number:0000}  {id}.svg  cut 0 0 700 700     words in braces are its fields
/// </code>
/// </summary>
public static partial class PathTable
{
    [GeneratedRegex(@"\{([\w.-]+)(?::(0+))?\}")]
    private static partial Regex Field();

    public static IEnumerable<PathLine> Read(string table)
    {
        var folder = Path.GetDirectoryName(table)!;
        var delivery = Delivery.Packages;
        JsonElement[]? entries = null;
        foreach (var (index, text) in File.ReadLines(table).Index())
        {
            var where = $"{table}:{index + 1}";
            var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0][0] == '#') continue;
            if (words.Length == 1) throw new FormatException($"{where}: \"{words[0]}\" needs a source");
            if (!char.IsWhiteSpace(text[0])) entries = null;
            switch (words)
            {
                case ["in", .. var place]: delivery = DeliveryOf(string.Join(' ', place), where); break;
                case ["each", var file, var list, .. var wish]:
                    entries = [.. Find(JsonDocument.Parse(File.ReadAllBytes(Path.Combine(folder, file))).RootElement, list, where).EnumerateArray()
                        .Where(entry => wish is not ["with", var field] || entry.TryGetProperty(field, out _))];
                    break;
                default:
                    foreach (var filled in entries == null ? [words] : entries.Select(entry => Array.ConvertAll(words, word => Fill(word, entry, where))))
                        foreach (var line in FilesOf(filled, delivery, folder, where)) yield return line;
                    break;
            }
        }
    }

    static Delivery DeliveryOf(string place, string where) => place switch
    {
        "resources" => Delivery.Resources,
        "packages" => Delivery.Packages,
        "packages one by one" => Delivery.PackagesOneByOne,
        "packages at login" => Delivery.PackagesAtLogin,
        "extra" => Delivery.Extra,
        _ => throw new FormatException($"{where}: \"in {place}\" is no place"),
    };

    /// <summary>One line, or one for each file that its star stands for.</summary>
    static IEnumerable<PathLine> FilesOf(string[] words, Delivery delivery, string folder, string where)
    {
        foreach (var star in Stars(folder, words[1], where))
        {
            string[] named = [.. words.Select(word => word.Replace("*", star))];
            yield return new(named[0], Path.Combine(folder, named[1]), named[2..], delivery, folder, where);
        }
    }

    static string Fill(string word, JsonElement entry, string where) => Field().Replace(word, m =>
    {
        var value = Find(entry, m.Groups[1].Value, where);
        return m.Groups[2].Success ? value.GetInt64().ToString(m.Groups[2].Value, CultureInfo.InvariantCulture) : value.ToString();
    });

    static JsonElement Find(JsonElement entry, string path, string where)
    {
        foreach (var name in path.Split('.'))
            if (!entry.TryGetProperty(name, out entry)) throw new FormatException($"{where}: there is no \"{path}\"");
        return entry;
    }

    /// <summary>What the star in a source stands for, once for each file that fits.</summary>
    static string[] Stars(string folder, string source, string where)
    {
        if (Scores.Makes(source) && !File.Exists(Path.Combine(folder, source))) return ["*"]; // the scores know what they have
        if (!source.Contains('*')) return File.Exists(Path.Combine(folder, source)) ? [""] : throw new FormatException($"{where}: there is no file {source}");
        var name = Path.GetFileName(source);
        var (before, after) = (name[..name.IndexOf('*')], name[(name.IndexOf('*') + 1)..]);
        var files = Directory.GetFiles(Path.Combine(folder, Path.GetDirectoryName(source)!), name).Order(StringComparer.Ordinal).ToArray();
        if (files.Length == 0) throw new FormatException($"{where}: no file is called {source}");
        return [.. files.Select(f => Path.GetFileName(f)[before.Length..^after.Length])];
    }
}
