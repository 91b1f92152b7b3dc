/*
 * Shows the head of an event's screen: its logo and time, and the player's reward points.
 * EventTitleView follows the event's status and swaps the playing time for the reward time when
 * play ends. EventRewardView sets the resource's icon and name once in InitializeAsync, and its
 * numbers at each UpdateView.
 */
using Kelm.Core.AssetLoader;
using Kelm.Scene.StoryEvent;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.Event.View;

/// <summary>An event's name, and how long it can be played; then, how long its rewards wait.</summary>
public sealed class EventTitleView : Component
{
    readonly Image _logoImage = null!;
    readonly SceneObject _eventEndMark = null!, _duringTime = null!, _outTime = null!;
    readonly RichLabel _duringTimeText = null!, _outTimeText = null!;

    public async Task InitializeAsync(EventMaster eventMaster, ObservableEventOpenStatus status)
    {
        // The status is followed only after the logo has loaded, so the marks and times aren't set
        // before that.
        await _logoImage.AssetLoadAndSetSpriteAsync(eventMaster.LogoAssetPath);
        // Reduced to playable or not, so the texts are written at the first value and when play
        // starts or ends. Receivable and Ended look the same here.
        status.Select(static phase => phase == EventOpenStatusType.Playable).DistinctUntilChanged().Subscribe(isPlayable =>
        {
            _eventEndMark.IsOn = _outTime.IsOn = !isPlayable;
            _duringTime.IsOn = isPlayable;
            _duringTimeText.Text = StoryEventStrings.DescribeEnd(eventMaster);
            _outTimeText.Text = StoryEventStrings.RewardReceiveEndTime.Format(eventMaster.ReceiveEndAt);
        }).RegisterTo(DestroyToken);
    }
}

/// <summary>The points gathered in an event, and what the next ones bring.</summary>
public sealed class EventRewardView : Component
{
    readonly RewardIconView _nextRewardInfoView = null!;
    readonly Image _rewardEventResourceIconImage = null!;
    /// <summary>
    /// Optional: a layout may show the icon without the name.
    /// </summary>
    readonly RichLabel? _rewardPtNameText;
    readonly RichLabel _totalRewardPtText = null!, _nextRewardPtText = null!;
    readonly SceneObject _getAllReward = null!;
    readonly ButtonView _rewardListButton = null!;

    public Observable<Unit> OnClick => _rewardListButton.OnClick();

    public Task InitializeAsync(EventResourceMaster resource)
    {
        if (_rewardPtNameText) _rewardPtNameText.Text = resource.Name;
        return _rewardEventResourceIconImage.AssetLoadAndSetSpriteAsync(resource.SpriteAssetPath);
    }

    /// <param name="rewardMaster">The next reward, or the last when the player has them all.</param>
    public void UpdateView(ulong rewardPt, EventRewardMaster rewardMaster)
    {
        // Reaching the exact number is enough.
        var isReached = rewardPt >= rewardMaster.NeedResourceNum;
        _totalRewardPtText.Text = StoryEventStrings.TotalRewardPtText.Format(rewardPt);
        _getAllReward.IsOn = isReached;
        // Both numbers are unsigned, so subtracting past the need would wrap to a huge one; a
        // reached reward shows 0 instead. With 4,200 of 5,000 points it reads あと800pt.
        _nextRewardPtText.Text = StoryEventStrings.NextRewardPtText.Format(isReached ? 0 : rewardMaster.NeedResourceNum - rewardPt);
        _nextRewardInfoView.UpdateView(rewardMaster.ToRewardData());
    }
}
