/*
 * Takes the next results out of the view model's queue into a rented list and has the helper show
 * them, all within the call; the returned task is already complete.
 */
using Kelm.Core.Utility;

namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>The next results are seen on those who are hit.</summary>
public sealed class TargetAllEffect : IBattleViewAction
{
    readonly bool _isMultiTarget;
    readonly bool _isConsumeSingle;

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        // The list is rented only until this method returns.
        using var _ = PooledList.Rent<BattleActionIndividualData>(out var results);
        viewModel.DequeueResultData(_isMultiTarget, _isConsumeSingle, null, results);
        BattleCharacterAnimationHelper.DoEffect(viewModel, results);
        return Task.CompletedTask;
    }
}
