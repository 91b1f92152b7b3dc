/*
 * Lets the player choose how many times to take an offer, within what can be paid and what the
 * limit leaves. InitializeAsync first draws what stays the same, such as the offer, its limit and
 * whether any trades remain. Then it adds the buttons and subscribes to SelectedCount, the state
 * that plus and minus change. Each change runs ShowCount and decides whether the trade button can
 * be pressed. HandleResultAsync answers the offer with the final count, or null, and leaves the
 * trade itself to the caller.
 */
using Api.ItemTrade.List;
using Kelm.Core.AssetLoader;
using Kelm.Scene.ItemShop;
using Kelm.UIParts.Button;
using Kelm.UIParts.ItemTrade;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.ItemShopTradeRewardConfirm;

[MasterStringHolder]
public static class ItemShopTradeRewardConfirmPopupStrings
{
    public static readonly MasterString PopupTitle = "交換アイテム確認";
    public static readonly MasterString TradeButton = "交換する";
    public static readonly MasterString OverPurchaseCount = "購入回数上限を超えているため\n購入できませんでした";
    public static readonly MasterString EnoughFormat = "{0:#,##0}";
    public static readonly MasterString CountFormat = "{0:#,##0}";
    public static readonly MasterString NotEnoughFormat = "<color=#da2963>{0:#,##0}";
    public static readonly MasterString Description = "{0}を<color=#da2963>{1:#,##0}</color>個消費して\n{2}\nを獲得しますか？";
    /// <summary>
    /// Has the same places as Description, so ShowCount can pick either one and fill it with the
    /// same values. Only the counter after the cost is missing, as gold isn't counted in pieces.
    /// </summary>
    public static readonly MasterString DescriptionWithGold = "{0}を<color=#da2963>{1:#,##0}</color>消費して\n{2}\nを獲得しますか？";
    public static readonly MasterString ExchangeableCount = "{0:#,##0}/{1:#,##0}回";
}

public sealed class ItemShopTradeRewardConfirmPopupViewModel(TradeRewardModel model)
{
    public TradeRewardModel TradeRewardModel => model;

    /// <summary>How many times the player wants to trade.</summary>
    public ReactiveValue<uint> SelectedCount { get; } = new(1);

    /// <summary>What the player has to pay with.</summary>
    public uint UserCostItemCount { get; } = model.GetCostHoldings();
    /// <summary>
    /// Multiplied as ulong, since cost times count can outgrow a uint. AfterCount and IsEnough
    /// build on this value.
    /// </summary>
    public ulong TotalCost => (ulong)model.Cost * SelectedCount.Value;

    /// <summary>What is left after paying; less than nothing if the player can't.</summary>
    public long AfterCount => UserCostItemCount - (long)TotalCost;
    /// <summary>
    /// With 500 held and a cost of 200, a count of 2 leaves 100 and passes, while 3 leaves -100 and
    /// fails. Exactly 0 left also passes.
    /// </summary>
    public bool IsEnough => AfterCount >= 0 && SelectedCount.Value != 0;
    public bool IsUnlimited => !model.IsShowLimitTimes;
    public uint TimesRemain => model.TimesRemain;
    public uint TimesLimit => model.Data.TimesLimit;
    public bool HasRemain => !model.IsSoldOut;
    /// <summary>
    /// Both bounds are tested at the present count, before the step. With 3 trades remaining the
    /// count stops at 3 however much is held. Without a limit TimesRemain is ignored, and the count
    /// can rise one step past what can be paid, where IsEnough turns false and stops it.
    /// </summary>
    public bool CanIncrease => IsEnough && (IsUnlimited || SelectedCount.Value < TimesRemain);
    public bool IsCostGold => model.IsCostGold;
    public string CostItemName => model.CostItemName;
    /// <summary>
    /// Follows the count, so the description has to be written again after each change.
    /// </summary>
    public string RewardItemName => model.GetRewardItemName(SelectedCount.Value);
    public TradeReward TradeReward => model.Data;

    public void PlusSelectedCount() => SelectedCount.Set(SelectedCount.Value + 1);
    /// <summary>
    /// Relies on the count being above 0, which ShowCount ensures by switching the minus button off
    /// at 1.
    /// </summary>
    public void MinusSelectedCount() => SelectedCount.Set(SelectedCount.Value - 1);
}

/// <summary>Asks how many times an offer is taken. Answers the trade, or null.</summary>
public sealed class ItemShopTradeRewardConfirmPopup
    : DefaultPopupContentBase<ItemShopTradeRewardConfirmPopup, ItemShopTradeRewardConfirmPopupViewModel, ItemShopTradeModel?>
{
    const int TradeTaskId = 1;

    readonly TradeRewardView _tradeRewardView = null!;
    readonly RichLabel _descriptionText = null!, _holdingsText = null!, _afterHoldingsText = null!, _countText = null!, _exchangeableCountText = null!;
    readonly Image _costItemImage = null!;
    readonly SceneObject _exchangeable = null!, _count = null!, _notEnough = null!, _noRemain = null!;
    readonly ButtonView _minusButton = null!, _plusButton = null!;
    ItemShopTradeRewardConfirmPopupViewModel _viewModel = null!;

    public override async Task InitializeAsync(ItemShopTradeRewardConfirmPopupViewModel viewModel)
    {
        _viewModel = viewModel;
        PopupFrame.SetTitle(ItemShopTradeRewardConfirmPopupStrings.PopupTitle);
        // Waited for, so the offer is drawn before the buttons are added and the player can agree.
        await _tradeRewardView.InitializeAsync(viewModel.TradeRewardModel);
        _costItemImage.AssetLoadAndSetSprite(new(viewModel.TradeRewardModel.CostItemIconAssetPath));
        _exchangeable.IsOn = !viewModel.IsUnlimited;
        _exchangeableCountText.Text = ItemShopTradeRewardConfirmPopupStrings.ExchangeableCount.Format(viewModel.TimesRemain, viewModel.TimesLimit);
        // A sold-out offer shows a notice in place of the count, so exactly one of these two
        // blocks is visible.
        _count.IsOn = viewModel.HasRemain;
        _noRemain.IsOn = !viewModel.HasRemain;

        await AddButtonAsync(PopupButtonData.Cancel);
        // Added before the subscription below, whose callback needs the button.
        var trade = await AddButtonAsync(PopupButtonData.Decision(ItemShopTradeRewardConfirmPopupStrings.TradeButton), TradeTaskId);
        _plusButton.OnLongHoldRepeatAndClick.Subscribe(_ => viewModel.PlusSelectedCount()).RegisterTo(DestroyToken);
        _minusButton.OnLongHoldRepeatAndClick.Subscribe(_ => viewModel.MinusSelectedCount()).RegisterTo(DestroyToken);
        // Nothing else calls ShowCount, so the holdings, count and description are all drawn
        // through this subscription. It ends when the popup is destroyed.
        viewModel.SelectedCount.Subscribe(_ =>
        {
            ShowCount(viewModel);
            // HasRemain is tested as well because IsEnough knows only about paying: a player with
            // plenty of items still can't take a sold-out offer.
            trade.ButtonView.Interactable = viewModel.HasRemain && viewModel.IsEnough;
        }).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// The count is read when the popup closes, so the answer carries the last one chosen. Each id
    /// other than the default counts as agreement.
    /// </summary>
    public override Task<ItemShopTradeModel?> HandleResultAsync(int closeTaskId) =>
        Task.FromResult(closeTaskId == ButtonTaskIdDefault ? null : new ItemShopTradeModel(_viewModel.TradeReward, _viewModel.SelectedCount.Value));

    void ShowCount(ItemShopTradeRewardConfirmPopupViewModel viewModel)
    {
        _holdingsText.Text = ItemShopTradeRewardConfirmPopupStrings.EnoughFormat.Format(viewModel.UserCostItemCount);
        // The remainder turns red as soon as the count can't be paid, in step with the notice set
        // below.
        var after = viewModel.IsEnough ? ItemShopTradeRewardConfirmPopupStrings.EnoughFormat : ItemShopTradeRewardConfirmPopupStrings.NotEnoughFormat;
        _afterHoldingsText.Text = after.Format(viewModel.AfterCount);
        _countText.Text = ItemShopTradeRewardConfirmPopupStrings.CountFormat.Format(viewModel.SelectedCount.Value);
        var question = viewModel.IsCostGold ? ItemShopTradeRewardConfirmPopupStrings.DescriptionWithGold : ItemShopTradeRewardConfirmPopupStrings.Description;
        _descriptionText.Text = question.Format(viewModel.CostItemName, viewModel.TotalCost, viewModel.RewardItemName);
        _notEnough.IsOn = !viewModel.IsEnough;
        // Switched again after each change, so a button held down stops being usable once a bound
        // is reached.
        _plusButton.Interactable = viewModel.CanIncrease;
        _minusButton.Interactable = viewModel.SelectedCount.Value > 1;
    }
}
