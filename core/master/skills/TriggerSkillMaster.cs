/*
 * Holds trigger skills with two lists under the same SkillId: conditions that say which events
 * count, and actions that the skill performs. The row is both the trigger and the skill it fires.
 */
#nullable disable

/// <summary>A skill that fires by itself once enough battle events were counted.</summary>
[Master, Many("Actions", typeof(TriggerSkillActionMaster), "SkillId", "SkillId"),
 Many("Conditions", typeof(TriggerSkillConditionMaster), "SkillId", "SkillId")]
public sealed partial class TriggerSkillMaster(uint SkillId, string SkillName, BattleActionType ActionType, uint ActivateCount, float CoolTimeSec,
    string Description, string IconName) : IBattleCharacterSkill, ITriggerSkillMaster, ISkillMaster
{
    /// <summary>
    /// Explicit because the row's own linked list already bears the name Conditions.
    /// </summary>
    IEnumerable<ITriggerSkillConditionMaster> ITriggerSkillMaster.Conditions => Conditions;
    public IBattleCharacterSkill BattleCharacterSkill => this;
    /// <summary>
    /// Explicit so that it answers only for ITriggerSkillMaster: skill 7 named "Guard" gives
    /// "Trigger:7:Guard" there, while the same row seen as IBattleCharacterSkill keeps that
    /// interface's default text.
    /// </summary>
    string ITriggerSkillMaster.DebugInfo => $"Trigger:{SkillId}:{SkillName}";
    public IEnumerable<IBattleCharacterAction> GetActions() => Actions;
    public string GetSkillIconPath() => "Icons/SkillIcon/" + IconName;
}

[Master("SkillId", "Index")]
public sealed partial class TriggerSkillActionMaster(uint SkillId, uint Index, int Hierarchy, int TargetFilterId, uint TargetNum,
    uint[] CondFlags, uint[] SetFlags, int EffectId, uint ActionCount) : IBattleCharacterAction;

[Master("SkillId", "Index")]
public sealed partial class TriggerSkillConditionMaster(uint SkillId, uint Index, TriggerSkillCountType CountType, uint[] TargetIds,
    uint CountAdd, uint ActivateCount, uint SourceCategory, uint TargetCategory, TriggerSkillAdditionalCondition AdditionalCondition,
    uint AdditionalConditionValue, uint CountProbability) : ITriggerSkillConditionMaster
{
    /// <summary>
    /// Ends in the index, not a name: condition 2 of skill 7 gives "Trigger:7:2".
    /// </summary>
    public string DebugInfo => $"Trigger:{SkillId}:{Index}";
}
