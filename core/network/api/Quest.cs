/*
 * Carries the quest calls: listing and opening stages, fighting a battle, saving and loading a
 * clear unit, and starting a mock battle. A real battle begins with Battle.Start, whose
 * LogBattleId the follow-up calls send back: Continue, Result, GiveUp and ClearUnit.Save. Both
 * kinds of start take a stage, a unit and items to consume, and both answers implement
 * IBattleStartResponse, so the same code can set up either battle.
 */
#nullable disable

/// <summary>What a battle starts from, with or without consequences.</summary>
public interface IBattleStartResponse
{
    /// <summary>
    /// Has only a getter, so code working through the interface can't assign other waves; the
    /// implementing classes add the setters that deserialization fills.
    /// </summary>
    BattleStageWaveData[] Waves { get; }
    /// <summary>Null unless the battle is against a strong boss.</summary>
    EventStrongBossInfo EventStrongBossInfo { get; }
}

namespace Api.Quest.List
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public QuestStageData[] StageList { get; set; }
    }
}

namespace Api.Quest.Force.Open
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>
        /// An array, so one call can ask for several stages; the answer brings stage data and not
        /// just ids.
        /// </summary>
        [Key(1)] public QuestStageId[] QuestStageIds { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public QuestStageData[] OpenedQuestStages { get; set; }
    }
}

namespace Api.Quest.Battle.Start
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public QuestStageId QuestStageId { get; set; }
        /// <summary>
        /// Only the id travels; what the unit is made of isn't part of this request.
        /// </summary>
        [Key(2)] public uint UnitId { get; set; }
        [Key(3)] public ConsumeItem[] ConsumeItemList { get; set; }
        [Key(4)] public bool IsAutoBattle { get; set; }
        /// <summary>0 outside events, here and in the result.</summary>
        [Key(5)] public uint EventId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response, IBattleStartResponse
    {
        /// <summary>
        /// Must be kept for as long as the battle has calls to come: Continue, Result, GiveUp and
        /// ClearUnit.Save identify the battle by this id and carry no stage id.
        /// </summary>
        [Key(1)] public ulong LogBattleId { get; set; }
        /// <summary>
        /// Key 2 here but key 1 in the mock battle's answer. The shared interface binds by member
        /// name while the wire goes by key, so changing a key to make the two classes alike would
        /// break the format.
        /// </summary>
        [Key(2)] public BattleStageWaveData[] Waves { get; set; }
        [Key(3)] public uint TimeLimitSec { get; set; }
        [Key(4)] public UserStatus UserStatus { get; set; }
        /// <summary>
        /// The request may consume items, so the item records come back at the start and don't wait
        /// for the result.
        /// </summary>
        [Key(5)] public UserItem[] UserItemList { get; set; }
        /// <summary>By King quirk master id.</summary>
        [Key(6)] public Dictionary<uint, uint> QuirkyCountLimits { get; set; }
        [Key(7)] public uint QuirkyTotalCountLimit { get; set; }
        [Key(8)] public EventStrongBossInfo EventStrongBossInfo { get; set; }
    }
}

namespace Api.Quest.Battle.Continue
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong LogBattleId { get; set; }
        [Key(2)] public uint RecoveryMasterId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserCurrency UserCurrency { get; set; }
        /// <summary>
        /// Belongs to the RecoveryMasterId of the request. The answer doesn't repeat that id, so
        /// the caller needs the request to know which count to update.
        /// </summary>
        [Key(2)] public uint RecoveryCount { get; set; }
    }
}

namespace Api.Quest.Battle.Result
{
    /// <summary>
    /// Reports a loss as well as a win, by IsWin, while GiveUp has its own call that sends nothing
    /// but the battle id. RestHpPpm is a whole number of millionths: 250000 is a quarter and
    /// 1000000 is everything.
    /// </summary>
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong LogBattleId { get; set; }
        [Key(2)] public bool IsWin { get; set; }
        [Key(3)] public bool[] ClearStars { get; set; }
        [Key(4)] public uint ClearTimeSeconds { get; set; }
        [Key(5)] public KingActionResult[] KingActionResults { get; set; }
        [Key(6)] public EventStrongBossStatusInfo EventStrongBossStatusInfo { get; set; }
        /// <summary>Null unless the battle was against a strong boss.</summary>
        [Key(7)] public byte[] BattleLog { get; set; }
        [Key(8)] public bool IsChallengeClear { get; set; }
        /// <summary>What the guardian has left, in millionths.</summary>
        [Key(9)] public uint RestHpPpm { get; set; }
        [Key(10)] public uint EventId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserStatus UserStatus { get; set; }
        [Key(2)] public UserKing[] KingList { get; set; }
        [Key(3)] public RewardResultGroup QuestReward { get; set; }
        [Key(4)] public UserShield UserShield { get; set; }
        [Key(5)] public QuestStageData ResultQuestStage { get; set; }
        [Key(6)] public bool IsFirstWin { get; set; }
        [Key(7)] public QuestStageData[] StageList { get; set; }
        [Key(8)] public EventQuestResultData EventQuestResultData { get; set; }
    }
}

namespace Api.Quest.Battle.GiveUp
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong LogBattleId { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Quest.ClearUnit.Save
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public ulong LogBattleId { get; set; }
    }

    [MessagePackObject] public sealed class Response : Kelm.Network.Response;
}

namespace Api.Quest.ClearUnit.Load
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>
        /// Loading goes by stage, while ClearUnit.Save names a battle; the link from battle to
        /// stage isn't in these messages.
        /// </summary>
        [Key(1)] public QuestStageId QuestStageId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserUnitCharacter[] UnitCards { get; set; }
        [Key(2)] public uint ShieldId { get; set; }
        [Key(3)] public long RegisteredAt { get; set; }
    }
}

namespace Api.Quest.MockBattle.Start
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public QuestStageId QuestStageId { get; set; }
        [Key(2)] public uint UnitId { get; set; }
        [Key(3)] public ConsumeItem[] ConsumeItemList { get; set; }
    }

    /// <summary>
    /// Has no LogBattleId, so a mock battle has nothing to pass to Continue, Result or GiveUp. It
    /// also returns no status or items, though the request has a list of items to consume.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response, IBattleStartResponse
    {
        [Key(1)] public BattleStageWaveData[] Waves { get; set; }
        [Key(2)] public uint TimeLimitSec { get; set; }
        [Key(3)] public EventStrongBossInfo EventStrongBossInfo { get; set; }
    }
}
