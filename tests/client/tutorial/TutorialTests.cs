using Kelm.Core.Reboot;
using Kelm.UseCase;
using Kelm.UseCase.Tutorial;
using Kelm.UseCase.UserData;
using static Tests.Master.MasterRows;
using static Tests.PlayedDevice;

namespace Tests;

public sealed class TutorialTests : IDisposable
{
    readonly PlayedDevice _device = new();
    readonly Stories _stories = new();
    readonly List<string> _seen = [];
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();

    public TutorialTests()
    {
        // No row has progress 150, the value sent after the first step. The row of 100 carries on
        // from there, which is why 9998 is the next number sent, and then 9999.
        Rules.Load(
            Row<ScenarioMaster>(new { ScenarioId = 1, FileName = "opening" }), Row<TutorialQuestStageMaster>(new { Id = 7 }),
            Row<TutorialProgressMaster>(new { Progress = 0, NextProgress = 150, ScenarioId = 1, QuestStageId = 7, ScenarioFileNameForSkip = "short" }),
            Row<TutorialProgressMaster>(new { Progress = 100, NextProgress = 9998 }),
            Row<TutorialProgressMaster>(new { Progress = 9998, NextProgress = 9999 }));
        // The battle takes three frames, so the tutorial has to wait for it and cannot run through
        // in one go.
        TutorialSettings.PlayQuestAsync = stage =>
        {
            _seen.Add($"quest{stage.Id}");
            return Wait.Frames(3);
        };
        TutorialSettings.OnTutorialFinished = () => _seen.Add("home");
        LogIn();
    }

    /// <summary>
    /// The hooks are static and would reach into the next test, so they are cleared before the
    /// objects of this one go, in the reverse order of their making.
    /// </summary>
    public void Dispose()
    {
        (TutorialSettings.PlayQuestAsync, TutorialSettings.OnTutorialFinished) = (null, null);
        _useCases.Dispose();
        _stories.Dispose();
        _device.Dispose();
    }

    static bool Start() => TutorialControlUseCaseFactory.Create().Start();

    /// <summary>
    /// Evaluated anew at each use, so it includes calls made since the last look.
    /// </summary>
    IEnumerable<uint> SentProgress => _device.Calls.OfType<Api.Tutorial.Status.Request>().Select(call => call.Progress);

    [Fact]
    public void A_new_player_comes_home_by_way_of_story_and_battle_and_can_leave_both_out_the_next_time()
    {
        Assert.True(Start());
        GameLoop.Run(Wait.Until(() => _seen.Contains("home")));
        Assert.Equal(["opening"], _stories.Played);
        Assert.Equal(["quest7", "home"], _seen);
        Assert.Equal([150u, 9998, 9999], SentProgress);
        Assert.False(Start());

        // Deleting the user and logging in again gives a player with progress 0, for whom the
        // tutorial can start once more.
        GameLoop.Run(new Api.User.Delete.Request().ConnectAsync());
        LogIn();
        Assert.Equal(0u, UserDataUseCaseFactory.Create().Get().TutorialProgress);
        Assert.True(Start());
        // Agreeing to the popup plays the short scenario in place of the opening and leaves out
        // the battle, so quest7 stays in the list only once.
        PopupStage.Tap("OK");
        GameLoop.Run(Wait.Until(() => _seen.Count(seen => seen == "home") == 2));
        Assert.Equal(["opening", "short"], _stories.Played);
        Assert.Equal(["quest7", "home", "home"], _seen);
    }

    [Fact]
    public void A_battle_that_fails_leads_back_to_the_title()
    {
        var isBack = false;
        RebootApplicationHandler.OnReboot += () => isBack = true;
        var reported = new List<string>();
        Forgotten.Failed += failure => reported.Add(failure.Message);
        TutorialSettings.PlayQuestAsync = static _ => Task.FromException(new IOException("no battle"));
        // The failure does not come out of Start. It arrives through Forgotten.Failed, and the
        // progress is not sent because the step was not finished.
        Start();
        GameLoop.Run(Wait.Until(() => isBack));
        Assert.Equal(["no battle"], reported);
        Assert.Empty(SentProgress);
    }
}
