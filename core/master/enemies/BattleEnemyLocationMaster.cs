#nullable disable

/// <summary>A place on the field for an enemy of one size. All rows of one id are a formation.</summary>
[Master("Id", "Index")]
public sealed partial class BattleEnemyLocationMaster(uint Id, uint Index, uint EnemySize, float PositionX, float PositionY, float PositionZ)
{
    static (uint Id, BattleEnemyLocationMaster[] Places)[] s_formations;

    static BattleEnemyLocationMaster() => MasterConfig.OnClearCacheAll += () => s_formations = null;

    /// <summary>The first formation with a place for each enemy, or (0, null).</summary>
    public static (uint Id, BattleEnemyLocationMaster[] Places) GetMatchedLocation(BattleEnemySize[] enemySizes)
    {
        s_formations ??= [.. Table.All.GroupBy(place => place.Id).Select(places => (places.Key, places.ToArray()))];
        return s_formations.FirstOrDefault(formation => IsMatch(formation.Places, enemySizes));
    }

    public static bool IsMatch(BattleEnemyLocationMaster[] places, BattleEnemySize[] enemySizes)
    {
        var free = places.Select(place => (BattleEnemySize)place.EnemySize).ToList();
        return enemySizes.All(free.Remove);
    }
}
