/*
 * Message pairs for listing gachas and drawing from one. Top returns gachas and groups as two
 * separate lists, and Execute takes a GachaId and returns the rewards with the balances and gauge
 * to update.
 */
#nullable disable

namespace Api.Gacha.Top
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public GachaTopInformation[] GachaTopList { get; set; }
        [Key(2)] public GachaGroupInformation[] GachaGroupList { get; set; }
    }

    /// <summary>
    /// Has no group id, and the group type has no gacha id, so the link between the two must come
    /// from other data.
    /// </summary>
    [MessagePackObject]
    public sealed class GachaTopInformation
    {
        [Key(0)] public uint GachaId { get; set; }
        [Key(1)] public uint TimesLimitRest { get; set; }
    }

    [MessagePackObject]
    public sealed class GachaGroupInformation
    {
        [Key(0)] public uint GachaGroupId { get; set; }
        /// <summary>
        /// Test MaxGaugeCount for 0 before dividing by it, and convert first: 30 / 100 in uint
        /// arithmetic is 0.
        /// </summary>
        [Key(1)] public uint CurrentGaugeCount { get; set; }
        /// <summary>0 is no gauge.</summary>
        [Key(2)] public uint MaxGaugeCount { get; set; }
    }
}

namespace Api.Gacha.Execute
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint GachaId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public RewardResultGroup GachaResult { get; set; }
        [Key(2)] public UserCurrency UserCurrency { get; set; }
        [Key(3)] public UserItem UserItem { get; set; }
        /// <summary>
        /// Sent without a group id, so the caller must know which group the drawn gacha belongs to.
        /// </summary>
        [Key(4)] public uint CurrentGaugeCount { get; set; }
    }
}
