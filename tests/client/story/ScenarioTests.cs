/*
 * Plays scenarios through the use cases for playing and for forced playing, and checks what they
 * leave behind: flag values, the record sent to the server and the forced stories still waiting.
 * The constructor loads two flags and five stories, then logs in. The Tell delegate of _stories
 * acts as the content of a story and is given its variables, while Played lists the stories in
 * their order. Requests gather in _device.Calls, so tests clear it before the part they want to
 * look at.
 */
using Kelm.ADV;
using Kelm.Core.Reboot;
using Kelm.Core.Utils;
using Kelm.Repository;
using Kelm.UseCase;
using Kelm.UseCase.Scenario;
using Vintrel.ADV;
using static Tests.Master.MasterRows;
using static Tests.PlayedDevice;

namespace Tests;

public sealed class ScenarioTests : IDisposable
{
    readonly PlayedDevice _device = new();
    readonly Stories _stories = new();
    readonly Stored _stored = new();

    public ScenarioTests()
    {
        // Flag 4 starts at 1 and is the one the stories change. Flag 5 has the timing value 5,
        // which the daily cases below meet as the hour 05:00.
        Rules.Load(
            Row<ScenarioFlagMaster>(new { Id = 4, Label = "約束", DefaultValue = 1 }),
            Row<ScenarioFlagMaster>(new { Id = 5, Label = "挨拶", ResetType = 1, ResetTimingValue = 5 }),
            Story(1, ScenarioCategory.StoryMain), Story(2, ScenarioCategory.Tutorial), Story(3), Story(4), Story(5));
        LogIn();
    }

    public void Dispose()
    {
        _stories.Dispose();
        _device.Dispose();
    }

    static ScenarioMaster Story(uint id, ScenarioCategory category = ScenarioCategory.Other) =>
        Row<ScenarioMaster>(new { ScenarioId = id, FileName = $"story{id}", Category = category });

    static void Play(uint id) => GameLoop.Run(ScenarioPlayUseCaseFactory.Create(ScenarioMaster.Get(id)).PlayAsync());

    /// <summary>
    /// The day turns at 05:00, not at midnight: 04:59:59 to 05:00:00 crosses it after one second,
    /// while 05:00 to 04:30 of the next morning is still the same day. In the last case the flag
    /// was written a year after "now", and that counts as forgotten too.
    /// </summary>
    [Theory]
    [InlineData("2024-04-10 04:59:59", "2024-04-10 05:00:00", true)]
    [InlineData("2024-04-10 05:00:00", "2024-04-10 23:00:00", false)]
    [InlineData("2024-04-10 05:00:00", "2024-04-11 04:30:00", false)]
    [InlineData("2024-04-10 05:00:00", "2024-04-11 05:00:00", true)]
    [InlineData("2025-04-10 05:00:00", "2024-04-10 05:00:00", true)]
    public void A_daily_flag_is_forgotten_at_its_hour(string written, string now, bool isReset) => Assert.Equal(isReset, ScenarioFlagManager.IsReset(
        new() { UpdateAt = TimeUtility.ToUnixTime(DateTime.Parse(written)) }, ScenarioFlagMaster.Get(5), TimeUtility.ToUnixTime(DateTime.Parse(now))));

    [Fact]
    public void What_a_story_changes_is_there_in_the_next_one_and_after_the_next_login()
    {
        _stories.Tell = (_, variables) =>
        {
            Assert.Equal("1", variables.GetVariableValue("約束"));
            variables.SetVariableValue("約束", "-7");
            // The story lasts 90 seconds so that the test can tell its beginning from its end: the
            // ReadTime sent must equal the time taken before Play.
            return Wait.Seconds(90);
        };
        var begun = TimeUtility.UnixTimeNow;
        Play(1);
        // Single also checks that the reading was sent exactly once.
        var sent = _device.Calls.OfType<Api.Scenario.Record.Read.Request>().Single();
        Assert.Equal((1u, begun), (sent.ScenarioId, sent.ReadTime));
        Assert.Equal((4u, -7), (Assert.Single(sent.UpdateFlags).FlagId, sent.UpdateFlags[0].Value));

        // The -7 has to survive a restart and a new login before story 2 reads it.
        _device.Restart();
        LogIn();
        var seen = "";
        _stories.Tell = (_, variables) =>
        {
            seen = variables.GetVariableValue("約束");
            return Task.CompletedTask;
        };
        // Drops what the login has sent, so that only story 2 counts below.
        _device.Calls.Clear();
        // Story 2 belongs to the tutorial, and playing it sends no record.
        Play(2);
        Assert.Equal("-7", seen);
        Assert.Empty(_device.Calls);
    }

    [Fact]
    public void A_story_broken_off_by_a_return_to_the_title_was_not_read()
    {
        _device.Calls.Clear();
        var result = ADVPlayResult.Unknown;
        _stories.Tell = static (_, variables) =>
        {
            variables.SetVariableValue("約束", "2");
            return Task.CompletedTask;
        };
        // The story is played inside the delegate given to the reboot handler, so it falls
        // together with the reboot and ends as Canceled.
        RebootApplicationHandler.Initialize(async _ => result = await ScenarioPlayUseCaseFactory.Create(ScenarioMaster.Get(1)).PlayAsync());
        RebootApplicationHandler.Reboot();
        // The handler is static and outlives this test, so it is given a delegate that does
        // nothing.
        RebootApplicationHandler.Initialize(static _ => Task.CompletedTask);
        Assert.Equal(ADVPlayResult.Canceled, result);
        // A canceled story sends neither its reading nor the flag it sets.
        Assert.Empty(_device.Calls);
    }

    [Fact]
    public void Forced_stories_play_while_the_screen_loads_then_over_it()
    {
        void Force(uint story, ScenarioForcePlayType type, string scene = "MyPage") =>
            _stored.Forced.Update(new() { ScenarioId = story, PlayType = (uint)type, TargetScene = scene });
        // Stored in an order unlike the one expected: the type decides when a story plays, and the
        // two of type LoadingStart keep their order, 3 before 4. Story 2 waits for another screen
        // and must be left alone.
        Force(1, ScenarioForcePlayType.OnOpenFinished);
        Force(2, ScenarioForcePlayType.LoadingStart, "Gacha");
        Force(3, ScenarioForcePlayType.LoadingStart);
        Force(4, ScenarioForcePlayType.LoadingStart);
        Force(5, ScenarioForcePlayType.LoadingWait);

        using var forced = ScenarioForcePlayUseCaseFactory.Create("MyPage");
        // Returns once story 5, the one to wait for, is over; story 3 has begun by then and is
        // still playing.
        GameLoop.Run(forced.OnLoadAsync());
        Assert.Equal(["story5", "story3"], _stories.Played);
        Assert.True(_stories.IsPlaying);
        GameLoop.Run(forced.OnSceneOpenFinishedAsync());
        // A story leaves the repository when it has been played. One entry left means that the
        // four of MyPage are through and only the one for Gacha remains.
        GameLoop.Run(Wait.Until(() => _stored.Forced.Count() == 1));
        Assert.Equal(["story5", "story3", "story4", "story1"], _stories.Played);
    }

    [Fact]
    public void The_screen_opens_though_a_forced_story_fails_at_its_beginning()
    {
        _stored.Forced.Update(new() { ScenarioId = 3, PlayType = (uint)ScenarioForcePlayType.LoadingStart, TargetScene = "MyPage" });
        _stories.Tell = static (_, _) => throw new InvalidDataException("broken story");
        var reported = new List<string>();
        // The failure must not come out of the two calls below, or the screen would not open. It
        // is reported here instead.
        Forgotten.Failed += failure => reported.Add(failure.Message);
        using var forced = ScenarioForcePlayUseCaseFactory.Create("MyPage");
        GameLoop.Run(forced.OnLoadAsync());
        GameLoop.Run(forced.OnSceneOpenFinishedAsync());
        Assert.Equal(["broken story"], reported);
        // A story that failed stays stored.
        Assert.NotEmpty(_stored.Forced.GetAll());
    }

    sealed class Stored : UseCaseBase
    {
        /// <summary>
        /// Nothing here assigns it: UseCaseBase fills it by the attribute, and null! only satisfies
        /// the null check.
        /// </summary>
        [Repository] public readonly IScenarioForcePlayDataRepository Forced = null!;
    }
}
