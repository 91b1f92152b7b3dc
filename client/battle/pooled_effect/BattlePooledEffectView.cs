namespace Kelm.Scene.Battle.View;

/// <summary>Where effects and numbers wait for their turn.</summary>
public sealed class BattlePooledEffectView : Component
{
    public BattlePooledEffectManager CreateManager() => new();
    public Task InitializeAsync() => Task.CompletedTask;
}

public sealed class BattlePooledEffectManager;
