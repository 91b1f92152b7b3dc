namespace App;

/// <summary>What shows off new cards.</summary>
static class Appeals
{
    [ReadyPlayer("appeals")]
    static void Watch()
    {
        GachaAppealSaveData.Instance.PlayedGroupIds.UnionWith(GachaGroupMaster.Table.All.Select(static group => group.GachaGroupId));
        GachaAppealSaveData.Instance.Save();
        EventRewardAppealSaveData.Instance.PlayedEventIds.UnionWith(EventMaster.Table.All.Select(static ofEvent => ofEvent.Id));
        EventRewardAppealSaveData.Instance.Save();
    }
}
