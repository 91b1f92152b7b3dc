/*
 * Switches event pages on and off and fills the block of information that several of them show.
 * StoryEventViewBase sets the page's object and calls its hooks, one for the first enabling and
 * one for each. StoryEventCommonView.InitializeAsync loads the images one after another, then ties
 * the view model's values to the child views and passes clicks on to its subjects. Those
 * subscriptions end with DestroyToken, while the boss countdown belongs to
 * StoryEventBossButtonView, because it is replaced during the view's life.
 */
using Kelm.Core.AssetLoader;
using Kelm.Scene.Event.View;
using Kelm.Scene.StoryEvent.ViewModel;
using Kelm.UIParts.Badge;
using Kelm.UIParts.Button;

namespace Kelm.Scene.StoryEvent.View;

/// <summary>A page of a story event.</summary>
public abstract class StoryEventViewBase : Component
{
    bool _isFirstEnableCalled;

    public void EnableView(bool enable)
    {
        // The object is on before the hooks run, so they work on an active page. Disabling ends
        // here and calls no hook.
        Object.IsOn = enable;
        if (!enable) return;
        if (!_isFirstEnableCalled)
        {
            // Set before the call, so the first-time hook runs at most once, even if it throws.
            _isFirstEnableCalled = true;
            OnFirstViewEnable();
        }
        OnViewEnable();
    }

    protected virtual void OnFirstViewEnable() { }

    protected virtual void OnViewEnable() { }
}

/// <summary>What several pages share: the event's name, its points, and the ways to its episodes, its shop and its boss.</summary>
public sealed class StoryEventCommonView : StoryEventViewBase
{
    readonly Image _logoImage = null!;
    readonly EventRewardView _rewardView = null!;
    readonly StoryEventTradeInfoView _tradeInfoView = null!;
    readonly BadgeViewBase _tradeBadge = null!, _missionBadge = null!;
    readonly ButtonView _missionButton = null!, _storyButton = null!;
    readonly SceneObject _storyNewMark = null!;
    readonly StoryEventBossButtonView _bossButtonView = null!;

    public async Task InitializeAsync(StoryEventCommonViewModel viewModel)
    {
        await _logoImage.AssetLoadAndSetSpriteAsync(viewModel.EventMaster.LogoAssetPath);
        await _tradeInfoView.InitializeAsync(viewModel.TradeEventResource.Master);
        await _rewardView.InitializeAsync(viewModel.RewardPointEventResource.Master);
        // Redraws when either the points or the next reward changes. With no next reward left, the
        // last one is shown instead.
        viewModel.RewardPt.CombineLatest(viewModel.NextRewardMaster, static (points, next) => (points, next))
            .Subscribe(now => _rewardView.UpdateView(now.points, now.next ?? viewModel.LastRewardMaster)).RegisterTo(DestroyToken);
        _rewardView.OnClick.Subscribe(viewModel.OnShowRewardList.OnNext).RegisterTo(DestroyToken);
        _missionButton.OnClick().Subscribe(viewModel.OnShowMission.OnNext).RegisterTo(DestroyToken);
        viewModel.BadgeModel.CanReceiveMissionCount.Subscribe(_missionBadge.SetBadge).RegisterTo(DestroyToken);
        // A snapshot taken here, unlike the badges, which follow their counts.
        _storyNewMark.IsOn = viewModel.StoryEventStoryListViewModel.HasNewStory;
        _storyButton.OnClick().Subscribe(viewModel.OnShowStory.OnNext).RegisterTo(DestroyToken);
        _tradeInfoView.OnClick.Subscribe(viewModel.OnShowTrade.OnNext).RegisterTo(DestroyToken);
        viewModel.TradePt.Subscribe(_tradeInfoView.UpdateView).RegisterTo(DestroyToken);
        viewModel.BadgeModel.CanTradeEventCount.Subscribe(_tradeBadge.SetBadge).RegisterTo(DestroyToken);
        var boss = viewModel.StoryEventBossViewModel;
        // The timer is set on each change of the open state, whether it opens or closes. SetTimer
        // replaces its subscription, so repeated calls don't pile up.
        boss.IsBossStageOpen.Subscribe(isOpen =>
        {
            _bossButtonView.Object.IsOn = isOpen;
            _bossButtonView.SetTimer(boss.BossStageOpenTimer);
        }).RegisterTo(DestroyToken);
        _bossButtonView.OnClick.Subscribe(viewModel.OnShowBoss.OnNext).RegisterTo(DestroyToken);
    }
}

/// <summary>The way to the shop, and what the player can spend there.</summary>
public sealed class StoryEventTradeInfoView : Component
{
    readonly Image _tradeEventResourceIconImage = null!;
    readonly RichLabel _tradePtText = null!;
    readonly ButtonView _tradeEventItemButton = null!;

    public Observable<Unit> OnClick => _tradeEventItemButton.OnClick();

    public Task InitializeAsync(EventResourceMaster resource) => _tradeEventResourceIconImage.AssetLoadAndSetSpriteAsync(resource.SpriteAssetPath);

    public void UpdateView(ulong points) => _tradePtText.Text = StoryEventStrings.TradePointText.Format(points);
}

/// <summary>The boss who has come, and how long he stays.</summary>
public sealed class StoryEventBossButtonView : Component
{
    readonly ButtonView _buttonView = null!;
    readonly RichLabel _remainTimeText = null!;
    IDisposable? _timerDisposable;

    public Observable<Unit> OnClick => _buttonView.OnClick();

    public void SetTimer(ReadOnlyReactiveValue<long> remainSeconds)
    {
        // Without this, an earlier countdown would go on writing into the same text.
        _timerDisposable?.Dispose();
        _timerDisposable = remainSeconds.Subscribe(seconds =>
        {
            var rest = TimeSpan.FromSeconds(seconds);
            // Whole hours are passed apart because TimeSpan.Hours starts again after a day: 93784
            // seconds are 1 day, 2:03:04, so TotalHours gives 26 where Hours would give 2.
            _remainTimeText.Text = StoryEventStrings.RemainTimeText.Format((int)rest.TotalHours, rest);
        });
    }

    protected override void OnDestroyed()
    {
        // The countdown isn't registered with DestroyToken, so it has to be ended here.
        _timerDisposable?.Dispose();
        base.OnDestroyed();
    }
}
