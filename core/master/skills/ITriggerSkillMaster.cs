#nullable disable

/// <summary>Something that fires a skill once enough battle events were counted.</summary>
public interface ITriggerSkillMaster
{
    uint ActivateCount { get; }
    float CoolTimeSec { get; }
    IEnumerable<ITriggerSkillConditionMaster> Conditions { get; }
    string DebugInfo { get; }
    IBattleCharacterSkill BattleCharacterSkill { get; }
}

/// <summary>Which battle events count for a trigger, for whom, how much and how likely.</summary>
public interface ITriggerSkillConditionMaster
{
    TriggerSkillCountType CountType { get; }
    uint[] TargetIds { get; }
    uint CountAdd { get; }
    uint ActivateCount { get; }
    uint SourceCategory { get; }
    uint TargetCategory { get; }
    TriggerSkillAdditionalCondition AdditionalCondition { get; }
    uint AdditionalConditionValue { get; }
    uint CountProbability { get; }
    string DebugInfo { get; }
}

/// <summary>Which trigger skill a character has.</summary>
public interface ITriggerSkillRefMaster
{
    TriggerSkillType TriggerSkillType { get; }
    TriggerSkillMaster Skill { get; }
    uint OverrideSkillLevel { get; }
}
