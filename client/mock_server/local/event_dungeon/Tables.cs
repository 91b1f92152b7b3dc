#nullable disable

using MockServer.Database;

namespace MockServer.Local;

public sealed class DungeonTable : MockDatabaseSaveData<DungeonTable, DungeonRow, uint>;

/// <summary>The party's run through an event's dungeon, as it stands.</summary>
public sealed class DungeonRow : IMockDatabaseData<uint>
{
    public uint EventId;
    public DungeonFloor Floor;
    public DungeonPartyState Party;
    public uint MaxFloorNo;

    public uint PrimaryKey => EventId;
}
