/*
 * Holds one piece of equipment: UserEquipmentId names the single piece, EquipmentMasterId its
 * kind.
 */
#nullable disable

namespace Model.Equipment;

[MessagePackObject]
public partial class UserEquipment
{
    [Key(0)] public ulong UserEquipmentId { get; set; }
    [Key(1)] public uint EquipmentMasterId { get; set; }
    [Key(2)] public uint Grade { get; set; }
    [Key(3)] public LevelAndExp LevelAndExp { get; set; }
    /// <summary>Blank when the player gave no name.</summary>
    [Key(4)] public string EditedName { get; set; }
    /// <summary>
    /// A fourth trait would need its own key and a place in the constructor of
    /// UserEquipmentDataModel.
    /// </summary>
    [Key(5)] public uint OptionId1 { get; set; }
    [Key(6)] public uint OptionId2 { get; set; }
    [Key(7)] public uint OptionId3 { get; set; }
    [Key(8)] public bool IsLocked { get; set; }
}
