/*
 * Marks each guide in the master table as finished, replacing the list in the player's row.
 */
using MockServer.Local;

namespace App;

static class Guides
{
    [ReadyPlayer("guides")]
    static void Finish() => Player.Change(static row => row.FinishedPlayGuideIds = [.. PlayGuideMaster.Table.All.Select(static guide => guide.Id)]);
}
