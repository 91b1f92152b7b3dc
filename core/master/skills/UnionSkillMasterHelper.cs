namespace Kelm.MasterData.Extensions;

public static class UnionSkillMasterHelper
{
    /// <summary>The union skills that a unit of these Kings can use now.</summary>
    public static IEnumerable<UnionSkillMaster> GetMatchList(IEnumerable<uint> kingIds)
    {
        var unit = kingIds.ToHashSet();
        return UnionSkillMaster.Table.All.Where(master => IsMatch(master, unit));
    }

    public static bool IsMatch(UnionSkillMaster master, HashSet<uint> kingIds) => master.Kings.All(king => kingIds.Contains(king.KingId));
}
