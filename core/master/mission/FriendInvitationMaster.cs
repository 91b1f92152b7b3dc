#nullable disable

/// <summary>Some days on which inviting friends is rewarded.</summary>
[Master, Many("MissionRewards", typeof(MissionRewardGroupMaster), "InvitedUserMissionRewardGroupId", "MissionRewardGroupId"),
 Needs(typeof(FriendInvitationMissionMaster), "MissionGroupId", "MissionGroupId")]
public sealed partial class FriendInvitationCampaignMaster(uint CampaignId, string Title, DateTime StartAt, DateTime EndAt,
    uint MissionGroupId, string SNSText, string SNSImageURL, string BannerImageURL, string CampaignImageURL, string CampaignNoticeText,
    string CampaignAlertText, uint FriendInvitationMaxCount, uint InvitedUserRewardDayNum, uint InvitedUserMissionRewardGroupId);

[Master, Index("MissionGroupId"), Link("MissionCondition", typeof(MissionConditionMaster), "MissionConditionId"),
 Many("MissionRewards", typeof(MissionRewardGroupMaster), "MissionRewardGroupId", "MissionRewardGroupId")]
public sealed partial class FriendInvitationMissionMaster(uint MissionId, uint MissionGroupId, uint Order, uint MissionConditionId,
    uint MissionRewardGroupId);
