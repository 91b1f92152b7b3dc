/*
 * Runs the item shop from loading its offers to the press of the back button. ItemShopLogic
 * fetches the offers and owns the scene view model, and ItemShopPresenter connects that model, the
 * view and the header. A chosen offer goes through a confirmation popup to ItemShopHelper, and a
 * completed trade reloads the offers. A reload updates the same scene view model, so the
 * presenter's subscriptions stay valid, while the view is initialized anew. ReadyAsync has to
 * create the logic before SetupGlobalUI can read the current stall.
 */
using Api.ItemTrade.List;
using Kelm.DataModel.ExchangeTradeInfo;
using Kelm.Popup.ConfirmExchangeTradeCard;
using Kelm.Popup.ExchangeTradeHelp;
using Kelm.Popup.ItemShopTradePaintConfirm;
using Kelm.Popup.ItemShopTradeRewardConfirm;
using Kelm.Presentation;
using Kelm.Scene.SelectCharacterTop;
using Kelm.UIParts.Button;
using Kelm.UIParts.ExchangeTradeInfo;
using Kelm.UIParts.ItemTrade;
using Kelm.UseCase.ExchangeTrade;

namespace Kelm.Scene.ItemShop;

/// <param name="InitViewType">The stall to begin with; one that isn't there leads to the first.</param>
public sealed record ItemShopLoadModel(ItemTradeViewType InitViewType);

[MasterStringHolder]
public static class ItemShopStrings
{
    public static readonly MasterString SceneName = "交換所";
    public static readonly MasterString PaintItemTradeCostText = "{0:#,##0}";
}

/// <summary>The prop market behind the stage: what the player can spare becomes cards and items.</summary>
public sealed class ItemShopPresenter : PopupModulePresenterBase<ItemShopPresenter, ItemShopLoadModel, Unit>, IGlobalUIHolder
{
    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly ItemShopSceneView _view = null!;

    /// <summary>From the paints to the cards that they are for.</summary>
    readonly ButtonView _trainingCardButton = null!;
    readonly CompositeDisposable _disposables = [];
    ItemShopLogic _logic = null!;
    /// <summary>
    /// Replaced by the setting given to SetupGlobalUI and kept, so that a change of stall can alter
    /// the header and apply it again.
    /// </summary>
    GlobalUISettingModel _setting = new();

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;
    protected override CanvasSortOrder BottomCanvasSortOrder => _view.SortOrder;
    protected override bool WithUnload => true;

    /// <summary>
    /// Reads the current stall from the logic, so it needs a finished InitializeAsync there. The
    /// setting is stored last, after it has been filled for that stall.
    /// </summary>
    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(ItemShopStrings.SceneName);
        setting.EnableBackButton();
        setting.EnableGlobalMenu(withHome: false);
        UpdateGlobalUI(setting, _logic.SceneViewModel.ViewType.Value);
        _setting = setting;
    }

    protected override async Task ReadyAsync(ItemShopLoadModel model)
    {
        _disposables.Clear();
        _logic = new();
        await _logic.InitializeAsync(model);
        await _view.InitializeAsync(_logic.SceneViewModel);
        // The first value is the stall already open, whose header SetupGlobalUI fills. Later
        // values are real changes and have to be applied here.
        _logic.SceneViewModel.ViewType.Skip(1).Subscribe(type =>
        {
            UpdateGlobalUI(_setting, type);
            GlobalUI.Apply(_setting);
        }).AddTo(_disposables);
        _trainingCardButton.OnClick().Subscribe(static _ => OnTrainingCard()).AddTo(_disposables);
        _logic.SceneViewModel.OnTrade.Subscribe(OnTradeAsync).AddTo(_disposables);
        // The group's offer can't be null here, because the trade button is disabled for a group
        // without one.
        _view.OnTradePaintItem.Subscribe(group => OnTradePaintItemAsync(group.TradeRewardModel!)).AddTo(_disposables);
    }

    /// <summary>
    /// The shop has no result of its own: it lasts until the back button is pressed or the token is
    /// cancelled.
    /// </summary>
    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        await GlobalUI.CurrentScope.OnClickBackButtonAsync(ct);
        return default;
    }

    /// <summary>
    /// Loads the offers again on the way back, without an offer to keep in view.
    /// </summary>
    protected override Task OnReturnAsync() => RenewAsync(null);

    protected override void OnDestroyed()
    {
        _disposables.Dispose();
        // Releases the last header model, which UpdateGlobalUI would otherwise have disposed at
        // the next change of stall.
        _setting.ExchangeTradeViewModel?.Dispose();
    }

    static void OnTrainingCard() => SelectCharacterTopPresenter.LoadAsync().Forget();

    /// <summary>The header shows what the stall takes.</summary>
    static void UpdateGlobalUI(GlobalUISettingModel setting, ItemTradeViewType type)
    {
        setting.EnablePlayerStatus(new());
        // The model of the previous stall is about to be replaced, so it is released first.
        setting.ExchangeTradeViewModel?.Dispose();
        var help = type switch
        {
            ItemTradeViewType.Card => ExchangeTradeHelpPopupMode.PictureFrame,
            ItemTradeViewType.Gold => ExchangeTradeHelpPopupMode.TradeGold,
            ItemTradeViewType.Bottle => ExchangeTradeHelpPopupMode.TradeBottle,
            ItemTradeViewType.Paint => ExchangeTradeHelpPopupMode.TradePaint,
            _ => ExchangeTradeHelpPopupMode.None,
        };
        // Stalls without a help page pass null and get no trade info. Crown, for example, falls to
        // the default case and ends here as None.
        setting.EnableExchangeTradeInfo(help == ExchangeTradeHelpPopupMode.None ? null : new(false, (uint)type, help, TipsViewSide.Left));
    }

    /// <summary>
    /// Cards and other rewards have different confirmation popups, but both return the trade with
    /// its chosen count, or null if there is none to make.
    /// </summary>
    async Task OnTradeAsync(TradeRewardModel offer) => await TradeAsync(offer.Data, offer.TradeMaster.RewardType == RewardType.Card
        ? await ConfirmExchangeTradeCardPopup.ShowAsync(new(new ExchangeTradeCardDataModel(offer.Data, offer.CostItemMaster)))
        : await ItemShopTradeRewardConfirmPopup.ShowAsync(new(offer)));

    async Task OnTradePaintItemAsync(TradeRewardModel offer) => await TradeAsync(offer.Data, await ItemShopTradePaintConfirmPopup.ShowAsync(new(offer)));

    /// <summary>
    /// Common end of both kinds of trade. Nothing is reloaded if the confirmation gave null or the
    /// helper found the offer sold out.
    /// </summary>
    async Task TradeAsync(TradeReward offer, ItemShopTradeModel? trade)
    {
        if (trade == null || await ItemShopHelper.OnTradeAsync(offer, trade) is not { } response) return;
        // An offer that has used up its limit isn't kept in view. A limit of 5 with 0 remaining
        // passes null, whereas a limit of 0 doesn't count as used up and keeps the offer.
        await RenewAsync(response is { TimesLimit: > 0, TimesRemain: 0 } ? null : offer);
    }

    /// <param name="offer">Stays in view.</param>
    async Task RenewAsync(TradeReward? offer)
    {
        // The model has to be updated before the view, which builds its tabs and shelves from it.
        await _logic.UpdateViewAsync(offer);
        await _view.InitializeAsync(_logic.SceneViewModel);
    }
}

/// <summary>
/// Loads the offers and holds the scene view model. InitializeAsync creates that model once per
/// opening, and UpdateViewAsync needs it to exist, as it changes it in place.
/// </summary>
public sealed class ItemShopLogic
{
    public ItemShopSceneViewModel SceneViewModel { get; private set; } = null!;

    public async Task InitializeAsync(ItemShopLoadModel model) => SceneViewModel = new(await GetOffersAsync(), model.InitViewType);

    /// <param name="initTradeReward">Stays in view.</param>
    public async Task UpdateViewAsync(TradeReward? initTradeReward) => SceneViewModel.UpdateSceneViewModel(await GetOffersAsync(), initTradeReward);

    /// <summary>
    /// Asks with None and not with a single stall, as the one result has to fill the whole scene
    /// view model.
    /// </summary>
    static Task<IEnumerable<TradeReward>> GetOffersAsync() => ExchangeTradeUseCaseFactory.Create().GetListAsync(ItemTradeViewType.None);
}

/// <summary>
/// Opens the shop for debugging on top of the player's page, which is loaded first.
/// </summary>
public sealed class ItemShopDebugStarter : PresenterDebugStarterBase
{
    protected override async Task LoadAsync()
    {
        await MyPage.MyPagePresenter.LoadAsync();
        // Not awaited, because the shop runs until the player goes back and loading would not end
        // before that.
        ItemShopPresenter.ShowModuleAsync(new(ItemTradeViewType.Crown)).Forget();
    }
}
