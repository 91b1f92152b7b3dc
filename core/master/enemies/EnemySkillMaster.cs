/*
 * Describes the skills of enemies as a row with its actions, and says which skill a group uses for
 * which action. EnemyMaster.GetSkill looks up the reference by group id and the number of an
 * EnemyActionIndex, and a missing row there means a normal attack.
 */
#nullable disable

[Master, Many("Actions", typeof(EnemySkillActionMaster), "SkillId", "SkillId")]
public sealed partial class EnemySkillMaster(uint SkillId, string SkillName, string Description, BattleActionType ActionType) : IBattleCharacterSkill
{
    /// <summary>
    /// Passes the linked rows on as they are, typed by the interface.
    /// </summary>
    public IEnumerable<IBattleCharacterAction> GetActions() => Actions;
}

[Master("SkillId", "Index")]
public sealed partial class EnemySkillActionMaster(uint SkillId, uint Index, int Hierarchy, int TargetFilterId, uint TargetNum,
    uint[] CondFlags, uint[] SetFlags, int EffectId, uint ActionCount) : IBattleCharacterAction;

/// <summary>Which skill a group of enemies uses for an action.</summary>
[Master("EnemyGroupId", "SkillIndex"), Link("Skill", typeof(EnemySkillMaster), "__SkillId__")]
public sealed partial class EnemySkillReferenceMaster(uint EnemyGroupId, uint SkillIndex, uint __SkillId__);
