#nullable disable

namespace Model.Equipment;

public partial class UserEquipment
{
    [IgnoreMember] public EquipmentMaster Master => EquipmentMaster.Get(EquipmentMasterId);

    /// <summary>What the piece adds at its grade and level; null when it adds nothing.</summary>
    [IgnoreMember] public IBattleParameter BattleParameter => EquipmentStatusMaster.GetOrDefault((Master.StatusGroupId, Grade, LevelAndExp.Level));
}
