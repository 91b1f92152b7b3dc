/*
 * Lists shields in a horizontal row and shows the details of one of them. The list view model
 * wraps each shield in an item whose IsEquip switches the mark on its cell. A click on a cell only
 * publishes the item through OnSelect; the subscriber has to move the mark and refresh the
 * details. Cells can be bound again to another item, so each keeps its subscriptions together and
 * replaces them in UpdateData.
 */
using Kelm.Battle.Parameter;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Icon.ShieldIcon;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Popup.UnitEditShieldPopup;

public sealed class UnitEditShieldPopupShieldListViewModel(IEnumerable<UserShield> shields, uint currentShieldId)
{
    /// <summary>
    /// The array is built once, so an item that a click reports is the same object as in here and
    /// can be compared by reference. The first mark goes by id: with currentShieldId 3 and shields
    /// 1, 3 and 5 the flags begin as false, true, false.
    /// </summary>
    public UnitEditShieldPopupShieldListItemViewModel[] DataList { get; } =
        [.. shields.Select(shield => new UnitEditShieldPopupShieldListItemViewModel(shield, shield.ShieldId == currentShieldId))];

    public Subject<UnitEditShieldPopupShieldListItemViewModel> OnSelect { get; } = new();
}

public sealed class UnitEditShieldPopupShieldListItemViewModel(UserShield shield, bool isEquip)
{
    public UserShield UserShield => shield;

    /// <summary>It is the one that is picked.</summary>
    public ReactiveValue<bool> IsEquip { get; } = new(isEquip);
    public BattleAttribute Attribute { get; } = ShieldMaster.Get(shield.ShieldId).Attribute;
}

public sealed class UnitEditShieldPopupShieldListView
    : HorizontalGridListManager<UnitEditShieldPopupShieldListItemView, UnitEditShieldPopupShieldListItemViewModel, UnitEditShieldPopupShieldListViewModel>
{
    /// <summary>
    /// The view model goes in before its items, because a cell reaches OnSelect through its
    /// Context. Nothing is awaited, so the returned task is already complete.
    /// </summary>
    public Task InitializeAsync(UnitEditShieldPopupShieldListViewModel viewModel)
    {
        Initialize(viewModel);
        SetList(viewModel.DataList);
        return Task.CompletedTask;
    }
}

/// <summary>A shield on the shelf.</summary>
public sealed class UnitEditShieldPopupShieldListItemView
    : ListItemViewAnimation<UnitEditShieldPopupShieldListItemViewModel, UnitEditShieldPopupShieldListViewModel>
{
    readonly ButtonView _buttonView = null!;
    readonly SceneObject _equip = null!;
    readonly ShieldIconView _shieldIconView = null!;
    readonly AttributeIconView _attributeIconView = null!;
    /// <summary>
    /// Subscriptions of the item that the cell shows now. It begins empty and not null, so the
    /// first UpdateData can dispose it like any later one.
    /// </summary>
    CompositeDisposable _disposable = [];

    public override void UpdateData(UnitEditShieldPopupShieldListItemViewModel data)
    {
        // Without this the former item would still switch this cell's mark, and one click would
        // report both the old item and the new one.
        _disposable.Dispose();
        // Nothing else sets the mark, so its first state depends on IsEquip delivering its present
        // value on subscription.
        _disposable = [_buttonView.OnClick().Subscribe(_ => Context.OnSelect.OnNext(data)), data.IsEquip.Subscribe(isEquip => _equip.IsOn = isEquip)];
        _shieldIconView.UpdateView(data.UserShield);
        _attributeIconView.UpdateView(data.Attribute);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // No later UpdateData ends the last binding, so it has to end here.
        _disposable.Dispose();
    }
}

public sealed class UnitEditShieldPopupShieldInfoViewModel(UserShield selectedShield)
{
    public UserShield SelectedShield => selectedShield;
    public ShieldMaster Master { get; } = ShieldMaster.Get(selectedShield.ShieldId);
    /// <summary>
    /// The key is the shield together with its level, because the description is kept for each
    /// level: shield 7 at level 3 reads the row (7, 3).
    /// </summary>
    public ShieldLevelMaster LevelMaster { get; } = ShieldLevelMaster.Get((selectedShield.ShieldId, selectedShield.Level));

    /// <summary>Against which attribute a shield of its kind helps.</summary>
    public BattleAttribute ResistAttribute => Master.Attribute.GetWardedAttribute();
    /// <summary>
    /// Taken from the player's own shield, not from its master. Zero makes the view hide the
    /// resistance.
    /// </summary>
    public uint ResistValue => BattleParameterHelper.GetResistAttributeValue(SelectedShield.BattleParameter, ResistAttribute);
}

/// <summary>What the shield is by itself.</summary>
public sealed class UnitEditShieldPopupShieldInfoView : Component
{
    readonly ShieldIconView _shieldIconView = null!;
    readonly AttributeIconView _shieldAttributeIconView = null!;
    readonly RichLabel _shieldNameText = null!, _shieldLevelText = null!, _shieldDescriptionText = null!, _defValueText = null!, _mdfValueText = null!;
    readonly SceneObject _resistValueView = null!;
    readonly AttributeIconView _resistAttributeIconView = null!;
    readonly RichLabel _resistValueText = null!;

    public void UpdateView(UnitEditShieldPopupShieldInfoViewModel viewModel)
    {
        var shield = viewModel.SelectedShield;
        _shieldIconView.UpdateView(viewModel.Master);
        _shieldAttributeIconView.UpdateView(viewModel.Master.Attribute);
        _resistAttributeIconView.UpdateView(viewModel.ResistAttribute);
        _shieldNameText.Text = UnitEditShieldPopupStrings.LabelShieldName.Format(viewModel.Master.ShieldName);
        _shieldLevelText.Text = UnitEditShieldPopupStrings.LabelShieldLevel.Format(shield.Level);
        _shieldDescriptionText.Text = viewModel.LevelMaster.Description;
        _defValueText.Text = BattleParameterStrings.Status.Format(shield.BattleParameter.PhysicDefense);
        _mdfValueText.Text = BattleParameterStrings.Status.Format(shield.BattleParameter.MagicDefense);
        // A value of 0 switches the resistance off, and 120 switches it on. The text is written in
        // both cases, so it never keeps the value of the shield shown before.
        _resistValueView.IsOn = viewModel.ResistValue != 0;
        _resistValueText.Text = BattleParameterStrings.Status.Format(viewModel.ResistValue);
    }
}
