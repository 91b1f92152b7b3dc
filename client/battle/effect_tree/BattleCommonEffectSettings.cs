namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>An effect that no action plays: a state begins, or a value changes.</summary>
public sealed class BattleCommonEffectSettings : DataAsset
{
    readonly BattleEffectTree _effectTree = null!;
    readonly IBattleViewEffectSpawnPoint? _spawnPoint;

    public async Task PlayAsync(BattleActionTreeAnimator animator, CancellationToken ct)
    {
        using var viewModel = new BattleActionViewModel(_effectTree.Name, BattleCharacterSkillResult.Empty, animator, animator.View.Position.Position);
        await _effectTree.PlayAsync(viewModel, BattleActionTarget.Create(animator.View), _spawnPoint, null, 1, ct);
    }
}
