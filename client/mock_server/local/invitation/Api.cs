/*
 * Shows how the player stands in an invitation campaign and takes the code of a friend. Both
 * requests look the campaign up with Invitations.Find first, which refuses one that is unknown or
 * has ended. The state itself lies in the counts that Invitations keeps.
 */
using Kelm.MockServer;
using MockServer.Local;

namespace Api.FriendInvitation.Top
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var campaign = Invitations.Find(request.CampaignId);
            return new()
            {
                SerialCode = Invitations.OwnCode,
                IsRegister = Invitations.HasRegistered,
                IsAbleToRegistration = Invitations.CanRegister(campaign),
                MissionList = [.. FriendInvitationMissionMaster.Table.FindByMissionGroupId(campaign.MissionGroupId).OrderBy(static mission => mission.Order)
                    .Select(static mission => new FriendInvitationMissionData
                    {
                        MissionId = mission.MissionId,
                        Order = mission.Order,
                        MissionConditionId = mission.MissionConditionId,
                        MissionRewardGroupId = mission.MissionRewardGroupId,
                        ClearUserCount = Invitations.CountOf(mission),
                    })],
            };
        }
    }
}

namespace Api.FriendInvitation.SerialCode.Register
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Register throws before it writes anything when the time is over or the code is no
            // good, so the empty answer means that the code was taken and its rewards were put
            // among the presents.
            Invitations.Register(Invitations.Find(request.CampaignId), request.SerialCode);
            return new();
        }
    }
}
