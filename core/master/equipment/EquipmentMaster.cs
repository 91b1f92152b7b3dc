#nullable disable

/// <summary>A piece of equipment.</summary>
[Master, Needs(typeof(EquipmentStatusMaster), "StatusGroupId")]
public sealed partial class EquipmentMaster(uint Id, string Name, string Description, string ResourceName, EquipmentRarity Rarity, EquipmentSlot Slot,
    uint OptionLotteryId, uint ConfirmedOptionId1, uint ConfirmedOptionId2, uint ConfirmedOptionId3, uint StatusGroupId)
{
    /// <summary>The values of the piece once it is fully grown, or null.</summary>
    public IBattleParameter GetMaxParameter()
    {
        var grade = EquipmentGradeMaster.GetMaxGrade(Rarity);
        return EquipmentStatusMaster.GetOrDefault(StatusGroupId, grade, EquipmentLevelMaster.GetMaxLevel(Rarity, grade));
    }
}

/// <summary>The battle values that a piece adds at a grade and level.</summary>
[Master("GroupId", "Grade", "Level")]
public sealed partial class EquipmentStatusMaster(uint GroupId, uint Grade, uint Level, uint Hp, uint PhysicAttack, uint MagicAttack, uint Speed,
    uint PhysicDefense, uint MagicDefense, uint ResistRed, uint ResistBlue, uint ResistYellow, uint ResistGreen, uint ResistWhite, uint ResistBlack)
    : IBattleParameter
{
    public uint MaxHp => Hp;
}
