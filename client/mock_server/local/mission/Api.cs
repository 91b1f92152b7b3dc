using Kelm.MockServer;
using MockServer.Local;

namespace Api.Mission.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { Missions = [.. MockServer.Local.Mission.Normal.Select(static mission => mission.Data)] };
    }
}

namespace Api.Mission.Reward.Receipt
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var grant = new Grant();
            foreach (var mission in MockServer.Local.Mission.Normal.Where(mission => request.MissionIds.Contains(mission.Id)
                && mission.Status == MissionStatus.ClearNotReceived).ToArray())
            {
                mission.Receive();
                grant.Add(((MissionMaster)mission.Master).MissionRewards);
            }
            return new() { ReceivedRewards = grant.ToGroup() };
        }
    }
}
