/*
 * Looks an asset up in several loaders one after another; a loader for objects in memory can be
 * one of them. The constructor's order decides whose asset wins when several have the same path.
 */
namespace Vintrel.AssetManagement;

/// <summary>Asks several loaders in their order, until one has the asset.</summary>
public sealed class MultiAssetLoader(params IEnumerable<IAssetLoader> loaders) : IAssetLoader
{
    readonly List<IAssetLoader> _loaders = [.. loaders];

    public async Task<T?> LoadAsync<T>(string path) where T : class
    {
        // Only null moves the search on; an exception from a loader ends it.
        foreach (var loader in _loaders)
            if (await loader.LoadAsync<T>(path) is { } asset) return asset;
        Log.Error($"MultiAssetLoader:ファイルが見つからない {path}（{typeof(T).FullName}）");
        return null;
    }
}

/// <summary>Objects that are in memory already.</summary>
public sealed class RawAssetLoader(IReadOnlyDictionary<string, object> assets) : IAssetLoader
{
    public RawAssetLoader(string key, object data) : this(new Dictionary<string, object> { [key] = data }) { }

    /// <summary>
    /// An object that is not a T gives null, just as an unknown path does.
    /// </summary>
    public Task<T?> LoadAsync<T>(string path) where T : class => Task.FromResult(assets.GetValueOrDefault(path) as T);
}
