#nullable disable

[Master, Index("Category")]
public sealed partial class CampaignMaster(uint Id, CampaignCategory Category, uint QuestGroupId, TrainingTargetType __Unused1,
    DateTime StartAt, DateTime EndAt, uint DecreaseConsumeStaminaValue, uint DecreaseConsumeMoneyValue, uint IncreaseExpValue,
    uint IncreaseDropValue, TrainingTargetType[] TrainingTargets);

partial class CampaignMaster
{
    /// <summary>The campaign of a kind that runs now; null when there is none.</summary>
    public static CampaignMaster GetCurrent(CampaignCategory category) => Table.All.FirstOrDefault(c => c.Category == category);
}

[Master, Index("GroupId")]
public sealed partial class CampaignQuestGroupMaster(uint Id, uint GroupId, QuestStageType QuestStageType, QuestType QuestType);

partial class CampaignQuestGroupMaster
{
    /// <summary>The kinds of quests that a campaign's group covers.</summary>
    public static IEnumerable<CampaignQuestGroupMaster> FindRangeByGroupId(uint groupId) => Table.All.Where(q => q.GroupId == groupId);
}

[Master]
public sealed partial class QuestCampaignMaster(uint Id, QuestStageType StageType, string TopButtonText, DateTime StartAt, DateTime EndAt);

public enum CampaignCategory
{
    None = 0,
    QuestStamina = 101,
    QuestDropReward = 201,
    TrainingMoney = 301,
    TrainingExp = 401,
    EquipmentMoney = 501,
    EquipmentExp = 601,
}

/// <summary>The operations that a money campaign covers.</summary>
public enum TrainingTargetType
{
    None = 0,
    LevelUp = 1,
    GradeUp = 2,
    Lottery = 3,
}
