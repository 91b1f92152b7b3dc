using Vintrel.Helpers;

namespace Kelm.Scene.SelectEquipment;

/// <summary>The kinds of equipment that the player wants to see.</summary>
public sealed class SelectEquipmentSlotListModel
{
    readonly ReactiveValue<uint> _selectedDataCount = new();

    /// <param name="slot">The one kind that is wanted; None leaves the choice to the player.</param>
    public SelectEquipmentSlotListModel(EquipmentSlot slot)
    {
        HideReset = slot != EquipmentSlot.None;
        DataList = [.. EnumHelper.GetValues<EquipmentSlot>().Where(static one => one != EquipmentSlot.None)
            .Select(one => new SelectEquipmentSlotModel(one, IsSelect: one == slot, NotSelect: HideReset))];
        SelectData.AddRange(DataList.Where(static model => model.IsSelect).Take(1));
        _selectedDataCount.Set((uint)SelectData.Count);
    }

    public SelectEquipmentSlotModel[] DataList { get; }

    /// <summary>In the order in which they were chosen.</summary>
    public List<SelectEquipmentSlotModel> SelectData { get; } = [];
    public ReadOnlyReactiveValue<uint> SelectedDataCount => _selectedDataCount;
    public bool HideReset { get; }

    public EquipmentSlot[] GetSlotFilterList() => [.. SelectData.Select(static model => model.SlotType)];

    public void UpdateSelectData(SelectEquipmentSlotModel model)
    {
        if (!SelectData.Remove(model)) SelectData.Add(model);
        _selectedDataCount.Set((uint)SelectData.Count);
    }

    public void ResetSelectData()
    {
        SelectData.Clear();
        _selectedDataCount.Set(0);
    }
}

/// <param name="NotSelect">The choice is not the player's.</param>
public sealed record SelectEquipmentSlotModel(EquipmentSlot SlotType, bool IsSelect, bool NotSelect)
{
    public Subject<SelectEquipmentSlotModel> OnSelect { get; } = new();
}
