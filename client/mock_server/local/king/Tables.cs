/*
 * Keeps UserKingQuirky rows in a table of their own, keyed by KingQuirkyMasterId.
 */
#nullable disable

using MockServer.Database;

namespace MockServer.Local;

public sealed class QuirkyTable : MockDatabaseSaveData<QuirkyTable, QuirkyRow, uint>;

public sealed class QuirkyRow : UserKingQuirky, IMockDatabaseData<uint>
{
    public uint PrimaryKey => KingQuirkyMasterId;
}
