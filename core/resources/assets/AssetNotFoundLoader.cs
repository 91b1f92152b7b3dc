using Vintrel.AssetManagement;

namespace Kelm.Core.AssetLoader;

/// <summary>The last resort: the stand-in of the asset's folder or of one above it, and for pictures one that says so.</summary>
public sealed class AssetNotFoundLoader(IAssetLoader defaultLoader) : IAssetLoader
{
    const string DummyFileSuffix = "_dummy";
    Sprite? _spriteCache;

    public async Task<T?> LoadAsync<T>(string path) where T : class
    {
        if (path.EndsWith(DummyFileSuffix, StringComparison.Ordinal)) return null;
        // For "a/b/c/x" it tries "a/b/c/c_dummy", then "a/b/b_dummy"; the top folder "a" has no
        // parent and isn't tried.
        for (var folder = ParentOf(path); ParentOf(folder) is { Length: > 0 } parent; folder = parent)
            if (await defaultLoader.LoadAsync<T>($"{folder}/{folder[(parent.Length + 1)..]}{DummyFileSuffix}") is { } standIn)
            {
                Log.Warning($"{path} is missing; a stand-in takes its place.");
                return standIn;
            }
        Log.Error("リソースが見つかりませんでした\n" + path);
        return typeof(T) == typeof(Sprite) ? (_spriteCache = _spriteCache.OrNull() ?? Resources.Load<Sprite>("Images/AssetNotFound")) as T : null;
    }

    static string ParentOf(string path) => path[..Math.Max(0, path.LastIndexOf('/'))];
}
