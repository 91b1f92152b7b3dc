#nullable disable

[Master]
public sealed partial class QuestStarEventMaster(uint EventId, uint RequiredStarCount);

[Master("Id"), Index("EventId", "NeedStarNum")]
public sealed partial class EventQuestStarRewardMaster(uint EventId, uint Id, uint RewardId, uint RewardNum, RewardType RewardType,
    uint NeedStarNum, uint FeaturedFlag, DateTime OpenStartAt) : IRewardMaster;
