using System.Reflection;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Tests;

public partial class ContentTests
{
    [Fact]
    public void Every_scene_template_and_table_is_sound()
    {
        GameLoop.Start();
        Folders.Content = Folders.FindAbove("built")!;
        Assembly.Load("client"); // its classes are named in the files
        // The layers of a film are there only while it is being made.
        var slips = SceneFiles.Check(Folders.FindAbove("content")!).Where(static slip => !(slip.File.StartsWith("films/") && slip.Text.Contains("\"Films/")))
            .ToArray();
        Assert.True(slips.Length == 0, string.Join('\n', slips));

        var resources = Path.Combine(Folders.Content, "resources");
        foreach (var figure in Directory.EnumerateFiles(resources, "*.skeleton", SearchOption.AllDirectories))
            Assert.NotEmpty(Resources.Load<SkeletonData>(Path.GetRelativePath(resources, figure))!.Motions);
    }

    /// <summary>So that one file holds the look.</summary>
    [Fact]
    public void Colours_of_the_style_are_called_by_their_names()
    {
        var content = Folders.FindAbove("content")!;
        var style = JsonNode.Parse(File.ReadAllText(Path.Combine(content, "interface/style.json")))!;
        var named = Hex().Matches($"{style["palette"]}{style["kings"]}").Select(static color => color.Value).ToHashSet(StringComparer.OrdinalIgnoreCase);
        var slips = from folder in new[] { "scenes", "templates" }
                    from file in Directory.EnumerateFiles(Path.Combine(content, folder), "*.xml", SearchOption.AllDirectories)
                    from color in Hex().Matches(File.ReadAllText(file))
                    where named.Contains(color.Value)
                    select $"{Path.GetRelativePath(content, file)}: {color.Value}";
        Assert.Empty(slips);
    }

    [GeneratedRegex("#[0-9A-Fa-f]{6}")]
    private static partial Regex Hex();
}
