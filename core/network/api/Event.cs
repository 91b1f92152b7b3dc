/*
 * Message pairs for events: opening an event, trading, ranking, dungeon runs and boss fights. The
 * four Top calls take the same EventId but answer with different shapes, so the caller must know
 * the kind of event before it picks one. A dungeon client loads floor and party through Top, then
 * applies the partial state that the later calls return, keeping what an answer leaves out. Types
 * derived from the network bases number their keys from 1, while the plain row type starts at 0.
 * Changing a key or reusing it for another type breaks the exchange with the server.
 */
#nullable disable

namespace Api.Event.Top.Story
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserEventResource[] UserEventResources { get; set; }
        [Key(2)] public QuestStageData[] StageList { get; set; }
        /// <summary>
        /// A single object, not a list like the stages beside it.
        /// </summary>
        [Key(3)] public EventBossQuestStageOpenData EventBossQuestStageOpenData { get; set; }
    }
}

namespace Api.Event.Top.QuestStar
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>
        /// Ids already received; a client compares them with its known rewards to find those it can
        /// still ask for through QuestStarReward.Receipt.
        /// </summary>
        [Key(1)] public uint[] ReceivedQuestStarRewardIds { get; set; }
        [Key(2)] public QuestStageData[] StageList { get; set; }
        [Key(3)] public uint[] ChallengeClearedStageIds { get; set; }
    }
}

namespace Api.Event.QuestStarReward.Receipt
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>
        /// No EventId goes with the list, so the reward ids alone must identify what is received.
        /// </summary>
        [Key(1)] public uint[] RewardIds { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public RewardResultGroup ReceivedRewards { get; set; }
    }
}

namespace Api.Event.TradeShop.List
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public EventTradeShopItemData[] Items { get; set; }
    }
}

namespace Api.Event.TradeShop.Trade
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint TradeId { get; set; }
        [Key(2)] public uint TradeCount { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public RewardResultGroup TradeResult { get; set; }
        /// <summary>
        /// One resource, where the Top answers give an array: update the matching entry and keep
        /// the others.
        /// </summary>
        [Key(2)] public UserEventResource UserEventResource { get; set; }
    }
}

namespace Api.Event.Ranking.List
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public RankingUserInfo[] RankingUsers { get; set; }
    }

    /// <summary>
    /// Numbered from 0 because it derives from no network base. It is nested in the answer as an
    /// array of its own, so its keys do not clash with those of Response.
    /// </summary>
    [MessagePackObject]
    public sealed class RankingUserInfo
    {
        [Key(0)] public uint Score { get; set; }
        [Key(1)] public uint Rank { get; set; }
        /// <summary>
        /// The users arrive in one flat array, so this value, not the position in the array, tells
        /// which tabs a row belongs to.
        /// </summary>
        [Key(2)] public RankingTabFlags RankingTabFlags { get; set; }
        [Key(3)] public uint UserLevel { get; set; }
        [Key(4)] public string UserName { get; set; }
        [Key(5)] public string OpenUserId { get; set; }
        [Key(6)] public string OpenMessage { get; set; }
        [Key(7)] public uint ProfileCardId { get; set; }
        /// <summary>A CardImageMode.</summary>
        [Key(8)] public uint ProfileCardImageMode { get; set; }
    }
}

namespace Api.Event.Ranking.Reward.Receive
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public uint Rank { get; set; }
        /// <summary>
        /// Plain RewardData, not the RewardResultGroup that the quest star receipt and the trade
        /// return, so their result handling does not fit here.
        /// </summary>
        [Key(2)] public RewardData[] RankingRewards { get; set; }
    }
}

namespace Api.Event.Top.Dungeon
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
    }

    /// <summary>
    /// Gives the full starting state of the screen. Floor and party are separate because they
    /// change at different times: NextPanel returns only the party, while NextFloor returns both.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserEventResource[] UserEventResources { get; set; }
        [Key(2)] public QuestStageData[] StageList { get; set; }
        [Key(3)] public DungeonFloor FloorInfo { get; set; }
        [Key(4)] public DungeonPartyState PartyState { get; set; }
        [Key(5)] public uint MaxFloorNo { get; set; }
    }
}

namespace Api.Event.Dungeon.NextPanel
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
        [Key(2)] public uint NextPanelId { get; set; }
    }

    /// <summary>
    /// No floor comes back, so the client must keep the FloorInfo it already has.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public DungeonPartyState PartyState { get; set; }
        [Key(2)] public UserStatus UserStatus { get; set; }
    }
}

namespace Api.Event.Dungeon.Buff.Choose
{
    /// <summary>
    /// Leaving BuffId unset declines the buff, since a uint starts at 0; set it explicitly when the
    /// player has picked one.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
        /// <summary>0 declines.</summary>
        [Key(2)] public uint BuffId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public DungeonPartyState PartyState { get; set; }
    }
}

namespace Api.Event.Dungeon.RecoverHp
{
    /// <summary>
    /// Repeats in the id list carry meaning. With [5, 5, 8], King 5 gives up two steps of tension
    /// and King 8 one, so removing duplicates would change the price paid.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
        /// <summary>A King stands here once for each step of tension given up.</summary>
        [Key(2)] public uint[] TensionDownKingIds { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public DungeonPartyState PartyState { get; set; }
    }
}

namespace Api.Event.Dungeon.RecoverTension
{
    /// <summary>
    /// Tension is restored for one King at a time and paid for with an item, which is why the
    /// answer also returns a UserItem; HP recovery is paid in tension and returns the party alone.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
        [Key(2)] public uint KingId { get; set; }
        [Key(3)] public ConsumeItem ConsumeItem { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public DungeonPartyState PartyState { get; set; }
        [Key(2)] public UserItem UserItem { get; set; }
    }
}

namespace Api.Event.Dungeon.NextFloor
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
    }

    /// <summary>
    /// Holds the same three values as the end of the Top answer, but in slots 1 to 3 instead of 3
    /// to 5, so the two layouts cannot stand in for each other.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public DungeonFloor FloorInfo { get; set; }
        [Key(2)] public DungeonPartyState PartyState { get; set; }
        [Key(3)] public uint MaxFloorNo { get; set; }
    }
}

namespace Api.Event.Dungeon.Restart
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
    }

    /// <summary>
    /// MaxFloorNo is not sent here as it is by NextFloor; a client that shows it must keep the
    /// earlier value.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public DungeonFloor FloorInfo { get; set; }
        [Key(2)] public DungeonPartyState PartyState { get; set; }
    }
}

namespace Api.Event.Top.StrongBoss
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>Null when no challenge is under way.</summary>
        [Key(1)] public EventStrongBossInfo BossInfo { get; set; }
        /// <summary>
        /// Ranking, scores and remaining challenges stand outside BossInfo, so they have their own
        /// slots even when BossInfo is null.
        /// </summary>
        [Key(2)] public EventRankingInfo RankingInfo { get; set; }
        /// <summary>
        /// A ulong, unlike the uint HighScore, so a sum above 4,294,967,295 still fits; do not
        /// narrow it when copying.
        /// </summary>
        [Key(3)] public ulong CumulativeScore { get; set; }
        [Key(4)] public uint RemainBossChallengeCount { get; set; }
        [Key(5)] public QuestStageData[] StageList { get; set; }
        [Key(6)] public uint HighScore { get; set; }
    }
}

namespace Api.Event.StrongBoss.Result
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
        /// <summary>
        /// One call ends the challenge either way, and true marks giving up. The ordinary boss has
        /// a GiveUp call of its own, without any result.
        /// </summary>
        [Key(2)] public bool IsGiveUp { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>
        /// The three partial scores come separately and no member here is named as their total.
        /// </summary>
        [Key(1)] public uint ClearScore { get; set; }
        [Key(2)] public uint TimeScore { get; set; }
        [Key(3)] public uint HpScore { get; set; }
        [Key(4)] public uint CumulativePoint { get; set; }
        [Key(5)] public uint PlayTimeSeconds { get; set; }
        [Key(6)] public UserEventInfo UserEventInfo { get; set; }
        [Key(7)] public RewardResultGroup RewardResult { get; set; }
        /// <summary>
        /// The high score from before this result, so a new record can be recognised even if the
        /// client's own copy has been replaced.
        /// </summary>
        [Key(8)] public uint PreHighScore { get; set; }
    }
}

namespace Api.Event.Boss.GiveUp
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}
