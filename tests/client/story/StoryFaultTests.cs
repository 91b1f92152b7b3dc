/*
 * Plays a story that can't be played, because its script is broken or its content folder is
 * missing, and checks that the player is told once and that nothing stays open. The test class is
 * itself the asset loader: its constructor hooks GetLoader into ADVScenarioPlayer, and LoadAsync
 * answers for fault.txt with _script and passes other paths on. Dispose takes the hook out again,
 * since the event is static and would outlive the test.
 */
using Kelm.ADV;
using Kelm.UseCase.Scenario;
using MockServer.Database;
using Vintrel.ADV;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class StoryFaultTests : IDisposable, IADVAssetLoader
{
    readonly HomeStage _game = new();
    string? _script;

    public StoryFaultTests() => ADVScenarioPlayer.AssetLoaderGetter += GetLoader;

    public void Dispose()
    {
        ADVScenarioPlayer.AssetLoaderGetter -= GetLoader;
        _game.Dispose();
    }

    IADVAssetLoader GetLoader() => this;

    /// <summary>
    /// A null _script, or a T other than string, gives a null asset, which is how the first case
    /// plays a missing file.
    /// </summary>
    public Task<T?> LoadAsync<T>(string path) where T : class =>
        path.EndsWith("fault.txt") ? Task.FromResult(_script as T) : ADVAssetLoaderWrapper.Instance.LoadAsync<T>(path);

    [Theory]
    [InlineData(null)]
    [InlineData("{ Main\n［@SetParam：答え］\n}")]
    [InlineData("{ Main\n［@SetParam：答え=\"はい\"］\n［話者：カガリ］\nはじめ\n［@SetParam：答え+1］\n}")]
    public void Who_meets_a_broken_story_is_led_to_the_title_once_and_has_read_it_when_it_is_due_again(string? script)
    {
        _script = script;
        _game.Allow("");
        var story = ScenarioPlayUseCaseFactory.Create(Row<ScenarioMaster>(new { ScenarioId = 901, FileName = "fault", Category = ScenarioCategory.Other }));
        var play = story.PlayAsync();
        play.Forget();
        while (!play.IsCompleted)
        {
            if (ADVInstanceManager.Current?.Provider.Status is { } status) status.SkipMode.Set(true);
            GameLoop.Step(1 / 60f);
        }
        Assert.Equal(["シナリオ再生中にエラーが発生しました。タイトルに戻ります。"], _game.Reboots);
        Assert.Null(MockDatabaseScenarioRecord.Instance.FindByKey(901));
        Assert.Null(ADVInstanceManager.Current);
        Assert.False(Vintrel.Input.InputBlockController.IsBlocking);

        // The same broken script again: now it counts as finished and gets its record, and Reboots
        // still holds one entry, so the story can't send the player to the title for ever.
        Assert.Equal(ADVPlayResult.Finish, story.PlayAsync().RunToEnd().Result);
        Assert.Single(_game.Reboots);
        Assert.NotNull(MockDatabaseScenarioRecord.Instance.FindByKey(901));
    }

    [Fact]
    public void A_damaged_stage_fails_like_the_story_on_it()
    {
        _game.Allow("");
        var content = Folders.Content;
        // Folders.Content is static, so the finally block must restore it or later tests would
        // look in a folder that isn't there.
        Folders.Content = Path.Combine(content, "nothing");
        try
        {
            var play = new ADVScenarioPlayer().PlayAsync(new(new ScenarioMaster("fault"), []));
            play.Forget();
            play.RunToEnd();
        }
        finally { Folders.Content = content; }
        Assert.Equal([(string)ADVScenarioPlayerStrings.NoticeErrorToTitle], _game.Reboots);
        Assert.Contains("fault", ADVScenarioPlayer.Failed);
    }
}
