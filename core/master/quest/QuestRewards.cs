#nullable disable

/// <summary>What stages give for clearing them, in lists that stages share.</summary>
[Master("TableId", "Index")]
public sealed partial class QuestClearRewardMaster(uint TableId, uint Index, RewardType RewardType, uint RewardId,
    uint RewardNum) : IRewardMaster;

[Master("TableId", "DropNum")]
public sealed partial class QuestDropRateMaster(uint TableId, uint DropNum, uint Rate);
