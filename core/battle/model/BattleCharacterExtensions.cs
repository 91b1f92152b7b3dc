/*
 * Stateless extension methods that classify a character by its type value or its model's runtime
 * class, and find the side opposing a team.
 */
namespace Kelm.Scene.Battle.Model;

public static class BattleCharacterTypeHelper
{
    public static bool IsGuardian(this BattleCharacterType type) => type == BattleCharacterType.Guardian;
    public static bool IsKing(this BattleCharacterType type) => type == BattleCharacterType.King;
    public static bool IsEnemy(this BattleCharacterType type) => type == BattleCharacterType.Enemy;
}

public static class BattleTeamExtensions
{
    /// <summary>
    /// Undefined has no opponent and maps to itself; the fallback arm turns Antagonist, and any
    /// value added later, into Player.
    /// </summary>
    public static BattleTeam Reverse(this BattleTeam team) => team switch
    {
        BattleTeam.Undefined => BattleTeam.Undefined,
        BattleTeam.Player => BattleTeam.Antagonist,
        _ => BattleTeam.Player,
    };
}

public static class BattleCharacterModelExtensions
{
    /// <summary>
    /// Null or a model of another class fails the pattern and gives false, so callers needn't check
    /// first.
    /// </summary>
    public static bool IsGhostKing(this IBattleCharacterModel? model) => model is BattleEnemyModel { IsGhostKing: true };

    /// <summary>Kings lose tension instead of HP.</summary>
    public static bool IsNoHpCharacter(this IBattleCharacterModel? model) => model is BattleKingModel;
}
