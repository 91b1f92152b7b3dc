using Kelm.Core.Property;
using Kelm.Core.Reboot;
using Vintrel.AssetManagement;

namespace Kelm.Core.Downloader;

/// <summary>The asset packages: pictures, sounds and other assets of the engine.</summary>
public sealed class AssetBundleDownloader : RevisionManagedDataDownloader
{
    public const string CryptoKey = BuildSettings.AssetPackageKey;
    public const string UsePlainFilePrefsKey = "AssetBundle_UsePlainFile";

    /// <summary>An asset whose package stays open from the start; empty for none.</summary>
    static readonly string s_pinnedAsset = "";

    readonly AssetBundleCache _cache;

    AssetBundleDownloader() : base("AssetBundle", ResourceServerPaths.AssetPackageRegion, CryptoKey, UsePlainFile)
    {
        _cache = new(RevisionManager.LocalPath + ResourceServerPaths.AssetPackages, CryptoKey, UsePlainFile);
        Loader = new(RevisionManager, _cache, static name => name.Replace("ResourceFiles/", ""));
    }

    public static AssetBundleDownloader? Instance { get; private set; }

    /// <summary>Packages are fetched and kept unencrypted. A change deletes all packages and starts the game anew.</summary>
    public static bool UsePlainFile
    {
        get => Preferences.GetInt(UsePlainFilePrefsKey) > 0;
        set
        {
            if (Instance == null) return;
            Preferences.Set(UsePlainFilePrefsKey, value ? 1 : 0);
            Preferences.Flush();
            Instance.RevisionManager.DeleteResourceList();
            RebootApplicationHandler.Reboot();
        }
    }

    public AssetBundleAssetLoader Loader { get; }

    public static void Initialize() => Instance = new();

    /// <summary>Closes all packages.</summary>
    public static async Task DestroyAsync()
    {
        if (Instance != null)
        {
            foreach (var package in Instance._cache.GetAll()) (package.IsDisableUnload, package.AccessGeneration) = (false, int.MinValue);
            await Instance.ClearCacheAsync();
        }
        Instance = null;
    }

    /// <summary>From here on packages count as unused until they are asked for again.</summary>
    public void IncGeneration() => _cache.IncGeneration();

    /// <summary>Closes the packages that are not in use.</summary>
    public Task ClearCacheAsync() => _cache.ReleaseUnusedAsync();

    protected override async Task OnUpdateAsync()
    {
        await Loader.UpdateListAsync();
        if (s_pinnedAsset.Length > 0) await SetDisableUnloadAsync(s_pinnedAsset);
    }

    async Task SetDisableUnloadAsync(string path)
    {
        if (Loader.GetIncludedAssetBundleWithDependencies(path) is not { } packages)
        {
            Log.Error("Assetが見つかりませんでした：" + path);
            return;
        }
        foreach (var package in packages) await Loader.LoadAndDisableUnloadAsync(package);
    }
}
