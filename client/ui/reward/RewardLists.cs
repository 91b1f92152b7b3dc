/*
 * Puts reward views into scrolling grids. An item class hands its record to the view it holds and
 * inherits the staggered appearance from ListItemViewAnimation, while the list classes merely tie
 * an item class and its record type to a horizontal or vertical grid.
 */
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.UIParts.Reward;

public sealed class RewardInfoListItemView : ListItemViewAnimation<RewardInfoViewModel>
{
    readonly RewardInfoView _view = null!;

    public override void UpdateData(RewardInfoViewModel data) => _view.UpdateView(data);
}

public sealed class RewardInfoListViewHorizontal : HorizontalGridListManager<RewardInfoListItemView, RewardInfoViewModel>;
public sealed class RewardInfoListViewVertical : VerticalGridListManager<RewardInfoListItemView, RewardInfoViewModel>;

public sealed class RewardResultListItemView : ListItemViewAnimation<RewardResult>
{
    readonly RewardResultView _view = null!;

    public override void UpdateData(RewardResult data) => _view.UpdateView(data);
}

public sealed class RewardResultListView : VerticalGridListManager<RewardResultListItemView, RewardResult>;
