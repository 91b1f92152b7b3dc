/*
 * Runs the shop popup from loading to the back button. ReadyAsync has ShopLogic fetch the product
 * list and build a view model, subscribes to it and gives it to the view; WaitForResult then waits
 * for the back button. A successful purchase and a new day both go through ReadyAsync again with
 * the stored model, so the view model is replaced while the presenter stays. The load model
 * outlives these rounds and carries the chosen tab across them.
 */
using Kelm.Core.Reboot;
using Kelm.Presentation;
using Kelm.Scene.MyPage;
using Kelm.Scene.Shop.View;
using Kelm.Scene.Shop.ViewModel;
using Kelm.UIParts.Popup;
using Vintrel.Input;

namespace Kelm.Scene.Shop;

/// <param name="isShowGlobalMenu">Whether the menu stays in reach.</param>
/// <param name="selectedCategory">The tab on show.</param>
public sealed class ShopLoadModel(bool isShowGlobalMenu, ShopCategoryType selectedCategory)
{
    public bool IsShowGlobalMenu { get; } = isShowGlobalMenu;
    public ShopCategoryType SelectedCategory { get; private set; } = selectedCategory;

    /// <summary>
    /// Called whenever the tab changes, so that a reload opens on the tab the player was on.
    /// </summary>
    public void SetSelectedCategory(ShopCategoryType category) => SelectedCategory = category;
}

/// <summary>Sells crystals and packs for money, and things for crystals, over whatever screen the player is on.</summary>
public sealed class ShopPresenter : PopupModulePresenterBase<ShopPresenter, ShopLoadModel, Unit>, IGlobalUIHolder
{
    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly ShopSceneView _view = null!;
    readonly CompositeDisposable _disposable = [];
    ShopLoadModel _model = null!;
    ShopLogic _logic = null!;
    ShopSceneViewModel _viewModel = null!;

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;
    protected override CanvasSortOrder BottomCanvasSortOrder => _view.SortOrder;
    protected override bool WithUnload => true;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(ShopStrings.SceneName);
        setting.EnableBackButton();
        setting.EnablePlayerStatus();
        // The home entry is left out when the scene in use is already MyPage.
        if (_viewModel.IsShowGlobalMenu)
            setting.EnableGlobalMenu(withHome: PresenterLoader.CurrentSceneName != PresenterLoader.GetSceneName<MyPagePresenter>());
    }

    protected override async Task ReadyAsync(ShopLoadModel model)
    {
        // Once opened without the menu, the shop stays without it, whatever a later model asks
        // for; the new category is still taken. On the first call _model is null and the test
        // fails.
        if (_model is { IsShowGlobalMenu: false }) model = new(false, model.SelectedCategory); // its own header leads here, too
        (_model, _logic) = (model, new());
        // SceneViewModel is null until this has finished, so everything below depends on the
        // order.
        await _logic.InitializeAsync(model.IsShowGlobalMenu, model.SelectedCategory);
        _viewModel = _logic.SceneViewModel;
        // The subscriptions belong to the view model of the last round; kept, they would pile up
        // with each reload.
        _disposable.Clear();
        _viewModel.CategoryType.Subscribe(model.SetSelectedCategory).AddTo(_disposable);
        _viewModel.OnPurchase.Subscribe(product => PurchaseAsync(product)).AddTo(_disposable);
        await _view.InitializeAsync(_viewModel);
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        await GlobalUI.CurrentScope.OnClickBackButtonAsync(ct);
        return Unit.Default;
    }

    /// <summary>
    /// The stored model brings back the same tab and menu setting.
    /// </summary>
    protected override Task OnNewDayAsync() => ReadyAsync(_model);

    protected override void OnDestroyed() => _disposable.Dispose();

    /// <summary>What was bought changes what is on sale: all of it is fetched anew.</summary>
    async Task PurchaseAsync(ProductItemViewModel product)
    {
        // The shop may have been destroyed while the purchase was running, and there is then
        // nothing left to reload. A purchase that failed or was called off changes nothing here.
        if (!await ShopHelper.Instance.PurchaseAsync(product) || !this) return;
        // The helper's block ended with the purchase, so the reload needs its own.
        using var _ = InputBlockController.BlockWithUsing();
        await ReadyAsync(_model);
    }
}

/// <summary>
/// Loads the product list and turns it into the view model, without touching the view.
/// </summary>
public sealed class ShopLogic
{
    public Api.Purchase.List.PurchaseItem[] PurchaseItems { get; private set; } = [];
    public ShopSceneViewModel SceneViewModel { get; private set; } = null!;

    /// <summary>Without the store there is no way on but to the title.</summary>
    public async Task InitializeAsync(bool isShowGlobalMenu, ShopCategoryType selectedCategory)
    {
        if (await ShopHelper.Instance.InitializeStoreListenerAsync() is not { } response)
        {
            // Awaited, so the player has seen the message before the exception starts the reboot.
            await CommonPopup.ShowErrorAsync(ShopStrings.PurchaseUseCaseInitializeError);
            throw new RebootApplicationException("");
        }
        PurchaseItems = response.PurchaseItems;
        // A new view model on each run, which is why the presenter has to read it and subscribe
        // again.
        SceneViewModel = new();
        await SceneViewModel.InitializeAsync(PurchaseItems, isShowGlobalMenu, selectedCategory);
    }
}

public sealed class ShopDebugStarter : PresenterDebugStarterBase
{
    protected override async Task LoadAsync()
    {
        // MyPage is loaded first because the shop opens as a popup over a scene.
        await MyPagePresenter.LoadAsync();
        ShopPresenter.ShowModuleAsync(new(true, ShopCategoryType.ItemPack)).Forget();
    }
}
