#nullable disable

using MockServer.Database;

namespace MockServer.Local;

public sealed class StrongBossTable : MockDatabaseSaveData<StrongBossTable, StrongBossRow, uint>;

public sealed class StrongBossRow : MonthScore, IMockDatabaseData<uint>
{
    public uint EventId;
    /// <summary>Null between two challenges.</summary>
    public EventStrongBossInfo Challenge;
    /// <summary>All months but the present one. What a clock that ran ahead has ended goes on when it is right again.</summary>
    public MonthScore[] OtherMonths = [];
    public bool IsRankingRewardReceived;

    public uint PrimaryKey => EventId;
    public StrongBossEventMaster Master => StrongBossEventMaster.Get(EventId);
}

/// <summary>The player's best of a month.</summary>
public class MonthScore
{
    public uint HighScore;
    public long ScoredAt;
    /// <summary>The rank whose reward he has had; 0 is none.</summary>
    public uint PaidRank;
}
