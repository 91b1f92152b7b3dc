using Tests.Home;

namespace Tests.Story;

/// <summary>The stories themselves, as they stand in the content folder.</summary>
public sealed class StoryContentTests
{
    [Fact]
    public void Whatever_a_story_names_is_there()
    {
        using var game = new HomeStage();
        var finding = StorySlips.FindAsync();
        finding.RunToEnd().Wait();
        Assert.True(finding.Result.Count == 0, string.Join('\n', finding.Result));
    }
}
