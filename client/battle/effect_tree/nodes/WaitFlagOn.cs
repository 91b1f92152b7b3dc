/*
 * Holds up the list until the action's flag is on. Without it, the token ends the wait.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

public sealed class WaitFlagOn : IBattleViewEffect
{
    readonly BattleAnimationEffectFlag _flag = BattleAnimationEffectFlag.Flag1;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct) => Wait.Until(() => options.Action.Flag.IsFlagOn(_flag), ct);
}
