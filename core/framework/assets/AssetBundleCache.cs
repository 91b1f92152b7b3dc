using AssetBundleInfo = Vintrel.AssetManagement.AssetBundleAssetLoader.AssetBundleInfo;

namespace Vintrel.AssetManagement;

/// <summary>
/// The asset packages that are open. A sweep closes what was not used since the last <see cref="IncGeneration"/>, and whatever
/// depends on other packages; assets taken from them live on.
/// </summary>
public sealed class AssetBundleCache(string basePath, string key, bool usePlainFile) : Cache<AssetBundleCache.Item, AssetBundleInfo>
{
    /// <summary>An open package.</summary>
    public sealed class Item(AssetPackage assetBundle, bool hasDependency, int generation)
    {
        public readonly AssetPackage AssetBundle = assetBundle;
        public readonly bool HasDependency = hasDependency;

        /// <summary>When it was last asked for.</summary>
        public int AccessGeneration = generation;

        /// <summary>Stays open whatever happens.</summary>
        public bool IsDisableUnload;
    }

    readonly IAssetLoader _encryptedFileLoader = new EncryptedFileAssetLoader("file://" + basePath, key);
    readonly IAssetLoader? _plainFileLoader = usePlainFile ? new FileAssetLoader("file://" + basePath) : null;
    int _generation;

    /// <summary>Reads the list of packages.</summary>
    public IAssetLoader FileListLoader => _plainFileLoader ?? _encryptedFileLoader;

    /// <summary>Closes a damaged package. False when another has taken its place already.</summary>
    public bool Drop(AssetBundleInfo refData, AssetPackage package)
    {
        if (!TryGetValue(refData, out var item) || item.AssetBundle != package) return false;
        Forget(refData);
        package.Unload();
        return true;
    }

    public void IncGeneration() => _generation++;

    protected override string ToKey(AssetBundleInfo refData) => refData.Name;

    protected override void OnAccess(Item item) => item.AccessGeneration = _generation;

    protected override bool ReleaseItem(Item item)
    {
        if (item.IsDisableUnload || (item.AccessGeneration >= _generation && !item.HasDependency)) return false;
        item.AssetBundle.Unload();
        return true;
    }

    protected override async Task<Item?> LoadAsync(AssetBundleInfo refData)
    {
        var isPlain = usePlainFile || refData.Name.Contains("plain");
        var package = isPlain ? AssetPackage.Open(basePath + refData.Name) : await OpenEncryptedAsync(refData.Name);
        return package == null ? null : new(package, refData.Data.Dependencies.Length > 0, _generation);
    }

    async Task<AssetPackage?> OpenEncryptedAsync(string name)
    {
        try
        {
            var package = await _encryptedFileLoader.LoadAsync<byte[]>(name) is { } bytes ? AssetPackage.Open(bytes) : null;
            if (package == null) Log.Error($"AssetLoad Asset is null.[{name}]");
            return package;
        }
        catch (Exception e)
        {
            Log.Error($"AssetLoad Failed.[{name}]");
            Log.Exception(e);
            throw;
        }
    }
}
