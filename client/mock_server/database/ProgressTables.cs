/*
 * Declares the tables for what the player has read and which quest stages are open, cleared and
 * starred. They work like the player's other tables, with PrimaryKey worked out from the row.
 */
#nullable disable

namespace MockServer.Database;

public sealed class MockDatabaseScenarioRecord : MockDatabaseSaveData<MockDatabaseScenarioRecord, MockDataScenarioRecord, uint>;

public sealed class MockDataScenarioRecord : IMockDatabaseData<uint>
{
    public uint ScenarioId;
    /// <summary>In Unix seconds, of the first reading.</summary>
    public long ReadTime;

    public uint PrimaryKey => ScenarioId;
}

public sealed class MockDatabaseQuestStage : MockDatabaseSaveData<MockDatabaseQuestStage, MockDataQuestStage, QuestStageId>;

public sealed class MockDataQuestStage : IMockDatabaseData<QuestStageId>
{
    public QuestStageType QuestType;
    public uint QuestId;
    public bool IsOpened;
    public bool IsCleared;
    public bool ClearStar1;
    public bool ClearStar2;
    public bool ClearStar3;

    /// <summary>
    /// Type and id together make the key, so Main stage 1 and Sub stage 1 are two rows.
    /// </summary>
    public QuestStageId PrimaryKey => new() { Type = QuestType, Id = QuestId };
}
