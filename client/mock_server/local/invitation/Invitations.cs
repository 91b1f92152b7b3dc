using Kelm.Core.Utils;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>
/// Codes with which friends invite each other. The only player has nobody to invite; but the narrator invites him, and then he
/// counts as the invited friend himself.
/// </summary>
static class Invitations
{
    const string NarratorsCode = "MAKUAKE8";

    public static bool HasRegistered => Counts.Get(CountKind.Invitation, 0) != 0;

    public static bool CanRegister(FriendInvitationCampaignMaster campaign) => !HasRegistered
        && TimeUtility.Now <= TimeUtility.FromUnixTimeToLocalTime(Player.Row.CreateUserAt).AddDays(campaign.InvitedUserRewardDayNum);

    /// <summary>One that has ended takes no codes any more.</summary>
    public static FriendInvitationCampaignMaster Find(uint campaignId) =>
        FriendInvitationCampaignMaster.GetOrDefault(campaignId) is { } campaign && campaign.EndAt >= TimeUtility.Now
            ? campaign
            : throw Refusal.Because("この招待キャンペーンは終了しました");

    public static void Register(FriendInvitationCampaignMaster campaign, string? code)
    {
        if (!CanRegister(campaign)) throw Refusal.Because("招待コードを登録できる期間がすぎているか、すでに登録されています");
        if (code?.Trim().ToUpperInvariant() != NarratorsCode) throw Refusal.Because("その招待コードの持ち主は見つかりませんでした");
        Counts.Set(CountKind.Invitation, 0, 1);
        foreach (var reward in campaign.MissionRewards) Presents.Put(reward.ToRewardData(), "招待コードを登録したお礼です");
        Missions.Note(new(MissionConditionType.FriendInvitation));
        RewardAll();
    }

    /// <summary>How many invited friends have done it.</summary>
    public static uint CountOf(FriendInvitationMissionMaster mission) => HasRegistered && mission.MissionCondition switch
    {
        { MissionConditionType: MissionConditionType.FriendInvitation } => true,
        { MissionConditionType: MissionConditionType.QuestWinCount } goal => Stages.Get(new() { Type = goal.QuestStageType, Id = goal.QuestStageId }).IsClear,
        _ => false,
    } ? 1u : 0;

    /// <summary>Nobody asks for these rewards: they come by themselves, each once.</summary>
    public static void RewardAll()
    {
        if (!HasRegistered) return;
        foreach (var campaign in FriendInvitationCampaignMaster.Table.All)
            foreach (var mission in FriendInvitationMissionMaster.Table.FindByMissionGroupId(campaign.MissionGroupId))
            {
                if (CountOf(mission) == 0 || Counts.Get(CountKind.InvitationMission, mission.MissionId) != 0) continue;
                Counts.Set(CountKind.InvitationMission, mission.MissionId, 1);
                foreach (var reward in mission.MissionRewards) Presents.Put(reward.ToRewardData(), $"招待の任務「{mission.MissionCondition.Description}」の報酬です");
            }
    }
}
