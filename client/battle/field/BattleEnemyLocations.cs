/*
 * Finds places on the field for the enemies of a wave. The manager looks up a formation by the
 * enemies' sizes, clones its places from one base on first use and keeps them by id;
 * BattleLocationsForEnemy then hands those places to single enemies and empties them again.
 * Initialize must run before the first switch, since each new place is given the team.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>Gives each wave the formation that it fits into. A formation that was used before is used again.</summary>
public sealed class BattleEnemyLocationManager : Component
{
    /// <summary>The place that all others are copies of.</summary>
    readonly BattleLocationCharacter _base = null!;
    [Live] BattleLocationTeam _team = null!;
    [Live] readonly Dictionary<uint, BattleLocationsForEnemy> _locations = [];

    /// <summary>
    /// Keeps its old value when SwitchEnemyLocations returns null.
    /// </summary>
    [Live] public BattleLocationsForEnemy? Current { get; private set; }

    public void Initialize(BattleLocationTeam team) => _team = team;

    public BattleLocationsForEnemy? SwitchEnemyLocations(BattleEnemySize[] sizes)
    {
        var (id, rows) = BattleEnemyLocationMaster.GetMatchedLocation(sizes);
        if (rows == null)
        {
            Debug.LogError($"There is no formation for enemies of the sizes {string.Join(", ", sizes)}.");
            // Falls back to the formation with the most rows: of the ids 1, 1, 2, 2, 2 it takes 2.
            // Null comes back only for an empty table.
            if (BattleEnemyLocationMaster.Table.All.GroupBy(static row => row.Id).MaxBy(static group => group.Count()) is not { } largest) return null;
            (id, rows) = (largest.Key, [.. largest]);
        }
        // Waves with the same id share the same places, so one still occupied stays taken.
        if (!_locations.TryGetValue(id, out var known)) _locations[id] = known = new([.. rows.Select(MakeLocation)]);
        return Current = known;
    }

    (BattleLocationCharacter Location, BattleEnemySize Size) MakeLocation(BattleEnemyLocationMaster row)
    {
        var location = _base.Clone(_base.Transform.Parent);
        location.Transform.LocalPosition = new(row.PositionX, row.PositionY, row.PositionZ);
        location.Initialize(_team);
        return (location, (BattleEnemySize)row.EnemySize);
    }
}

/// <summary>A formation of enemies.</summary>
public sealed class BattleLocationsForEnemy((BattleLocationCharacter Location, BattleEnemySize Size)[] settings)
{
    public BattleLocationCharacter[] Locations { get; } = Array.ConvertAll(settings, static x => x.Location);

    /// <summary>A free place of this size, or else any.</summary>
    public BattleLocationCharacter? GetOpenLocation(BattleEnemySize size) =>
        Array.Find(settings, x => x.Size == size && x.Location.AttachedViewModel == null).Location
            ?? Array.Find(Locations, static x => x.AttachedViewModel == null);

    public Task LoadCharacterAsync(BattleEnemyViewModel viewModel)
    {
        if (GetOpenLocation(viewModel.EnemySize) is { } location) return location.LoadCharacterAsync(viewModel);
        // With every place taken the enemy is not loaded. The caller gets a finished task and no
        // exception, so only the log tells.
        Debug.LogError("配置可能なLocationが見つかりませんでした");
        return Task.CompletedTask;
    }

    /// <summary>
    /// Loading null empties the place. An enemy without a place here gives a finished task.
    /// </summary>
    public Task UnloadCharacterAsync(BattleEnemyViewModel viewModel) =>
        Array.Find(Locations, x => ReferenceEquals(x.AttachedViewModel, viewModel))?.LoadCharacterAsync(null) ?? Task.CompletedTask;
}
