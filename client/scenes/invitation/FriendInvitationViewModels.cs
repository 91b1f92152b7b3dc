/*
 * Turns the campaign's master data and the server's answer into what the invitation views and
 * share buttons need. The scene's view model wraps each mission, and each mission looks up its own
 * reward. Nearly everything is settled at construction; the two registration flags can change
 * later through ForceUpdateStatus.
 */
using Api.FriendInvitation.Top;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.FriendInvitation;

public sealed class FriendInvitationSceneViewModel(FriendInvitationCampaignMaster master, FriendInvitationMissionData[] missions)
{
    public FriendInvitationCampaignMaster Master => master;

    /// <summary>In the server's order.</summary>
    public FriendInvitationMissionListItemViewModel[] Missions { get; } =
        [.. missions.Select(static mission => new FriendInvitationMissionListItemViewModel(mission))];
}

/// <summary>
/// The reward is the first row in the table with the mission's group id. If two rows share that id,
/// only the first is shown.
/// </summary>
public sealed class FriendInvitationMissionListItemViewModel(FriendInvitationMissionData missionData)
{
    public FriendInvitationMissionData MissionData => missionData;

    /// <summary>None when the mission brings nothing.</summary>
    public RewardInfoViewModel? Reward { get; } =
        MissionRewardGroupMaster.Table.All.FirstOrDefault(row => row.MissionRewardGroupId == missionData.MissionRewardGroupId) is { } reward
            ? new(reward.ToRewardData(), forceShowOnlyNum: true)
            : null;
}

/// <summary>The player's own code, and whether he may still enter a friend's.</summary>
public sealed class FriendInvitationSerialCodeViewModel(uint campaignId, Response response)
{
    /// <summary>
    /// Decides whether the register button is there at all, while IsRegister decides what a press
    /// on it does.
    /// </summary>
    public bool IsAbleToRegistration { get; private set; } = response.IsAbleToRegistration;
    public bool IsRegister { get; private set; } = response.IsRegister;
    public string SerialCode { get; } = response.SerialCode;
    public uint CampaignId => campaignId;

    /// <summary>
    /// These are plain properties, so a view that has read them is not told of the change.
    /// </summary>
    public void ForceUpdateStatus(bool isAbleToRegistration, bool isRegister) => (IsAbleToRegistration, IsRegister) = (isAbleToRegistration, isRegister);
}

/// <summary>What one of the share buttons posts.</summary>
public sealed class FriendInvitationSNSLinkViewModel(FriendInvitationCampaignMaster campaign, string serialCode, SocialConnector.ServiceType serviceType)
{
    public string MySerialCode => serialCode;
    /// <summary>
    /// With the code ABC, "Join with {0}" becomes "Join with ABC". A text without the placeholder
    /// stays unchanged and carries no code.
    /// </summary>
    public string SnsText { get; } = campaign.SNSText.Replace(FriendInvitationStrings.SNSTextSerialCodeWord, serialCode);
    public string SnsImageLink => campaign.SNSImageURL;
    public SocialConnector.ServiceType ServiceType => serviceType;
}
