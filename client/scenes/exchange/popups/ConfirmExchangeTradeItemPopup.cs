/*
 * Asks the player to confirm a single trade for an item, showing how the holdings of that item
 * will grow. The view model takes names, cost and amount from the offer and the holdings from the
 * player's data. InitializeAsync fills the popup and adds Cancel and Yes. On closing,
 * HandleResultAsync gives the offer with a count of 1, or null, and the caller carries on from
 * there.
 */
using Api.ItemTrade.List;
using Kelm.Core.AssetLoader;
using Kelm.Scene.ItemShop;
using Kelm.UIParts.ItemTrade;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UseCase.Item;

namespace Kelm.Popup.ConfirmExchangeTradeItem;

[MasterStringHolder]
public static class ConfirmExchangeTradeItemPopupStrings
{
    public static readonly MasterString PopupTitle = "交換アイテム確認";
    public static readonly MasterString Description = "{0}を<color=#da2963>{1:#,##0}</color>個消費して\n{2}\nを{3:#,##0}個獲得しますか？";
    public static readonly MasterString NumberText = "{0:#,##0}";
    /// <summary>
    /// Green marks a value that grows; the cost in Description is red.
    /// </summary>
    public static readonly MasterString PlusNumberText = "<color=#2fc162>{0:#,##0}</color>";
}

public sealed class ConfirmExchangeTradeItemPopupViewModel(TradeRewardModel model)
{
    /// <summary>
    /// Made for a number of 1 and used for the icon. The amount in the text comes from RewardNum
    /// instead.
    /// </summary>
    public RewardData RewardData { get; } = model.ToItemRewardData(1);
    public string CostItemName => model.CostItemName;
    public uint Cost => model.Cost;
    public string RewardItemName => model.RewardItemName;
    public uint RewardNum => model.RewardNum;
    public string RewardItemIconAssetPath => model.RewardItemIconAssetPath;
    /// <summary>
    /// Counts the item that the trade brings, not the one it costs.
    /// </summary>
    public uint RewardCurrencyHoldings => UserItemUseCaseFactory.Create().GetNumber(model.RewardItemMaster);
    public TradeReward TradeReward => model.Data;
}

/// <summary>Asks before an item is traded for once. Answers the trade, or null.</summary>
public sealed class ConfirmExchangeTradeItemPopup
    : DefaultPopupContentBase<ConfirmExchangeTradeItemPopup, ConfirmExchangeTradeItemPopupViewModel, ItemShopTradeModel?>
{
    const int YesTaskId = 1;

    readonly RichLabel _descriptionText = null!, _holdingsText = null!, _afterHoldingsText = null!;
    readonly RewardIconView _rewardIconView = null!;
    readonly Image _rewardItemImage = null!;
    ConfirmExchangeTradeItemPopupViewModel _viewModel = null!;

    public override async Task InitializeAsync(ConfirmExchangeTradeItemPopupViewModel viewModel)
    {
        _viewModel = viewModel;
        PopupFrame.SetTitle(ConfirmExchangeTradeItemPopupStrings.PopupTitle);
        _descriptionText.Text = ConfirmExchangeTradeItemPopupStrings.Description
            .Format(viewModel.CostItemName, viewModel.Cost, viewModel.RewardItemName, viewModel.RewardNum);
        _holdingsText.Text = ConfirmExchangeTradeItemPopupStrings.NumberText.Format(viewModel.RewardCurrencyHoldings);
        // What the player will hold after one trade: 120 held and 10 per trade shows 130.
        _afterHoldingsText.Text = ConfirmExchangeTradeItemPopupStrings.PlusNumberText.Format(viewModel.RewardCurrencyHoldings + viewModel.RewardNum);
        _rewardIconView.UpdateView(viewModel.RewardData);
        _rewardItemImage.AssetLoadAndSetSprite(new(viewModel.RewardItemIconAssetPath));
        await AddButtonAsync(PopupButtonData.Cancel);
        await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
    }

    /// <summary>
    /// The default id means that the player has not agreed. Each other id, here YesTaskId, gives
    /// the trade, built from the view model that InitializeAsync kept.
    /// </summary>
    public override Task<ItemShopTradeModel?> HandleResultAsync(int closeTaskId) =>
        Task.FromResult(closeTaskId == ButtonTaskIdDefault ? null : new ItemShopTradeModel(_viewModel.TradeReward, 1));
}
