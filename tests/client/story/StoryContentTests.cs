using Kelm.ADV;
using Kelm.UseCase.Scenario;
using Tests.Home;
using Vintrel.ADV;

namespace Tests.Story;

/// <summary>The stories themselves, as they stand in the content folder.</summary>
public sealed class StoryContentTests
{
    /// <summary>Takes whatever a story asks of other screens, and does nothing.</summary>
    sealed class Elsewhere : IADVExternalScriptManager
    {
        public Task ExecuteAsync(ADVProvider provider, string scriptName, string? scriptData, CancellationToken token) => Task.CompletedTask;
    }

    [Fact]
    public void Whatever_a_story_names_is_there()
    {
        using var game = new HomeStage();
        game.Allow(""); // all errors are told below, with their places
        var finding = StorySlips.FindAsync();
        finding.RunToEnd().Wait();
        Assert.True(finding.Result.Count == 0, string.Join('\n', finding.Result));
    }

    [Fact]
    public void Every_story_can_be_played_through_each_of_its_choices()
    {
        using var game = new HomeStage();
        game.Allow(""); // all errors are told below, with their places
        var slips = new List<string>();
        Log.Written += Hear;
        foreach (var story in StorySlips.Stories)
        {
            var taken = new HashSet<((string?, int), int)>();
            while (Play(story, taken)) { }
        }
        Log.Written -= Hear;
        Assert.True(slips.Count == 0, string.Join('\n', slips.Distinct()));

        void Hear(LogEntry entry)
        {
            if (entry.Level != LogLevel.Info) slips.Add($"{ADVInstanceManager.Current?.Provider.LastCommand?.Place}: {entry.Message}");
        }
    }

    /// <summary>Takes what was not taken before, wherever it can. False when there was nothing new.</summary>
    static bool Play(string story, HashSet<((string?, int), int)> taken)
    {
        var master = ScenarioMaster.Table.All.FirstOrDefault(row => row.FileName == story) ?? new ScenarioMaster(story);
        var playing = new ADVScenarioPlayer().PlayAsync(new(master, [new Elsewhere(), new ScenarioFlagManager([])]));
        var isNew = false;
        var start = Time.Now;
        while (!playing.IsCompleted)
        {
            Assert.True(Time.Now - start < 1200, $"{story} does not come to an end at {ADVInstanceManager.Current?.Provider.LastCommand?.Place}");
            GameLoop.Step(1 / 60f);
            if (ADVInstanceManager.Current?.Provider is not { } provider) continue;
            if (provider.LastCommand is not ADVCommandSetSelect choice) provider.Status.SkipMode.Set(true);
            else if (((Component)provider.Get<IADVSelectionView>()!).GetComponentsBelow<ClickButton>().ToArray() is { Length: > 0 } buttons)
            {
                var next = Enumerable.Range(0, buttons.Length).FirstOrDefault(i => !taken.Contains((choice.Place, i)));
                isNew |= taken.Add((choice.Place, next));
                buttons[next].Click();
            }
        }
        return isNew && playing.IsCompletedSuccessfully;
    }
}
