namespace App;

/// <summary>
/// A popup has nothing to show until somebody opens it with a text, a card or a price. So it is seen in its scene of samples, or at the
/// end of the shortest walk that opens it; until there is one, as it stands in its file.
/// </summary>
static class WayToPopup
{
    /// <summary>The walk that ends with the popup open; null for anything else.</summary>
    public static string? Find(string template)
    {
        var name = Path.GetFileName(template);
        if (!File.Exists(Path.Combine(Folders.Content, "templates/Popup/Content", name + ".xml"))) return null;
        if (SceneFiles.Find(name) != null)
            return $"player ready · begin {name} · wait 1";
        return Shortest(name) ?? $"player ready · begin Popup/Content/{name} · wait 1";
    }

    static string? Shortest(string name)
    {
        if (Folders.FindAbove("tests/walks") is not { } walks) return null;
        return (from file in Directory.EnumerateFiles(walks, "*.txt", SearchOption.AllDirectories)
                let lines = File.ReadAllLines(file)
                let end = Array.IndexOf(lines, "popup " + name)
                where end >= 0
                let way = lines[..(end + 1)].Select(static line => Is(line, "shot") ? "wait 1" : line).ToArray()
                where !way.Contains("restart")
                orderby way.Count(static line => Is(line, "win")), way.Length
                select string.Join('\n', way)).FirstOrDefault();
    }

    static bool Is(string line, string command) => line.Split(' ')[0] == command;
}
