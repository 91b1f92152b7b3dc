using Kelm.Core.Downloader;
using Vintrel.AssetManagement;

namespace Kelm.Core.AssetLoader;

/// <summary>
/// Finds every asset of the game: in the packages, the extra assets, what is shipped with the program, and at last a stand-in.
/// Pictures and sounds are loaded once until the next scene.
/// </summary>
public sealed class DefaultAssetLoader : IAssetLoader
{
    static readonly Type[] s_cacheTypes = [typeof(Sprite), typeof(SpriteAtlas), typeof(AudioClip)];

    readonly MultiAssetLoader _loader;
    readonly AssetNotFoundLoader _notFoundLoader;
    readonly (Type Type, AssetCache Cache)[] _typedCache;

    DefaultAssetLoader()
    {
        _notFoundLoader = new(this);
        _loader = new(AssetBundleDownloader.Instance!.Loader, ExtraAssetDownloader.Instance!.Loader, new ResourcesAssetLoader(),
            new StreamingAssetsAssetLoader(), _notFoundLoader);
        _typedCache = [.. s_cacheTypes.Select(type => (type, new AssetCache(_loader)))];
    }

    public static DefaultAssetLoader? Instance { get; private set; }

    /// <summary>The regions of downloads must be there.</summary>
    public static void Initialize() => Instance = new();

    public Task<T?> LoadAsync<T>(string path) where T : class
    {
        if (Leaves(path)) return _notFoundLoader.LoadAsync<T>(path);
        foreach (var (type, cache) in _typedCache)
            if (type == typeof(T)) return cache.GetOrLoadAsync<T>(path);
        return _loader.LoadAsync<T>(path);
    }

    /// <summary>Paths also come from scripts: what lies outside the game's folders is none of its assets.</summary>
    static bool Leaves(string path)
    {
        var depth = 0;
        foreach (var step in path.Split('/', '\\'))
            if ((depth += step switch { ".." => -1, "" or "." => 0, _ => 1 }) < 0) return true;
        return Path.IsPathRooted(path);
    }

    public void ClearCache()
    {
        foreach (var (_, cache) in _typedCache) cache.Clear();
    }
}
