#nullable disable

[Master]
public sealed partial class DungeonBuffConditionalStateMaster(uint SkillId, DungeonBuffAttachTarget AttachTarget, uint ConditionId,
    int TargetFilterId, uint StateId, float ValueMultiplier, int SolidValue);
