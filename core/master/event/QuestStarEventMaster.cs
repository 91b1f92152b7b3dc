#nullable disable

/// <summary>An event in which stars are collected, RequiredStarCount of them open its challenge.</summary>
[Master]
public sealed partial class QuestStarEventMaster(uint EventId, uint RequiredStarCount);

/// <summary>What so many stars in the event's stages bring.</summary>
[Master("Id"), Index("EventId", "NeedStarNum")]
public sealed partial class EventQuestStarRewardMaster(uint EventId, uint Id, uint RewardId, uint RewardNum, RewardType RewardType,
    uint NeedStarNum, uint FeaturedFlag, DateTime OpenStartAt) : IRewardMaster;
