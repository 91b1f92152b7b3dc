namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>Waits for another branch of the action or for an effect of it.</summary>
public sealed class WaitFlagOn : IBattleViewAction
{
    readonly BattleAnimationEffectFlag _flag = BattleAnimationEffectFlag.Flag1;

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct) => Wait.Until(() => viewModel.Flag.IsFlagOn(_flag), ct);
}
