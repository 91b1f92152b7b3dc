/*
 * Defines sheets, their panels and the missions on the panels. A mission names its panel by
 * PanelId and a panel its sheet by GroupId, where its Order must be unique. The reward for a whole
 * sheet and those for single missions come from the same table, through different columns.
 */
#nullable disable

/// <summary>A sheet of panels, with a reward for finishing it.</summary>
[Master, Many("CompleteRewards", typeof(MissionRewardGroupMaster), "CompleteRewardGroupId", "MissionRewardGroupId"),
 Needs(typeof(PanelMissionPanelMaster), "GroupId", "GroupId")]
public sealed partial class PanelMissionGroupMaster(uint GroupId, uint CompleteRewardGroupId, DateTime StartAt, DateTime EndAt);

/// <summary>One panel of a sheet.</summary>
[Master, Index("GroupId", "Order", Unique = true), Link("Group", typeof(PanelMissionGroupMaster), "GroupId"),
 Needs(typeof(PanelMissionMaster), "PanelId", "PanelId")]
public sealed partial class PanelMissionPanelMaster(uint PanelId, uint GroupId, uint Order);

[Master, Index("PanelId"), Link("Panel", typeof(PanelMissionPanelMaster), "PanelId"),
 Link("MissionCondition", typeof(MissionConditionMaster), "MissionConditionId"),
 Many("MissionRewards", typeof(MissionRewardGroupMaster), "MissionRewardGroupId", "MissionRewardGroupId")]
public sealed partial class PanelMissionMaster(uint MissionId, uint PanelId, uint Order, uint MissionConditionId,
    uint MissionRewardGroupId) : IMissionMaster
{
    /// <summary>
    /// This condition is a MissionConditionMaster, so its kind is read by MissionConditionType.
    /// </summary>
    public IMissionConditionMaster GetCondition() => MissionCondition;
}
