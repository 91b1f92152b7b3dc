using Kelm.Core.AssetLoader;
using Kelm.Core.Property;
using Vintrel.AssetManagement;

namespace Kelm.Core.Downloader;

/// <summary>The extra assets: loose files like stories, their tables and films.</summary>
public sealed class ExtraAssetDownloader : RevisionManagedDataDownloader
{
    public const string CryptoKey = BuildSettings.ExtraAssetKey;

    readonly ExtraAssetLoader _loader;

    ExtraAssetDownloader() : base("ExtraAsset", ResourceServerPaths.ExtraAssetRegion, CryptoKey, usePlainFile: false) =>
        _loader = new(RevisionManager, CryptoKey);

    public static ExtraAssetDownloader? Instance { get; private set; }

    /// <summary>The story player reads its tables out of these assets: this sets it up anew whenever they have changed.</summary>
    public static Func<Task> SetUpStories { private get; set; } = static () => Task.CompletedTask;

    public IAssetLoader Loader => _loader;

    /// <summary>Whether there is such an asset, here or on the server.</summary>
    public bool IsExist(string path) => _loader.IsExist(path);

    public static void Initialize() => Instance = new();

    public static void Destroy()
    {
        Instance?.ClearCache();
        Instance = null;
    }

    public void ClearCache() => _loader.ClearCache();

    protected override Task OnUpdateAsync()
    {
        _loader.UpdateResourceList();
        return SetUpStories();
    }
}
