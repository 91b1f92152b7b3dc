/*
 * Queues results on the tree's options: new ones go to the end and ResultDataShowEffect takes from
 * the front, so they are shown in the order they were reserved.
 */
using Kelm.Core.Utility;

namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>Takes the next results out of the action, for <see cref="ResultDataShowEffect"/>.</summary>
public sealed class ResultDataReservation : IBattleViewEffect
{
    readonly bool _isMultiTarget;
    readonly bool _isConsumeSingle;

    public Task PlayAsync(BattleEffectOptions options, CancellationToken ct)
    {
        using var _ = PooledList.Rent<BattleActionIndividualData>(out var results);
        options.Action.DequeueResultData(_isMultiTarget, _isConsumeSingle, options.Target, results);
        // Copied, because the rented list is given back when this method ends.
        options.WaitingResults.Add([.. results]);
        return Task.CompletedTask;
    }
}
