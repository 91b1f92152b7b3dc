#nullable disable

/// <summary>What the enemies of one kind share: their values, actions, skills and triggers hang on the group.</summary>
[Master, Many("ActionPatterns", typeof(EnemyActionPatternMaster), "ActionPatternGroupId", "ActionPatternGroupId"),
 Many("TriggerSkills", typeof(EnemyTriggerSkillRefMaster), "TriggerSkillGroupId", "TriggerSkillGroupId"),
 Needs(typeof(EnemyLevelMaster)), Needs(typeof(EnemySkillReferenceMaster), Optional = true)]
public sealed partial class EnemyGroupMaster(uint GroupId, string Name, uint EnemySize, uint ActionPatternGroupId, uint TriggerSkillGroupId);

/// <summary>The actions that enemies of a range of levels go through in turn.</summary>
[Master, Index("ActionPatternGroupId", "TargetLevelFrom", Unique = true)]
public sealed partial class EnemyActionPatternMaster(uint PatternId, uint ActionPatternGroupId, uint TargetLevelFrom, uint TargetLevelTo,
    uint LoopStartIndex, uint[] ActionIds, uint SkillLevel);

[Master("TriggerSkillGroupId", "TriggerSkillType", "TargetLevelFrom"), Index("TriggerSkillGroupId"),
 Link("Skill", typeof(TriggerSkillMaster), "__SkillId__")]
public sealed partial class EnemyTriggerSkillRefMaster(uint TriggerSkillGroupId, TriggerSkillType TriggerSkillType, uint __SkillId__,
    uint TargetLevelFrom, uint TargetLevelTo, uint OverrideSkillLevel) : ITriggerSkillRefMaster;
