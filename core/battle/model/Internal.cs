namespace Kelm.Scene.Battle;

/// <summary>The battle that is being fought. There is only one at a time; its models reach it here.</summary>
public static class Internal
{
    /// <summary>Null when no battle is being fought.</summary>
    public static BattleProvider? ProviderOrNull { get; internal set; }

    public static BattleProvider Provider => ProviderOrNull ?? throw new InvalidOperationException("No battle is being fought.");
    public static BattleProgressManager ProgressManager => Provider.ProgressManager;
    public static BattleWholeEventManager EventManager => Provider.EventManager;
    public static CompositeDisposable Disposable => Provider.Disposable;
    /// <summary>Null when no log is kept.</summary>
    public static BattleLoggerModel? Logger => Provider.Logger;
}
