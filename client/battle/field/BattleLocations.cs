/*
 * Holds the places of both sides and sets them up on creation. The enemies' places are picked
 * separately, by GetEnemyLocations, which passes the sizes on to EnemyLocations.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>The places of the field on which somebody can stand.</summary>
public sealed class BattleLocations : Component
{
    readonly BattleLocationCharacter? _guardian;
    readonly BattleLocationCharacter[] _kings = null!;
    readonly BattleEnemyLocationManager _enemyLocations = null!;
    readonly BattleLocationTeam _kingTeam = null!;
    readonly BattleLocationTeam _enemyTeam = null!;

    public BattleLocationCharacter? Guardian => _guardian;
    public IReadOnlyList<BattleLocationCharacter> Kings => _kings;
    public BattleEnemyLocationManager EnemyLocations => _enemyLocations;
    public BattleLocationTeam KingTeam => _kingTeam;
    public BattleLocationTeam EnemyTeam => _enemyTeam;

    /// <summary>
    /// Without an array nothing is switched and the result is null; otherwise the sizes keep the
    /// order of the enemies.
    /// </summary>
    public BattleLocationsForEnemy? GetEnemyLocations(BattleEnemyModel[]? enemies) =>
        enemies == null ? null : GetEnemyLocations([.. enemies.Select(static enemy => (BattleEnemySize)enemy.EnemyMaster.EnemyGroup.EnemySize)]);

    public BattleLocationsForEnemy? GetEnemyLocations(BattleEnemySize[] sizes) => EnemyLocations.SwitchEnemyLocations(sizes);

    protected override void OnCreated()
    {
        // The places remember where their team stands before a wide screen moves it.
        Guardian?.Initialize(KingTeam);
        foreach (var king in Kings) king.Initialize(KingTeam);
        EnemyLocations.Initialize(EnemyTeam);
        // Initialize shifts the team at once. If it ran before the places were set up, they would
        // widen an already widened position a second time.
        KingTeam.Initialize();
        EnemyTeam.Initialize();
    }
}
