#nullable disable

/// <summary>What so many points of a resource bring.</summary>
[Master("Id"), Index("EventId", "EventResourceId", "NeedResourceNum")]
public sealed partial class EventRewardMaster(uint EventId, uint Id, uint EventResourceId, uint RewardId, uint RewardNum,
    RewardType RewardType, uint NeedResourceNum, uint FeaturedFlag) : IRewardMaster
{
    /// <summary>The reward that more points bring next; null when all are reached.</summary>
    public static EventRewardMaster GetOrDefaultNextReward(uint eventId, ulong currentPoint) =>
        Table.FindByEventId(eventId).OrderBy(r => r.NeedResourceNum).FirstOrDefault(r => currentPoint < r.NeedResourceNum);

    /// <summary>The reward that takes the most points.</summary>
    public static EventRewardMaster GetOrDefaultLastReward(uint eventId) => Table.FindByEventId(eventId).MaxBy(r => r.NeedResourceNum);
}

/// <summary>A card shown on entering an event. OpeningType counts in the first row only.</summary>
[Master("EventId", "Index"), Link("CardMaster", typeof(CardMaster), "__CardMasterId__")]
public sealed partial class EventRewardAppealMaster(uint EventId, uint Index, uint __CardMasterId__, KingActionIndex ActionIndex,
    uint ViewType, uint OpeningType);
