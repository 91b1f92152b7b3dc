using Vintrel.Revision;

namespace Vintrel.AssetManagement;

/// <summary>
/// Gives assets out of the downloaded packages. The list of packages tells which one holds an asset and which others that one
/// needs; all of them are fetched and opened when something in them is first asked for.
/// </summary>
public sealed class AssetBundleAssetLoader(RevisionManager revisionManager, AssetBundleCache cache, Func<string, string>? keyNameReplacer) : ObjectAssetLoader
{
    public const string AssetBundlesDirectory = "Assets/AssetBundles";
    const string OnDemandDirName = "OnDemand/";
    public const string FilesFileName = "files.msgpack";

    /// <summary>A package of the list.</summary>
    public sealed record AssetBundleInfo(string Name, AssetBundleData Data);

    /// <summary>An asset of the list. The default value stands for none.</summary>
    public readonly record struct AssetData(string AssetName, AssetBundleInfo AssetBundle)
    {
        public string[]? Dependencies => AssetBundle?.Data.Dependencies;
    }

    /// <summary>Milliseconds that every load waits first, to see screens as on a slow device.</summary>
    public static int LoadDelayTimeMs;

    Dictionary<string, AssetBundleData>? _assetBundleList;
    Dictionary<string, AssetData>? _assetDataDict;
    Dictionary<string, AssetBundleInfo> _assetBundleNameDict = [];
    bool _assetListLoading;

    /// <summary>Reads the list anew and closes the packages of the one before.</summary>
    public async Task UpdateListAsync()
    {
        if (_assetListLoading)
        {
            Log.Error("AssetList is Loading. Check calling flow.");
            while (_assetListLoading) await Wait.NextFrame();
            return;
        }
        Log.Info("AssetBundleAssetLoader:UpdateListAsync");
        _assetListLoading = true;
        try
        {
            if (!await TryIndexAsync(isLast: false)) await TryIndexAsync(isLast: true);
            cache.IncGeneration();
            await cache.ReleaseUnusedAsync();
        }
        finally { _assetListLoading = false; }
    }

    /// <summary>A damaged list is dropped, so that the next try fetches it again.</summary>
    async Task<bool> TryIndexAsync(bool isLast)
    {
        if (!await DownloadAsync(FilesFileName)) throw new FileNotFoundException($"DownloadFailed.{FilesFileName}"); // not the disk's fault
        try
        {
            Index(await ReadListAsync());
            return true;
        }
        catch (Exception e)
        {
            DeleteDamaged(FilesFileName);
            if (isLast) throw;
            Log.Info($"{FilesFileName} is damaged and is fetched again: {e.Message}");
            return false;
        }
    }

    public async Task<Dictionary<string, AssetBundleData>> GetAssetBundleListAsync()
    {
        if (_assetBundleList == null) await UpdateListAsync();
        return _assetBundleList!;
    }

    public bool IsExist(string path) => _assetDataDict?.ContainsKey(ToKeyName(path)) == true;

    /// <summary>The package of an asset, then all that it needs, each once. None when the asset is unknown.</summary>
    public AssetBundleInfo[]? GetIncludedAssetBundleWithDependencies(string path)
    {
        if (GetIncludedAssetData(path).AssetBundle is not { } own) return null;
        List<AssetBundleInfo> found = [own];
        var open = new Stack<AssetBundleInfo>(found);
        while (open.TryPop(out var package))
            foreach (var needed in package.Data.Dependencies.Select(name => _assetBundleNameDict[name]).Except(found).ToArray())
            {
                open.Push(needed);
                found.Add(needed);
            }
        return [.. found];
    }

    /// <summary>What can be asked for, with the path of each in its package.</summary>
    public IReadOnlyDictionary<string, string> GetLoadableDataDictionary() =>
        _assetDataDict!.ToDictionary(static asset => asset.Key, static asset => asset.Value.AssetName);

    public override async Task<EngineObject?> LoadAsync(string path, Type type)
    {
        if (revisionManager.ServerItems == null) return null;
        if (LoadDelayTimeMs > 0) await Wait.Delay(LoadDelayTimeMs);
        if (_assetBundleList == null) await UpdateListAsync();
        var asset = GetIncludedAssetData(path);
        if (asset.AssetBundle == null) return null;
        var name = $"{AssetBundlesDirectory}/{asset.AssetName}";
        for (var isFirst = true; await LoadAssetBundleAsync(asset.AssetBundle) is { } package; isFirst = false)
        {
            var found = await package.LoadAsync(name, type);
            if (!package.IsDamaged && (found != null || package.Files.Contains(name))) return found; // damage may hide a name, too
            if (cache.Drop(asset.AssetBundle, package)) TryDeleteDamaged(asset.AssetBundle.Name);
            if (!isFirst) return found; // the server's own is damaged
        }
        Log.Error($"Failed to load AssetBundle data.[{path}:{type}]");
        return null;
    }

    /// <summary>Opens a package that then stays open.</summary>
    public async Task<AssetPackage?> LoadAndDisableUnloadAsync(AssetBundleInfo info)
    {
        var package = await LoadAssetBundleAsync(info);
        if (cache.TryGetValue(info, out var item)) item.IsDisableUnload = true;
        return package;
    }

    async Task<AssetPackage?> LoadAssetBundleAsync(AssetBundleInfo info)
    {
        if (cache.TryGetValue(info, out var known)) return known.AssetBundle;
        var dependencies = Wait.All(info.Data.Dependencies.Select(name => LoadAssetBundleAsync(_assetBundleNameDict[name])));
        if (!await TryDownloadAsync(info.Name))
        {
            dependencies.Forget();
            Log.Error($"Failed to Download AssetBundle data.[{info.Name}]");
            return null;
        }
        if ((await dependencies).Contains(null)) return null;
        for (var isFirst = true; ; isFirst = false)
        {
            try
            {
                if (await cache.GetOrLoadAsync(info) is { } item) return item.AssetBundle;
            }
            catch { } // the cache has told why
            if (!isFirst) return null; // the server's own is damaged
            TryDeleteDamaged(info.Name);
            if (!await TryDownloadAsync(info.Name)) return null;
        }
    }

    async Task<Dictionary<string, AssetBundleData>> ReadListAsync()
    {
        var bytes = await cache.FileListLoader.LoadAsync<byte[]>(FilesFileName)
            ?? throw new FileNotFoundException($"{FilesFileName} is missing.", FilesFileName);
        var list = CheckedSerializer.Deserialize<Dictionary<string, AssetBundleData>>(bytes);
        CheckCycles(list);
        return list;
    }

    /// <summary>Packages that need each other would wait for each other for ever.</summary>
    static void CheckCycles(Dictionary<string, AssetBundleData> list)
    {
        var (open, done) = (new HashSet<string>(), new HashSet<string>());
        foreach (var name in list.Keys) Visit(name);

        void Visit(string name)
        {
            if (done.Contains(name) || !list.TryGetValue(name, out var data)) return;
            if (!open.Add(name)) throw new InvalidDataException($"The asset package {name} needs itself.");
            foreach (var needed in data.Dependencies ?? []) Visit(needed);
            done.Add(name);
        }
    }

    void Index(Dictionary<string, AssetBundleData> list)
    {
        var packages = list.ToDictionary(static entry => entry.Key, static entry => new AssetBundleInfo(entry.Key, entry.Value));
        var assets = new Dictionary<string, AssetData>();
        foreach (var package in packages.Values)
            foreach (var asset in package.Data.Assets) assets[ToKeyName(asset)] = new(asset, package);
        (_assetBundleList, _assetBundleNameDict, _assetDataDict) = (list, packages, assets);
    }

    AssetData GetIncludedAssetData(string path) => _assetDataDict?.GetValueOrDefault(ToKeyName(path)) ?? default;

    /// <summary>Assets are asked for with or without their extension and the folder of what is fetched on demand.</summary>
    string ToKeyName(string path)
    {
        path = path.Replace(OnDemandDirName, "");
        if (path.LastIndexOf('.') is > 0 and var dot) path = path[..dot];
        return keyNameReplacer?.Invoke(path) ?? path;
    }

    Task<bool> DownloadAsync(string fileName) => revisionManager.DownloadAsync($"{AssetBundlesDirectory}/{fileName}", null);

    /// <summary>On a full disk a picture stays away, but nobody is kept out for that.</summary>
    async Task<bool> TryDownloadAsync(string fileName)
    {
        try { return await DownloadAsync(fileName); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Exception(e);
            return false;
        }
    }

    /// <summary>Whoever asks next fetches the file again.</summary>
    void DeleteDamaged(string fileName) => revisionManager.DeleteFiles(file => file.Key == $"{AssetBundlesDirectory}/{fileName}");

    /// <summary>On a disk that can't be written a damaged picture stays away, too.</summary>
    void TryDeleteDamaged(string fileName)
    {
        try { DeleteDamaged(fileName); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Exception(e); }
    }
}
