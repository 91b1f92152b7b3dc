/*
 * Starts one animation through the animator and waits for the duration it returns, or completes at
 * once if no wait is wanted, while the motion plays on.
 */
namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>The figure moves, and stays where it is.</summary>
public sealed class AnimationAtCurrentPosition : IBattleViewAction
{
    readonly BattleAnimationType _animationType = BattleAnimationType.Idle;
    readonly bool _noWait;
    readonly BattleAnimationPlayFlag _playFlags = BattleAnimationPlayFlag.None;

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        var duration = viewModel.Animator.PlayAnimation(_animationType, _playFlags);
        return _noWait ? Task.CompletedTask : Wait.Seconds(duration, ct);
    }
}
