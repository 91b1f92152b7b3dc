namespace App;

static class Invitations
{
    [ReadyPlayer("invitation")]
    static void ReadNotice()
    {
        FriendInvitationSaveData.Instance.NoticeShowedCampaignIds.UnionWith(FriendInvitationCampaignMaster.Table.All.Select(static campaign => campaign.CampaignId));
        FriendInvitationSaveData.Instance.Save();
    }
}
