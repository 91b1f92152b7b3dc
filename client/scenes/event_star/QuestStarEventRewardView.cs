/*
 * Shows the player's stars on the event screen, with a badge for waiting rewards and a gauge with
 * a mark for each featured reward. QuestStarEventRewardView sets the texts and hands the view
 * model to the gauge, which clones one hidden element per reward and places it by the stars
 * needed. The marks and the badge watch the same reward items, so they change when a reward is
 * received, while the star counts are set once.
 */
using Kelm.Scene.QuestStarEvent.ViewModel;
using Kelm.UIParts.Badge;
using Kelm.UIParts.Button;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.Reward;
using Vintrel.Extensions;

namespace Kelm.Scene.QuestStarEvent.View;

/// <summary>How many stars the player has, and how many rewards wait for him.</summary>
public sealed class QuestStarEventRewardView : Component
{
    readonly RichLabel _currentStarCountText = null!, _maxStarCountText = null!;
    readonly QuestStarEventRewardGaugeView _gaugeView = null!;
    readonly ButtonView _listButtonView = null!;
    readonly CountBadgeView _countBadgeView = null!;

    public void Initialize(QuestStarEventRewardViewModel viewModel)
    {
        _currentStarCountText.Text = $"{viewModel.CurrentStarCount}";
        // Gives the second half of the display, such as "/90" for 90 stars.
        _maxStarCountText.Text = QuestStarEventStrings.MaxStarCount.Format(viewModel.MaxStarCount);
        _gaugeView.Initialize(viewModel);
        _listButtonView.OnClick().Subscribe(viewModel.OnClickList.OnNext).RegisterTo(DestroyToken);
        // Changes within one frame lead to a single recount over the whole list.
        Observable.Merge(viewModel.RewardList.Select(static reward => reward.CanReceive)).DebounceFrame(1)
            .Subscribe(_ => _countBadgeView.SetBadge(viewModel.RewardList.Count(static reward => reward.CanReceive.Value))).RegisterTo(DestroyToken);
    }
}

/// <summary>The way to the featured rewards, each with its mark.</summary>
public sealed class QuestStarEventRewardGaugeView : Component
{
    /// <summary>
    /// Each featured reward adds 100 to the width, until 600 is reached with six of them.
    /// </summary>
    const float MaxGaugeWidth = 600, WidthPerMark = 100;

    /// <summary>The line ends so much before its last mark, in the frame.</summary>
    const float GaugeFrameAdjust = 1.75f;

    readonly GaugeViewBase _gaugeView = null!;
    readonly UiRect _gaugeRect = null!;
    readonly QuestStarEventRewardGaugeLineElement _elementBase = null!;

    public void Initialize(QuestStarEventRewardViewModel viewModel)
    {
        QuestStarEventRewardItemViewModel[] featured = [.. viewModel.FeaturedRewardList];
        // The width of one star. Four rewards and 80 stars give 400 / 80 = 5, so a reward for 20
        // stars stands at 100. The 1 keeps an event without stars from dividing by zero.
        var starWidth = Math.Min(featured.Length * WidthPerMark, MaxGaugeWidth) / Math.Max(1, viewModel.MaxStarCount);
        // Serves only as the pattern for the clones, which are switched on one by one.
        _elementBase.Object.IsOn = false;
        var end = 0f;
        foreach (var reward in featured)
        {
            var mark = _elementBase.Clone(_elementBase.Transform.Parent);
            mark.Object.IsOn = true;
            // Keeps the position of the latest mark. The line ends at the last one, so the rewards
            // must come with the fewest stars first, as RewardList has them.
            mark.Initialize(reward, end = starWidth * reward.Master.NeedStarNum);
        }
        _gaugeRect.SetSizeDeltaX(end - GaugeFrameAdjust);
        _gaugeView.Initialize(viewModel.MaxStarCount);
        _gaugeView.SetValue(viewModel.CurrentStarCount, 0);
        ShowWhenLaidOutAsync().Forget();
    }

    /// <summary>
    /// Hides the whole line for one frame, so that it isn't seen before its new sizes and positions
    /// are laid out.
    /// </summary>
    async Task ShowWhenLaidOutAsync()
    {
        var line = _gaugeRect.Parent!.Object;
        line.IsOn = false;
        await Wait.NextFrame();
        // The screen may have been closed during the wait, and then the line no longer exists.
        if (line) line.IsOn = true;
    }
}

public sealed class QuestStarEventRewardGaugeLineElement : Component
{
    readonly UiRect _rectTransform = null!;
    readonly RewardIconView _rewardIconView = null!;
    readonly SceneObject _getMark = null!, _achieveEffect = null!;
    readonly RichLabel _starCountText = null!;

    /// <summary>
    /// Called once per clone: the subscriptions last until the element is destroyed, so a second
    /// call would add to them.
    /// </summary>
    public void Initialize(QuestStarEventRewardItemViewModel viewModel, float posX)
    {
        _rectTransform.SetAnchoredPositionX(posX);
        _rewardIconView.UpdateView(viewModel.Master.ToRewardData());
        _starCountText.Text = $"{viewModel.Master.NeedStarNum}";
        viewModel.IsReceived.Subscribe(received => _getMark.IsOn = received).RegisterTo(DestroyToken);
        viewModel.CanReceive.Subscribe(can => _achieveEffect.IsOn = can).RegisterTo(DestroyToken);
    }
}
