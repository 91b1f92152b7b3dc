/*
 * Asks the player to confirm trading for one card and shows what stands in the way. The view model
 * reads cost, limit and remaining count from the offer, and holdings and owned cards from the
 * player's data. InitializeAsync fills the popup through ShowCost and ShowLimit and then adds the
 * buttons that the state allows. When the popup closes, HandleResultAsync turns the id of the
 * closing button into a trade or null; sending the trade is left to the caller.
 */
using Api.ItemTrade.List;
using Kelm.DataModel.ExchangeTradeInfo;
using Kelm.Scene.ItemShop;
using Kelm.UIParts.Card;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UseCase.Card;
using Kelm.UseCase.Item;

namespace Kelm.Popup.ConfirmExchangeTradeCard;

[MasterStringHolder]
public static class ConfirmExchangeTradeCardPopupStrings
{
    public static readonly MasterString PopupTitle = "交換肖像画確認";
    public static readonly MasterString Description = "{0}を<color=#da2963>{1:#,##0}</color>個消費して\n{2}{3}\nを獲得しますか？";
    /// <summary>
    /// First the remaining count, then the limit: 2 left of 5 reads 2/5.
    /// </summary>
    public static readonly MasterString ExchangeableCount = "{0:#,##0}/{1:#,##0}回";
    public static readonly MasterString WarningNotEnoughItems = "アイテムが不足しています。";
    public static readonly MasterString WarningNotEnoughExchangeTimes = "交換可能回数が不足しています。";
    public static readonly MasterString NumberText = "{0:#,##0}";
    public static readonly MasterString MinusNumberText = "<color=#da2963>{0:#,##0}</color>";
}

public sealed class ConfirmExchangeTradeCardPopupViewModel(ExchangeTradeCardDataModel offer)
{
    /// <summary>
    /// The offer must be for a card; its CardMaster can be null by type, and everything that
    /// describes the card here reads it without a check.
    /// </summary>
    public CardMaster CardMaster => offer.CardMaster!;
    public ItemMaster RequireItemMaster => offer.RequireItemMaster;
    public string RequireItemName => RequireItemMaster.Name;
    public uint Cost => offer.Cost;
    public string RarityLabel => CardMaster.Rarity.ToLabel();
    public string CardAndKingName => CardMaster.CardAndKingName;

    /// <summary>What the player has to pay with.</summary>
    public uint CurrencyHoldings => UserItemUseCaseFactory.Create().GetNumber(RequireItemMaster);
    /// <summary>
    /// Holding exactly the cost is enough: 500 held for a cost of 500 gives false, 499 gives true.
    /// </summary>
    public bool IsNotEnoughCurrency => CurrencyHoldings < Cost;

    /// <summary>Then the trade brings only a piece of the card.</summary>
    public bool IsOwned => UserCardUseCaseFactory.Create().GetOrDefault(CardMaster.Id) != null;

    public bool IsUnlimited => ExchangeableLimit == 0;
    public uint RemainCount => offer.TimesRemain;
    public uint ExchangeableLimit => offer.TimesLimit;
    /// <summary>
    /// The limit has to be looked at first. An offer with limit 0 may have 0 remaining and can
    /// still be traded for, while limit 5 with 0 remaining can't.
    /// </summary>
    public bool IsNotEnoughExchangeTimes => !IsUnlimited && RemainCount == 0;
    public TradeReward TradeReward => offer.TradeReward;

    /// <summary>
    /// Writes into the offer itself, so RemainCount and IsNotEnoughExchangeTimes follow at the next
    /// read. Texts that are already on the screen stay as they are, since ShowLimit runs once, in
    /// InitializeAsync.
    /// </summary>
    public void UpdateTimesRemain(uint timesRemain) => offer.UpdateTimesRemain(timesRemain);
}

/// <summary>Asks before a card is traded for. Answers the trade, or null.</summary>
public sealed class ConfirmExchangeTradeCardPopup
    : DefaultPopupContentBase<ConfirmExchangeTradeCardPopup, ConfirmExchangeTradeCardPopupViewModel, ItemShopTradeModel?>
{
    const int YesTaskId = 1;

    readonly RichLabel _descriptionText = null!, _holdingsText = null!, _afterHoldingsText = null!, _exchangeableCountText = null!, _warningText = null!;
    readonly SceneObject _exchangeable = null!, _warning = null!, _ownedNotice = null!;
    readonly CardImageView _cardImageView = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly Image _requireItemImage = null!;
    /// <summary>
    /// Kept for HandleResultAsync, which gets only the id of the button and needs the offer to
    /// build its answer.
    /// </summary>
    ConfirmExchangeTradeCardPopupViewModel _viewModel = null!;

    public override async Task InitializeAsync(ConfirmExchangeTradeCardPopupViewModel viewModel)
    {
        _viewModel = viewModel;
        PopupFrame.SetTitle(ConfirmExchangeTradeCardPopupStrings.PopupTitle);
        _descriptionText.Text = ConfirmExchangeTradeCardPopupStrings.Description
            .Format(viewModel.RequireItemName, viewModel.Cost, viewModel.RarityLabel, viewModel.CardAndKingName);
        _cardImageView.UpdateView(viewModel.CardMaster, CardImageMode.Default);
        _attributeIconView.UpdateView(viewModel.CardMaster.Attribute);
        ShowCost(viewModel);
        ShowLimit(viewModel);

        await AddButtonAsync(PopupButtonData.Cancel);
        // With no trades left there is no Yes button at all, only Cancel. With too few items the
        // button is there but can't be pressed.
        if (viewModel.IsNotEnoughExchangeTimes) return;
        var yes = await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
        yes.ButtonView.Interactable = !viewModel.IsNotEnoughCurrency;
    }

    /// <summary>
    /// Each id other than the default counts as a yes, so a further button with its own id would
    /// also lead to a trade. A card is traded for once at a time, hence the 1.
    /// </summary>
    public override Task<ItemShopTradeModel?> HandleResultAsync(int closeTaskId) =>
        Task.FromResult(closeTaskId == ButtonTaskIdDefault ? null : new ItemShopTradeModel(_viewModel.TradeReward, 1));

    void ShowCost(ConfirmExchangeTradeCardPopupViewModel viewModel)
    {
        // Both values are made signed before subtracting. With 300 held and a cost of 500 this
        // gives -200, which is shown in red; in uint the result would wrap to a huge number.
        var after = (int)viewModel.CurrencyHoldings - (int)viewModel.Cost;
        _requireItemImage.SetItemIcon(viewModel.RequireItemMaster);
        _holdingsText.Text = ConfirmExchangeTradeCardPopupStrings.NumberText.Format(viewModel.CurrencyHoldings);
        var format = after < 0 ? ConfirmExchangeTradeCardPopupStrings.MinusNumberText : ConfirmExchangeTradeCardPopupStrings.NumberText;
        _afterHoldingsText.Text = format.Format(after);
    }

    void ShowLimit(ConfirmExchangeTradeCardPopupViewModel viewModel)
    {
        _exchangeable.IsOn = !viewModel.IsUnlimited;
        _exchangeableCountText.Text = ConfirmExchangeTradeCardPopupStrings.ExchangeableCount.Format(viewModel.RemainCount, viewModel.ExchangeableLimit);
        // Must be set before _ownedNotice below, which reads it back.
        _warning.IsOn = viewModel.IsNotEnoughExchangeTimes || viewModel.IsNotEnoughCurrency;
        // If both the trades and the items run short, the player is told about the trades, since
        // more items wouldn't help. When neither is short the text is still set, but its block is
        // hidden.
        _warningText.Text = viewModel.IsNotEnoughExchangeTimes
            ? ConfirmExchangeTradeCardPopupStrings.WarningNotEnoughExchangeTimes
            : ConfirmExchangeTradeCardPopupStrings.WarningNotEnoughItems;
        // The hint that the card is already owned gives way to a warning, so the two are never
        // shown together.
        _ownedNotice.IsOn = viewModel.IsOwned && !_warning.IsOn;
    }
}
