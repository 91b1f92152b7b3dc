using System.Text.RegularExpressions;

namespace Tests;

public sealed partial class FeatureNameTests
{
    /// <summary>The folders in which each feature has its own. Some templates have paths that the game's code is given.</summary>
    static readonly (string Tree, string[] Given)[] s_trees =
    [
        ("client/scenes", []), ("client/usecase", []), ("client/mock_server/local", []),
        ("content/scenes", []), ("content/templates", ["ADV", "Battle", "EventAsset", "GameGuide", "Popup", "UI"]),
        ("content/features", []), ("content/master", []), ("tests/client", ["bin", "obj"]), ("tests/walks", []),
    ];

    [GeneratedRegex("`([a-z_]+)`")]
    private static partial Regex Name();

    /// <summary>Whoever looks for a feature guesses its folder by the names that the guide lists.</summary>
    [Fact]
    public void A_feature_has_the_same_name_everywhere()
    {
        var guide = File.ReadAllText(Folders.FindAbove("client/README.md")!).Replace("\r", "");
        var names = Name().Matches(guide.Split("## One name everywhere\n")[1].Split("\n## ")[0]).Select(m => m.Groups[1].Value).ToHashSet();
        var folders = from tree in s_trees
                      from folder in Directory.GetDirectories(Folders.FindAbove(tree.Tree)!)
                      select (Path: $"{tree.Tree}/{Path.GetFileName(folder)}", Name: Path.GetFileName(folder), tree.Given);

        Assert.Empty(folders.Where(f => !names.Contains(f.Name) && !f.Given.Contains(f.Name)).Select(static f => f.Path));
        Assert.Empty(names.Except(folders.Select(static f => f.Name)));
    }
}
