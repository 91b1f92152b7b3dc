/*
 * Message pairs for a friend invitation campaign: Top returns the registration flags, missions and
 * a serial code, and Register sends a code for the same CampaignId. Register's answer adds no
 * data, so call Top again to refresh the flags and missions.
 */
#nullable disable

namespace Api.FriendInvitation.Top
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint CampaignId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>
        /// Separate from IsRegister: one flag tells whether registering is possible, the other
        /// whether it has been done.
        /// </summary>
        [Key(1)] public bool IsAbleToRegistration { get; set; }
        [Key(2)] public bool IsRegister { get; set; }
        [Key(3)] public FriendInvitationMissionData[] MissionList { get; set; }
        [Key(4)] public string SerialCode { get; set; }
    }
}

namespace Api.FriendInvitation.SerialCode.Register
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint CampaignId { get; set; }
        [Key(2)] public string SerialCode { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}
