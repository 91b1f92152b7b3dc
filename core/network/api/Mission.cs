/*
 * Message pairs for missions: List returns their state, and Receipt claims rewards for several ids
 * at once.
 */
#nullable disable

namespace Api.Mission.List
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public MissionData[] Missions { get; set; }
    }
}

namespace Api.Mission.Reward.Receipt
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint[] MissionIds { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>
        /// One group for the whole request, not one per mission, and no updated missions, so
        /// refresh the list after claiming.
        /// </summary>
        [Key(1)] public RewardResultGroup ReceivedRewards { get; set; }
    }
}
