using Kelm.DataModel;
using Kelm.Scene.SelectEquipment.View;
using Kelm.SortFilter;
using Kelm.SortFilter.Equipment;
using Kelm.UseCase.Equipment;
using Kelm.UseCase.PlayGuide;

namespace Kelm.Scene.SelectEquipment;

/// <summary>All that the player has, narrowed down by kinds and by his settings.</summary>
public sealed class SelectEquipmentListViewModel : SortFilterListViewModel<EquipmentSortFilterModel?>
{
    readonly IEnumerable<SelectEquipmentListItemViewModel> _pieces;
    SelectEquipmentListItemViewModel[] _baseList;
    readonly ReactiveValue<SelectEquipmentListItemViewModel[]> _dataList = new([]);
    readonly IEquipmentSortFilterUseCase<SelectEquipmentListItemViewModel> _sortFilterUseCase =
        EquipmentSortFilterUseCaseFactory.Create<SelectEquipmentListItemViewModel>(static row => row.EquipmentData.Current);
    Predicate<SelectEquipmentListItemViewModel> _slotFilter = static _ => true;

    /// <summary>A guide needs the pieces where it expects them: then they can't be sorted.</summary>
    public SelectEquipmentListViewModel(SelectEquipmentLoadModel loadModel)
        : base(PlayGuideUseCaseFactory.Create().IsPlaying ? static () => null : static () => new())
    {
        _pieces = UserEquipmentUseCaseFactory.Create().GetList().Select(equipment => new SelectEquipmentListItemViewModel(equipment, loadModel));
        _baseList = [.. _pieces];
        SlotListViewModal = new(loadModel.SelectSlotType);
        SetSlotFilter(SlotListViewModal.GetSlotFilterList());
    }

    public Subject<UserEquipmentDataModel> OnSelect { get; } = new();
    public Subject<UserEquipmentDataModel> OnLongSelect { get; } = new();
    public SelectEquipmentSlotListModel SlotListViewModal { get; }
    public ReadOnlyReactiveValue<SelectEquipmentListItemViewModel[]> DataList => _dataList;

    /// <summary>Without any all kinds are shown.</summary>
    public void SetSlotFilter(EquipmentSlot[] targetSlots)
    {
        _slotFilter = row => targetSlots.Length == 0 || targetSlots.Contains(row.EquipmentData.Master.Slot);
        UpdateList();
    }

    /// <summary>Takes in pieces that were won since.</summary>
    public void TakeNewPieces()
    {
        SelectEquipmentListItemViewModel[] pieces = [.. _pieces];
        if (pieces.Length == _baseList.Length) return;
        _baseList = pieces;
        UpdateList();
    }

    /// <summary>What is worn now stands first.</summary>
    public override void UpdateList()
    {
        IEnumerable<SelectEquipmentListItemViewModel> rows = Array.FindAll(_baseList, _slotFilter);
        if (SortFilterModel is { } model) rows = model.SortFilter(_sortFilterUseCase, rows);
        _dataList.Set([.. rows.OrderByDescending(static row => row.IsSelect)]);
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
