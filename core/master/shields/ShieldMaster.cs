/*
 * Describes shields and what each level of them gives in battle. ShieldLevelMaster is keyed by
 * shield and level and acts as a set of battle parameters.
 */
#nullable disable

/// <summary>A shield. Its guardian protects the player's unit.</summary>
[Master, Needs(typeof(ShieldLevelMaster))]
public sealed partial class ShieldMaster(uint ShieldId, string ShieldName, BattleAttribute Attribute, string ResourceName, DateTime StartAt, DateTime EndAt)
    : IBattleCharacterMaster
{
    public static ShieldMaster Default => Table.All.First;
    /// <summary>
    /// Scans the table in its order, so the first of several shields with one attribute wins; null
    /// when there is none.
    /// </summary>
    public static ShieldMaster GetByAttribute(BattleAttribute attribute) => Table.All.FirstOrDefault(shield => shield.Attribute == attribute);
}

[Master("ShieldId", "Level"), Link("BattleStartSkill", typeof(BattleExtraSkillMaster), "__BattleStartSkillId__")]
public sealed partial class ShieldLevelMaster(uint ShieldId, uint Level, uint PhysicDefense, uint MagicDefense, uint ResistRed, uint ResistBlue,
    uint ResistYellow, uint ResistGreen, uint ResistWhite, uint ResistBlack, uint BuffRed, uint BuffBlue, uint BuffYellow, uint BuffGreen,
    uint BuffWhite, uint BuffBlack, uint __BattleStartSkillId__, string Description) : IBattleParameter
{
    /// <summary>
    /// IBattleParameter asks for these four values, but a shield has no such columns and adds
    /// nothing to them.
    /// </summary>
    public uint MaxHp => 0;
    public uint PhysicAttack => 0;
    public uint MagicAttack => 0;
    public uint Speed => 0;
}
