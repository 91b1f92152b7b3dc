namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>One effect of an action: a thing that is seen, and what happens to it.</summary>
public sealed class BattleEffectTree : DataAsset
{
    public Task PlayAsync(BattleActionViewModel actionViewModel, BattleActionTarget? target, IBattleViewEffectSpawnPoint? spawnPoint, IBattlePooledEffectOwner? parent, float scale, CancellationToken ct) =>
        Task.CompletedTask;
}
