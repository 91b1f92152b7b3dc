/*
 * Asks for the missions of one group and claims rewards for several missions at once, as two
 * MessagePack request and response pairs. Both answers carry MissionData, so a claim also brings
 * mission records that can replace those listed before.
 */
#nullable disable

namespace Api.PanelMission.List
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint GroupId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public MissionData[] Missions { get; set; }
    }
}

namespace Api.PanelMission.Reward.Receipt
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint[] MissionIds { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public RewardResultGroup ReceivedRewards { get; set; }
        [Key(2)] public MissionData[] Missions { get; set; }
    }
}
