/*
 * Looks for links in the guides that lead to no file or folder, and lists each with its guide.
 */
using System.Text.RegularExpressions;

namespace Tests;

public sealed partial class GuideTests
{
    /// <summary>
    /// Matches only targets without a colon or #, so web addresses and links to headings are left
    /// out.
    /// </summary>
    [GeneratedRegex(@"\]\(([^)#:]+)\)")]
    private static partial Regex Link();

    /// <summary>Files move, and who reads a guide for the first time has nothing else to go by.</summary>
    [Fact]
    public void What_a_guide_links_to_is_there()
    {
        var top = Path.GetDirectoryName(Folders.FindAbove("game.slnx"))!;
        string[] guides =
        [
            Path.Combine(top, "README.md"), Path.Combine(top, "client/README.md"),
            .. Directory.EnumerateFiles(Path.Combine(top, "content"), "*.md", SearchOption.AllDirectories),
        ];
        // A link counts from the folder of its own guide, not from the top.
        var lost = from guide in guides
                   from link in Link().Matches(File.ReadAllText(guide))
                   where !Path.Exists(Path.Combine(Path.GetDirectoryName(guide)!, link.Groups[1].Value))
                   select $"{Path.GetRelativePath(top, guide)}: {link.Groups[1].Value}";
        Assert.Empty(lost);
    }
}
