using System.Globalization;
using Kelm.Core.Utils;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>
/// Codes with which friends invite each other. No device hears who has used its player's code; but he can be invited himself, by a friend or by
/// the narrator, and then he counts as the invited friend.
/// </summary>
static class Invitations
{
    const string NarratorsCode = "MAKUAKE8";

    /// <summary>The codes of all players are multiples of it.</summary>
    const long Factor = 97;

    /// <summary>It tells the second in which he began, so that a friend has another one.</summary>
    public static string OwnCode => $"{Player.Row.CreateUserAt * Factor}";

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
        code = code?.Trim().ToUpperInvariant();
        if (code != NarratorsCode && !IsFriends(code)) throw Refusal.Because("その招待コードの持ち主は見つかりませんでした");
        Counts.Set(CountKind.Invitation, 0, 1);
        foreach (var reward in campaign.MissionRewards) Presents.Put(reward.ToRewardData(), "招待コードを登録したお礼です");
        Missions.Note(new(MissionConditionType.FriendInvitation));
        RewardAll();
    }

    static bool IsFriends(string? code) => code != OwnCode && code?.Length == OwnCode.Length
        && long.TryParse(code, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number % Factor == 0;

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
