/*
 * Adds the id of each invitation campaign to the saved set of notices already shown, then saves
 * it.
 */
namespace App;

static class Invitations
{
    [ReadyPlayer("invitation")]
    static void ReadNotice()
    {
        var shown = FriendInvitationSaveData.Instance.NoticeShowedCampaignIds;
        shown.UnionWith(FriendInvitationCampaignMaster.Table.All.Select(static campaign => campaign.CampaignId));
        FriendInvitationSaveData.Instance.Save();
    }
}
