/*
 * Splits an SVG file into complete SVG texts, one for each direct child of the root that has an
 * id. The constructor does all the work: it widens the frame by the margin, gathers the shared
 * definitions, and gives each group just those that it needs, which Collect finds. All the texts
 * have the same frame, so the pictures keep their places relative to each other.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Pack;

/// <summary>The groups of an SVG file, each as a picture of its own with what it refers to.</summary>
sealed partial class GroupedDrawing
{
    public GroupedDrawing(string file, int margin)
    {
        var root = Read(file);
        if (((string?)root.Attribute("viewBox"))?.Split(' ') is not { Length: 4 } box)
            throw new FormatException($"{file}:1: the drawing needs a viewBox of four numbers");
        // The margin is added on every side: the box 0 0 200 300 with a margin of 100 gets the
        // corner -100, -100 and the size 400 by 500. The four numbers must be whole, or int.Parse
        // throws.
        Corner = (int.Parse(box[0]) - margin, int.Parse(box[1]) - margin);
        var (width, height) = (int.Parse(box[2]) + 2 * margin, int.Parse(box[3]) + 2 * margin);
        var frame = $"""<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}" viewBox="{Corner.X} {Corner.Y} {width} {height}">""";

        // Ids must differ among the definitions, as ToDictionary throws on a repeated key.
        var shared = root.Elements().Where(static e => e.Name.LocalName == "defs").Elements()
            .ToDictionary(static e => (string?)e.Attribute("id") ?? "", TextOf);
        foreach (var group in root.Elements().Where(static e => e.Attribute("id") != null))
        {
            // A group hidden in the drawing, such as a face not shown, would otherwise come out
            // empty.
            group.Attribute("display")?.Remove();
            var text = TextOf(group);
            Dictionary<string, string> used = [];
            Collect(text, shared, used);
            Groups[(string)group.Attribute("id")!] = $"{frame}<defs>{string.Concat(used.Values)}</defs>{text}</svg>";
        }
    }

    public (int X, int Y) Corner { get; }
    public Dictionary<string, string> Groups { get; } = [];

    [GeneratedRegex(@"(?:url\(|href="")#([^)""]+)")]
    private static partial Regex Reference();

    static XElement Read(string file)
    {
        try { return XDocument.Parse(File.ReadAllText(file)).Root!; }
        catch (XmlException e) { throw new FormatException($"{file}:{e.LineNumber}: {e.Message}"); }
    }

    /// <summary>
    /// An element written alone repeats the SVG namespace; the frame around it declares that
    /// already.
    /// </summary>
    static string TextOf(XElement element) => element.ToString(SaveOptions.DisableFormatting).Replace(" xmlns=\"http://www.w3.org/2000/svg\"", "");

    /// <summary>What a text refers to, and what that refers to in turn.</summary>
    static void Collect(string text, Dictionary<string, string> shared, Dictionary<string, string> used)
    {
        foreach (Match match in Reference().Matches(text))
        {
            var id = match.Groups[1].Value;
            // TryAdd comes before the descent, so definitions that refer to each other in a circle
            // end it. If a group uses a and a uses b, both are collected; ids that are not among
            // the shared ones are passed over.
            if (shared.TryGetValue(id, out var found) && used.TryAdd(id, found)) Collect(found, shared, used);
        }
    }
}
