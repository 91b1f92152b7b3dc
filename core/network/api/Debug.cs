/*
 * Message pairs for debug calls that act on a player's state, such as time, rewards, missions,
 * equipment and event progress. Each namespace is one call, and its Request names the Response
 * beside it as a type argument, which ties the answer type to the call at compile time. Members
 * travel by key number in a MessagePack array, so numbers and types are the contract with the
 * server and names are not. Nullable checks are off, so a null string, array or object gives no
 * compiler warning.
 */
#nullable disable

namespace Api.Debug.TimeUpdate
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public long TargetTime { get; set; }
    }

    /// <summary>
    /// The base needs its namespace here, since a bare Response would name the class being declared
    /// and make it its own base. The answer adds no member, so the new time is not echoed.
    /// </summary>
    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Debug.SendReward
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public bool SendToPresentBox { get; set; }
        [Key(2)] public RewardData[] GainRewards { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public RewardResultGroup Result { get; set; }
    }
}

namespace Api.Debug.Purchase
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public string ProductId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>
        /// Read this before ReceivedReward, as it is the member that tells how the purchase ended.
        /// </summary>
        [Key(1)] public ShopResponseType ResponseType { get; set; }
        [Key(2)] public RewardResultGroup ReceivedReward { get; set; }
    }
}

namespace Api.Debug.MissionPass.Purchase
{
    /// <summary>
    /// Takes a numeric pass id and returns no reward or status, unlike the product purchase above;
    /// the pass has to be read again to see the change.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint MissionPassId { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Debug.Mission.Reset
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>
        /// MessagePack writes enum values as numbers by default, so renumbering MissionType changes
        /// what this list asks for.
        /// </summary>
        [Key(1)] public MissionType[] MissionTypeList { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Debug.LoginBonus.Reset
{
    /// <summary>
    /// Carries no argument, so a caller cannot limit the reset to one login bonus.
    /// </summary>
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;
    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Debug.Item.Reset
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;
    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Debug.King.ClosenessLevelChange
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint KingMasterId { get; set; }
        [Key(2)] public uint ClosenessLevel { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>
        /// Comes back whole, so the caller can replace its own copy instead of patching the level.
        /// </summary>
        [Key(1)] public UserKing UserKing { get; set; }
    }
}

namespace Api.Debug.AbilityBoard.Reset
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint CardId { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Debug.Equipment.Option.Update
{
    /// <summary>
    /// The three options have a key each instead of sharing an array. An option left unset is sent
    /// as 0 and cannot be told from a chosen 0, so fill in all three, even to change one.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong UserEquipmentId { get; set; }
        [Key(2)] public uint OptionId1 { get; set; }
        [Key(3)] public uint OptionId2 { get; set; }
        [Key(4)] public uint OptionId3 { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserEquipment UserEquipment { get; set; }
    }
}

namespace Api.Debug.Equipment.Delete
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>
        /// These are ulong ids of owned equipment, as in the option update, not the uint kind used
        /// for options.
        /// </summary>
        [Key(1)] public ulong[] UserEquipmentIds { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Debug.Event.Boss.Appear
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
        [Key(2)] public uint StageId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public EventQuestResultData EventQuestResultData { get; set; }
    }
}

namespace Api.Debug.Event.StrongBoss.Reset
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>
        /// Only the position is sent, so the name EventMasterId, where the neighbouring requests
        /// say EventId, makes no difference to the payload.
        /// </summary>
        [Key(1)] public uint EventMasterId { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Debug.Event.Dungeon.MovePanel
{
    /// <summary>
    /// Same slots as Api.Event.Dungeon.NextPanel, but this answer has no party state, so a client
    /// must fetch it to show the move.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
        [Key(2)] public uint PanelId { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Debug.Event.Dungeon.MoveFloor
{
    /// <summary>
    /// The answer has no floor data. Api.Event.Top.Dungeon returns FloorInfo and PartyState and can
    /// be used to read the result.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint EventId { get; set; }
        [Key(2)] public uint FloorNo { get; set; }
        [Key(3)] public BattleAttribute FloorAttribute { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}
