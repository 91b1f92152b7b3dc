/*
 * Displays the item shop: a carousel of stalls above, and below it the goods of the chosen one.
 * InitializeAsync fills the shelves, the card list and the paint table, then subscribes to the
 * view type to decide which of them is seen. A choice in the carousel goes through SelectedProduct
 * into the view model's ViewType, and the visible parts follow from there. Offers chosen on
 * shelves or among the cards are passed to the view model's OnTrade, while paints leave through
 * OnTradePaintItem. It is safe to call InitializeAsync repeatedly, as it starts by dropping old
 * subscriptions.
 */
using Kelm.Core.Utility;
using Kelm.Presentation;
using Kelm.Scene.SelectCard;
using Kelm.UIParts.ExchangeTradeInfo;
using Vintrel.Extensions;

namespace Kelm.Scene.ItemShop;

/// <summary>The stall at which the player stands, its goods, and the signs of all stalls above them.</summary>
public sealed class ItemShopSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly ItemShopCarouselView _carouselView = null!;

    /// <summary>Only the template of what lies on the shelves.</summary>
    readonly ItemShopTradeRewardListView _tradeRewardListView = null!;
    readonly SelectCardListView _selectCardListView = null!;
    readonly Transform _tradeRewardListContent = null!;
    readonly ItemShopPaintItemView _paintItemView = null!;

    /// <summary>Who keeps the stall, and what it looks like.</summary>
    readonly Dictionary<ItemTradeViewType, SceneObject> _stalls = [];
    readonly CompositeDisposable _disposables = [];
    /// <summary>
    /// Created on first use by ReturnClones, which is why it is passed by reference.
    /// </summary>
    OrderedComponentPool<ItemShopTradeRewardListView>? _pool;
    ItemShopSceneViewModel _viewModel = null!;

    public CanvasSortOrder SortOrder => _canvasHolder.CanvasSortOrder.Value;
    public Observable<ItemShopPaintItemGroupViewModel> OnTradePaintItem => _paintItemView.OnTradePaintItem;

    /// <summary>Also after each trade, with new offers.</summary>
    public async Task InitializeAsync(ItemShopSceneViewModel viewModel)
    {
        _disposables.Clear();
        // Set before anything else is filled, because Tabs and the fill methods read the field.
        _viewModel = viewModel;
        _canvasHolder.UpdateOrder(CanvasSortOrder.ItemShop);
        _carouselView.Initialize();
        // Reopens the stall that the view model names, so a renewal after a trade doesn't send the
        // player elsewhere.
        _carouselView.UpdateData([.. Tabs], GetSelectedIndex(viewModel.ViewType.Value));
        _carouselView.SelectedData.Subscribe(SelectedProduct).AddTo(_disposables);
        // The lists are needed by the subscription to ViewType below, which switches them, so the
        // shelves are filled first.
        var lists = await FillShelvesAsync();
        await FillCardsAsync();
        if (viewModel.PaintItemViewModel.HasData) await _paintItemView.InitializeAsync(viewModel.PaintItemViewModel);
        viewModel.ViewType.Subscribe(type =>
        {
            foreach (var list in lists) list.EnableView(type);
            foreach (var (stall, view) in _stalls) view.IsOn = stall == type;
            _selectCardListView.Object.IsOn = type == ItemTradeViewType.Card;
            // The table was initialized just if there are paint offers, so it may not be shown
            // without them.
            _paintItemView.Object.IsOn = type == ItemTradeViewType.Paint && viewModel.PaintItemViewModel.HasData;
        }).AddTo(_disposables);
    }

    protected override void OnDestroyed() => _disposables.Dispose();

    /// <summary>
    /// Stalls without offers get no sign. The query runs anew at each use, so it follows the view
    /// model's current content.
    /// </summary>
    IEnumerable<ItemShopTradeRewardListViewModel> Tabs => _viewModel.TradeRewardViewModels.Values.Where(static tab => tab.HasData);

    /// <summary>
    /// The position among the signs shown, not among all stalls: if the first of three stalls is
    /// empty, the second has index 0.
    /// </summary>
    int GetSelectedIndex(ItemTradeViewType viewType) => Tabs.FirstIndexOf(tab => tab.ViewType == viewType);

    void SelectedProduct(ItemShopTradeRewardListViewModel? data)
    {
        if (data == null) return;
        // Goes through all stalls, also those without a sign, so that no earlier selection
        // remains.
        foreach (var tab in _viewModel.TradeRewardViewModels.Values) tab.IsSelected.Set(tab == data);
        // Sets off the rest of the change: the subscription in InitializeAsync switches the goods,
        // and the presenter's renews the header.
        _viewModel.ViewType.Set(data.ViewType);
    }

    async Task<List<ItemShopTradeRewardListView>> FillShelvesAsync()
    {
        // Takes back the shelves of the last filling, so that a renewal reuses them and doesn't
        // add to them.
        _tradeRewardListView.ReturnClones(ref _pool, _tradeRewardListContent);
        var lists = new List<ItemShopTradeRewardListView>();
        foreach (var tab in _viewModel.TradeRewardViewModels.Values)
        {
            if (tab.ViewType is ItemTradeViewType.Card or ItemTradeViewType.Paint) continue; // they show their goods in ways of their own
            // Tied to _disposables, so that the next InitializeAsync ends it and an old stall
            // can't send its offers on.
            tab.OnSelect.Subscribe(_viewModel.OnTrade.OnNext).AddTo(_disposables);
            var list = _pool.Get();
            lists.Add(list);
            await list.InitializeAsync(tab);
        }
        return lists;
    }

    Task FillCardsAsync()
    {
        var cards = _viewModel.TradeCardListViewModel;
        // Wraps the card's trade reward in an offer model, so that cards take the same way through
        // OnTrade as the goods on the shelves.
        cards.OnClicked.Subscribe(card => _viewModel.OnTrade.OnNext(new(card.ExchangeTradeCardDataModel!.TradeReward))).AddTo(_disposables);
        // A long hold only shows the card's details and starts no trade.
        cards.OnLongHold.Subscribe(card => ExchangeTradeInfoView.ShowCardInfo(cards, card)).AddTo(_disposables);
        return _selectCardListView.InitializeAsync(cards);
    }
}
