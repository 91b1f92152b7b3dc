/*
 * Holds up the steps after it, because PlayEachAsync awaits this task first.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

public sealed class Delay : IBattleViewEffect
{
    readonly BattleDuration _duration = new(30);

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct) => Wait.Seconds(_duration.Seconds, ct);
}
