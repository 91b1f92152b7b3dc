/*
 * Turns a dungeon buff into a skill that the battle can trigger. CreateTriggerSkill works out the
 * strength once and hands it to a BattleSkill, which reads everything else from the row. The
 * conditions and actions are rows of their own, found by ConditionId and ActionId.
 */
#nullable disable

/// <summary>A skill that a buff gives.</summary>
[Master, Many("Conditions", typeof(DungeonBuffSkillConditionMaster), "ConditionId", "ConditionId"),
 Many("Actions", typeof(DungeonBuffSkillActionMaster), "ActionId", "ActionId")]
public sealed partial class DungeonBuffSkillMaster(uint SkillId, DungeonBuffAttachTarget AttachTarget, BattleActionType ActionType,
    float CoolTimeSec, uint ConditionId, uint ActionId, float ValueMultiplier, int SolidValue)
{
    /// <summary>The skill as it works with a buff of this strength.</summary>
    public ITriggerSkillMaster CreateTriggerSkill(float buffEffectValue) =>
        new BattleSkill(this, SolidValue + Convert.ToInt32(ValueMultiplier * buffEffectValue));

    /// <summary>
    /// Plays both parts, the trigger and the skill it sets off. The product is rounded before
    /// SolidValue is added, with halves going to the even number: SolidValue 10, multiplier 0.5 and
    /// buff value 5 give 2.5, then 2, so sourceValue1 is 12.
    /// </summary>
    public sealed class BattleSkill(DungeonBuffSkillMaster skill, int sourceValue1) : ITriggerSkillMaster, IBattleCharacterSkill
    {
        /// <summary>
        /// The condition rows carry an ActivateCount of their own, which this 0 doesn't touch.
        /// </summary>
        public uint ActivateCount => 0;
        public float CoolTimeSec => skill.CoolTimeSec;
        public IEnumerable<ITriggerSkillConditionMaster> Conditions => skill.Conditions;
        string ITriggerSkillMaster.DebugInfo => $"DungeonBuff:{skill.SkillId}";
        /// <summary>
        /// The same object answers as the skill, so SourceValue1 keeps the strength of this buff.
        /// </summary>
        public IBattleCharacterSkill BattleCharacterSkill => this;

        public string SkillName => "";
        public string Description => "";
        public BattleActionType ActionType => skill.ActionType;
        public int SourceValue1 => sourceValue1;
        public IEnumerable<IBattleCharacterAction> GetActions() => skill.Actions;
    }
}

[Master("ConditionId", "Index")]
public sealed partial class DungeonBuffSkillConditionMaster(uint ConditionId, uint Index, TriggerSkillCountType CountType, uint[] TargetIds,
    uint CountAdd, uint ActivateCount, uint SourceCategory, uint TargetCategory, TriggerSkillAdditionalCondition AdditionalCondition,
    uint AdditionalConditionValue, uint CountProbability) : ITriggerSkillConditionMaster
{
    public string DebugInfo => $"DungeonBuff:{ConditionId}:{Index}";
}

[Master("ActionId", "Index")]
public sealed partial class DungeonBuffSkillActionMaster(uint ActionId, uint Index, int Hierarchy, int TargetFilterId, uint TargetNum,
    uint[] CondFlags, uint[] SetFlags, int EffectId, uint ActionCount) : IBattleCharacterAction;
