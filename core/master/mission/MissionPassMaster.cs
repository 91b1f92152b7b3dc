#nullable disable

/// <summary>A season: missions give points, points give ranks, ranks give rewards.</summary>
[Master, Needs(typeof(MissionPassMissionMaster), "SetId", "SetId"),
 Needs(typeof(MissionPassNormalRewardMaster), "NormalRewardGroupId"), Needs(typeof(MissionPassPremiumRewardMaster), "PremiumRewardGroupId")]
public sealed partial class MissionPassMaster(uint MissionPassId, uint SetId, uint NormalRewardGroupId, uint PremiumRewardGroupId,
    DateTime StartAt, DateTime EndAt, string ThumbnailPath, string ShopThumbnailPath, RewardType PickUpRewardType, uint PickUpRewardId);

/// <summary>The points of the whole season that a rank takes.</summary>
[Master]
public sealed partial class MissionPassRankMaster(uint Rank, uint NeedPoint);

[Master("RewardGroupId", "Rank")]
public sealed partial class MissionPassNormalRewardMaster(uint RewardGroupId, uint Rank, RewardType RewardType, uint RewardId,
    uint RewardNum) : IRewardMaster;

[Master("RewardGroupId", "Rank")]
public sealed partial class MissionPassPremiumRewardMaster(uint RewardGroupId, uint Rank, RewardType RewardType, uint RewardId,
    uint RewardNum) : IRewardMaster;
