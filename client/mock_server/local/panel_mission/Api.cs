/*
 * Shows the current sheet of a panel mission group and pays out its missions.
 * PanelMissions.SheetOf picks the sheet by the status of its missions, so receiving one can change
 * what the next call returns.
 */
using Kelm.MockServer;
using MockServer.Local;

namespace Api.PanelMission.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) =>
            new() { Missions = [.. PanelMissions.SheetOf(request.GroupId).Select(static mission => mission.Data)] };
    }
}

namespace Api.PanelMission.Reward.Receipt
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>With the last panel of a sheet comes the next sheet.</summary>
        protected override Response Answer(Request request)
        {
            var grant = new Grant();
            MockServer.Local.Mission[] next = [];
            foreach (var master in request.MissionIds.Select(static id => PanelMissionMaster.Get(id)))
            {
                // Asked anew for each mission, as the one before may have finished its sheet.
                var sheet = PanelMissions.SheetOf(master.Panel.GroupId);
                Missions.Receive(sheet, [master.MissionId]);
                grant.Add(master.MissionRewards);
                if (!Array.TrueForAll(sheet, static mission => mission.Status == MissionStatus.ClearReceived)) continue;
                grant.Add(master.Panel.Group.CompleteRewards, RewardGetType.PanelMissionComplete);
                // SheetOf now passes over the finished sheet and gives the next one, or this same
                // sheet again if it was the last.
                next = PanelMissions.SheetOf(master.Panel.GroupId);
            }
            return new() { ReceivedRewards = grant.ToGroup(), Missions = [.. next.Select(static mission => mission.Data)] };
        }
    }
}
