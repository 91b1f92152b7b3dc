#nullable disable

/// <summary>What a skill can leave on a character for a while.</summary>
[Master, Link("Definition", typeof(BattleStateDefinitionMaster), "__DefinitionId__", Optional = true),
 Link("ViewMaster", typeof(BattleEffectViewMaster), "__ViewId__"),
 Link("TargetCategory", typeof(BattleCharacterCategoryMaster), "__TargetCategoryId__", Optional = true),
 Link("ConsumeTrigger", typeof(BattleActionTriggerMaster), "__ConsumeTriggerId__", Optional = true),
 Link("ConsumingExtraSkill", typeof(BattleExtraSkillMaster), "__ConsumingExtraSkillId__", Optional = true),
 Link("EndingExtraSkill", typeof(BattleExtraSkillMaster), "__EndingExtraSkillId__", Optional = true),
 Many("Effects", typeof(BattleStateEffectMaster), "Id", "Id", Optional = true)]
public sealed partial class BattleStateMaster(uint Id, uint __DefinitionId__, uint __ViewId__, uint __TargetCategoryId__, uint MaxStacks,
    uint StateGroupId, uint __ConsumeTriggerId__, uint __ConsumingExtraSkillId__, uint __EndingExtraSkillId__, BattleStateOverlappingType OverlappingType)
{
    public bool HasTargetClassification(uint[] classificationIds) =>
        classificationIds != null && Definition?.ClassificationIds is { } own && own.AsSpan().ContainsAny(classificationIds);
}

/// <summary>How the player sees a state, and the classifications it belongs to.</summary>
[Master]
public sealed partial class BattleStateDefinitionMaster(uint DefineId, string StateName, string ValueFormat, string ResourceName, uint[] ClassificationIds);

[Master]
public sealed partial class BattleStateClassificationMaster(uint Id);

/// <summary>One buff, special state or counting state that a state brings.</summary>
[Master("Id", "Index")]
public sealed partial class BattleStateEffectMaster(uint Id, uint Index, uint StateEffectType, uint TargetId, int ValueMultiplier, int SolidValue);

/// <summary>The effects played on a character when a state starts, is consumed and ends.</summary>
[Master]
public sealed partial class BattleEffectViewMaster(uint Id, uint Tendency, string StartEffect, string ConsumeEffect, string EndEffect);

/// <summary>The kind of event that consumes a state.</summary>
[Master]
public sealed partial class BattleActionTriggerMaster(uint Id);
