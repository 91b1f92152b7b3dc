/*
 * Lets the player choose how many times to turn one item into another and shows the holdings of
 * both before and after. SelectedCount is the shared state: the plus and minus buttons change it,
 * and its subscription redraws the numbers through ShowCount and switches the trade button. Totals
 * are worked out from the count at each read, while the holdings are read once when the view model
 * is made. On closing, HandleResultAsync answers the offer with the count then chosen, or null.
 */
using Api.ItemTrade.List;
using Kelm.Scene.ItemShop;
using Kelm.UIParts.Button;
using Kelm.UIParts.ItemTrade;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UseCase.Item;

namespace Kelm.Popup.ItemShopTradePaintConfirm;

[MasterStringHolder]
public static class ItemShopTradePaintConfirmPopupStrings
{
    public static readonly MasterString PopupTitle = "絵具交換";
    public static readonly MasterString TradeButton = "交換する";
    public static readonly MasterString NumberText = "{0:#,##0}";
    public static readonly MasterString PlusNumberText = "<color=#2fc162>{0:#,##0}</color>";
    public static readonly MasterString MinusNumberText = "<color=#da2963>{0:#,##0}</color>";
    public static readonly MasterString CountFormat = "{0:#,##0}";
    public static readonly MasterString Description = "{0}を<color=#da2963>{1:#,##0}</color>個消費して\n{2}\nを獲得しますか？";
}

public sealed class ItemShopTradePaintConfirmPopupViewModel(TradeRewardModel model)
{
    public TradeRewardModel TradeRewardModel => model;
    /// <summary>
    /// Stands for a single piece and feeds the icon, which doesn't follow the chosen count.
    /// </summary>
    public RewardData RewardData { get; } = model.ToItemRewardData(1);

    /// <summary>How many times the player wants to trade.</summary>
    public ReactiveValue<uint> SelectedCount { get; } = new(1);

    /// <summary>What the player has of both items.</summary>
    public uint CostCurrencyHoldings { get; } = model.GetCostHoldings();
    /// <summary>
    /// Read once, so all counts the player tries are reckoned from the same holdings.
    /// </summary>
    public uint RewardCurrencyHoldings { get; } = UserItemUseCaseFactory.Create().GetNumber(model.RewardItemMaster);
    /// <summary>
    /// Widened before multiplying: a cost of 3,000,000 taken 2,000 times is 6,000,000,000, more
    /// than a uint can hold.
    /// </summary>
    public ulong TotalCost => (ulong)model.Cost * SelectedCount.Value;
    public ulong TotalReward => (ulong)model.RewardNum * SelectedCount.Value;
    /// <summary>
    /// Paying with everything is allowed, a count of 0 is not. With 10 held and a cost of 3, counts
    /// 1 to 3 pass and 4 fails, as it would cost 12.
    /// </summary>
    public bool IsEnough => TotalCost <= CostCurrencyHoldings && SelectedCount.Value != 0;

    /// <summary>The count goes one past what can be paid.</summary>
    public bool CanPlus => TotalCost < CostCurrencyHoldings && SelectedCount.Value != 0;
    public string CostItemName => model.CostItemName;
    /// <summary>
    /// Asked for with the count, because the description has no separate place for the amount.
    /// </summary>
    public string RewardItemName => model.GetRewardItemName(SelectedCount.Value);
    public TradeReward TradeReward => model.Data;

    public void PlusSelectedCount() => SelectedCount.Set(SelectedCount.Value + 1);
    /// <summary>
    /// Must not be called at 0, as a uint has nothing below it. ShowCount switches the minus button
    /// off at 1.
    /// </summary>
    public void MinusSelectedCount() => SelectedCount.Set(SelectedCount.Value - 1);
}

/// <summary>Asks how often one painting material is turned into another. Answers the trade, or null.</summary>
public sealed class ItemShopTradePaintConfirmPopup
    : DefaultPopupContentBase<ItemShopTradePaintConfirmPopup, ItemShopTradePaintConfirmPopupViewModel, ItemShopTradeModel?>
{
    const int TradeTaskId = 1;

    readonly RewardIconView _rewardIconView = null!;
    readonly RichLabel _descriptionText = null!, _countText = null!;
    readonly RichLabel _costHoldingsText = null!, _afterCostHoldingsText = null!, _rewardHoldingsText = null!, _afterRewardHoldingsText = null!;
    readonly Image _costItemImage = null!, _rewardItemImage = null!;
    readonly SceneObject _notEnough = null!;
    readonly ButtonView _minusButton = null!, _plusButton = null!;
    ItemShopTradePaintConfirmPopupViewModel _viewModel = null!;

    public override async Task InitializeAsync(ItemShopTradePaintConfirmPopupViewModel viewModel)
    {
        _viewModel = viewModel;
        PopupFrame.SetTitle(ItemShopTradePaintConfirmPopupStrings.PopupTitle);
        _rewardIconView.UpdateView(viewModel.RewardData);
        _costItemImage.SetItemIcon(viewModel.TradeRewardModel.CostItemMaster);
        // The reward must be an item here; an offer for something else has no master to take the
        // icon from.
        _rewardItemImage.SetItemIcon(viewModel.TradeRewardModel.RewardItemMaster!);

        await AddButtonAsync(PopupButtonData.Cancel);
        // The button has to exist before SelectedCount is subscribed to below, because that
        // callback switches it.
        var trade = await AddButtonAsync(PopupButtonData.Decision(ItemShopTradePaintConfirmPopupStrings.TradeButton), TradeTaskId);
        _plusButton.OnLongHoldRepeatAndClick.Subscribe(_ => viewModel.PlusSelectedCount()).RegisterTo(DestroyToken);
        _minusButton.OnLongHoldRepeatAndClick.Subscribe(_ => viewModel.MinusSelectedCount()).RegisterTo(DestroyToken);
        // The one place that calls ShowCount, so every text that depends on the count is drawn
        // from here. RegisterTo ends the subscription together with the popup.
        viewModel.SelectedCount.Subscribe(_ =>
        {
            ShowCount(viewModel);
            trade.ButtonView.Interactable = viewModel.IsEnough;
        }).RegisterTo(DestroyToken);
        _plusButton.Interactable = viewModel.IsEnough;
    }

    public override Task<ItemShopTradeModel?> HandleResultAsync(int closeTaskId) =>
        Task.FromResult(closeTaskId == ButtonTaskIdDefault ? null : new ItemShopTradeModel(_viewModel.TradeReward, _viewModel.SelectedCount.Value));

    void ShowCount(ItemShopTradePaintConfirmPopupViewModel viewModel)
    {
        _costHoldingsText.Text = ItemShopTradePaintConfirmPopupStrings.NumberText.Format(viewModel.CostCurrencyHoldings);
        // Reckoned in long, so that a count past the holdings shows a negative number: 10 held and
        // 12 to pay gives -2.
        _afterCostHoldingsText.Text = ItemShopTradePaintConfirmPopupStrings.MinusNumberText.Format(viewModel.CostCurrencyHoldings - (long)viewModel.TotalCost);
        _rewardHoldingsText.Text = ItemShopTradePaintConfirmPopupStrings.NumberText.Format(viewModel.RewardCurrencyHoldings);
        _afterRewardHoldingsText.Text = ItemShopTradePaintConfirmPopupStrings.PlusNumberText.Format(viewModel.RewardCurrencyHoldings + viewModel.TotalReward);
        _countText.Text = ItemShopTradePaintConfirmPopupStrings.CountFormat.Format(viewModel.SelectedCount.Value);
        _descriptionText.Text = ItemShopTradePaintConfirmPopupStrings.Description.Format(viewModel.CostItemName, viewModel.TotalCost, viewModel.RewardItemName);
        _notEnough.IsOn = !viewModel.IsEnough;
        // With 10 held and a cost of 3, the count can still rise from 3, which costs 9, to 4,
        // which costs 12. There this button goes off, the notice appears and the trade button is
        // switched off.
        _plusButton.Interactable = viewModel.CanPlus;
        // Keeps the count at 1 or more, which MinusSelectedCount relies on.
        _minusButton.Interactable = viewModel.SelectedCount.Value > 1;
    }
}
