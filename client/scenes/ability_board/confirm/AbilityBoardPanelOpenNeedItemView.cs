/*
 * Pairs a needed item with the count that the player holds and draws both as one row of the
 * confirm dialogs, with the needed count coloured when he holds too few.
 */
using Kelm.UIParts.Reward;
using Kelm.UseCase.Item;

namespace Kelm.AbilityBoard;

/// <summary>An item that opens panels, and how much of it the player has.</summary>
public sealed class AbilityBoardPanelOpenNeedItemViewModel(uint itemId, uint count)
{
    public RewardData NeedItemData { get; } = new() { RewardType = RewardType.Item, RewardId = itemId, RewardNum = count };
    /// <summary>
    /// Read once while the model is built, so items gained or spent later do not show in it.
    /// </summary>
    public uint HavingItemNum { get; } = UserItemUseCaseFactory.Create().GetNumber(itemId);
    /// <summary>
    /// Holding exactly the needed count suffices: 5 of 5 is enough, 4 of 5 is not.
    /// </summary>
    public bool IsEnough => HavingItemNum >= NeedItemData.Num;
}

public sealed class AbilityBoardPanelOpenNeedItemView : Component
{
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _nameText = null!, _havingCountText = null!, _needCountText = null!;

    public void UpdateData(AbilityBoardPanelOpenNeedItemViewModel viewModel)
    {
        _rewardIconView.UpdateView(viewModel.NeedItemData);
        _nameText.Text = viewModel.NeedItemData.GetNameWithoutNum();
        _havingCountText.Text = AbilityBoardStrings.HavingCountText.Format(viewModel.HavingItemNum);
        _needCountText.Text = (viewModel.IsEnough ? AbilityBoardStrings.EnoughItem : AbilityBoardStrings.NotEnoughItem).Format(viewModel.NeedItemData.Num);
    }
}
