/*
 * Draws the row of rewards. The list hands each view model to a list item, which passes it to
 * BattleResultRewardInfoView; that one lets its base draw the reward and adds the Kings whose
 * quirks brought it.
 */
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.UIParts.Reward;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.BattleResult.View;

/// <summary>A reward, and whose quirk has added to it.</summary>
public sealed class BattleResultRewardInfoView : RewardInfoView
{
    readonly BattleResultBonusIconView? _rewardBonusIcon;

    public override void UpdateView(RewardInfoViewModel rewardData)
    {
        base.UpdateView(rewardData);
        if (!_rewardBonusIcon) return;
        // Hidden first, so nothing remains from a reward shown here before. Show gets null when no
        // quirk was involved.
        _rewardBonusIcon.Object.IsOn = false;
        _rewardBonusIcon.Show((rewardData as BattleResultRewardInfoViewModel)?.BonusKingIds);
    }
}

public sealed class BattleResultRewardInfoListItemView : ListItemViewAnimation<BattleResultRewardInfoViewModel>
{
    readonly BattleResultRewardInfoView _view = null!;

    public override void UpdateData(BattleResultRewardInfoViewModel data) => _view.UpdateView(data);
}

public sealed class BattleResultRewardInfoListView : HorizontalGridListManager<BattleResultRewardInfoListItemView, BattleResultRewardInfoViewModel>;
