using Kelm.Core.AssetLoader;

namespace Kelm.SpriteTables;

/// <summary>Turns a value of the game into a picture or a colour. The table is a file of its class's name and is loaded at its first use.</summary>
public abstract class ResourceTableBase<TTable, TKey, TValue> : DataAsset where TTable : ResourceTableBase<TTable, TKey, TValue> where TKey : notnull
{
    static TTable? _cache;

    /// <summary>What the value of a missing key is.</summary>
    public TValue? this[TKey key] => GetValues().GetValueOrDefault(key);

    public abstract IReadOnlyDictionary<TKey, TValue> GetValues();

    public static TTable Get()
    {
        if (!_cache) _cache = Resources.Load<TTable>($"ResourceTables/{typeof(TTable).Name}");
        return _cache!;
    }

    /// <summary>For a table that lies in the downloaded packages: awaited before its first use.</summary>
    public static async Task LoadFromAssetBundle() => _cache = await CommonAssetLoader.LoadAsync<TTable>($"ResourceFiles/ResourceTables/{typeof(TTable).Name}");
}
