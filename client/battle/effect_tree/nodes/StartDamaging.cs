/*
 * Starts the damaging animation and a shake on those hit, and waits for neither.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>Those who are hit reel until the results are shown.</summary>
public sealed class StartDamaging : IBattleViewEffect
{
    const float ShakeSeconds = 10;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        // The overload that takes the options also ends the barrier's hit with the tree.
        if (options.Action.Actor.IsGhostKing()) StartWholeBarrier.Invoke(options);
        foreach (var target in options.Target?.HitTargets ?? [])
        {
            // A target without a view is passed over.
            if (BattleSceneView.Manager?.GetCharacterView(target) is not { } view) continue;
            view.StartAnimation(BattleAnimationType.Damaging);
            view.ViewBody.ShakeAsync(ShakeSeconds, ct).Forget();
        }
        return Task.CompletedTask;
    }
}
