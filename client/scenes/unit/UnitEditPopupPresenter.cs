/*
 * Runs the unit editor popup from opening to result. OnLoadAsync wires the events of the views to
 * handlers; ReadyAsync then makes a logic object for this opening and gives it to the main view.
 * WaitForResult plays the stage's guide, waits for the back button and returns the logic's current
 * unit. SetupGlobalUI and WaitForResult read _logic, so ReadyAsync must have run before either.
 * The logic and its subscriptions share _disposable, which the next opening clears.
 */
using Kelm.DataModel.EditUnit;
using Kelm.Presentation;
using Kelm.Scene.UnitEditPopup.Model;
using Kelm.Scene.UnitEditPopup.View;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.UnitEditPopup;

/// <summary>Where a unit is put together, before a battle or at leisure. It gives the unit that the player left it with.</summary>
public sealed partial class UnitEditPopupPresenter :
    PopupModulePresenterBase<UnitEditPopupPresenter, UnitEditPopupSceneLoadModel?, EditUnitDataModel>, IGlobalUIHolder
{
    readonly UnitEditPopupSceneView _view = null!;
    readonly UnitEditPopupCharaInfoView _charaInfoView = null!;
    readonly UnitEditPopupLoadUnitView _loadUnitView = null!;
    readonly UnitEditPopupEquipmentInfoView _equipmentInfoView = null!;
    readonly TabButtonListView _tabButtonListView = null!;

    /// <summary>Holds the two panels about one King.</summary>
    readonly SceneObject _infoGroup = null!;
    /// <summary>
    /// Owns what lives for one opening. It is cleared between openings and disposed only with the
    /// presenter, because a disposed CompositeDisposable disposes at once whatever is added to it.
    /// </summary>
    readonly CompositeDisposable _disposable = [];
    UnitEditPopupSceneLoadModel? _model;
    UnitEditPopupPresenterLogic _logic = null!;

    public GlobalUIPresenter GlobalUI => GlobalModulesPresenter.Instance!.GlobalUI;

    protected override CanvasSortOrder BottomCanvasSortOrder => _view.SortOrder;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableBackButton();
        if (_logic.UnitType == UnitType.Fixed) setting.TipsKeyName = null;
        if (_logic.HasGuide) setting.EnableForceTips = false;
    }

    public override async Task OnLoadAsync()
    {
        await base.OnLoadAsync();
        _view.OnResetUnit.Subscribe(_ => ResetUnitAsync());
        _view.OnBattleStart.Subscribe(_ => StartBattleAsync(isMockBattle: false));
        _view.OnMockBattleStart.Subscribe(_ => StartMockBattleAsync());
        _view.OnSelectCharacter.Subscribe(SelectMainCardAsync);
        _view.OnSelectSubCard.Subscribe(slot => SelectSubCardAsync(slot.Frame, slot.Index));
        _view.OnSelectEquipment.Subscribe(slot => SelectEquipmentAsync(slot.Frame, slot.Index));
        _view.OnChangeCharaMode.Subscribe(ChangeCharaModeAsync);
        _view.OnOpenCharacterView.Subscribe(ShowCharacterInfoAsync);
        _view.OnSelectShield.Subscribe(ChangeShieldAsync);
        _view.OnRecommend.Subscribe(ChangeFrameListAsync);
        _view.OnLoadUnit.Subscribe(_ => LoadUnitAsync());
        _view.OnChangeItem.Subscribe(_ => ShowTensionUpItemSelectPopupAsync());
        _view.OnGambit.Subscribe(_ => ShowGambitPopup());
        _view.OnRecoverHp.Subscribe(_ => RecoverHpAsync());

        await _charaInfoView.InitializeAsync();
        // Both events end in the same choice of a main card, so they are merged into one
        // subscription.
        _charaInfoView.OnOpenSelectMainCardView.Merge(_charaInfoView.OnOpenSelectCharacterView).Subscribe(SelectMainCardAsync);
        _charaInfoView.OnOpenSelectSubCardView.Subscribe(slot => SelectSubCardAsync(slot.Frame, slot.Index));
        _charaInfoView.OnChangeCharaMode.Subscribe(ChangeCharaModeAsync);
        await _equipmentInfoView.InitializeAsync();
        _equipmentInfoView.OnSelectEquipment.Subscribe(slot => SelectEquipmentAsync(slot.Frame, slot.Index));
        // While the group is off, SwitchPanel returns without touching the panels, so a change of
        // tab has no effect on them.
        _infoGroup.IsOn = false;
        _tabButtonListView.TabIndex.Set(0);
        _tabButtonListView.TabIndex.Subscribe(SwitchPanel).RegisterTo(DestroyToken);
        await SE.BattleStartButton.PreloadAsync();
    }

    protected override async Task ReadyAsync(UnitEditPopupSceneLoadModel? input)
    {
        (_model, _loadUnitModel) = (input, null);
        _logic = new(input);
        // Disposes the logic of the last opening with its subscriptions. The new logic must be
        // added after this, or it would be disposed here too.
        _disposable.Clear();
        _logic.AddTo(_disposable);
        Object.IsOn = true; // unseen as yet, so that the view can take its picture of the screen behind
        _view.Object.IsOn = true;
        await _view.InitializeAsync(_logic);
        // Subscribed after the view is initialised, since the callback updates the view. It runs
        // only when the current unit changed, and changes within a frame are gathered into one
        // call.
        _logic.UpdateUnitInfoWithUsing(RefreshAll).AddTo(_disposable);
        // Outside a dungeon the model is null and the whole chain, AddTo included, is skipped.
        _logic.DungeonDataModel?.PartyState.Subscribe(_ => _view.OnUpdateUnit()).AddTo(_disposable);
    }

    protected override async Task<EditUnitDataModel> WaitForResult(CancellationToken ct)
    {
        await _logic.PlayGuideAsync();
        while (!ct.IsCancellationRequested)
        {
            await GlobalUI.CurrentScope.OnClickBackButtonAsync(ct);
            // If the confirmation is cancelled while ct still runs, the exception is swallowed and
            // the loop waits for the next back click. When ct itself is cancelled, the exception
            // passes on to the caller.
            try
            {
                await ConfirmTensionItemResetAsync();
                break;
            }
            catch (OperationCanceledException) when (!ct.IsCancellationRequested) { }
        }
        return _logic.CurrentUnit;
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    /// <summary>
    /// Tab 0 shows the character panel, any other tab the equipment panel.
    /// </summary>
    void SwitchPanel(int tab)
    {
        if (_infoGroup.IsOn) (_charaInfoView.Object.IsOn, _equipmentInfoView.Object.IsOn) = (tab == 0, tab != 0);
    }

    /// <summary>Something was trained elsewhere.</summary>
    void RefreshAll()
    {
        _view.OnUpdateUnit();
        _charaInfoView.UpdateView();
        _equipmentInfoView.UpdateView();
    }
}
