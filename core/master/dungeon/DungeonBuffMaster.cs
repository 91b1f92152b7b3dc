#nullable disable

[Master]
public sealed partial class DungeonBuffMaster(uint BuffId, string Description, string IconName, uint BuffGroupId,
    DungeonBuffEffectType EffectType, int EffectTargetId, float EffectValueBase, float EffectValuePerFloor, float EffectValueForHighTension,
    float EffectValueMax, DungeonBuffActivateConditionType ConditionType, uint ConditionId, uint ConditionNeedCont);

public enum DungeonBuffEffectType
{
    None = 0,
    ParameterAdd = 1001,
    ParameterCoef = 2001,
    DungeonBuffSkill = 3001,
    ConditionalState = 4001,
}

/// <summary>What the unit's main cards must be for a buff to work.</summary>
public enum DungeonBuffActivateConditionType
{
    None = 0,
    TargetAttribute = 2,
    TargetGender = 3,
    TargetCalcType = 4,
    TargetKing = 5,
}

public static class DungeonBuffExtensions
{
    public static DungeonBuffMaster GetMaster(this DungeonBuff buff) => DungeonBuffMaster.Get(buff.BuffId);
    public static uint GetBuffGroupId(this DungeonBuff buff) => buff.GetMaster().BuffGroupId;
}
