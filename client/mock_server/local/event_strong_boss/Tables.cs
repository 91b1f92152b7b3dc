#nullable disable

using MockServer.Database;

namespace MockServer.Local;

public sealed class StrongBossTable : MockDatabaseSaveData<StrongBossTable, StrongBossRow, uint>;

public sealed class StrongBossRow : IMockDatabaseData<uint>
{
    public uint EventId;
    /// <summary>Null between two challenges.</summary>
    public EventStrongBossInfo Challenge;
    /// <summary>Of the month in which it was reached.</summary>
    public uint HighScore;
    public long ScoredAt;
    public bool IsRankingRewardReceived;

    public uint PrimaryKey => EventId;
    public StrongBossEventMaster Master => StrongBossEventMaster.Get(EventId);
}
