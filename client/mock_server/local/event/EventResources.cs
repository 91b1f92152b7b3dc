/*
 * Keeps the player's amounts of event resources; a resource without a row reads as a new one,
 * stored when Add or Take updates it.
 */
using MockServer.Logic;

namespace MockServer.Local;

static class EventResources
{
    public static EventResourceRow Get(uint id) => EventResourceTable.Instance.FindByKey(id) ?? new() { EventResourceMasterId = id };

    public static UserEventResource[] Of(uint eventId) =>
        [.. EventResourceMaster.Table.All.Where(resource => resource.EventId == eventId).Select(static resource => Get(resource.Id))];

    public static EventResourceRow Add(uint id, uint number)
    {
        var row = Get(id);
        row.CurrentNumber += number;
        row.CumulativeNumber += number;
        EventResourceTable.Instance.Update(row);
        return row;
    }

    /// <summary>
    /// Lowers CurrentNumber but leaves CumulativeNumber, so what was opened by points gathered
    /// stays open after they are spent.
    /// </summary>
    public static EventResourceRow Take(uint id, ulong number)
    {
        var row = Get(id);
        if (row.CurrentNumber < number) throw Refusal.Because(Refusal.NotEnoughItems);
        row.CurrentNumber -= number;
        EventResourceTable.Instance.Update(row);
        return row;
    }
}
