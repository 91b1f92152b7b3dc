namespace Kelm.Scene.Battle.View;

/// <summary>Where effects and numbers wait for their turn.</summary>
public sealed class BattlePooledEffectView : Component
{
    public BattlePooledEffectManager CreateManager() => new();
    public Task InitializeAsync() => Task.CompletedTask;
}

public sealed class BattlePooledEffectManager
{
    public BattleDamageValueEffectPool DamageValue { get; } = new();
    public BattleRecoveryValueEffectPool RecoveryValue { get; } = new();

    public void OneShot(BattleOneShotEffectType type, IBattlePooledEffectOwner owner, Vector3 position, IBattlePooledEffectParent? parent) => OneShotAsync(type, owner, position, parent).Forget();
    public Task OneShotAsync(BattleOneShotEffectType type, IBattlePooledEffectOwner owner, Vector3 position, IBattlePooledEffectParent? parent) => Task.CompletedTask;
    public Task OneShotAsync(BattleOneShotEffectDefine define, BattlePooledEffectArgs args) => Task.CompletedTask;

    /// <summary>The effect of a state, by its name.</summary>
    public void ShowActionTreeEffect(BattleActionTreeAnimator animator, string resourceName) { }
    public void AddTotalDamageData(BattleDamageData damageData, BattleCharacterView target) { }
}

public sealed class BattleDamageValueEffectPool
{
    public Task ShowAsync(BattleDamageData damage, IBattlePooledEffectOwner owner, Vector3 position, bool isLeftward) => Task.CompletedTask;
}

public sealed class BattleRecoveryValueEffectPool
{
    public Task ShowAsync(BattleRecoverData data, IBattlePooledEffectOwner owner, Vector3 position, bool isLeftward) => Task.CompletedTask;
}
