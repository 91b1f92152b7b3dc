/*
 * Shows how many of one item the player has, and runs the course of trading it for cards.
 * UpdateView binds the view to its view model, whose count then reaches the label by subscription.
 * The exchange button leads to ShowOffersAsync, which gathers the running offers and opens the
 * list popup. A tap there goes to TradeAsync, which confirms, trades and writes the new remaining
 * count into the list; a long hold opens the card details instead.
 */
using Kelm.Core.Utils;
using Kelm.DataModel.ExchangeTradeInfo;
using Kelm.Popup.ConfirmExchangeTradeCard;
using Kelm.Popup.ExchangeTradeCardList;
using Kelm.Popup.ExchangeTradeHelp;
using Kelm.Presentation;
using Kelm.Scene.CardInfo;
using Kelm.Scene.Gacha;
using Kelm.Scene.ItemShop;
using Kelm.Scene.SelectCard;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;
using Kelm.UseCase.ExchangeTrade;

namespace Kelm.UIParts.ExchangeTradeInfo;

/// <summary>How many the player has of one thing, and the way to the cards that can be had for it.</summary>
public sealed class ExchangeTradeInfoView : Component
{
    readonly ManagedCanvasHolder? _canvasHolder;
    readonly RichLabel _countText = null!;
    readonly Image _itemImage = null!;
    readonly SceneObject _exchange = null!;
    readonly ButtonView _exchangeButton = null!;
    readonly CompositeDisposable _disposables = [];
    ExchangeTradeInfoViewModel? _viewModel;

    public void UpdateView(ExchangeTradeInfoViewModel viewModel)
    {
        // The same instance is already bound and keeps the label current by itself, so binding
        // again would change nothing.
        if (viewModel == _viewModel) return;
        _viewModel = viewModel;
        // Icon, count and click all hang on this bag. Without clearing it, a reused view would
        // open one popup for each view model it had been given, and its label would follow several
        // counts.
        _disposables.Clear();
        _canvasHolder?.UpdateOrder(CanvasSortOrder.CharaInfo);
        _exchange.IsOn = viewModel.IsShowExchange;
        _itemImage.SetItemIcon(viewModel.CostItemMaster).AddTo(_disposables);
        viewModel.TradingItems.Subscribe(count => _countText.Text = GachaStrings.TicketText.Format(count)).AddTo(_disposables);
        _exchangeButton.OnClick().Subscribe(_ => ShowOffersAsync(viewModel)).AddTo(_disposables);
    }

    protected override void OnDestroyed() => _disposables.Dispose();

    /// <summary>All there is to know of the cards in a list, beginning with one of them.</summary>
    public static void ShowCardInfo(SelectCardListViewModel list, SelectCardListItemViewModel target)
    {
        var info = new CardInfoSceneViewModel([.. list.FilteredDataList.Value.Select(static item => item.DataModel.Master!)]);
        // Looked up by card id among the view models that info has just made, because target
        // belongs to the list and is of another type.
        info.SelectedCardViewModel = Array.Find(info.CardViewModels, card => card.Master.Id == target.DataModel.MasterId);
        CardInfoPresenter.ShowModuleAsync(info).Forget();
    }

    async Task ShowOffersAsync(ExchangeTradeInfoViewModel viewModel)
    {
        var paidWith = viewModel.CostItemMaster;
        // The use case answers for a whole view type, so this keeps only rewards that have a
        // master, give a card, are paid with this very item and end later than now.
        var rewards = (await ExchangeTradeUseCaseFactory.Create().GetListAsync(viewModel.ViewType)).Where(reward =>
            reward.GetMaster() is { RewardType: RewardType.Card } trade && trade.TradeItemId == paidWith.Id && reward.EndAt > TimeUtility.UnixTimeNow);
        var offers = ExchangeTradeCardDataModel.GetExchangeTradeCardsDataModels(rewards, paidWith);
        var help = viewModel.ViewType == ItemTradeViewType.Crown ? ExchangeTradeHelpPopupMode.CrownTrade : ExchangeTradeHelpPopupMode.PictureFrame;
        // The strip inside the popup is made with its exchange part off, so that it does not offer
        // the way to this list again.
        using var strip = new ExchangeTradeViewModel(isShowExchange: false, viewModel.ItemTradeGroupMaster.ItemTradeGroupId, help, TipsViewSide.Right);
        var popup = new ExchangeTradeCardListPopupViewModel(offers, strip);
        using var taps = popup.ListViewModel.OnClicked.Subscribe(item => TradeAsync(popup, offers, item));
        using var holds = popup.ListViewModel.OnLongHold.Subscribe(item => ShowCardInfo(popup.ListViewModel, item));
        // Must be awaited: leaving the method earlier would dispose the strip and both
        // subscriptions while the popup still uses them.
        await ExchangeTradeCardListPopup.ShowAsync(popup);
    }

    static async Task TradeAsync(ExchangeTradeCardListPopupViewModel popup, ExchangeTradeCardDataModel[] offers, SelectCardListItemViewModel item)
    {
        // First throws when nothing matches, but the tapped item comes from a list built out of
        // this same array.
        var offer = offers.First(offer => offer.CardMaster!.Id == item.DataModel.MasterId);
        if (await ConfirmExchangeTradeCardPopup.ShowAsync(new(offer)) is not { } trade) return;
        // Without a response the list keeps its old count. Otherwise the count comes from the
        // response and is not reckoned here, so buying several at once needs no extra care.
        if (await ItemShopHelper.OnTradeAsync(offer.TradeReward, trade) is { } response)
            popup.UpdateSelectedCardTimesRemain(offer.CardMaster!.Id, response.TimesRemain);
    }
}
