#nullable disable

/// <summary>What a stage may give, by floor.</summary>
[Master("TableId", "Index"), Index("TableId"), Many("RewardGroups", typeof(DungeonRewardGroupMaster), "RewardGroupId", "TableId")]
public sealed partial class DungeonRewardTableMaster(uint TableId, uint Index, uint FloorRangeFrom, uint FloorRangeTo, uint Weight,
    uint RewardGroupId) : IDungeonFloorRangeMaster;

[Master("TableId", "Index"), Index("TableId")]
public sealed partial class DungeonRewardGroupMaster(uint TableId, uint Index, uint FloorRangeFrom, uint FloorRangeTo, int WeightBase,
    int WeightFloorCoef, int WeightMax, RewardType RewardType, uint RewardId, uint RewardNum,
    uint ValuablesFlag) : IQuestDropRewardMaster, IDungeonFloorRangeMaster;
