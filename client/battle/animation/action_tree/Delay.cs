/*
 * Holds the tree for the set duration, unless the token cancels it.
 */
namespace Kelm.Scene.Battle.Animation.ActionTree;

public sealed class Delay : IBattleViewAction
{
    readonly BattleDuration _duration = new(30);

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct) => Wait.Seconds(_duration.Seconds, ct);
}
