namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>The figure goes on like this while the next steps play.</summary>
public sealed class AnimationLoop : IBattleViewAction
{
    readonly BattleAnimationType _animationType = BattleAnimationType.Idle;
    readonly BattleAnimationPlayFlag _playFlags = BattleAnimationPlayFlag.None;

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        viewModel.Animator.PlayAnimation(_animationType, _playFlags);
        return Task.CompletedTask;
    }
}
