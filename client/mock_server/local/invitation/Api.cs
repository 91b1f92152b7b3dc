using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.FriendInvitation.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>The only player has nobody to invite.</summary>
        protected override Response Answer(Request request) => new()
        {
            SerialCode = Player.OpenUserId,
            MissionList = FriendInvitationCampaignMaster.GetOrDefault(request.CampaignId) is { } campaign
                ? [.. FriendInvitationMissionMaster.Table.FindByMissionGroupId(campaign.MissionGroupId).OrderBy(static mission => mission.Order)
                    .Select(static mission => new FriendInvitationMissionData
                {
                    MissionId = mission.MissionId,
                    Order = mission.Order,
                    MissionConditionId = mission.MissionConditionId,
                    MissionRewardGroupId = mission.MissionRewardGroupId,
                })]
                : [],
        };
    }
}

namespace Api.FriendInvitation.SerialCode.Register
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => throw Refusal.Because("この招待コードは登録できません");
    }
}
