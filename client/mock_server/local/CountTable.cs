#nullable disable

using MockServer.Database;

namespace MockServer.Local;

public sealed class CountTable : MockDatabaseSaveData<CountTable, CountRow, (CountKind, ulong)>;

/// <summary>How often something was done since <see cref="LastAt"/>'s day, week or month began.</summary>
public sealed class CountRow : IMockDatabaseData<(CountKind, ulong)>
{
    public CountKind Kind;
    public ulong Id;
    public uint Count;
    public long LastAt;

    /// <summary>The same for the period that it was counted in before: after a clock that ran ahead it goes on from there.</summary>
    public uint OtherCount;
    public long OtherAt;

    public (CountKind, ulong) PrimaryKey => (Kind, Id);
}
