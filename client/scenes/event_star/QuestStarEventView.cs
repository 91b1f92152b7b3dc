/*
 * Lays out the event screen: logo, missions, stages, star rewards and the button to the bosses.
 * InitializeAsync fills each part from the view model and passes taps back to its subjects. The
 * boss button is the exception: Challenge first checks stars and time, and only then raises
 * OnChallenge, to which the presenter listens. Its text shows either the missing stars or the time
 * left.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.Scene.Event;
using Kelm.Scene.Event.View;
using Kelm.Scene.QuestStarEvent.ViewModel;
using Kelm.UIParts.Badge;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.QuestStarEvent.View;

/// <summary>The stages of the event under its stars, and the way to its bosses.</summary>
public sealed class QuestStarEventView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly Image _logoImage = null!;
    readonly SceneObject _eventEndedView = null!;
    readonly ButtonView _missionButton = null!, _challengeButton = null!;
    readonly CountBadgeView _missionBadge = null!;
    readonly EventSelectStageView _stageView = null!;
    readonly QuestStarEventRewardView _rewardView = null!;
    readonly RichLabel _challengeButtonText = null!;
    readonly SceneObject _challengeButtonBadge = null!, _challengeButtonLock = null!;
    readonly Subject<Unit> _onChallenge = new();

    /// <summary>The player may see the bosses.</summary>
    public Observable<Unit> OnChallenge => _onChallenge;

    public async Task InitializeAsync(QuestStarEventViewModel viewModel)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.QuestTop);
        await _logoImage.AssetLoadAndSetSpriteAsync(viewModel.EventMaster.LogoAssetPath);
        var status = new ObservableEventOpenStatus(viewModel.EventMaster);
        status.RegisterTo(DestroyToken);
        // Relies on the order of the enum: each phase after Playable counts as ended.
        status.Subscribe(phase => _eventEndedView.IsOn = phase > EventOpenStatusType.Playable).RegisterTo(DestroyToken);
        _missionButton.OnClick().Subscribe(viewModel.OnShowMission.OnNext).RegisterTo(DestroyToken);
        viewModel.BadgeModel.CanReceiveMissionCount.Subscribe(_missionBadge.SetBadge).RegisterTo(DestroyToken);
        _rewardView.Initialize(viewModel.RewardViewModel);
        await _stageView.InitializeAsync(viewModel.StageViewModel);
        // Without a boss the button is hidden. With one, it stays visible even when locked, so
        // that a tap can tell the player why.
        _challengeButton.Object.IsOn = viewModel.BossStageViewModel.HasChallengeBoss;
        _challengeButtonBadge.IsOn = viewModel.IsShowChallengeBossBadge;
        _challengeButtonLock.IsOn = !viewModel.IsOpenChallengeQuest;
        _challengeButton.OnClick().Subscribe(_ => Challenge(viewModel)).RegisterTo(DestroyToken);
        // Whether the bosses are open was settled when the view model was made, so one kind of
        // text is chosen for the whole visit. At 0 seconds the last text stays, and a tap is
        // refused in Challenge.
        if (viewModel.IsOpenChallengeQuest)
            viewModel.RemainChallengeTimeSeconds.Where(static seconds => seconds > 0).Subscribe(ShowRemainTime).RegisterTo(DestroyToken);
        else _challengeButtonText.Text = QuestStarEventStrings.CantChallengeMessage.Format(viewModel.RemainRequiredStarCount);
    }

    void Challenge(QuestStarEventViewModel viewModel)
    {
        if (!viewModel.IsOpenChallengeQuest) Refuse(QuestStarEventStrings.CantChallengePopupMessage1.Format(viewModel.RemainRequiredStarCount));
        else if (viewModel.RemainChallengeTimeSeconds.Value <= 0) Refuse(QuestStarEventStrings.CantChallengePopupMessage2);
        else _onChallenge.OnNext(Unit.Default);
    }

    static void Refuse(string message) => CommonPopup.ShowNoticeAsync(message, QuestStarEventStrings.CantChallengePopupTitle).Forget();

    /// <summary>
    /// Called for each new value of the countdown while time is left.
    /// </summary>
    void ShowRemainTime(long seconds)
    {
        var left = TimeSpan.FromSeconds(seconds);
        _challengeButtonText.Text = TimeUtility.IsEndless(left)
            ? QuestStarEventStrings.ChallengeAlways
            : QuestStarEventStrings.RemainTimeFormat.Format((int)left.TotalHours, left);
    }
}
