/*
 * Moves time on by hand and reads from the labels what the caution sign and the mission notice
 * tell. The missions reach the notice through updates of the repository, not through a call to the
 * view. The steps of the mission test build on one another, since its missions, the tutorial
 * progress and the stopped time scale carry over from step to step.
 */
using Kelm.Presentation;
using Kelm.Repository;
using Kelm.UseCase;
using Kelm.UseCase.Tutorial;
using Kelm.UseCase.UserData;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class SignTests : IDisposable
{
    readonly FrameStage _stage = new();

    public void Dispose() => _stage.Dispose();

    T Find<T>() where T : Component => _stage.Modules.Object.GetComponentBelow<T>(inactiveToo: true)!;

    sealed class Stored : UseCaseBase
    {
        [Repository] public readonly IMissionUpdateDataRepository Missions = null!;
    }

    [Fact]
    public void A_new_caution_takes_the_place_of_the_old_one_and_stays_its_whole_time()
    {
        GlobalUIHelper.ShowCaution("足りません");
        FrameStage.Run(1.5f);
        GlobalUIHelper.ShowCaution("開けません");
        // 2.4 seconds after the first caution but 0.9 after the second: full opacity here means
        // that the first one's time no longer counts. At 2.1 seconds of its own the second is
        // gone.
        FrameStage.Run(0.9f);
        var caution = Find<GlobalCautionView>();
        Assert.Equal("開けません", caution.Object.GetComponentBelow<RichLabel>()!.Text);
        Assert.Equal(1, caution.GetComponent<CanvasGroup>()!.Alpha);
        FrameStage.Run(1.2f);
        Assert.False(caution.Object.IsOn);
    }

    [Fact]
    public void Achieved_missions_are_told_together_and_only_while_their_reward_waits()
    {
        Load([
            .. new[] { 1, 2, 3 }.Select(i => Row<MissionMaster>(new { MissionId = i, MissionConditionId = i })),
            .. new[] { 1, 2, 3 }.Select(i => Row<MissionConditionMaster>(new { MissionConditionId = i, Description = $"任務{i}" })),
        ]);
        var missions = new Stored().Missions;
        void Achieve(uint id, MissionStatus status = MissionStatus.ClearNotReceived) =>
            missions.Update(new() { MissionMasterId = id, MissionType = MissionType.NormalMission, MissionStatus = status, AddProgress = 1 });
        var notice = Find<GlobalUIMissionNoticeView>();
        // Being active is not enough: a notice that is transparent, or has slid out to the left,
        // counts as telling nothing.
        string Told() => notice.Object.IsActive && notice.GetComponent<CanvasGroup>()!.Alpha > 0 && notice.Rect.AnchoredPosition.X > -1
            ? string.Join(' ', notice.GetComponentsBelow<RichLabel>().Select(static label => label.Text))
            : "";

        // With scaled time standing still, the notice has to come and go by unscaled time.
        Time.Scale = 0;
        var player = UserDataUseCaseFactory.Create().Get();
        // Mission 2 is achieved one step before the tutorial's end and must not be told later,
        // when the tutorial is over. Mission 1 is merely being played, so it gives no notice
        // either.
        player.InternalUpdateTutorialProgress(TutorialProgressInteractor.TutorialFinishedProgress - 1);
        Achieve(2);
        player.InternalUpdateTutorialProgress(TutorialProgressInteractor.TutorialFinishedProgress);
        Achieve(1, MissionStatus.Playing);
        FrameStage.Run(1);
        Assert.Equal("", Told());

        Achieve(1);
        FrameStage.Run(1);
        Assert.Equal("任務達成！ 任務1", Told());
        Achieve(2);
        Achieve(3);
        FrameStage.Run(3);
        // Missions 2 and 3 came while 1 was on show, so they share the next notice: a count of
        // two, the first one's text, and "ほか" for the rest.
        Assert.Equal("任務2件達成！ 任務2 ほか", Told());
        Achieve(1);
        // The row goes before its notice has had a turn, so there is no reward left to tell of.
        missions.Remove((1, MissionType.NormalMission));
        FrameStage.Run(3);
        Assert.Equal("", Told());

        Achieve(1);
        FrameStage.Run(1);
        // Holding back also takes away the notice on show. Mission 1 had been told for just a
        // second, so it comes back together with mission 2.
        var show = notice.HoldBack();
        Achieve(2);
        FrameStage.Run(1);
        Assert.Equal("", Told());
        show.Dispose();
        FrameStage.Run(1);
        Assert.Equal("任務2件達成！ 任務1 ほか", Told());
        notice.HoldBackAsync(2).Forget();
        FrameStage.Run(1);
        Assert.Equal("", Told());
        FrameStage.Run(2);
        Assert.Equal("任務2件達成！ 任務1 ほか", Told());
        // Unlike holding back, this gives the notice up: missions 1 and 2 don't return in the
        // second that follows.
        notice.Drop();
        FrameStage.Run(1);
        Assert.Equal("", Told());
    }
}
