/*
 * Shows the paint stall, where one painting material is traded for another in two tabs.
 * ItemShopPaintItemViewModel wraps the first and last offer as groups and remembers the selected
 * one. ItemShopPaintItemView makes the tab index lead: a change of tab selects the group, then
 * updates its price and the trade button. A press on that button sends the selected group out
 * through OnTradePaintItem, and the presenter does the trading. The smaller views fill in the
 * items before and after the trade.
 */
using Kelm.Popup;
using Kelm.Presentation.UIParts.Button;
using Kelm.UIParts.Button;
using Kelm.UIParts.ItemTrade;
using Kelm.UIParts.Reward;
using Kelm.UseCase.Item;

namespace Kelm.Scene.ItemShop;

/// <summary>What the paint stall turns into what: its first offer and its last.</summary>
public sealed class ItemShopPaintItemViewModel
{
    /// <summary>
    /// With one offer, first and last are the same and both tabs show it. Without offers both
    /// groups are still created, but their HasData is false.
    /// </summary>
    public ItemShopPaintItemViewModel(ItemShopTradeRewardListViewModel listViewModel)
    {
        NormalGroupViewModel = new(listViewModel.DataList.FirstOrDefault());
        ExpensiveGroupViewModel = new(listViewModel.DataList.LastOrDefault());
        SelectedViewModel = NormalGroupViewModel;
    }

    public ItemShopPaintItemGroupViewModel NormalGroupViewModel { get; }
    public ItemShopPaintItemGroupViewModel ExpensiveGroupViewModel { get; }
    /// <summary>
    /// Starts with the normal group and then follows the view's tab.
    /// </summary>
    public ItemShopPaintItemGroupViewModel SelectedViewModel { get; private set; }
    /// <summary>
    /// Checking the first group is enough, since a list without a first offer has no last one
    /// either.
    /// </summary>
    public bool HasData => NormalGroupViewModel.HasData;

    public void SetSelectedViewModel(ItemShopPaintItemGroupViewModel selectedViewModel) => SelectedViewModel = selectedViewModel;
}

/// <summary>One painting material that becomes another, with how many of both the player has.</summary>
public sealed class ItemShopPaintItemGroupViewModel(TradeRewardModel? tradeRewardModel)
{
    public TradeRewardModel? TradeRewardModel => tradeRewardModel;
    /// <summary>
    /// Read once at construction, so the player's count doesn't follow a trade until a new group is
    /// built.
    /// </summary>
    public RewardInfoViewModel? BeforeItemViewModel { get; } = CreateInfo(tradeRewardModel?.CostItemMaster);
    public RewardInfoViewModel? AfterItemViewModel { get; } = CreateInfo(tradeRewardModel?.RewardItemMaster);
    public bool HasData => tradeRewardModel != null;
    public uint Cost => tradeRewardModel?.Cost ?? 0;
    /// <summary>
    /// Having exactly the cost is enough: 10 of 10 passes, 9 of 10 doesn't. Without item info the
    /// comparison with null is false, so a missing offer with its cost of 0 can't be traded.
    /// </summary>
    public bool IsEnough => BeforeItemViewModel?.RewardNum >= Cost;

    /// <summary>
    /// Gives null for a missing item and for item types other than these three, and the views then
    /// skip that side.
    /// </summary>
    static RewardInfoViewModel? CreateInfo(ItemMaster? item) => item is { ItemType: ItemType.Bottle or ItemType.Paint or ItemType.ArtSupplies }
        ? new(item.ToRewardData(UserItemUseCaseFactory.Create().GetNumber(item)), forceShowOnlyNum: true)
        : null;
}

/// <summary>The painter's table.</summary>
public sealed class ItemShopPaintItemView : Component
{
    /// <summary>
    /// Positions in the tab list. The arrows rely on there being just these two.
    /// </summary>
    const int NormalTab = 0, ExpensiveTab = 1;

    readonly TabButtonListView _tabButton = null!;
    readonly ItemShopPaintItemGroupView _normalGroupView = null!, _expensiveGroupView = null!;
    readonly ButtonView _tradePaintItemButton = null!, _nextButton = null!, _prevButton = null!;
    readonly Image _costItemImage = null!;
    readonly RichLabel _needCountText = null!;
    readonly SceneObject _noEnoughView = null!;
    readonly Subject<ItemShopPaintItemGroupViewModel> _onTradePaintItem = new();
    readonly CompositeDisposable _disposables = [];

    public Observable<ItemShopPaintItemGroupViewModel> OnTradePaintItem => _onTradePaintItem;

    /// <summary>
    /// Called again when the shop is renewed, so it first drops the subscriptions to the old view
    /// model.
    /// </summary>
    public Task InitializeAsync(ItemShopPaintItemViewModel viewModel)
    {
        // Clear leaves the collection usable for the subscriptions below, whereas Dispose in
        // OnDestroyed ends it for good.
        _disposables.Clear();
        _tabButton.SetActive(ExpensiveTab, viewModel.ExpensiveGroupViewModel.HasData);
        _tabButton.SetText(NormalTab, viewModel.NormalGroupViewModel.TradeRewardModel?.RewardItemName ?? "");
        _tabButton.SetText(ExpensiveTab, viewModel.ExpensiveGroupViewModel.TradeRewardModel?.RewardItemName ?? "");
        _normalGroupView.InitializeAsync(viewModel.NormalGroupViewModel);
        _expensiveGroupView.InitializeAsync(viewModel.ExpensiveGroupViewModel);
        _tabButton.TabIndex.Subscribe(tab =>
        {
            // The selection is set before the price is shown, because the price is read from it.
            viewModel.SetSelectedViewModel(tab == NormalTab ? viewModel.NormalGroupViewModel : viewModel.ExpensiveGroupViewModel);
            ShowPrice(viewModel.SelectedViewModel);
        }).AddTo(_disposables);
        // Looks up the selected group at the press, so it sends the tab that is open then.
        _tradePaintItemButton.OnClick().Subscribe(_ => _onTradePaintItem.OnNext(viewModel.SelectedViewModel)).AddTo(_disposables);
        // With two tabs, next and previous both lead to the other one. Setting the index, and not
        // the group, lets the subscription above update selection and price.
        _nextButton.OnClick().Merge(_prevButton.OnClick())
            .Subscribe(_ => _tabButton.TabIndex.Set(_tabButton.TabIndex.Value == NormalTab ? ExpensiveTab : NormalTab)).AddTo(_disposables);
        return Task.CompletedTask;
    }

    protected override void OnDestroyed() => _disposables.Dispose();

    /// <summary>
    /// Shows cost and icon of one group, and blocks the trade button while the player has too
    /// little. The hint for too little is always the opposite of the button.
    /// </summary>
    void ShowPrice(ItemShopPaintItemGroupViewModel group)
    {
        _tradePaintItemButton.Interactable = group.IsEnough;
        _noEnoughView.IsOn = !group.IsEnough;
        _needCountText.Text = ItemShopStrings.PaintItemTradeCostText.Format(group.Cost);
        // Without an offer the icon keeps its last image, while the count shows 0.
        if (group.TradeRewardModel is { } offer) _costItemImage.SetItemIcon(offer.CostItemMaster);
    }
}

/// <summary>
/// Fills the two sides of one trade. A side without item info is skipped and keeps whatever it
/// showed before.
/// </summary>
public sealed class ItemShopPaintItemGroupView : Component
{
    readonly ItemShopPaintItemGroupItemView _beforeItem = null!, _afterItem = null!;

    public Task InitializeAsync(ItemShopPaintItemGroupViewModel viewModel)
    {
        if (viewModel.BeforeItemViewModel is { } before) _beforeItem.InitializeAsync(before);
        if (viewModel.AfterItemViewModel is { } after) _afterItem.InitializeAsync(after);
        return Task.CompletedTask;
    }
}

/// <summary>A long hold tells more of the item.</summary>
public sealed class ItemShopPaintItemGroupItemView : Component
{
    readonly RewardInfoView _infoView = null!;
    readonly RichLabel _nameText = null!;

    public Task InitializeAsync(RewardInfoViewModel infoViewModel)
    {
        _infoView.UpdateView(infoViewModel);
        // Takes the name without the count, as the info view is given the count with the same
        // reward.
        _nameText.Text = infoViewModel.Reward.GetNameWithoutNum();
        return Task.CompletedTask;
    }
}
