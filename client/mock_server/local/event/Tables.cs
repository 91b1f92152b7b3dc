/*
 * Stores the player's event resources, one row for each EventResourceMasterId, which serves as the
 * key.
 */
#nullable disable

using MockServer.Database;

namespace MockServer.Local;

public sealed class EventResourceTable : MockDatabaseSaveData<EventResourceTable, EventResourceRow, uint>;

public sealed class EventResourceRow : UserEventResource, IMockDatabaseData<uint>
{
    public uint PrimaryKey => EventResourceMasterId;
}
