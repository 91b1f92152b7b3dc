/*
 * Sends the items to give up in a trade and gets back the rewards along with the user's item
 * records.
 */
#nullable disable

namespace Api.PieceTrade.Trade;

[MessagePackObject]
public sealed class Request : Kelm.Network.Request<Request, Response>
{
    [Key(1)] public ConsumeItem[] ConsumeItemList { get; set; }
}

[MessagePackObject]
public sealed class Response : Kelm.Network.Response
{
    [Key(1)] public RewardResultGroup RewardResult { get; set; }
    [Key(2)] public UserItem[] UserItemList { get; set; }
}
