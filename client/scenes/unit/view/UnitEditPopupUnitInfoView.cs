/*
 * Shows the head of the unit editor and links its buttons to popups or to streams that the scene
 * view passes on. Initialize stores the view model, follows its unit and decides by unit type
 * which buttons may be pressed. UpdateViewByDataModel redraws the whole head and runs both from
 * that subscription and when the scene view reports an edit; UpdateName and UpdateShieldModel
 * redraw one part of it. The shield and recommendation popups give back the player's choice, which
 * is sent out through _onChangeShield and _onRecommend.
 */
using Kelm.Battle.Parameter;
using Kelm.DataModel.EditUnit;
using Kelm.Popup.UnitEditRecommend;
using Kelm.Popup.UnitEditShieldPopup;
using Kelm.Popup.UnitInfo;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Icon.ShieldIcon;

namespace Kelm.Scene.UnitEditPopup.View;

/// <summary>A unit's name, strength and shield, and everything that can be done to it as a whole.</summary>
public sealed class UnitEditPopupUnitInfoView : Component
{
    readonly RichLabel _unitNameText = null!;
    readonly ButtonView _unitRenameButton = null!;
    readonly UnitEditPopupTotalPowerView _unitTotalPowerView = null!;
    readonly SceneObject _unitMaxHpView = null!;
    readonly RichLabel _unitMaxHpText = null!;

    /// <summary>In a dungeon, instead of the HP that the unit could have.</summary>
    readonly UnitEditPopupUnitHpView _restHpView = null!;
    readonly ButtonView _unitInfoButton = null!, _shieldChangeButton = null!, _batchUnitButton = null!, _gambitButton = null!, _resetUnitButton = null!;
    readonly ShieldIconView _shieldIconView = null!;
    readonly AttributeIconView _shieldAttributeIconView = null!;
    readonly RichLabel _defText = null!, _mdfText = null!;

    /// <summary>What the shield resists best.</summary>
    readonly SceneObject _tolerantObj = null!;
    readonly RichLabel _tolerantText = null!;
    readonly AttributeIconView _tolerantAttributeIcon = null!;
    readonly Subject<Unit> _onRenameUnit = new(), _onResetUnit = new(), _onGambit = new();
    readonly Subject<UserShield> _onChangeShield = new();
    readonly Subject<EditUnitDataModel> _onRecommend = new();
    readonly CompositeDisposable _disposable = [];
    /// <summary>
    /// Unset until Initialize; UpdateViewByDataModel can't be called earlier, since it takes the
    /// stage from here.
    /// </summary>
    UnitEditPopupUnitInfoViewModel _viewModel = null!;

    public Observable<Unit> OnRenameUnit => _onRenameUnit;
    public Observable<UserShield> OnChangeShield => _onChangeShield;
    public Observable<Unit> OnResetUnit => _onResetUnit;
    public Observable<EditUnitDataModel> OnRecommend => _onRecommend;
    public Observable<Unit> OnGambit => _onGambit;

    public void Initialize(UnitEditPopupUnitInfoViewModel viewModel)
    {
        _viewModel = viewModel;
        // Also ends the subscriptions to shield popups opened before, as they are kept in the same
        // place.
        _disposable.Clear();
        viewModel.DataModel.Subscribe(UpdateViewByDataModel).AddTo(_disposable);
        var (isOwn, isFixed) = (viewModel.UnitType == UnitType.Own, viewModel.UnitType == UnitType.Fixed);
        Connect(_unitRenameButton, () => _onRenameUnit.OnNext(Unit.Default), isOwn);
        // Rename and shield are for the player's own units only, and a stage with LimitEditShield
        // locks the shield as well. The three buttons at the end are closed only to fixed units,
        // and the unit info is open to all.
        Connect(_shieldChangeButton, () => ShowShieldsAsync().Forget(), isOwn && viewModel.StageInfo?.LimitEditShield == null);
        Connect(_unitInfoButton, () => ShowUnitInfoAsync().Forget(), true);
        Connect(_batchUnitButton, () => ShowRecommendAsync().Forget(), !isFixed);
        Connect(_gambitButton, () => _onGambit.OnNext(Unit.Default), !isFixed);
        Connect(_resetUnitButton, () => _onResetUnit.OnNext(Unit.Default), !isFixed);
    }

    public void UpdateViewByDataModel(EditUnitDataModel dataModel)
    {
        UpdateShieldModel(dataModel.Shield);
        UpdateName(dataModel.UnitName);
        _unitTotalPowerView.UpdateView(dataModel.FrameListTotalBattleValue, _viewModel.StageInfo);
        var maxHp = dataModel.FrameListTotalHpValue;
        _unitMaxHpText.Text = UnitEditPopupStrings.UnitMaxHpText.Format(maxHp);
        _unitMaxHpView.IsOn = dataModel.DungeonEventInfo == null;
        _restHpView.Object.IsOn = dataModel.DungeonEventInfo != null;
        // The rest is worked out from the present maximum, so a change of cards or equipment that
        // alters the maximum is taken into account here too.
        if (dataModel.DungeonEventInfo is { } dungeon) _restHpView.UpdateView(dungeon.GetRestHp(maxHp), maxHp);
    }

    public void UpdateName(string name) => _unitNameText.Text = name;

    public void UpdateShieldModel(UserShield? shield)
    {
        // A shield with id 0 counts as none: its icon is hidden and its attribute is None. The
        // numbers below come from the parameter, which is looked up separately and gives 0 if it
        // is missing.
        var master = shield is { ShieldId: > 0 } ? shield.ShieldMaster : null;
        var parameter = shield?.BattleParameter;
        if (master != null) _shieldIconView.UpdateView(master);
        else _shieldIconView.Hide();
        _shieldAttributeIconView.UpdateView(master?.Attribute ?? BattleAttribute.None);
        _defText.Text = $"{parameter?.PhysicDefense ?? 0}";
        _mdfText.Text = $"{parameter?.MagicDefense ?? 0}";
        // On a tie MaxBy keeps the first: of resistances 10, 30 and 30 the earlier 30 is shown.
        // Without a parameter all are 0, and the next line hides the whole display.
        var best = Enum.GetValues<BattleAttribute>().MaxBy(GetResist);
        _tolerantObj.IsOn = GetResist(best) != 0;
        _tolerantAttributeIcon.UpdateView(best);
        _tolerantText.Text = $"{GetResist(best)}";

        uint GetResist(BattleAttribute attribute) => parameter == null ? 0 : BattleParameterHelper.GetResistAttributeValue(parameter, attribute);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    /// <summary>
    /// A button that isn't allowed is subscribed all the same; only Interactable holds back its
    /// clicks. The subscription ends with the next Initialize.
    /// </summary>
    void Connect(ButtonView button, Action onClick, bool isAllowed)
    {
        button.Interactable = isAllowed;
        button.OnClick().Subscribe(_ => onClick()).AddTo(_disposable);
    }

    /// <summary>The shield is seen at once; whether it stays is for those who save it.</summary>
    Task ShowShieldsAsync()
    {
        // The unit is read when the button is pressed, so the popup starts from the shield and
        // buffs of that moment.
        var unit = _viewModel.DataModel.Value;
        var viewModel = new UnitEditShieldPopupViewModel(unit.Shield, unit.GetUnitBuffList());
        viewModel.OnSelect.Subscribe(shield =>
        {
            // Reported before it is drawn; the drawing doesn't wait for an answer from whoever
            // listens.
            _onChangeShield.OnNext(shield);
            UpdateShieldModel(shield);
        }).AddTo(_disposable);
        return UnitEditShieldPopup.ShowAsync(viewModel);
    }

    Task ShowUnitInfoAsync()
    {
        // Empty frames are left out first, which is what lets the lines below treat King and
        // MainCard as non-null. Both lists come from the same array, so a King and his card have
        // the same index.
        var frames = Array.FindAll(_viewModel.DataModel.Value.FrameList, static frame => frame is { HasData: true, MainCard: not null });
        var kings = Array.ConvertAll(frames, static frame => frame.King!);
        var cards = Array.ConvertAll(frames, static frame => frame.MainCard!);
        return UnitInfoPopup.ShowAsync(new() { SkillModel = new(cards), UnionSkillModel = new(kings), QuirkyModel = new(kings) });
    }

    /// <summary>
    /// The popup reports through the callback, which puts its result straight into _onRecommend;
    /// nothing is redrawn here.
    /// </summary>
    Task ShowRecommendAsync() => UnitEditRecommendPopup.ShowAsync(new(_viewModel.DataModel.Value, _onRecommend.OnNext, _viewModel.StageInfo));
}
