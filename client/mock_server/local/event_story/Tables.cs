#nullable disable

using MockServer.Database;

namespace MockServer.Local;

public sealed class StoryBossTable : MockDatabaseSaveData<StoryBossTable, StoryBossRow, uint>;

/// <summary>The boss who was called last in a story event.</summary>
public sealed class StoryBossRow : IMockDatabaseData<uint>
{
    public uint EventId;
    /// <summary>0 when he was beaten or let go.</summary>
    public uint BossQuestStageId;
    public long EndAt;

    public uint PrimaryKey => EventId;
}
