using Kelm.Core.SortFilter;
using Kelm.DataModel;
using Kelm.Scene.SelectEquipment.View;
using Kelm.SortFilter.Equipment;
using Kelm.UseCase.Equipment;
using Kelm.UseCase.PlayGuide;

namespace Kelm.Scene.SelectEquipment;

/// <summary>All that the player has, narrowed down by kinds and by his settings.</summary>
public sealed class SelectEquipmentListViewModel
{
    readonly ReactiveValue<SortOrderType> _sortOrder = new(SortOrderType.Descend);
    readonly SelectEquipmentListItemViewModel[] _baseList;
    readonly ReactiveValue<SelectEquipmentListItemViewModel[]> _dataList = new([]);
    readonly IEquipmentSortFilterUseCase<SelectEquipmentListItemViewModel> _sortFilterUseCase =
        EquipmentSortFilterUseCaseFactory.Create<SelectEquipmentListItemViewModel>(static row => row.EquipmentData.Current);
    EquipmentSortFilterModel? _sortFilterModel;
    Predicate<SelectEquipmentListItemViewModel> _slotFilter = static _ => true;

    /// <summary>A guide needs the pieces where it expects them: then they can't be sorted.</summary>
    public SelectEquipmentListViewModel(SelectEquipmentLoadModel loadModel)
    {
        _baseList = [.. UserEquipmentUseCaseFactory.Create().GetList().Select(equipment => new SelectEquipmentListItemViewModel(equipment, loadModel))];
        if (!PlayGuideUseCaseFactory.Create().IsPlaying) TakeSavedSettings();
        SlotListViewModal = new(loadModel.SelectSlotType);
        SetSlotFilter(SlotListViewModal.GetSlotFilterList());
    }

    public Subject<UserEquipmentDataModel> OnSelect { get; } = new();
    public Subject<UserEquipmentDataModel> OnLongSelect { get; } = new();
    public ReadOnlyReactiveValue<SortOrderType> SortOrder => _sortOrder;
    public SelectEquipmentSlotListModel SlotListViewModal { get; }
    public ReadOnlyReactiveValue<SelectEquipmentListItemViewModel[]> DataList => _dataList;
    public EquipmentSortFilterModel? SortFilterModel => _sortFilterModel;

    /// <summary>Without any all kinds are shown.</summary>
    public void SetSlotFilter(EquipmentSlot[] targetSlots)
    {
        _slotFilter = row => targetSlots.Length == 0 || targetSlots.Contains(row.EquipmentData.Master.Slot);
        UpdateList();
    }

    public void ToggleSortOrder()
    {
        if (_sortFilterModel is not { } model) return;
        _sortOrder.Set(_sortOrder.Value.Toggle());
        model.SortOrder.Select((int)_sortOrder.Value);
        model.Apply();
        UpdateList();
    }

    public void UpdateFilter(EquipmentSortFilterModel filterModel)
    {
        _sortFilterModel = filterModel;
        UpdateList();
    }

    public void ResetSortFilter()
    {
        EquipmentListSortFilterSaveData.Delete();
        TakeSavedSettings();
        UpdateList();
    }

    /// <summary>What is worn now stands first.</summary>
    public void UpdateList()
    {
        IEnumerable<SelectEquipmentListItemViewModel> rows = Array.FindAll(_baseList, _slotFilter);
        if (_sortFilterModel is { } model) rows = model.SortFilter(_sortFilterUseCase, rows);
        _dataList.Set([.. rows.OrderByDescending(static row => row.IsSelect)]);
    }

    void TakeSavedSettings()
    {
        _sortFilterModel = new();
        _sortOrder.Set(_sortFilterModel.SortOrder.GetSelected(SortOrderType.Descend));
    }
}

/// <summary>One piece, which stays up to date.</summary>
public sealed class SelectEquipmentListItemViewModel(ReactiveEquipmentDataModel equipmentData, SelectEquipmentLoadModel loadModel)
{
    public ReactiveEquipmentDataModel EquipmentData => equipmentData;

    /// <summary>It is worn at the very place for which one is chosen.</summary>
    public bool IsSelect { get; } = equipmentData.UserEquipmentId == loadModel.SelectedId;
    public bool HideBadge { get; } = loadModel.SelectSlotType != EquipmentSlot.None;
    public bool IsEquipped { get; } = loadModel.EquippedList?.Any(worn => worn.UserEquipmentId == equipmentData.UserEquipmentId) == true;
}
