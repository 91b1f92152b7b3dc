using Kelm.Scene.Battle.Animation.EffectTree;

namespace Kelm.Scene.Battle.Animation.ActionTree;

/// <summary>Starts an effect tree for each target, or for all of them. The action ends when they have.</summary>
public sealed class CreateEffect : IBattleViewAction
{
    readonly BattleEffectTree? _effectTree;
    readonly IBattleViewEffectSpawnPoint? _spawnPoint;
    readonly float _scale = 1;
    readonly bool _noTarget;
    readonly bool _targetSeparation;

    public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct)
    {
        if (_effectTree == null) Debug.LogError("設定が外れています:" + viewModel.DebugInfo);
        else if (_noTarget) Play(null);
        else
            foreach (var target in viewModel.GetCurrentTargets(_targetSeparation)) Play(target);
        return Task.CompletedTask;

        void Play(BattleActionTarget? target) => viewModel.AddSequenceTask(_effectTree.PlayAsync(viewModel, target, _spawnPoint, null, _scale, ct));
    }
}
