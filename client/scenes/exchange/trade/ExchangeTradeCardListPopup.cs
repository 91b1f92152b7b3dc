/*
 * Lists the cards that can be had for an item, below a strip that shows what the player holds. The
 * view model turns the offers into a list and takes the title from the strip; the popup only
 * displays them. Taps, holds and trades are left to the opener, which listens to ListViewModel and
 * reports a finished trade through UpdateSelectedCardTimesRemain.
 */
using Kelm.Core.UI.Popup;
using Kelm.DataModel.ExchangeTradeInfo;
using Kelm.Scene.SelectCard;
using Kelm.UIParts.ExchangeTradeInfo;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.ExchangeTradeCardList;

[MasterStringHolder]
public static class ExchangeTradeCardListPopupStrings
{
    public static readonly MasterString PopupTitle = "{0}交換";
}

/// <summary>All cards that can be had for one thing. Whoever opens it follows the taps on them.</summary>
public sealed class ExchangeTradeCardListPopup : DefaultPopupContentBase<ExchangeTradeCardListPopup, ExchangeTradeCardListPopupViewModel>
{
    readonly SelectCardListView _cards = null!;
    readonly ExchangeTradeView _exchangeTrade = null!;

    public override async Task InitializeAsync(ExchangeTradeCardListPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(ExchangeTradeCardListPopupStrings.PopupTitle.Format(viewModel.CostItemName));
        await _cards.InitializeAsync(viewModel.ListViewModel);
        _cards.Object.IsOn = true;
        _exchangeTrade.UpdateView(viewModel.ExchangeTradeViewModel);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

/// <param name="exchangeTradeViewModel">Stands above the cards; its first thing names the popup.</param>
public sealed class ExchangeTradeCardListPopupViewModel(ExchangeTradeCardDataModel[] offers, ExchangeTradeViewModel exchangeTradeViewModel)
{
    public SelectCardListViewModel ListViewModel { get; } = SelectCardListViewModel.CreateForCardMasters(offers);
    public ExchangeTradeViewModel ExchangeTradeViewModel => exchangeTradeViewModel;
    /// <summary>
    /// Read once at construction. The strip must hold at least one info, since index 0 throws on an
    /// empty array, before any popup is shown.
    /// </summary>
    public string CostItemName { get; } = exchangeTradeViewModel.InfoViewModels[0].CostItemName;

    public void UpdateSelectedCardTimesRemain(uint cardMasterId, uint timesRemain) => ListViewModel.UpdateTimesRemain(cardMasterId, timesRemain);
}
