/*
 * Runs the screen where pieces are traded for bottles. Loading makes a TradePieceLogic, and
 * ReadyAsync binds its view model to the view and listens to the shop and trade buttons. A trade
 * goes from the confirm popup through the use case to the result popup. After a trade, and on the
 * way back from another screen, the logic is made anew and ReadyAsync runs again.
 */
using Kelm.Popup.TradePieceConfirm;
using Kelm.Popup.TradePieceResult;
using Kelm.Presentation;
using Kelm.Scene.ItemShop;
using Kelm.UseCase.PieceTrade;

namespace Kelm.Scene.TradePiece;

public sealed record TradePieceLoadModel;

/// <summary>What the screen works with until the next trade.</summary>
public sealed class TradePieceLogic
{
    public TradePieceSceneViewModel SceneViewModel { get; } = new();
}

/// <summary>Pieces of cards that the player no longer needs become bottles.</summary>
public sealed class TradePiecePresenter : PopupModulePresenterBase<TradePiecePresenter, TradePieceLoadModel, Unit>, IGlobalUIHolder
{
    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly TradePieceSceneView _view = null!;
    readonly CompositeDisposable _disposable = [];
    [Live] TradePieceLogic _logic = null!;

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;

    protected override bool WithUnload => true;
    protected override CanvasSortOrder BottomCanvasSortOrder => CanvasSortOrder.TradePiece;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(TradePieceStrings.SceneName);
        setting.EnableBackButton();
        setting.EnableGlobalMenu(withHome: true);
    }

    public override async Task OnLoadAsync()
    {
        await base.OnLoadAsync();
        _logic = new();
    }

    protected override async Task ReadyAsync(TradePieceLoadModel model)
    {
        // ReadyAsync runs again on each renewal; without this, one tap on the trade button would
        // be answered once for every run.
        _disposable.Clear();
        await _view.InitializeAsync(_logic.SceneViewModel);
        _view.OnItemShop.Subscribe(static _ => ItemShopPresenter.ShowModuleAsync(new(ItemTradeViewType.Bottle))).AddTo(_disposable);
        _view.OnTrade.Subscribe(_ => ConfirmAsync()).AddTo(_disposable);
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        await GlobalUI.CurrentScope.OnClickBackButtonAsync(ct);
        return default;
    }

    /// <summary>The exchange takes the bottles that are made here. What was chosen stays chosen.</summary>
    protected override async Task OnReturnAsync()
    {
        // RenewAsync replaces the logic, so the old view model has to be held first; its choice
        // and its switch are taken from it afterwards.
        var before = _logic.SceneViewModel;
        await RenewAsync();
        _logic.SceneViewModel.ChooseAgain(before);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    async Task ConfirmAsync()
    {
        // Null from the popup means that nothing is traded.
        if (await TradePieceConfirmPopup.ShowAsync(new(_logic.SceneViewModel)) is not { } pieces) return;
        await OnTradeAsync([.. pieces.Select(static piece => new ConsumeItem { ItemMasterId = piece.ItemMasterId, Number = piece.Count })]);
    }

    async Task OnTradeAsync(ConsumeItem[] consumeItems)
    {
        await PieceTradeUseCaseFactory.Create().TradeAsync(consumeItems);
        if (!this) return;
        // Must come before RenewAsync: the old view model still has the bottle counts from before
        // the trade, and the result is found by comparing them with what the player owns now.
        var result = new TradePieceResultPopupViewModel(_logic.SceneViewModel.PieceItemViewModels);
        // Not awaited, so the list is renewed beneath the popup.
        if (result.PieceItemViewModels.Length > 0) TradePieceResultPopup.ShowAsync(result).Forget();
        await RenewAsync();
    }

    Task RenewAsync()
    {
        _logic = new();
        return ReadyAsync(new());
    }
}

public sealed class TradePieceDebugStarter : PresenterDebugStarterBase
{
    protected override async Task LoadAsync()
    {
        await MyPage.MyPagePresenter.LoadAsync();
        TradePiecePresenter.ShowModuleAsync(new()).Forget();
    }
}
