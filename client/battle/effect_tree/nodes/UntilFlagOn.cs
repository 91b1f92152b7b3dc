/*
 * Looks at the flag before each pass: one raised midway lets the pass finish, and one already on
 * means no pass.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

public sealed class UntilFlagOn : LoopBase
{
    readonly BattleAnimationEffectFlag _flag = BattleAnimationEffectFlag.Flag1;
    readonly IBattleViewEffect?[] _effects = [];

    public override async Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        for (var passes = 0; !options.Action.Flag.IsFlagOn(_flag) && !IsTooMany(passes, options); passes++) await PlayEffectsAsync(options, _effects, ct);
    }
}
