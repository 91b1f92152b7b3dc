/*
 * Message pairs for exchanging items: List returns the offers, and Trade takes the
 * ItemTradeMasterId of one with a count. Trade's answer brings the new limits, so one offer can be
 * updated without loading the list again.
 */
#nullable disable

namespace Api.ItemTrade.List
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public TradeReward[] TradeRewards { get; set; }
    }

    [MessagePackObject]
    public sealed class TradeReward
    {
        [Key(0)] public uint ItemTradeMasterId { get; set; }
        [Key(1)] public uint ItemTradeGroupId { get; set; }
        [Key(2)] public uint Priority { get; set; }
        [Key(3)] public uint Cost { get; set; }
        /// <summary>0 is no limit.</summary>
        [Key(4)] public uint TimesLimit { get; set; }
        /// <summary>
        /// Read with TimesLimit: a limit of 3 with 0 remaining is used up, while a limit of 0 is
        /// unlimited whatever stands here.
        /// </summary>
        [Key(5)] public uint TimesRemain { get; set; }
        [Key(6)] public long StartAt { get; set; }
        [Key(7)] public long EndAt { get; set; }
    }
}

namespace Api.ItemTrade.Trade
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint ItemTradeMasterId { get; set; }
        [Key(2)] public uint TradeCount { get; set; }
    }

    /// <summary>
    /// Does not repeat the ItemTradeMasterId, so the caller needs its request to find the offer to
    /// update. The limits are in slots 3 and 4 here, not 4 and 5.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public RewardResultGroup RewardResult { get; set; }
        [Key(2)] public UserItem UserItem { get; set; }
        [Key(3)] public uint TimesLimit { get; set; }
        [Key(4)] public uint TimesRemain { get; set; }
    }
}
