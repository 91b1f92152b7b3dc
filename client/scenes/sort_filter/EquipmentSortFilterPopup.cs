/*
 * Lets the player change how equipment is sorted and filtered, and holds the popup's title. Bind
 * connects each group of the model with its view. InitializeFilterGroup also registers the view
 * for the reset button, which the sort group does not take part in.
 */
using Kelm.Common.Filter;
using Kelm.Common.Sort;
using Kelm.SortFilter.Equipment;
using Kelm.UIParts.Button;

namespace Kelm.Popup.SortFilter;

public sealed class EquipmentSortFilterPopup : SortFilterPopupBase<EquipmentSortFilterPopup, Unit, EquipmentSortFilterModel>
{
    readonly SortGroupView _sortOrder = null!;
    readonly FilterGroupViewBase _filterRarity = null!, _filterOptionType = null!, _filterNameType = null!,
        _filterLockType = null!, _filterParameterType = null!;
    readonly ButtonView _resetButton = null!;

    /// <summary>
    /// The model loads the saved settings itself, so the popup opens with what was last applied,
    /// not with unsaved changes in the list's own model.
    /// </summary>
    protected override EquipmentSortFilterModel CreateModel(Unit argument) => new();

    protected override void Bind(EquipmentSortFilterModel model)
    {
        PopupFrame.SetTitle(EquipmentSortFilterStrings.PopupTitle);
        InitializeSortGroup(_sortOrder, model.SortTopic);
        InitializeFilterGroup(_filterRarity, model.FilterRarity);
        InitializeFilterGroup(_filterOptionType, model.FilterOptionType);
        InitializeFilterGroup(_filterNameType, model.FilterNameType);
        InitializeFilterGroup(_filterLockType, model.FilterLockType);
        InitializeFilterGroup(_filterParameterType, model.FilterParameterType);
        InitializeResetButton(_resetButton);
    }
}

[MasterStringHolder]
public static class EquipmentSortFilterStrings
{
    public static readonly MasterString PopupTitle = "表示設定の変更";
}
