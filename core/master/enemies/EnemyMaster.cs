/*
 * Describes an enemy and finds the skills and action pattern it fights with. Most of this hangs on
 * its EnemyGroup, so a change to a group reaches the enemies that share it. A ghost King's card
 * takes the group's place only in GetSkill; action patterns and trigger skills still come from the
 * group.
 */
#nullable disable
using Kelm.Core.MasterDataExtensions.Battle;

/// <summary>An enemy. One with a ghost King's card fights with the skills of that card.</summary>
[Master, Link("EnemyGroup", typeof(EnemyGroupMaster), "__EnemyGroupId__"),
 Link("GhostKingCardMaster", typeof(CardMaster), "__GhostKingCardId__", Optional = true)]
public sealed partial class EnemyMaster(uint EnemyId, uint __EnemyGroupId__, BattleCalcType CalcType, BattleAttribute Attribute, string ResourceId,
    string BattleCharacterPrefabName, string SkeletonDataPath, string EnemyName, uint __GhostKingCardId__, uint GhostKingCardImageMode)
    : IBattleCharacterMaster
{
    /// <summary>An enemy that no table holds, for scripted battles.</summary>
    public static EnemyMaster CreateDummy(uint enemyId, uint enemyGroupId, string prefabPath) =>
        new(enemyId, enemyGroupId, BattleCalcType.None, BattleAttribute.None, ResourceId: "", prefabPath, SkeletonDataPath: "", EnemyName: "",
            __GhostKingCardId__: 0, GhostKingCardImageMode: 0);

    public string GetName() => EnemyName;

    /// <summary>The skill of an action, or null: then the enemy makes a normal attack.</summary>
    public IBattleCharacterSkill GetSkill(EnemyActionIndex index) => GhostKingCardMaster is { } card
        ? card.GetSkill(GhostKingHelper.ToKingActionIndex(index))
        : EnemySkillReferenceMaster.GetOrDefault(EnemyGroup.GroupId, (uint)index)?.Skill;

    public EnemyActionPatternMaster GetActionPattern(uint level)
    {
        // Both ends count and the first match wins: with rows for 1 to 10 and 11 to 20, level 10
        // gives the first.
        foreach (var pattern in EnemyGroup.ActionPatterns)
            if (pattern.TargetLevelFrom <= level && level <= pattern.TargetLevelTo) return pattern;
        // Reached when no range holds the level, as for level 25 with the rows above; the last
        // pattern then serves.
        return EnemyGroup.ActionPatterns.Last;
    }

    /// <summary>
    /// Goes by type alone, so the first row of that type is taken whatever its levels;
    /// GetTriggerSkillList is the one that filters by level. Null when the group has no such row.
    /// </summary>
    public TriggerSkillMaster GetTriggerSkill(TriggerSkillType type) => EnemyGroup.TriggerSkills.FirstOrDefault(r => r.TriggerSkillType == type)?.Skill;
    public TriggerSkillMaster GetBossSpecialSkill() => GetTriggerSkill(TriggerSkillType.BossSpecialSkill);
    public TriggerSkillMaster GetBossWeakness() => GetTriggerSkill(TriggerSkillType.BossWeakness);

    /// <summary>
    /// Evaluated anew on each enumeration. OrderBy is stable, so rows of one type keep the group's
    /// order.
    /// </summary>
    public IEnumerable<EnemyTriggerSkillRefMaster> GetTriggerSkillList(uint level) =>
        EnemyGroup.TriggerSkills.Where(r => r.TargetLevelFrom <= level && level <= r.TargetLevelTo).OrderBy(r => r.TriggerSkillType);
}
