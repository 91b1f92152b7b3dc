using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Kelm.WebView;

/// <summary>
/// Takes a page apart into its headings, paragraphs and so on, each with its text as labels read it. It must be well-formed:
/// every tag that is opened is closed.
/// </summary>
static partial class PageReader
{
    public static IEnumerable<(string Tag, string Text)> Read(string page)
    {
        var root = XElement.Parse(page, LoadOptions.PreserveWhitespace);
        return Blocks(root.Element("body") ?? root);
    }

    static IEnumerable<(string, string)> Blocks(XElement around)
    {
        foreach (var element in around.Elements())
            if (element.Name.LocalName is "div" or "section" or "ul" or "ol" or "dl")
                foreach (var block in Blocks(element)) yield return block;
            else yield return (element.Name.LocalName, Text(element).Trim());
    }

    static string Text(XElement element)
    {
        var text = new StringBuilder();
        foreach (var node in element.Nodes())
            if (node is XText words) text.Append(Gaps().Replace(words.Value, "").Replace("<", "<noparse><</noparse>"));
            else if (node is XElement inner)
                text.Append(inner.Name.LocalName switch
                {
                    "br" => "\n",
                    "a" => $"<link={inner.Attribute("href")?.Value}><color=dark.sky>{Text(inner)}</color></link>",
                    "strong" => $"<color=vermilion>{Text(inner)}</color>",
                    "small" => $"<size=80%>{Text(inner)}</size>",
                    "ruby" => $"<r={inner.Element("rt")?.Value}>{inner.Nodes().OfType<XText>().FirstOrDefault()?.Value}</r>",
                    _ => Text(inner),
                });
        return text.ToString();
    }

    /// <summary>Where the source goes on in a new line. Japanese has no blank there.</summary>
    [GeneratedRegex(@"\s*\n\s*")]
    private static partial Regex Gaps();
}
