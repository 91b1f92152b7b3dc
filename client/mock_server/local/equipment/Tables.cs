/*
 * Stores the player's equipment under UserEquipmentId, which the row hands over as its PrimaryKey.
 */
#nullable disable

using MockServer.Database;

namespace MockServer.Local;

public sealed class EquipmentTable : MockDatabaseSaveData<EquipmentTable, EquipmentRow, ulong>;

public sealed class EquipmentRow : UserEquipment, IMockDatabaseData<ulong>
{
    public ulong PrimaryKey => UserEquipmentId;
}
