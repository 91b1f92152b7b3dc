/*
 * Finds the talks whose speakers are all among the given Kings, testing every row against one set.
 */
namespace Kelm.MasterData.Extensions;

public static class UnitKingSerifMasterHelper
{
    /// <summary>The talks for which all speakers are there.</summary>
    public static IEnumerable<UnitKingSerifMaster> GetMatchList(IEnumerable<uint> kingIds)
    {
        var present = kingIds.ToHashSet();
        return UnitKingSerifMaster.Table.All.Where(serif => serif.IsMatch(present));
    }

    /// <summary>
    /// An id of 0 passes untested: 5, 0, 7 matches once 5 and 7 are present.
    /// </summary>
    public static bool IsMatch(this UnitKingSerifMaster master, HashSet<uint> kingIds) =>
        master.KingIds.All(id => id == 0 || kingIds.Contains(id));
}
