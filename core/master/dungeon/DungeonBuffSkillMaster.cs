#nullable disable

[Master, Many("Conditions", typeof(DungeonBuffSkillConditionMaster), "ConditionId", "ConditionId"),
 Many("Actions", typeof(DungeonBuffSkillActionMaster), "ActionId", "ActionId")]
public sealed partial class DungeonBuffSkillMaster(uint SkillId, DungeonBuffAttachTarget AttachTarget, BattleActionType ActionType,
    float CoolTimeSec, uint ConditionId, uint ActionId, float ValueMultiplier, int SolidValue);

[Master("ConditionId", "Index")]
public sealed partial class DungeonBuffSkillConditionMaster(uint ConditionId, uint Index, TriggerSkillCountType CountType, uint[] TargetIds,
    uint CountAdd, uint ActivateCount, uint SourceCategory, uint TargetCategory, TriggerSkillAdditionalCondition AdditionalCondition,
    uint AdditionalConditionValue, uint CountProbability);

[Master("ActionId", "Index")]
public sealed partial class DungeonBuffSkillActionMaster(uint ActionId, uint Index, int Hierarchy, int TargetFilterId, uint TargetNum,
    uint[] CondFlags, uint[] SetFlags, int EffectId, uint ActionCount) : IBattleCharacterAction;
