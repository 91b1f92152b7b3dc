/*
 * Lets the player compare his present shield with others and choose one. The view model fixes the
 * guardian's values with the present shield when it is made, and each SelectShield publishes them
 * in pairs with the values for the picked shield. The popup joins the list to it: a click moves
 * the mark, redraws the details and calls SelectShield, and the bound texts, colours and arrows
 * follow from the new pairs. The pick leaves the popup only through OnSelect, which the Yes
 * button's hide action fires.
 */
using Kelm.Battle.Parameter;
using Kelm.DataModel.EditUnit;
using Kelm.Parameter.UIParts;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Popup;
using Kelm.UIParts.User;
using Kelm.UseCase.Shield;
using Kelm.UseCase.UserData;
using Kelm.UseCase.UserStatus;

namespace Kelm.Popup.UnitEditShieldPopup;

[MasterStringHolder]
public static class UnitEditShieldPopupStrings
{
    public static readonly MasterString PopupTitle = "盾変更";
    public static readonly MasterString LabelShieldName = "｜{0}";
    public static readonly MasterString LabelShieldLevel = " RANK.{0}";
    /// <summary>
    /// Groups the thousands and still shows a zero: 12345 becomes 12,345 in a culture that groups
    /// with commas, and 0 stays 0. The resistances use it too, through the shared arrow view.
    /// </summary>
    public static readonly MasterString ShieldStatus = "{0:#,##0}";
}

/// <summary>The guardian with his present shield and with the one that is picked.</summary>
public sealed class UnitEditShieldPopupViewModel
{
    /// <summary>
    /// Read once, so both sides of each comparison rest on the same user level. As a field
    /// initializer it runs before the constructor's body, which already needs it.
    /// </summary>
    readonly IBattleParameter _userLevelParameter = UserLevelMaster.Get(UserStatusUseCaseFactory.Create().Get().LevelAndExp.Value.Level);
    /// <summary>
    /// The Before side of each pair. It isn't touched after the constructor, so a pick is compared
    /// with the present shield and not with the pick before it.
    /// </summary>
    readonly IBattleParameter _currentParameter;

    /// <param name="buffs">Nothing that lifts the Kings changes the guardian.</param>
    public UnitEditShieldPopupViewModel(UserShield currentShield, IEditUnitBuff[] buffs)
    {
        // This has to come before SelectShield, which reads it. Both sums are then made from the
        // same shield, so the popup opens with equal pairs and no arrows.
        _currentParameter = CompositeBattleParameter.Sum(_userLevelParameter, currentShield.BattleParameter);
        SelectShield(currentShield);
    }

    /// <summary>
    /// The constructor fills it through SelectShield, so callers don't meet the null it is declared
    /// with.
    /// </summary>
    public UserShield SelectedShield { get; private set; } = null!;

    /// <summary>The player's answer, when he has said OK.</summary>
    public Subject<UserShield> OnSelect { get; } = new();

    /// <summary>
    /// Both numbers are the guardian's totals, level and shield together, not what the shield gives
    /// alone.
    /// </summary>
    public ReactiveValue<(uint Before, uint After)> PhysicDefenseValue { get; } = new();
    public ReactiveValue<(uint Before, uint After)> MagicDefenseValue { get; } = new();
    public ReactiveValue<(uint Before, uint After)> MaxHpValue { get; } = new();
    public UnitEditShieldPopupResistStatusViewModel ResistStatusViewModel { get; } = new();
    public ReadOnlyReactiveValue<Gender> Gender { get; } = UserDataUseCaseFactory.Create().Get().UserGender;

    /// <summary>
    /// Sums the level's values with those of the picked shield and publishes each result beside the
    /// fixed one. If the defense comes to 120 with the present shield and 135 with the picked one,
    /// the pair is (120, 135) and the arrow points up. Picking the present shield again makes the
    /// pairs equal and clears the arrows.
    /// </summary>
    public void SelectShield(UserShield shield)
    {
        SelectedShield = shield;
        var after = CompositeBattleParameter.Sum(_userLevelParameter, shield.BattleParameter);
        PhysicDefenseValue.Set((_currentParameter.PhysicDefense, after.PhysicDefense));
        MagicDefenseValue.Set((_currentParameter.MagicDefense, after.MagicDefense));
        MaxHpValue.Set((_currentParameter.MaxHp, after.MaxHp));
        ResistStatusViewModel.Update(_currentParameter, after);
    }
}

/// <summary>All shields of the player, and what the guardian would be with each.</summary>
public sealed class UnitEditShieldPopup : DefaultPopupContentBase<UnitEditShieldPopup, UnitEditShieldPopupViewModel>
{
    readonly UnitEditShieldPopupShieldListView _shieldListView = null!;
    readonly UnitEditShieldPopupShieldInfoView _shieldInfoView = null!;
    readonly UnitEditShieldPopupResistStatusView _resistStatusView = null!;
    readonly RichLabel _hpText = null!, _defText = null!, _magicDefText = null!;
    readonly UserImageView _userImageView = null!;
    readonly UnitEditShieldPopupUpDownArrowView _hpUpDown = null!, _defUpDown = null!, _magicDefUpDown = null!;

    public override async Task InitializeAsync(UnitEditShieldPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(UnitEditShieldPopupStrings.PopupTitle);
        var list = new UnitEditShieldPopupShieldListViewModel(UserShieldUseCaseFactory.Create().GetList(), viewModel.SelectedShield.ShieldId);
        await _shieldListView.InitializeAsync(list);
        // Connected only after the list has been filled. DestroyToken ends the subscription
        // together with the popup.
        list.OnSelect.Subscribe(item =>
        {
            // Goes through all items and compares by reference, so just the clicked one keeps the
            // mark and the former pick loses it. A second click on the marked item leaves it
            // marked.
            foreach (var other in list.DataList) other.IsEquip.Set(other == item);
            _shieldInfoView.UpdateView(new(item.UserShield));
            viewModel.SelectShield(item.UserShield);
        }).RegisterTo(DestroyToken);
        // There has been no click yet, so the first details are drawn by hand.
        _shieldInfoView.UpdateView(new(viewModel.SelectedShield));
        viewModel.Gender.Subscribe(_userImageView.UpdateView).RegisterTo(DestroyToken);
        // The view model set its pairs before this popup subscribed, so the first texts and arrows
        // depend on Subscribe delivering the present value. The same goes for the subscriptions
        // below.
        viewModel.PhysicDefenseValue.Subscribe(value => _defUpDown.UpdateView(value, _defText)).RegisterTo(DestroyToken);
        viewModel.MagicDefenseValue.Subscribe(value => _magicDefUpDown.UpdateView(value, _magicDefText)).RegisterTo(DestroyToken);
        viewModel.MaxHpValue.Subscribe(value => _hpUpDown.UpdateView(value, _hpText)).RegisterTo(DestroyToken);
        _resistStatusView.Initialize(viewModel.ResistStatusViewModel);
        await AddButtonAsync(PopupButtonData.Cancel);
        // SelectedShield is read when the action runs, not when the button is added, so the last
        // pick is sent. If the player has picked nothing, subscribers get the present shield
        // again.
        await AddButtonAsync(PopupButtonData.Yes, onHideAction: () => viewModel.OnSelect.OnNext(viewModel.SelectedShield));
    }
}

/// <summary>Whether a value would rise or fall.</summary>
public sealed class UnitEditShieldPopupUpDownArrowView : Component
{
    readonly SceneObject _upArrow = null!, _downArrow = null!;

    /// <summary>
    /// Equal values switch both arrows off: (120, 135) lights only the upper one, (135, 120) only
    /// the lower, and (120, 120) neither.
    /// </summary>
    public void UpdateView(uint before, uint after) => (_upArrow.IsOn, _downArrow.IsOn) = (before < after, after < before);

    /// <summary>With the value itself.</summary>
    public void UpdateView((uint Before, uint After) value, RichLabel text)
    {
        // Before only decides the arrows and the colour; the text shows After alone.
        UpdateView(value.Before, value.After);
        text.Text = UnitEditShieldPopupStrings.ShieldStatus.Format(value.After);
        text.Color = StatusValueView.GetParameterTextColor(value.Before, value.After);
    }
}

/// <summary>
/// The resistances in the same Before and After form as the other values. The popup's view model
/// calls Update in its own constructor, so the pairs are filled before a view binds to them.
/// </summary>
public sealed class UnitEditShieldPopupResistStatusViewModel
{
    public ReactiveValue<(uint Before, uint After)> ResistRed { get; } = new();
    public ReactiveValue<(uint Before, uint After)> ResistBlue { get; } = new();
    public ReactiveValue<(uint Before, uint After)> ResistYellow { get; } = new();
    public ReactiveValue<(uint Before, uint After)> ResistGreen { get; } = new();
    public ReactiveValue<(uint Before, uint After)> ResistWhite { get; } = new();
    public ReactiveValue<(uint Before, uint After)> ResistBlack { get; } = new();

    public void Update(IBattleParameter before, IBattleParameter after)
    {
        ResistRed.Set((before.ResistRed, after.ResistRed));
        ResistBlue.Set((before.ResistBlue, after.ResistBlue));
        ResistYellow.Set((before.ResistYellow, after.ResistYellow));
        ResistGreen.Set((before.ResistGreen, after.ResistGreen));
        ResistWhite.Set((before.ResistWhite, after.ResistWhite));
        ResistBlack.Set((before.ResistBlack, after.ResistBlack));
    }
}

public sealed class UnitEditShieldPopupResistStatusView : Component
{
    readonly AttributeIconView[] _attributeIconViews = null!;
    readonly RichLabel _resistRedText = null!, _resistBlueText = null!, _resistYellowText = null!, _resistGreenText = null!, _resistWhiteText = null!,
        _resistBlackText = null!;
    readonly UnitEditShieldPopupUpDownArrowView _resistRedUpDown = null!, _resistBlueUpDown = null!, _resistYellowUpDown = null!, _resistGreenUpDown = null!,
        _resistWhiteUpDown = null!, _resistBlackUpDown = null!;

    /// <summary>
    /// To be called once for each view: a second call would add another set of subscriptions beside
    /// the first.
    /// </summary>
    public void Initialize(UnitEditShieldPopupResistStatusViewModel viewModel)
    {
        // The index decides the attribute: icon 0 gets the attribute numbered 1, icon 1 the one
        // numbered 2. The array has to follow the enum's numbers, or the icons won't match the
        // texts beside them.
        for (var i = 0; i < _attributeIconViews.Length; i++) _attributeIconViews[i].UpdateView((BattleAttribute)(i + 1));
        Bind(viewModel.ResistRed, _resistRedText, _resistRedUpDown);
        Bind(viewModel.ResistBlue, _resistBlueText, _resistBlueUpDown);
        Bind(viewModel.ResistYellow, _resistYellowText, _resistYellowUpDown);
        Bind(viewModel.ResistGreen, _resistGreenText, _resistGreenUpDown);
        Bind(viewModel.ResistWhite, _resistWhiteText, _resistWhiteUpDown);
        Bind(viewModel.ResistBlack, _resistBlackText, _resistBlackUpDown);
    }

    /// <summary>
    /// The token is this view's own, so the binding ends when this view is destroyed.
    /// </summary>
    void Bind(ReactiveValue<(uint Before, uint After)> value, RichLabel text, UnitEditShieldPopupUpDownArrowView arrow) =>
        value.Subscribe(now => arrow.UpdateView(now, text)).RegisterTo(DestroyToken);
}
