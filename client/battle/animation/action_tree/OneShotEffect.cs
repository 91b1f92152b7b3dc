/*
 * Spawns one pooled effect for the acting figure and either hands back its task, so that the
 * action waits for its end, or lets it run on by itself. The spawn point gives a field position
 * for the current target, and the parent type turns that position into the setting the pool
 * receives.
 */
using Kelm.Scene.Battle.Animation.EffectTree;

namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>An effect that plays once and leaves.</summary>
public sealed class OneShotEffect : IBattleViewAction
{
    readonly BattleOneShotEffectDefine? _effectDefine;
    readonly EffectViewParentType _viewParent = EffectViewParentType.None;
    readonly IBattleViewEffectSpawnPoint? _spawnPoint;
    readonly bool _isWaitFinished;

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        // Without a definition or a scene manager nothing is spawned, and the step counts as done,
        // so the steps after it still play.
        if (_effectDefine == null || BattleSceneView.Manager is not { } manager)
        {
            Debug.LogError("BattleOneShotEffectDefine is null.Source=" + viewModel.DebugInfo);
            return Task.CompletedTask;
        }
        var position = _spawnPoint?.GetFieldPosition(viewModel, viewModel.GetCurrentTarget()) ?? Vector3.Zero;
        var setting = _viewParent.Convert(viewModel, position);
        var effect = manager.PooledEffect.OneShotAsync(_effectDefine, new(viewModel.Animator.View, viewModel, setting, null, 1));
        if (_isWaitFinished) return effect;
        effect.Forget();
        return Task.CompletedTask;
    }
}
