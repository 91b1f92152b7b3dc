/*
 * Runs the item list scene: a tabbed grid of the items the player holds. The presenter sets up the
 * global UI and hands a new view model to the view. From then on the view drives itself: a tab
 * change writes ShowItemType into the view model and reads CurrentItems back, and an item update
 * reads CurrentItems again for the tab last chosen. ToShowItemType decides which tab an item
 * belongs to.
 */
using Kelm.Presentation;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;
using Kelm.UseCase.Item;

namespace Kelm.Scene.ItemList;

/// <summary>Everything that lies in the player's prop chest.</summary>
public sealed class ItemListPresenter : OutGameScenePresenterBase<ItemListPresenter, EmptyPresenterLoadModelStackable>, IGlobalUIHolder
{
    readonly ItemListSceneView _view = null!;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableBackButton();
        setting.EnableGlobalMenu(withHome: true);
        setting.EnableSceneName(ItemListStrings.SceneName);
        setting.EnablePlayerStatus();
    }

    protected override async Task OnLoadAsync(EmptyPresenterLoadModelStackable model)
    {
        await _view.InitializeAsync(new());
        GlobalUI.CurrentScope.SetDefaultBackButton().RegisterTo(DestroyToken);
    }
}

[MasterStringHolder]
public static class ItemListStrings
{
    public static readonly MasterString SceneName = "所持アイテム一覧";
}

/// <summary>The tabs, in their order.</summary>
public enum ShowItemType
{
    /// <summary>
    /// The view casts the tab index straight to this enum, so the values have to match the tabs'
    /// positions: index 1 gives Piece.
    /// </summary>
    Material = 0,
    Piece = 1,
    Another = 2,
    /// <summary>Is seen elsewhere: as the player's gold, or where it is traded.</summary>
    None = 3,
}

public sealed class ItemListSceneViewModel
{
    readonly IUserItemUseCase _items = UserItemUseCaseFactory.Create();

    public ShowItemType ShowItemType { get; set; }
    /// <summary>
    /// Each access reads the player's items anew, so callers get current numbers but should not
    /// call it needlessly. With the Piece tab chosen, a piece with Number 5 is listed, one with
    /// Number 0 is not; the rest is sorted by master id.
    /// </summary>
    public RewardInfoViewModel[] CurrentItems =>
    [
        .. _items.GetList().Where(item => item.Number > 0 && ToShowItemType(ItemMaster.Get(item.ItemMasterId).ItemType) == ShowItemType)
            .OrderBy(static item => item.ItemMasterId).Select(static item => new RewardInfoViewModel(item.ToRewardData(), forceShowOnlyNum: true)),
    ];

    /// <summary>A card's board, to which its pieces lead, spends some of them; the menu's shop sells what the player never had.</summary>
    public Observable<Unit> OnUpdate => Observable.Merge(ItemMaster.Table.All.Select(item => _items.OnUpdate(item.Id))).AsUnitObservable();

    /// <summary>
    /// An item type that isn't named here falls to None and so appears under none of the three real
    /// tabs; a new type has to be added to one of the arms to be seen.
    /// </summary>
    public static ShowItemType ToShowItemType(ItemType itemType) => itemType switch
    {
        ItemType.GradeUp or ItemType.Brooch or ItemType.AbilityBoard or ItemType.EquipmentGradeUp => ShowItemType.Material,
        ItemType.Piece => ShowItemType.Piece,
        ItemType.Gacha or ItemType.KingExp or ItemType.Gift or ItemType.TensionUp or ItemType.RecoveryQuestTimes or ItemType.EquipmentExp
            or ItemType.EquipmentOptionLottery or ItemType.Bottle or ItemType.Paint or ItemType.ArtSupplies => ShowItemType.Another,
        _ => ShowItemType.None,
    };
}

public sealed class ItemListSceneView : Component
{
    readonly RewardInfoListViewVertical _itemList = null!;
    readonly TabButtonListView _tabs = null!;

    public Task InitializeAsync(ItemListSceneViewModel viewModel)
    {
        _itemList.Initialize(default);
        _tabs.TabIndex.Subscribe(index =>
        {
            viewModel.ShowItemType = (ShowItemType)index;
            _itemList.SetList(viewModel.CurrentItems);
        }).RegisterTo(DestroyToken);
        // One action can change several items and fire once for each, so the list waits until a
        // frame passes without a further update and is then renewed once.
        viewModel.OnUpdate.DebounceFrame(1).Subscribe(_ => _itemList.RenewList(viewModel.CurrentItems)).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }
}

public sealed class ItemListDebugStarter : PresenterDebugStarterBase
{
    protected override Task LoadAsync() => ItemListPresenter.LoadAsync();
}
