#nullable disable

using MockServer.Database;

namespace MockServer.Local;

public sealed class PresentTable : MockDatabaseSaveData<PresentTable, PresentRow, ulong>;

public sealed class PresentRow : PresentReward, IMockDatabaseData<ulong>
{
    /// <summary>0 while it waits in the box.</summary>
    public long ReceivedTime;

    public ulong PrimaryKey => PresentId;
}
