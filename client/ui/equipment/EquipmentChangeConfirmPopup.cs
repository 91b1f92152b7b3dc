/*
 * Asks for a yes before equipment is put on or exchanged, and shows the values it brings. The
 * popup picks title and width from its logic record, then wraps both pieces in a view model for
 * the view. The view chooses between a layout for two pieces and one for a single piece, by
 * whether something is worn already. Each status view takes a before and an after side, and an
 * absent piece counts as one with an empty parameter.
 */
using Kelm.Battle.Parameter;
using Kelm.DataModel;
using Kelm.Parameter.UIParts;
using Kelm.UIParts.Equipment;
using Kelm.UIParts.Icon.RarityIcon;
using Kelm.UIParts.Popup;
using Vintrel.Extensions;

namespace Kelm.Popup;

[MasterStringHolder]
public static class EquipmentChangeConfirmStrings
{
    public static readonly MasterString ChangeTitle = "アーティファクト変更確認";
    public static readonly MasterString EquipTitle = "アーティファクト装備確認";
    public static readonly MasterString LockedOption = "枠が開放されていません";
}

/// <param name="BeforeEquipment">What the King wears there now, if anything.</param>
public sealed record EquipmentChangeConfirmPopupLogic(UserEquipmentDataModel? BeforeEquipment, UserEquipmentDataModel AfterEquipment);

/// <summary>Asks before a King puts on a piece of equipment, and shows what that does to each value.</summary>
public sealed class EquipmentChangeConfirmPopup : YesNoPopupContentBase<EquipmentChangeConfirmPopup, EquipmentChangeConfirmPopupLogic>
{
    readonly EquipmentChangeConfirmPopupView _view = null!;

    /// <summary>A piece alone needs less room.</summary>
    readonly float _equipWidth;

    public override async Task InitializeAsync(EquipmentChangeConfirmPopupLogic logic)
    {
        PopupFrame.SetTitle(logic.BeforeEquipment != null ? EquipmentChangeConfirmStrings.ChangeTitle : EquipmentChangeConfirmStrings.EquipTitle);
        // An exchange keeps the width that the popup came with.
        if (logic.BeforeEquipment == null) Rect.SetSizeDeltaX(_equipWidth);
        await _view.InitializeAsync(new(logic.BeforeEquipment, logic.AfterEquipment));
        await AddButtonAsync(PopupButtonData.Cancel);
        // Only this button is given YesTaskId; Cancel goes without one.
        await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
    }
}

public sealed class EquipmentChangeConfirmPopupViewModel(UserEquipmentDataModel? before, UserEquipmentDataModel after)
{
    /// <summary>
    /// Built even if nothing is worn. Its Data is then null and its Parameter empty, so it can be
    /// read without a null check.
    /// </summary>
    public EquipmentChangeConfirmStatusInfoViewModel BeforeViewModel { get; } = new(before);
    public EquipmentChangeConfirmStatusInfoViewModel AfterViewModel { get; } = new(after);
    public UserEquipmentDataModel? BeforeUserEquipmentDataModel => before;
    public UserEquipmentDataModel AfterUserEquipmentDataModel => after;
}

public sealed record EquipmentChangeConfirmStatusInfoViewModel(UserEquipmentDataModel? Data)
{
    /// <summary>
    /// Worked out once, when the record is constructed. A with-expression copies it as it is, so a
    /// copy with other Data would still carry the old parameter.
    /// </summary>
    public IBattleParameter Parameter { get; } = Data?.BattleParameter ?? new CompositeBattleParameter();
}

/// <summary>Two pieces side by side, or one alone where nothing is worn.</summary>
public sealed class EquipmentChangeConfirmPopupView : Component
{
    readonly SceneObject _changeView = null!, _equipView = null!;
    readonly EquipmentChangeConfirmNameView _beforeNameView = null!, _afterNameView = null!, _equipItemNameView = null!;
    readonly EquipmentChangeConfirmStatusInfoView _beforeView = null!, _afterView = null!, _equipItemView = null!;

    /// <summary>
    /// Fills only the layout in use; the other one is switched off and keeps what it held.
    /// Everything is done before the method returns, hence the completed task.
    /// </summary>
    public Task InitializeAsync(EquipmentChangeConfirmPopupViewModel viewModel)
    {
        var isChange = viewModel.BeforeUserEquipmentDataModel != null;
        _changeView.IsOn = isChange;
        _equipView.IsOn = !isChange;
        if (isChange)
        {
            _beforeNameView.UpdateView(viewModel.BeforeUserEquipmentDataModel);
            _beforeView.UpdateView(viewModel.BeforeViewModel);
            _afterNameView.UpdateView(viewModel.AfterUserEquipmentDataModel);
            // Both sides go in, so the new piece's values are held against the worn one's. The
            // worn piece above is given alone and so is compared with itself.
            _afterView.UpdateView(viewModel.BeforeViewModel, viewModel.AfterViewModel);
        }
        else
        {
            _equipItemNameView.UpdateView(viewModel.AfterUserEquipmentDataModel);
            // Compared with itself and not with the empty BeforeViewModel, so the status views get
            // equal values on both sides.
            _equipItemView.UpdateView(viewModel.AfterViewModel);
        }
        return Task.CompletedTask;
    }
}

public sealed class EquipmentChangeConfirmNameView : Component
{
    readonly RarityIconView _rarityIconView = null!;
    readonly RichLabel _nameText = null!;

    /// <summary>
    /// Null gives the rarity None and an empty name, so nothing of an earlier piece stays.
    /// </summary>
    public void UpdateView(UserEquipmentDataModel? dataModel)
    {
        _rarityIconView.UpdateView(dataModel?.Rarity ?? EquipmentRarity.None, isOption: false);
        _nameText.Text = dataModel?.DisplayName ?? "";
    }
}

/// <summary>The picture, the traits and the values of a piece.</summary>
public sealed class EquipmentChangeConfirmStatusInfoView : Component
{
    readonly EquipmentIconView _iconView = null!;
    readonly StatusView _statusView = null!;
    readonly StatusResistView _resistStatusView = null!;
    readonly EquipmentChangeConfirmOptionItemView[] _optionItemViews = null!;

    /// <summary>
    /// One piece serves as both sides, which leaves no difference between before and after.
    /// </summary>
    public void UpdateView(EquipmentChangeConfirmStatusInfoViewModel viewModel) => UpdateView(viewModel, viewModel);

    /// <summary>Each value of the second piece is held against the first one's.</summary>
    public void UpdateView(EquipmentChangeConfirmStatusInfoViewModel before, EquipmentChangeConfirmStatusInfoViewModel after)
    {
        // Picture and traits come from the second piece alone; the first one only lends its
        // numbers.
        CommonUpdateView(after);
        _statusView.UpdateView(before.Parameter, after.Parameter);
        _statusView.UpdateTotalView(GetTotal(before.Parameter), GetTotal(after.Parameter));
        _resistStatusView.UpdateView(before.Parameter, after.Parameter);
    }

    void CommonUpdateView(EquipmentChangeConfirmStatusInfoViewModel viewModel)
    {
        _iconView.Object.IsOn = viewModel.Data != null;
        if (viewModel.Data != null) _iconView.UpdateView(viewModel.Data);
        // Goes by the number of views, not of traits. With three views and two traits, index 2
        // yields null and the third view shows its lock; traits beyond the last view are not
        // shown. Without a piece each view gets null.
        for (var i = 0; i < _optionItemViews.Length; i++) _optionItemViews[i].UpdateView(viewModel.Data?.OptionList.ElementAtOrDefault(i));
    }

    /// <summary>
    /// Both sides are summed with the same fixed arguments, so that the two totals can be compared.
    /// </summary>
    static uint GetTotal(IBattleParameter parameter) => BattleParameterHelper.GetTotalBattleValue(parameter, null, null, 0);
}

/// <summary>One trait of a piece of equipment, or the place where one could be.</summary>
public sealed class EquipmentChangeConfirmOptionItemView : Component
{
    readonly RarityIconView _rarityIconView = null!;
    readonly Image _lockIconImage = null!;
    readonly RichLabel _descriptionText = null!;

    /// <summary>
    /// Both switches are written on each call, so a view that showed a trait changes over fully to
    /// the lock, and back.
    /// </summary>
    public void UpdateView(EquipmentOptionMaster? option)
    {
        _rarityIconView.Object.IsOn = option != null;
        _lockIconImage.Object.IsOn = option == null;
        if (option != null) _rarityIconView.UpdateView(option.Rarity, isOption: true);
        // A value of 12 fills {0} as well as {1} with 12, whichever of them the description uses.
        _descriptionText.Text = option == null ? EquipmentChangeConfirmStrings.LockedOption : string.Format(option.Description, option.Value, option.Value);
    }
}
