/*
 * Hands the scene's effect player two fade colours and a callback that plays the background steps;
 * the action lasts as long as the task it returns.
 */
namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>A film over the whole screen, under which other steps play.</summary>
public sealed class FullScreenMovieEffect : IBattleViewAction
{
    readonly Color _fadeOutColor = Color.White;
    readonly IBattleViewAction?[] _backgroundActions = [];
    readonly Color _fadeInColor = Color.White;

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        return BattleSceneView.Manager!.SceneEffect.ShowFullScreenEffectAsync(_fadeOutColor, PlayAllAsync, _fadeInColor, ct);

        async Task PlayAllAsync()
        {
            // One step after another, each awaited. An empty slot is logged and skipped.
            foreach (var action in _backgroundActions)
                if (action != null) await action.PlayAsync(viewModel, ct);
                else Debug.LogError("設定が外れています:" + viewModel.DebugInfo);
        }
    }
}
