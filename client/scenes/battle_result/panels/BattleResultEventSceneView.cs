/*
 * Shows the panel for the points of an event and what follows from them. InitializeAsync fills it
 * and tells whether it is shown at all; ShowAsync then counts up the points and presents the
 * rewards. After that GetNextSceneNameAsync plays the arrival of a boss and may lead away from the
 * result. The two smaller views below show the next reward and the boss animation. What they
 * display comes from the event view model stored at initialisation.
 */
using Kelm.Common.Animation;
using Kelm.Core.AssetLoader;
using Kelm.EventBoss;
using Kelm.Popup.EventBossAppearPopup;
using Kelm.Popup.EventRewardAllGetPopup;
using Kelm.Popup.EventRewardListPopup;
using Kelm.Popup.EventRewardPointLog;
using Kelm.Presentation;
using Kelm.Presentation.UIParts.Quest;
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.Scene.RewardReceived;
using Kelm.Scene.StoryEvent;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Vintrel.Input;

namespace Kelm.Scene.BattleResult.View;

/// <summary>An event's points count up, bring their rewards, and may wake its boss.</summary>
public sealed class BattleResultEventSceneView : BattleResultPhaseViewBase
{
    readonly QuestStageInfoViewBase _stageInfoView = null!;
    readonly RewardIconView _rewardPointRewardIconView = null!;
    readonly RichLabel _gotRewardPointHeaderText = null!, _gotRewardPointValueText = null!;
    readonly ButtonView _rewardPointLogButtonView = null!;
    readonly Image _rewardPointRewardIconImage = null!;
    readonly RichLabel _plusAnimationRewardPointText = null!, _cumulativeRewardPointHeaderText = null!, _cumulativeRewardPointValueText = null!;
    readonly BattleResultNextEventRewardView _nextEventRewardView = null!;

    /// <summary>The second one plays when this very battle has beaten another boss.</summary>
    readonly BattleResultEventBossAppearAnimationView _bossAppearAnimationView = null!, _additionalBossAppearAnimationView = null!;

    /// <summary>All that only an event with points has.</summary>
    readonly SceneObject _points = null!;
    BattleResultEventResultViewModel _eventResultViewModel = null!;

    public override async Task<bool> InitializeAsync(BattleResultSceneViewModel model)
    {
        // A false answer drops the panel from the show. The view model is then never stored, so
        // the methods below rely on a true answer here.
        if (!model.IsShowEventResult) return false;
        var result = _eventResultViewModel = model.EventResultViewModel;
        _bossAppearAnimationView.Hide();
        _additionalBossAppearAnimationView.Hide();
        await _stageInfoView.SetStageInfoAsync(result.StageInfoViewModel!);
        _points.IsOn = result.RewardPointEventResource != null;
        // An event without points still shows its stage, so the answer is true, but the texts and
        // buttons for points are left alone.
        if (result.RewardPointEventResource is not { } resource) return true;

        // The number 1 is there to fill the reward data; the points gained go into the text below.
        _rewardPointRewardIconView.UpdateView(new RewardData { RewardType = RewardType.EventResource, RewardId = resource.Id, RewardNum = 1 });
        _gotRewardPointHeaderText.Text = BattleResultStrings.GotEventRewardPointHeader.Format(resource.Name);
        _gotRewardPointValueText.Text = BattleResultStrings.GotEventRewardPoint.Format(result.GotEventRewardPoint);
        await _rewardPointRewardIconImage.AssetLoadAndSetSpriteAsync(new(resource.ResourceName));
        _cumulativeRewardPointHeaderText.Text = BattleResultStrings.CumulativeEventRewardPointHeader.Format(resource.Name);
        // Shows the sum as it was before this run, so the panel does not give away the end of the
        // count.
        ShowPoints(0);
        _plusAnimationRewardPointText.Object.IsOn = false;
        _rewardPointLogButtonView.OnClick().Subscribe(_ => ShowRewardPointLogPopup()).RegisterTo(DestroyToken);
        _nextEventRewardView.OnClick.Subscribe(_ => ShowRewardListPopup()).RegisterTo(DestroyToken);
        _nextEventRewardView.Initialize(result);
        return true;
    }

    public override async Task ShowAsync()
    {
        await base.ShowAsync();
        if (_eventResultViewModel.RewardPointEventResource == null) return;
        // The block covers just the count-up and is lifted before the popups, which need the
        // player's input.
        using (InputBlockController.BlockWithUsing()) await PlayEventRewardPointAnimationAsync();
        if (_eventResultViewModel.EventRewardList.Count > 0)
            await RewardReceivedPresenter.ShowModuleAsync(new(_eventResultViewModel.EventRewardList, BattleResultStrings.EventRewardReceiveHeader));
        // Comes after the list of rewards, so the player sees what was won before being told that
        // it was the last.
        if (_eventResultViewModel.ShowRewardCompletePopup) await EventRewardCompletePopup.ShowAsync(new(_eventResultViewModel.EventMaster!.Id));
    }

    /// <summary>
    /// The panel asks for no tap of its own: the show goes straight on to the question of the boss.
    /// </summary>
    public override Task WaitNextAsync() => Task.CompletedTask;

    public override async Task<NextSceneName> GetNextSceneNameAsync()
    {
        // Without a waiting boss the result goes on as usual.
        if (!_eventResultViewModel.IsBossAppear) return NextSceneName.None;
        var appearance = _eventResultViewModel.IsShowEventBossResult ? _additionalBossAppearAnimationView : _bossAppearAnimationView;
        // Taps are blocked while the animation plays and work again for the popup that follows.
        using (InputBlockController.BlockWithUsing()) await appearance.ShowAsync();
        var openData = _eventResultViewModel.EventBossQuestStageOpenData!;
        // Declining leads back to the normal course of the result.
        if (!await EventBossAppearPopup.ShowAsync(new(openData))) return NextSceneName.None;
        // Asked again because the player may have left the popup open until the boss's time ran
        // out. An expired boss brings a notice and not his stage.
        if (!_eventResultViewModel.IsBossAppear)
        {
            await CommonPopup.ShowErrorAsync(EventBossStageInfoStrings.NoticeErrorBossExpired);
            return NextSceneName.None;
        }
        // Closing the boss's stage info with ResultType.None carries on with the result; any other
        // answer leads to the quest selection.
        return await EventBossStageInfoPresenter.ShowModuleAsync(new(openData, IsShowEventQuestTransitionButton: true,
            IsShowBackButton: false)) == ResultType.None
            ? NextSceneName.None : NextSceneName.QuestSelect;
    }

    Task PlayEventRewardPointAnimationAsync()
    {
        ShowPoints(0);
        _plusAnimationRewardPointText.Object.IsOn = true;
        // CountUp calls ShowPoints with a growing number that ends at the points gained.
        return CountUp.PlayAsync(this, _eventResultViewModel.GotEventRewardPoint, ShowPoints);
    }

    /// <param name="added">How many of the new points have gone over to the sum.</param>
    void ShowPoints(ulong added)
    {
        // The points move from one number to the other. With 120 gained and a sum of 1000, 0 added
        // shows +120 and 880, 50 added shows +70 and 930, and 120 added shows +0 and 1000. The
        // value added must not exceed the gain, since these numbers are unsigned.
        var (gained, sum) = (_eventResultViewModel.GotEventRewardPoint, _eventResultViewModel.CumulativeEventRewardPoint);
        _plusAnimationRewardPointText.Text = BattleResultStrings.PlusEventRewardPoint.Format(gained - added);
        _cumulativeRewardPointValueText.Text = BattleResultStrings.CumulativeEventRewardPoint.Format(sum - gained + added);
    }

    void ShowRewardPointLogPopup() => EventRewardPointLogPopup.ShowAsync(_eventResultViewModel.EventRewardPointLogViewModel).Forget();
    void ShowRewardListPopup() =>
        EventRewardListPopup.ShowAsync(new(_eventResultViewModel.EventMaster!.Id, _eventResultViewModel.CumulativeEventRewardPoint)).Forget();
}

/// <summary>What more points will bring.</summary>
public sealed class BattleResultNextEventRewardView : Component
{
    readonly RewardIconView _nextRewardInfoView = null!;
    readonly RichLabel _nextRewardPtText = null!;

    /// <summary>There is nothing more.</summary>
    readonly SceneObject _getAllReward = null!;
    readonly ButtonView _rewardListButton = null!;

    public Observable<Unit> OnClick => _rewardListButton.OnClick();

    public void Initialize(BattleResultEventResultViewModel viewModel) =>
        Initialize(viewModel.CumulativeEventRewardPoint, viewModel.NextRewardMaster, viewModel.LastRewardMaster);

    public void Initialize(ulong points, EventRewardMaster? next, EventRewardMaster? last)
    {
        _getAllReward.IsOn = next == null;
        // What is still missing, not the whole threshold: a reward at 1500 with 1000 points shows
        // 500. With nothing left to reach it shows 0.
        _nextRewardPtText.Text = StoryEventStrings.NextRewardPtText.Format(next == null ? 0 : next.NeedResourceNum - points);
        // Once all is reached, the last reward stays on view. If the event has no rewards either
        // way, the icon is not touched.
        if ((next ?? last) is { } reward) _nextRewardInfoView.UpdateView(reward.ToRewardData());
    }
}

/// <summary>The boss comes.</summary>
public sealed class BattleResultEventBossAppearAnimationView : Component
{
    readonly AnimationClipPlayer _bossAppearAnimationClipPlayer = null!;

    public async Task ShowAsync()
    {
        Object.IsOn = true;
        SE.BattleBossBattle.Play();
        // Waits for the clip to end, so the caller's popup does not open over the animation. The
        // token stops the wait when the view is destroyed.
        await _bossAppearAnimationClipPlayer.PlayAsync(DestroyToken);
        Hide();
    }

    public void Hide() => Object.IsOn = false;
}
