/*
 * Takes results out of the action and shows them in the same step, where ResultDataReservation and
 * ResultDataShowEffect split this in two.
 */
using Kelm.Core.Utility;

namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>The next results are seen on those whom this effect hits.</summary>
public sealed class TargetAllEffect : IBattleViewEffect
{
    readonly bool _isMultiTarget;
    readonly bool _isConsumeSingle;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        // Goes back to the pool when the method ends, so it must not be stored.
        using var _ = PooledList.Rent<BattleActionIndividualData>(out var results);
        options.Action.DequeueResultData(_isMultiTarget, _isConsumeSingle, options.Target, results);
        BattleCharacterAnimationHelper.DoEffect(options, results);
        return Task.CompletedTask;
    }
}
