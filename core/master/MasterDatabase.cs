namespace Kelm.Shared.Master;

/// <summary>Holds the master database that the whole game reads from.</summary>
public static class MasterDatabase
{
    static MasterDatabase() => MasterConfig.OnClearCacheAll += static () => Current = null;

    public static MemoryDatabase? Current { get; private set; }

    /// <summary>The current database; an error that says so when none is loaded.</summary>
    public static MemoryDatabase Loaded => Current ?? throw new InvalidOperationException("No master data is loaded.");

    public static void BuildMemoryDatabase(byte[] bytes) => Current = new(bytes);
}

/// <summary>Tells everything that was derived from master data to forget it.</summary>
public static class MasterConfig
{
    public static Action OnClearCacheAll = () => { };

    public static void ClearCacheAll() => OnClearCacheAll();
}
