namespace Kelm.UIParts.Equipment;

/// <summary>A piece of equipment as the player looks at it.</summary>
public sealed class EquipmentViewModel(EquipmentMaster? master)
{
    public EquipmentMaster? Master { get; } = master;
}
