/*
 * Fits equipment rows to the interfaces that battles use for trigger skills, actions and
 * conditional states. A skill row gathers its conditions by ConditionId and its actions by
 * ActionId, and offers the actions through a BattleSkill that reads back from the row. Conditional
 * states take no part in that path: they pair one monitored condition with one state.
 */
#nullable disable

/// <summary>A trigger that a piece of equipment brings.</summary>
[Master, Many("Conditions", typeof(EquipmentSkillConditionMaster), "ConditionId", "ConditionId"),
 Many("Actions", typeof(EquipmentSkillActionMaster), "ActionId", "ActionId")]
public sealed partial class EquipmentSkillMaster(uint SkillId, BattleActionType ActionType, float CoolTimeSec, uint ConditionId, uint ActionId)
    : ITriggerSkillMaster
{
    /// <summary>
    /// Constant because a skill row has no such column; the condition rows carry an ActivateCount
    /// of their own.
    /// </summary>
    public uint ActivateCount => 0;
    /// <summary>
    /// Explicit, since the interface wants a sequence of interface type while the linked Conditions
    /// hold concrete rows. The name on the right is the linked property, so this doesn't call
    /// itself.
    /// </summary>
    IEnumerable<ITriggerSkillConditionMaster> ITriggerSkillMaster.Conditions => Conditions;
    public string DebugInfo => $"Equipment:{SkillId}";
    /// <summary>
    /// Each read creates a new BattleSkill, so two reads are not equal by reference.
    /// </summary>
    public IBattleCharacterSkill BattleCharacterSkill => CreateBattleSkill();
    public BattleSkill CreateBattleSkill() => new(this);

    /// <summary>What the trigger sets off.</summary>
    public sealed class BattleSkill(EquipmentSkillMaster master) : IBattleCharacterSkill
    {
        public string SkillName => "";
        public string Description => "";
        public BattleActionType ActionType => master.ActionType;
        public IEnumerable<IBattleCharacterAction> GetActions() => master.Actions;
    }
}

[Master("ConditionId", "Index")]
public sealed partial class EquipmentSkillConditionMaster(uint ConditionId, uint Index, TriggerSkillCountType CountType, uint[] TargetIds,
    uint CountAdd, uint ActivateCount, uint SourceCategory, uint TargetCategory, TriggerSkillAdditionalCondition AdditionalCondition,
    uint AdditionalConditionValue, uint CountProbability) : ITriggerSkillConditionMaster
{
    /// <summary>
    /// Index is included because several rows can share a ConditionId. The first number is the
    /// ConditionId, unlike in the skill's DebugInfo, which shows the SkillId.
    /// </summary>
    public string DebugInfo => $"Equipment:{ConditionId}:{Index}";
}

[Master("ActionId", "Index")]
public sealed partial class EquipmentSkillActionMaster(uint ActionId, uint Index, int Hierarchy, int TargetFilterId, uint TargetNum,
    uint[] CondFlags, uint[] SetFlags, int EffectId, uint ActionCount) : IBattleCharacterAction;

/// <summary>A state that a piece of equipment keeps on characters while a condition is met.</summary>
[Master, Link("Condition", typeof(BattleMonitoringConditionMaster), "ConditionId"), Link("State", typeof(BattleStateMaster), "StateId")]
public sealed partial class EquipmentConditionalStateMaster(uint SkillId, uint ConditionId, uint StateId, int StateEffectValue, int TargetFilterId)
    : IBattleConditionalState
{
    public int EffectValue => StateEffectValue;
}
