#nullable disable
using Vintrel.Helpers;

/// <summary>Some days on which things cost less or bring more. The values are per cent of what is usual.</summary>
[Master, Index("Category")]
public sealed partial class CampaignMaster(uint Id, CampaignCategory Category, uint QuestGroupId, TrainingTargetType __Unused1,
    DateTime StartAt, DateTime EndAt, uint DecreaseConsumeStaminaValue, uint DecreaseConsumeMoneyValue, uint IncreaseExpValue,
    uint IncreaseDropValue, TrainingTargetType[] TrainingTargets)
{
    /// <summary>The campaign of a kind that runs now; null when there is none.</summary>
    public static CampaignMaster GetCurrent(CampaignCategory category) => Table.FindByCategory(category).FirstOrDefault();
}

/// <summary>A kind of quest that a campaign covers. Both types must fit.</summary>
[Master, Index("GroupId")]
public sealed partial class CampaignQuestGroupMaster(uint Id, uint GroupId, QuestStageType QuestStageType, QuestType QuestType)
{
    /// <summary>The kinds of quests that a campaign's group covers.</summary>
    public static IEnumerable<CampaignQuestGroupMaster> FindRangeByGroupId(uint groupId) => Table.FindByGroupId(groupId);
}

/// <summary>A text on a button of the quest selection. Of several the one with the highest id counts.</summary>
[Master]
public sealed partial class QuestCampaignMaster(uint Id, QuestStageType StageType, string TopButtonText, DateTime StartAt, DateTime EndAt);

public enum CampaignCategory
{
    [Name("----")] None = 0,
    [Name("消費AP減少")] QuestStamina = 101,
    [Name("ドロップ数アップ")] QuestDropReward = 201,
    [Name("育成消費ゴールド減少")] TrainingMoney = 301,
    [Name("育成経験値アップ")] TrainingExp = 401,
    [Name("装備品消費ゴールド減少")] EquipmentMoney = 501,
    [Name("装備品経験値アップ")] EquipmentExp = 601,
}

/// <summary>The operations that a money campaign covers.</summary>
public enum TrainingTargetType
{
    [Name("----")] None = 0,
    [Name("レベルアップ")] LevelUp = 1,
    [Name("グレードアップ")] GradeUp = 2,
    [Name("特性抽選")] Lottery = 3,
}
