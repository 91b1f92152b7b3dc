/*
 * Empties the view model's remaining results, group by group, and has the helper show each group.
 */
using Kelm.Core.Utility;

namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>All results that are left are seen, one group a frame.</summary>
public sealed class ConsumeAllEffect : IBattleViewAction
{
    public async Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        for (var isFirst = true; viewModel.HasRestActionResult(null); isFirst = false)
        {
            if (!isFirst) await Wait.NextFrame();
            // The list goes back to the pool after each pass, so every group gets a freshly rented
            // one.
            using var _ = PooledList.Rent<BattleActionIndividualData>(out var results);
            viewModel.DequeueResultData(isMultiTarget: true, isConsumeSingle: false, null, results);
            BattleCharacterAnimationHelper.DoEffect(viewModel, results);
        }
    }
}
