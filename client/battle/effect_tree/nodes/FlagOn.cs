/*
 * Raises a flag on the action, not on the tree, where WaitFlagOn and UntilFlagOn look for it.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

public sealed class FlagOn : IBattleViewEffect
{
    readonly BattleAnimationEffectFlag _flag = BattleAnimationEffectFlag.Flag1;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        options.Action.Flag.SetFlagOn(_flag);
        return Task.CompletedTask;
    }
}
