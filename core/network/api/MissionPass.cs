/*
 * Message pairs for the season pass. List gives the whole state, and the other calls claim mission
 * points, claim rank rewards, buy ranks or buy the pass itself, with the MissionPassId going along
 * each time. Their answers are partial and differ in what they hold, so a client must merge them
 * into the listed state or call List again.
 */
#nullable disable

namespace Api.MissionPass.List
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public uint MissionPassId { get; set; }
        [Key(2)] public uint CurrentRank { get; set; }
        [Key(3)] public uint MaxRank { get; set; }
        /// <summary>
        /// At the last rank NextRankPoint is 0, so test for that before subtracting: in unchecked
        /// uint arithmetic 0 - 250 wraps to 4,294,967,046.
        /// </summary>
        [Key(4)] public uint CurrentPoint { get; set; }
        /// <summary>Points in all at the next rank; 0 at the last.</summary>
        [Key(5)] public uint NextRankPoint { get; set; }
        [Key(6)] public long StartAt { get; set; }
        [Key(7)] public long EndAt { get; set; }
        [Key(8)] public RankReward[] NormalRewards { get; set; }
        [Key(9)] public RankReward[] PremiumRewards { get; set; }
        [Key(10)] public MissionData[] Missions { get; set; }
        /// <summary>
        /// PremiumRewards has its own slot, so use this flag, not the presence of that list, to
        /// tell whether the premium side is open.
        /// </summary>
        [Key(11)] public bool IsPremiumPassOpen { get; set; }
        [Key(12)] public string ThumbnailPath { get; set; }
        [Key(13)] public uint AutoGivenPoint { get; set; }
    }

    [MessagePackObject]
    public sealed class RankReward
    {
        /// <summary>
        /// This rank, not an id, is what Reward.Receipt expects in its lists.
        /// </summary>
        [Key(0)] public uint Rank { get; set; }
        [Key(1)] public RewardData Reward { get; set; }
        [Key(2)] public bool IsReceived { get; set; }
    }
}

namespace Api.MissionPass.Point.Receipt
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint MissionPassId { get; set; }
        [Key(2)] public ReceiveMission[] ReceiveMissions { get; set; }
    }

    /// <summary>The points stand before the highest rank here, unlike in the other answers of the season pass.</summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>
        /// All four members are uint, so a wrong order decodes without an error. With rank 3 of 50
        /// and 120 points, slots 1 to 3 hold 3, 120, 50 here, while slots 3 to 5 of Status.Purchase
        /// hold 3, 50, 120.
        /// </summary>
        [Key(1)] public uint CurrentRank { get; set; }
        [Key(2)] public uint CurrentPoint { get; set; }
        [Key(3)] public uint MaxRank { get; set; }
        [Key(4)] public uint NextRankPoint { get; set; }
    }

    /// <summary>
    /// Pairs the id with its MissionType, where Api.Mission.Reward.Receipt sends bare ids.
    /// </summary>
    [MessagePackObject]
    public sealed class ReceiveMission
    {
        [Key(0)] public uint MissionMasterId { get; set; }
        [Key(1)] public MissionType MissionType { get; set; }
    }
}

namespace Api.MissionPass.Reward.Receipt
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint MissionPassId { get; set; }
        /// <summary>Null when one premium reward is taken, as the other list when a normal one is.</summary>
        [Key(2)] public uint[] NormalRewardRanks { get; set; }
        /// <summary>
        /// Taking only the premium reward of rank 7 sends null and [7]; taking only the normal one
        /// sends [7] and null.
        /// </summary>
        [Key(3)] public uint[] PremiumRewardRanks { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public RewardResultGroup ReceivedRewards { get; set; }
    }
}

namespace Api.MissionPass.Rank.Purchase
{
    /// <summary>
    /// A player at rank 10 who buys five ranks sends 15; sending 5 would name a rank already
    /// passed.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint MissionPassId { get; set; }
        /// <summary>The rank to reach, not the number of ranks.</summary>
        [Key(2)] public uint PurchaseRank { get; set; }
    }

    /// <summary>
    /// Returns the currency and rewards but no rank or points, so these must be taken from another
    /// call such as List.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserCurrency UserCurrency { get; set; }
        [Key(2)] public RewardData[] NormalRewards { get; set; }
        [Key(3)] public RewardData[] PremiumRewards { get; set; }
    }
}

namespace Api.MissionPass.Status.Purchase
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint MissionPassId { get; set; }
        [Key(2)] public uint MissionPassShopId { get; set; }
    }

    /// <summary>
    /// Returns rank and points as well as the status, so the pass display can be updated from this
    /// answer alone.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserCurrency UserCurrency { get; set; }
        [Key(2)] public MissionPassStatus MissionPassStatus { get; set; }
        [Key(3)] public uint CurrentRank { get; set; }
        [Key(4)] public uint MaxRank { get; set; }
        [Key(5)] public uint CurrentPoint { get; set; }
        [Key(6)] public uint NextRankPoint { get; set; }
    }
}
