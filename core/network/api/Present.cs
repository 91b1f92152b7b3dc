/*
 * Lists the waiting presents, receives chosen ones by id and lists the log, as three MessagePack
 * message pairs. The ids go out as an array, so one call can receive several presents.
 */
#nullable disable

namespace Api.Present.Top
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public PresentReward[] PresentRewards { get; set; }
    }
}

namespace Api.Present.Result
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong[] PresentIds { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>
        /// Failed and expired ids are reported beside the rewards, so an answer can describe a
        /// request that was only partly met.
        /// </summary>
        [Key(1)] public ulong[] FailedPresentIds { get; set; }
        [Key(2)] public ulong[] ExpiredPresentIds { get; set; }
        [Key(3)] public RewardResultGroup ReceivedRewards { get; set; }
    }
}

namespace Api.Present.Log
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public PresentLog[] PresentLogs { get; set; }
    }
}
