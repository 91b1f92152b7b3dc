using Vintrel.AssetManagement;
using Vintrel.Revision;

namespace Kelm.Core.AssetLoader;

/// <summary>Gives extra assets. Those that are not here yet are fetched when they are first asked for.</summary>
public sealed class ExtraAssetLoader(RevisionManager revisionManager, string cryptoKey) : IAssetLoader
{
    const string EncryptFileExtension = ".enc";
    const string Root = "Assets/";

    readonly FileAssetLoader _plainFileLoader = new("file://");
    readonly EncryptedFileAssetLoader _encryptedFileLoader = new("file://", cryptoKey);
    readonly Dictionary<string, string> _filePathTable = [];
    readonly Dictionary<string, object?> _cache = [];

    /// <summary>Takes over the server's present list.</summary>
    public void UpdateResourceList()
    {
        _filePathTable.Clear();
        foreach (var path in revisionManager.ServerItems?.Keys ?? []) _filePathTable[ToRefFileName(path)] = path;
        ClearCache();
    }

    public void ClearCache() => _cache.Clear();

    /// <summary>Whether the server has it, or this device.</summary>
    public bool IsExist(string path) => _filePathTable.ContainsKey(ToRefFileName(path));

    public async Task<T?> LoadAsync<T>(string path) where T : class
    {
        var name = ToRefFileName(path);
        if (_cache.TryGetValue(name, out var known)) return (T?)known;
        if (!_filePathTable.TryGetValue(name, out var serverPath) || !await revisionManager.DownloadAsync(serverPath, null)) return null;
        // Whoever reads a file by itself also reads what lies beside it: the sound of a film bears the film's name.
        if (typeof(T) == typeof(LocalFilePath))
            foreach (var (other, beside) in _filePathTable.ToArray())
                if (beside != serverPath && Path.ChangeExtension(other, null) == Path.ChangeExtension(name, null))
                    await revisionManager.DownloadAsync(beside, null);
        for (var isFirst = true; ; isFirst = false)
            try
            {
                var asset = await LoadFileAsync<T>(revisionManager.GetLocalFilePath(serverPath));
                _cache[name] = asset;
                return asset;
            }
            catch
            {
                revisionManager.DeleteFiles(file => file.Key == serverPath); // damaged: it is fetched again
                if (!isFirst || !await revisionManager.DownloadAsync(serverPath, null)) throw; // the server's own is damaged, or can't be had
            }
    }

    async Task<T?> LoadFileAsync<T>(string localFilePath) where T : class
    {
        if (typeof(T) == typeof(LocalFilePath)) return new LocalFilePath(localFilePath) as T;
        return localFilePath.EndsWith(EncryptFileExtension, StringComparison.Ordinal)
            ? await _encryptedFileLoader.LoadAsync<T>(localFilePath[..^EncryptFileExtension.Length])
            : await _plainFileLoader.LoadAsync<T>(localFilePath);
    }

    /// <summary>The name under which a file is asked for, whether it is fetched on demand or not.</summary>
    static string ToRefFileName(string path) => (path.StartsWith(Root, StringComparison.Ordinal) ? path[Root.Length..] : path).Replace("OnDemand/", "");
}
