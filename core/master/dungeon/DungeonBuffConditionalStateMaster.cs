#nullable disable

/// <summary>A state that a buff gives under a condition.</summary>
[Master, Link("Condition", typeof(BattleMonitoringConditionMaster), "ConditionId"), Link("State", typeof(BattleStateMaster), "StateId")]
public sealed partial class DungeonBuffConditionalStateMaster(uint SkillId, DungeonBuffAttachTarget AttachTarget, uint ConditionId,
    int TargetFilterId, uint StateId, float ValueMultiplier, int SolidValue);
