/*
 * Claims a free reward by its item id; the answer adds no fields.
 */
#nullable disable

namespace Api.Shop.FreeReward.Receive;

[MessagePackObject]
public sealed class Request : Kelm.Network.Request<Request, Response>
{
    [Key(1)] public uint FreeRewardItemId { get; set; }
}

[MessagePackObject] public sealed class Response : Kelm.Network.Response;
