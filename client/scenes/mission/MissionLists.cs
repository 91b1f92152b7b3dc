/*
 * Lists missions in rows with their rewards and the time left. MissionListView hands the ordered
 * missions to the list base; MissionListItemView.UpdateData then fills a row through
 * MissionDataView, the reward pool and MissionRemainingTimeTextView, and passes on the tap context
 * from the list's view model.
 */
using Kelm.Core.Utility;
using Kelm.Core.Utils;
using Kelm.Scene.Mission.ViewModel;
using Kelm.UIParts.Reward;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.Mission.View;

public sealed class MissionListView : VerticalGridListManager<MissionListItemView, MissionData, MissionListViewModel>
{
    public Task InitializeAsync(MissionListViewModel viewModel)
    {
        Initialize(viewModel);
        SetList(viewModel.GetOrderedList());
        return Task.CompletedTask;
    }
}

/// <summary>A mission with everything that it brings.</summary>
public sealed class MissionListItemView : ListItemViewAnimation<MissionData, MissionListViewModel>
{
    readonly MissionDataView _missionDataView = null!;
    readonly RewardInfoView _rewardInfoView = null!;
    readonly MissionRemainingTimeTextView _remainingTimeTextView = null!;
    OrderedComponentPool<RewardInfoView>? _rewards;

    public override void UpdateData(MissionData data)
    {
        _missionDataView.UpdateData(data, Context.MissionDataContext);
        // Takes back the rewards of the row's former mission and makes sure that _rewards exists,
        // so the loop can draw from it and a mission with fewer rewards shows no old ones.
        _rewardInfoView.ReturnClones(ref _rewards);
        foreach (var reward in MissionMaster.Get(data.MissionMasterId).MissionRewards)
            _rewards.Get().UpdateView(new(reward.ToRewardData(), forceShowOnlyNum: true));
        _remainingTimeTextView.UpdateText(data.EndAt);
    }
}

/// <summary>How long a mission can still be done. Nobody counts more than a year.</summary>
public sealed class MissionRemainingTimeTextView : Component
{
    const int LongestDays = 364;

    readonly RichLabel? _text;

    public void UpdateText(long endAt)
    {
        if (!_text) return;
        var left = TimeUtility.FromUnixTimeToLocalTime(endAt) - TimeUtility.Now;
        // Days drops the broken part: 364 days and 23 hours are still shown, 365 days are not.
        _text.Object.IsOn = left.Days <= LongestDays;
        _text.Text = MissionStrings.RestTimeText.Format(TimeUtility.ToString(left));
    }
}
