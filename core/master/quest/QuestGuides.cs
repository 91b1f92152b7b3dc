#nullable disable

[Master("StageType", "StageId")]
public sealed partial class QuestFixedUnitMaster(QuestStageType StageType, uint StageId, uint CardId1, uint CardId2, uint CardId3,
    uint CardId4, bool CanChange);

[Master("StageType", "StageId")]
public sealed partial class QuestGuideMaster(QuestStageType StageType, uint StageId, string UnitScenarioFileName,
    string BattleScenarioFileName);
