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
    readonly (Type Type, AssetCache Cache)[] _typedCache;

    DefaultAssetLoader()
    {
        _loader = new(AssetBundleDownloader.Instance!.Loader, ExtraAssetDownloader.Instance!.Loader, new ResourcesAssetLoader(), new StreamingAssetsAssetLoader(), new AssetNotFoundLoader(this));
        _typedCache = [.. s_cacheTypes.Select(type => (type, new AssetCache(_loader)))];
    }

    public static DefaultAssetLoader? Instance { get; private set; }

    /// <summary>The regions of downloads must be there.</summary>
    public static void Initialize() => Instance = new();

    public Task<T?> LoadAsync<T>(string path) where T : class
    {
        foreach (var (type, cache) in _typedCache)
            if (type == typeof(T)) return cache.GetOrLoadAsync<T>(path);
        return _loader.LoadAsync<T>(path);
    }

    public void ClearCache()
    {
        foreach (var (_, cache) in _typedCache) cache.Clear();
    }
}
