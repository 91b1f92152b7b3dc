/*
 * Hands the trees it starts to the action's sequence tasks and completes at once, so the next step
 * doesn't wait for them.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>Starts another tree for each of the next targets, or for all of them.</summary>
public sealed class CreateEffect : IBattleViewEffect
{
    readonly BattleEffectTree? _effectTree;
    readonly IBattleViewEffectSpawnPoint? _spawnPoint;
    readonly float _scale = 1;
    readonly bool _targetSeparation;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        if (_effectTree == null)
        {
            Debug.LogError("設定が外れています:" + options.DebugInfo);
            return Task.CompletedTask;
        }
        // With _targetSeparation the action is asked for its targets separately, and one tree is
        // started per entry.
        foreach (var target in options.Action.GetCurrentTargets(_targetSeparation))
        {
            // A missing target is logged, but its tree is still started, with null as target.
            if (target == null) Debug.LogError("Targetが取得できませんでした:" + options.DebugInfo);
            options.Action.AddSequenceTask(_effectTree.PlayAsync(options.Action, target, _spawnPoint, options.EffectView, _scale, ct));
        }
        return Task.CompletedTask;
    }
}
