/*
 * Applies the focus settings to the action and completes without waiting for anything.
 */
namespace Kelm.Scene.Battle.Animation.ActionTree;

public sealed class Focus : IBattleViewAction
{
    readonly BattleAnimationFocusSettings _settings = new();

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        _settings.Invoke(viewModel);
        return Task.CompletedTask;
    }
}
