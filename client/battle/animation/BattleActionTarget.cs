/*
 * Pairs the position that an effect aims at with the view models it hits, built from a single view
 * or from the results of an action.
 */
namespace Kelm.Scene.Battle.Animation;

/// <summary>Where an effect aims, and whom it hits.</summary>
public sealed class BattleActionTarget
{
    BattleActionTarget(IBattleActionTargetPosition? position, IBattleCharacterViewModel[] hitTargets) => (Position, HitTargets) = (position, hitTargets);

    /// <summary>
    /// Null when there was no scene manager to ask for a position, so whoever aims must allow for
    /// that.
    /// </summary>
    public IBattleActionTargetPosition? Position { get; }
    public IBattleCharacterViewModel[] HitTargets { get; }

    public bool ContainsTarget(IBattleCharacterViewModel? target) => Array.IndexOf(HitTargets, target) >= 0;

    public static BattleActionTarget Create(BattleCharacterView view) => new(view.Position, [view.ViewModel!]);

    /// <summary>Each target by himself, or a whole side as one.</summary>
    public static BattleActionTarget[] Create(BattleActionResult result, bool isSeparated)
    {
        var manager = BattleSceneView.Manager;
        // Three results on a whole side give one target with three view models; separated, or
        // without a whole side, they give three targets with one each.
        if (result.IsWholeTarget && !isSeparated)
            return [new(manager?.GetTeamPosition(result.TargetTeam), [.. result.ResultList.Select(static r => r.HitTarget!)])];
        return [.. result.ResultList.Select(r => new BattleActionTarget(manager?.GetActionTargetPosition(r.HitTarget), [r.HitTarget!]))];
    }

    public override string ToString() => string.Join(", ", HitTargets.Select(static t => t.Model.DebugInfo));
}
