#nullable disable

/// <summary>The unit that a stage lends the player. Unless he can change it, he fights with just these cards.</summary>
[Master("StageType", "StageId")]
public sealed partial class QuestFixedUnitMaster(QuestStageType StageType, uint StageId, uint CardId1, uint CardId2, uint CardId3,
    uint CardId4, bool CanChange);

/// <summary>Scenarios that explain a stage before it begins.</summary>
[Master("StageType", "StageId")]
public sealed partial class QuestGuideMaster(QuestStageType StageType, uint StageId, string UnitScenarioFileName,
    string BattleScenarioFileName);
