#nullable disable

using MockServer.Database;

namespace MockServer.Local;

// What our own answers keep, in tables like those of the mock server. A record that the client knows is its own row.

public sealed class PlayerTable : MockDatabaseSaveData<PlayerTable, PlayerRow, Database.Void>;

/// <summary>The player's profile, and what he has one of.</summary>
public sealed class PlayerRow : IMockDatabaseData<Database.Void>
{
    public long CreateUserAt;
    public long LastLoginAt;
    public uint TotalLoginDays;
    public long BirthDate;
    public string OpenMessage = "";
    public uint MyPageCardId;
    public uint ProfileCardId;
    public uint ProfileCardImageMode;
    public bool IsPurchaseAgeRegistered;
    public uint[] FinishedPlayGuideIds = [];
    public uint[] ReceivedClosenessRewardIds = [];
    public ulong InheritCode;
    public string InheritPassword;
    /// <summary>Those already paid out.</summary>
    public string[] Receipts = [];
    /// <summary>Pieces of equipment and presents count on from here.</summary>
    public ulong LastId;

    public Database.Void PrimaryKey => default;
}

public sealed class UnitEquipmentTable : MockDatabaseSaveData<UnitEquipmentTable, UnitEquipmentRow, uint>;

public sealed class UnitEquipmentRow : IMockDatabaseData<uint>
{
    public uint UnitId;
    /// <summary>By frame, then by slot.</summary>
    public ulong[][] UserEquipmentIds;

    public uint PrimaryKey => UnitId;
}

public sealed class EquipmentTable : MockDatabaseSaveData<EquipmentTable, EquipmentRow, ulong>;

public sealed class EquipmentRow : UserEquipment, IMockDatabaseData<ulong>
{
    public ulong PrimaryKey => UserEquipmentId;
}

public sealed class GambitTable : MockDatabaseSaveData<GambitTable, GambitRow, uint>;

public sealed class GambitRow : UserGambit, IMockDatabaseData<uint>
{
    public uint PrimaryKey => CardMasterId;
}

public sealed class QuirkyTable : MockDatabaseSaveData<QuirkyTable, QuirkyRow, uint>;

public sealed class QuirkyRow : UserKingQuirky, IMockDatabaseData<uint>
{
    public uint PrimaryKey => KingQuirkyMasterId;
}

public sealed class StoryFlagTable : MockDatabaseSaveData<StoryFlagTable, StoryFlagRow, uint>;

public sealed class StoryFlagRow : ScenarioFlag, IMockDatabaseData<uint>
{
    public uint PrimaryKey => FlagId;
}

public sealed class EventResourceTable : MockDatabaseSaveData<EventResourceTable, EventResourceRow, uint>;

public sealed class EventResourceRow : UserEventResource, IMockDatabaseData<uint>
{
    public uint PrimaryKey => EventResourceMasterId;
}

public sealed class PresentTable : MockDatabaseSaveData<PresentTable, PresentRow, ulong>;

public sealed class PresentRow : PresentReward, IMockDatabaseData<ulong>
{
    /// <summary>0 while it waits in the box.</summary>
    public long ReceivedTime;

    public ulong PrimaryKey => PresentId;
}

public sealed class KeptUnitTable : MockDatabaseSaveData<KeptUnitTable, KeptUnitRow, QuestStageId>;

/// <summary>The unit with which the player has won a stage and that he wants to find again.</summary>
public sealed class KeptUnitRow : IMockDatabaseData<QuestStageId>
{
    public QuestStageId QuestStageId;
    public UserUnitCharacter[] UnitCards;
    public uint ShieldId;
    public long RegisteredAt;

    public QuestStageId PrimaryKey => QuestStageId;
}

public sealed class CountTable : MockDatabaseSaveData<CountTable, CountRow, (CountKind, ulong)>;

/// <summary>How often something was done since <see cref="LastAt"/>'s day, week or month began.</summary>
public sealed class CountRow : IMockDatabaseData<(CountKind, ulong)>
{
    public CountKind Kind;
    public ulong Id;
    public uint Count;
    public long LastAt;

    public (CountKind, ulong) PrimaryKey => (Kind, Id);
}

public sealed class StrongBossTable : MockDatabaseSaveData<StrongBossTable, StrongBossRow, uint>;

public sealed class StrongBossRow : IMockDatabaseData<uint>
{
    public uint EventId;
    /// <summary>Null between two challenges.</summary>
    public EventStrongBossInfo Challenge;
    public uint HighScore;
    public bool IsRankingRewardReceived;

    public uint PrimaryKey => EventId;
    public StrongBossEventMaster Master => StrongBossEventMaster.Get(EventId);
}
