/*
 * Tells the player what one or more trades of the same offer have brought, and plays the reward
 * sound. The view model multiplies reward and cost by the chosen count, and InitializeAsync puts
 * the totals into the text. An offer of 5 pieces for 200, taken 3 times, reads as 600 spent and 15
 * received.
 */
using Kelm.Sound;
using Kelm.UIParts.ItemTrade;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;

namespace Kelm.Popup.CompleteExchangeTradeItem;

[MasterStringHolder]
public static class CompleteExchangeTradeItemPopupStrings
{
    public static readonly MasterString PopupTitle = "アイテム獲得";
    public static readonly MasterString Description = "{0}を<color=#da2963>{1:#,##0}</color>個消費して\n{2}\nを{3:#,##0}個獲得しました";
    /// <summary>
    /// Gold is an amount and not a number of things, so this text leaves out the counter after the
    /// cost. The places are the same as in Description, so one Format call serves both.
    /// </summary>
    public static readonly MasterString DescriptionWithGold = "{0}を<color=#da2963>{1:#,##0}</color>消費して\n{2}\nを{3:#,##0}個獲得しました";
}

public sealed class CompleteExchangeTradeItemPopupViewModel(TradeRewardModel model, uint selectedCount)
{
    /// <summary>What all trades have brought together. A card that comes a second time has turned into its piece.</summary>
    public RewardData RewardData { get; } = model.ToItemRewardData(model.RewardNum * selectedCount);
    public uint TotalCost => selectedCount * model.Cost;
    public bool IsCostGold => model.IsCostGold;
    public string CostItemName => model.CostItemName;
    /// <summary>
    /// The name comes without its number because the text has a place of its own for the amount.
    /// </summary>
    public string RewardItemName => RewardData.GetNameWithoutNum();
}

/// <summary>What the player has just traded for, unless it is a new card.</summary>
public sealed class CompleteExchangeTradeItemPopup : DefaultPopupContentBase<CompleteExchangeTradeItemPopup, CompleteExchangeTradeItemPopupViewModel>
{
    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _descriptionText = null!;

    public override Task InitializeAsync(CompleteExchangeTradeItemPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(CompleteExchangeTradeItemPopupStrings.PopupTitle);
        _rewardIconView.UpdateView(viewModel.RewardData);
        var description = viewModel.IsCostGold ? CompleteExchangeTradeItemPopupStrings.DescriptionWithGold : CompleteExchangeTradeItemPopupStrings.Description;
        _descriptionText.Text = description.Format(viewModel.CostItemName, viewModel.TotalCost, viewModel.RewardItemName, viewModel.RewardData.RewardNum);
        SE.RewardReceive.Play();
        return AddButtonAsync(PopupButtonData.Close);
    }
}
