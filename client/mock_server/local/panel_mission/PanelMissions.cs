namespace MockServer.Local;

/// <summary>Sheets of missions, one after another. Only the sheet that the player is at counts.</summary>
static class PanelMissions
{
    public static IEnumerable<Mission> Running => Groups.SelectMany(static group => SheetOf(group.GroupId));

    /// <summary>The groups that still have something to receive.</summary>
    public static IEnumerable<PanelMissionGroupMaster> Groups =>
        PanelMissionGroupMaster.Table.All.Where(static group => SheetOf(group.GroupId).Any(static mission => mission.Status != MissionStatus.ClearReceived));

    /// <summary>The first sheet that isn't finished, else the last one.</summary>
    public static Mission[] SheetOf(uint groupId)
    {
        Mission[] sheet = [];
        foreach (var panel in PanelMissionPanelMaster.Table.FindByGroupId(groupId))
        {
            sheet = [.. PanelMissionMaster.Table.FindByPanelId(panel.PanelId).OrderBy(static mission => mission.Order)
                .Select(static m => new Mission(m.MissionId, MissionType.PanelMission, m, m.Panel.Group.StartAt, m.Panel.Group.EndAt))];
            if (sheet.Any(static mission => mission.Status != MissionStatus.ClearReceived)) break;
        }
        return sheet;
    }
}
