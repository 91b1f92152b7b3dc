/*
 * Lists the normal missions and hands out the rewards of those the player picks. Missions.Receive
 * marks them as received first, then their rewards are gathered in one Grant for the answer.
 */
using Kelm.MockServer;
using MockServer.Local;

namespace Api.Mission.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            Player.NoticeDay(); // or the mission to come would still be open
            return new() { Missions = [.. MockServer.Local.Mission.Normal.Select(static mission => mission.Data)] };
        }
    }
}

namespace Api.Mission.Reward.Receipt
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var grant = new Grant();
            // An id that isn't on offer is refused before any mission is marked. The cast holds
            // because Mission.Normal is built from MissionMaster rows.
            foreach (var mission in Missions.Receive(MockServer.Local.Mission.Normal, request.MissionIds))
                grant.Add(((MissionMaster)mission.Master).MissionRewards);
            return new() { ReceivedRewards = grant.ToGroup() };
        }
    }
}
