/*
 * Plays the chosen timeline on the acting figure's animator. The parameter made for it lives
 * exactly as long as the playing and is disposed of even when that is cancelled or throws.
 */
using Kelm.Scene.Battle.Timeline;

namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>The great show of an ultimate skill.</summary>
public sealed class Timeline : IBattleViewAction
{
    readonly BattleActionTimelineType _type = BattleActionTimelineType.UltSkillVelorin;

    public async Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        using var _ = BattleTimelineParameter.Create(viewModel, _type, ct);
        await viewModel.Animator.PlayTimelineAsync(_type, ct);
    }
}
