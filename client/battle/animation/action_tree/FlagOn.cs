/*
 * Raises one flag on the action's view model and completes at once, without any wait.
 */
namespace Kelm.Scene.Battle.Animation.ActionTree;

public sealed class FlagOn : IBattleViewAction
{
    readonly BattleAnimationEffectFlag _flag = BattleAnimationEffectFlag.Flag1;

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        viewModel.Flag.SetFlagOn(_flag);
        return Task.CompletedTask;
    }
}
