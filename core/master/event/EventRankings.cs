#nullable disable

[Master]
public sealed partial class EventRankingBorderMaster(uint EventId, uint[] Ranks);

/// <summary>What the ranks from TopRank to BottomRank get.</summary>
[Master("Id"), Index("EventId", "TopRank", "BottomRank")]
public sealed partial class EventRankingRewardMaster(uint EventId, uint Id, uint TopRank, uint BottomRank, RewardType RewardType,
    uint RewardId, uint RewardNum, uint FeaturedFlag, uint Order) : IRewardMaster;
