/*
 * Starts the other tree as a sequence task of the action and doesn't wait for it.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>Starts another tree where the tree's own effect is now, for the same target.</summary>
public sealed class CreateEffectFromCurrent : IBattleViewEffect
{
    readonly BattleEffectTree? _effectTree;
    readonly IBattleViewEffectPositionOffset? _offset;
    readonly float _scale = 1;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        if (_effectTree == null)
        {
            Debug.LogError("設定が外れています:" + options.DebugInfo);
            return Task.CompletedTask;
        }
        // The place is worked out once, when the step runs: if the effect moves on, the new tree's
        // spawn point stays. WithFlip is applied to the offset alone, not to the position.
        var place = new BattleViewEffectSpawnPointFromScript(options.EffectView.Transform.LocalPosition + options.Action.WithFlip(_offset.Offset()));
        options.Action.AddSequenceTask(_effectTree.PlayAsync(options.Action, options.Target, place, options.EffectView, _scale, ct));
        return Task.CompletedTask;
    }
}
