using Vintrel.AssetManagement;

namespace Kelm.Core.AssetLoader;

/// <summary>Loads each path once and remembers what came of it, also when that was nothing.</summary>
public sealed class AssetCache(IAssetLoader loader)
{
    readonly HashSet<string> _loadings = new(20);
    readonly Dictionary<string, object?> _cache = new(200);
    int _clearCount;

    public async Task<T?> GetOrLoadAsync<T>(string path) where T : class
    {
        var generation = _clearCount;
        while (_loadings.Contains(path)) await Wait.NextFrame();
        if (_cache.TryGetValue(path, out var known)) return (T?)known;
        _loadings.Add(path);
        try
        {
            var asset = await loader.LoadAsync<T>(path);
            if (_clearCount == generation) _cache[path] = asset;
            return asset;
        }
        finally { _loadings.Remove(path); }
    }

    /// <summary>Loads under way still reach those who wait for them, but are not kept.</summary>
    public void Clear()
    {
        _cache.Clear();
        _clearCount++;
    }
}
