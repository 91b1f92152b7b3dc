/*
 * Stores story flags as save data, one row for each FlagId.
 */
#nullable disable

using MockServer.Database;

namespace MockServer.Local;

public sealed class StoryFlagTable : MockDatabaseSaveData<StoryFlagTable, StoryFlagRow, uint>;

public sealed class StoryFlagRow : ScenarioFlag, IMockDatabaseData<uint>
{
    public uint PrimaryKey => FlagId;
}
