/*
 * Defines the ordinary mission and the reward lists that missions name by group id. The condition
 * comes through a link and the rewards by MissionRewardGroupId, and panel missions draw on the
 * same reward table.
 */
#nullable disable

/// <summary>A mission. One of an event is listed there only.</summary>
[Master, Index("MissionType"), Link("MissionCondition", typeof(MissionConditionMaster), "MissionConditionId"),
 Many("MissionRewards", typeof(MissionRewardGroupMaster), "MissionRewardGroupId", "MissionRewardGroupId")]
public sealed partial class MissionMaster(uint MissionId, uint MissionConditionId, uint MissionRewardGroupId, MissionType MissionType,
    DateTime StartAt, DateTime EndAt, uint Order, uint EventId, MissionType OverrideMissionType) : IMissionMaster
{
    /// <summary>
    /// Returns the linked row as the interface that missions of the pass share.
    /// </summary>
    public IMissionConditionMaster GetCondition() => MissionCondition;
}

[Master("MissionRewardGroupId", "Index")]
public sealed partial class MissionRewardGroupMaster(uint MissionRewardGroupId, uint Index, RewardType RewardType, uint RewardId,
    uint RewardNum) : IRewardMaster;
