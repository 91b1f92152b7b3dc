/// <summary>What the player must have reached; a number beside it says how far.</summary>
public enum CommonConditionType
{
    None = 0,
    UserLevel = 1,
    KingLevel = 2,
    KingClosenessLevel = 3,
    ClearMainQuest = 4,
    QuestStageType = 5,
    EquipmentNum = 6,
}

public interface ICommonConditionMaster
{
    CommonConditionType ConditionType { get; }
    uint ConditionValue { get; }
}
