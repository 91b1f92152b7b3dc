#nullable disable

using MockServer.Database;

namespace MockServer.Local;

public sealed class UnitEquipmentTable : MockDatabaseSaveData<UnitEquipmentTable, UnitEquipmentRow, uint>;

public sealed class UnitEquipmentRow : IMockDatabaseData<uint>
{
    public uint UnitId;
    /// <summary>By frame, then by slot.</summary>
    public ulong[][] UserEquipmentIds;

    public uint PrimaryKey => UnitId;
}

public sealed class GambitTable : MockDatabaseSaveData<GambitTable, GambitRow, uint>;

public sealed class GambitRow : UserGambit, IMockDatabaseData<uint>
{
    public uint PrimaryKey => CardMasterId;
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
