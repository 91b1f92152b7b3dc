/*
 * Shows the shop and turns taps into popups, purchases and tab changes. InitializeAsync binds a
 * filled ShopSceneViewModel: a tab picked in the carousel goes through SelectedProduct into
 * CategoryType, and the subscription to CategoryType then decides which list is visible. Taps on
 * products for money are passed on through the view model's OnPurchase, while the season pass and
 * the crystal items open their popups from here. After a crystal item is bought, the item list
 * alone is loaded and shown again. The subscriptions share _disposable, which is emptied at the
 * start of every InitializeAsync.
 */
using Kelm.Core.Utility;
using Kelm.Popup.AgeVerification;
using Kelm.Popup.MissionPassPremiumPopup;
using Kelm.Popup.ShopItemPurchaseConfirm;
using Kelm.Presentation;
using Kelm.Scene.OpenAnimation;
using Kelm.Scene.RewardReceived;
using Kelm.Scene.Shop.Item;
using Kelm.Scene.Shop.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Carousel;
using Kelm.WebView;

namespace Kelm.Scene.Shop.View;

/// <summary>The stall in the foyer: signs for what it sells, and shelves below.</summary>
public sealed class ShopSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly ShopCarouselView _shopCarouselView = null!;
    readonly ShopProductItemListView _productItemListView = null!;
    readonly Transform _productItemListContent = null!;
    readonly ShopMissionPassView _missionPassView = null!;
    readonly ButtonView _specifiedCommercialButton = null!, _paymentServicesButton = null!;
    readonly ShopItemListView _shopItemListView = null!;
    readonly CompositeDisposable _disposable = [];
    /// <summary>
    /// Handed over by ref, so that ReturnClones can fill it on the first run; later runs take their
    /// lists from the same pool.
    /// </summary>
    OrderedComponentPool<ShopProductItemListView>? _pool;
    ShopSceneViewModel _viewModel = null!;
    /// <summary>
    /// False until a first InitializeAsync has reached its end, true from then on. It keeps the age
    /// question from coming back on later runs.
    /// </summary>
    bool _isFirstInit;

    public CanvasSortOrder SortOrder => _canvasHolder.CanvasSortOrder.Value;

    /// <summary>Also called for what is on sale after a purchase.</summary>
    public async Task InitializeAsync(ShopSceneViewModel viewModel)
    {
        _viewModel = viewModel;
        // Clear, not Dispose: the view can be initialized again, and a disposed composite would at
        // once dispose whatever is added to it.
        _disposable.Clear();
        _canvasHolder.UpdateOrder(CanvasSortOrder.Shop);
        _shopCarouselView.Initialize();
        _shopCarouselView.UpdateData([.. viewModel.ProductList], GetSelectedIndex(viewModel.CategoryType.Value));
        _shopCarouselView.SelectedData.Subscribe(SelectedProduct).AddTo(_disposable);

        var lists = await ShowProductsAsync();
        _missionPassView.EnableView(viewModel.MissionPassViewModel != null);
        if (viewModel.MissionPassViewModel is { } pass)
        {
            pass.OnSelect.Subscribe(_ => PurchasePassAsync()).AddTo(_disposable);
            _missionPassView.Initialize(pass);
        }
        await ShowShopItemsAsync();
        // Subscribed after the lists are built, because the handler walks through them. It also
        // overrides the visibility given to the pass view above: from here on the category
        // decides.
        viewModel.CategoryType.Subscribe(category =>
        {
            foreach (var list in lists) list.EnableView(category);
            _missionPassView.EnableView(category == ShopCategoryType.MissionPass);
            _shopItemListView.EnableView(category == ShopCategoryType.Item);
        }).AddTo(_disposable);

        OpenPage(_specifiedCommercialButton, ShopStrings.SpecifiedCommercial, CommonValueType.UrlSpecifiedCommercial);
        OpenPage(_paymentServicesButton, ShopStrings.PaymentServices, CommonValueType.UrlPaymentServicesAct);
        // Not awaited, so the shop is ready behind the popup.
        if (!ShopHelper.Instance.IsCheckedAge && !_isFirstInit) AgeVerificationPopup.ShowAsync(null).Forget();
        _isFirstInit = true;
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    /// <summary>The first tab stands in for one that isn't there.</summary>
    int GetSelectedIndex(ShopCategoryType category) => Math.Max(0, _viewModel.ProductList.FindIndex(tab => tab.CategoryType == category));

    /// <summary>
    /// No selection changes nothing. Tabs are compared by reference, so exactly the given instance
    /// is marked and the others are unmarked.
    /// </summary>
    void SelectedProduct(ShopProductItemListViewModel? tab)
    {
        if (tab == null) return;
        _viewModel.CategoryType.Set(tab.CategoryType);
        foreach (var other in _viewModel.ProductList) other.IsSelected.Set(other == tab);
    }

    /// <summary>
    /// Without a crystal tab FindIndex gives -1, which GetSelectedIndex raises to 0, so the first
    /// tab opens.
    /// </summary>
    void GoToCrystals() => _shopCarouselView.UpdateSelection(GetSelectedIndex(ShopCategoryType.Crystal));

    /// <summary>
    /// The address is looked up at the tap, not when the button is bound.
    /// </summary>
    void OpenPage(ButtonView button, string title, CommonValueType address) =>
        button.OnClick().Subscribe(_ => WebViewPopupHelper.Open(title, address.GetString()!)).AddTo(_disposable);

    /// <summary>
    /// Returns the old clones first, then fills one list per tab in the order of ProductList. Pass
    /// and item tabs are left out, as they have views of their own.
    /// </summary>
    async Task<List<ShopProductItemListView>> ShowProductsAsync()
    {
        _productItemListView.ReturnClones(ref _pool, _productItemListContent);
        var lists = new List<ShopProductItemListView>();
        foreach (var tab in _viewModel.ProductList.Where(static tab => tab.CategoryType is not (ShopCategoryType.MissionPass or ShopCategoryType.Item)))
        {
            tab.OnSelect.Subscribe(_viewModel.OnPurchase.OnNext).AddTo(_disposable);
            var list = _pool.Get();
            await list.InitializeAsync(tab);
            lists.Add(list);
        }
        return lists;
    }

    /// <summary>
    /// With nothing on sale an empty list is shown, which also clears rows left from before a
    /// purchase.
    /// </summary>
    Task ShowShopItemsAsync()
    {
        var items = _viewModel.ShopItemListViewModal ?? new([]);
        items.OnSelect.Subscribe(PurchaseItemAsync).AddTo(_disposable);
        return _shopItemListView.InitializeAsync(items);
    }

    async Task PurchasePassAsync()
    {
        // Read before the popup opens, since a purchase there may change the status. UserStatus is
        // set together with MissionPassViewModel, without which this method isn't subscribed.
        var wasNormal = _viewModel.UserStatus!.MissionPassStatus.Value == MissionPassStatus.Normal;
        var result = await MissionPassPremiumPopup.ShowAsync(new(_viewModel.MissionPassId, _viewModel.PassPoint));
        if (result.IsOpenShop) GoToCrystals();
        else if (wasNormal && result.Response != null)
            OpenAnimationPresenter.ShowModuleAsync(new() { IsShowUnderTitleView = true, Title = OpenAnimationStrings.PurchaseMissionPassPremium }).Forget();
    }

    async Task PurchaseItemAsync(ShopItemViewModal item)
    {
        var popup = new ShopItemPurchaseConfirmPopupViewModel(item);
        popup.OnPurchase.Subscribe(OnPurchasedAsync).AddTo(_disposable);
        popup.OnOpenShop.Subscribe(_ => GoToCrystals()).AddTo(_disposable);
        await ShopItemPurchaseConfirmPopup.ShowAsync(popup);
    }

    async Task OnPurchasedAsync(Api.ShopItem.Purchase.Response response)
    {
        RewardReceivedPresenter.ShowModuleAsync(new(response.ReceivedReward)).Forget();
        await _viewModel.UpdateShopItemList();
        // The view may have been destroyed while the new list was loading.
        if (this) await ShowShopItemsAsync();
    }
}

public sealed class ShopCarouselView : SelectableCarouselViewBase<ShopProductItemListViewModel>;

/// <summary>A sign of the stall.</summary>
public sealed class ShopCarouselItemView : SelectableCarouselCell<ShopProductItemListViewModel>
{
    readonly RichLabel _label = null!;
    readonly SceneObject _unSelectView = null!, _selectView = null!, _badgeView = null!;
    IDisposable? _disposable;

    public override void UpdateContent(ShopProductItemListViewModel tab)
    {
        // A cell can be given another tab; without this the former tab would still switch its
        // signs.
        _disposable?.Dispose();
        _label.Text = tab.Label;
        _disposable = tab.IsSelected.Subscribe(isSelected => (_selectView.IsOn, _unSelectView.IsOn) = (isSelected, !isSelected));
        _badgeView.IsOn = tab.IsBadge;
    }

    protected override void OnDestroyed() => _disposable?.Dispose();
}
