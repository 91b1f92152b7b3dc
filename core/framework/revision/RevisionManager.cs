namespace Vintrel.Revision;

/// <summary>
/// Keeps a local folder in step with a server: of each new revision it fetches only the files that are new or changed. What is
/// here stands in the local file list. While many files arrive it is written once a second: a process may end at any moment, and
/// then fetches the last few again.
/// </summary>
public sealed class RevisionManager
{
    /// <summary>What begins with this belongs to the engine and stays when everything else is deleted.</summary>
    const string EnginePrefix = "engine";
    const int MillisecondsBetweenWrites = 1000;

    /// <summary>Of all managers together.</summary>
    static readonly ReactiveValue<int> s_downloadingCount = new();

    readonly RevisionManagerConfig _config;
    readonly HashSet<string> _loadings = [];
    readonly CancellationTokenSource _closing = new();
    Dictionary<string, int> _downloadedItems;
    Dictionary<string, (int Revision, int Size)>? _serverItems;
    string _itemsUrl = ""; // a newer list may be on its way from elsewhere
    bool _resourceListInitialized;
    bool _isListChanged;
    long _writtenAt;
    byte[] _written = [];

    public RevisionManager(RevisionManagerConfig config)
    {
        _config = config;
        _downloadedItems = ReadLocalList() ?? NewLocalList();
    }

    /// <summary>Whether anything is being downloaded.</summary>
    public static Observable<bool> IsDownloading => s_downloadingCount.Select(static count => count > 0);

    public string LocalPath => _config.LocalPath;

    /// <summary>The revision that this folder was last brought to in this run.</summary>
    public uint ServerRevision { get; private set; }

    /// <summary>Path and revision of what is here. The file list's own is that of the last complete batch.</summary>
    public IReadOnlyDictionary<string, int> DownloadedItems => _downloadedItems;

    /// <summary>Path, revision and size in bytes of what the server has. None before the first update.</summary>
    public IReadOnlyDictionary<string, (int Revision, int Size)>? ServerItems => _serverItems;

    /// <summary>What the batch must fetch.</summary>
    public (string Path, int Size)[] NeedsUpdateBatchFiles { get; private set; } = [];

    public string GetLocalFilePath(string path) => LocalPath + _config.FilePathConvertor(path);

    /// <summary>
    /// Fetches the server's list of a revision, deletes what is out of date and finds what the batch must fetch. After a failure
    /// the next call begins anew.
    /// </summary>
    public async Task UpdateServerRevisionAsync(uint serverRevision)
    {
        var before = (ServerRevision, _resourceListInitialized);
        ServerRevision = serverRevision;
        if (_resourceListInitialized && _downloadedItems.TryGetValue(_config.FileListName, out var complete)
            && (serverRevision == 0 || serverRevision == complete)) return;
        try
        {
            _resourceListInitialized = true;
            var url = _config.ServerUrl;
            (_serverItems, _itemsUrl) = (ReadServerList(await FetchServerListAsync()), url);
            DeleteFiles(file => !_serverItems.TryGetValue(file.Key, out var server) || server.Revision != file.Value || !IsWhole(file.Key, server.Size));
            UpdateNeedsUpdateBatchFiles();
        }
        catch
        {
            (ServerRevision, _resourceListInitialized) = before;
            throw;
        }
    }

    /// <summary>Without a filter the batch takes everything but what is fetched on demand.</summary>
    public void UpdateNeedsUpdateBatchFiles(Func<string, bool>? filter = null)
    {
        filter ??= static path => !path.Contains("ondemand", StringComparison.OrdinalIgnoreCase);
        NeedsUpdateBatchFiles =
        [
            .. (_serverItems ?? []).Where(file => !_downloadedItems.ContainsKey(file.Key) && filter(file.Key))
                .Select(static file => (file.Key, file.Value.Size)),
        ];
    }

    /// <summary>Of these files, those that are missing here or out of date.</summary>
    public (string Path, int Size)[] GetNeedsDownloadFiles(IEnumerable<string> paths) =>
        [
            .. paths.Where(path => _serverItems?.TryGetValue(path, out var server) == true && !IsHere(path, server.Revision))
                .Select(path => (path, _serverItems![path].Size)),
        ];

    /// <summary>Makes sure that a file of the server is here. False when the server has no such file, or the download was given up.</summary>
    public async Task<bool> DownloadAsync(string path, Action<float>? onProgress)
    {
        if (path == _config.FileListName) return true;
        while (_loadings.Contains(path)) await Wait.NextFrame();
        if (_serverItems?.TryGetValue(path, out var server) != true) return false;
        if (IsHere(path, server.Revision)) return true;

        _loadings.Add(path);
        s_downloadingCount.Set(s_downloadingCount.Value + 1);
        try
        {
            var timeout = _config.DownloadTimeout(path, server.Size);
            var url = _itemsUrl + _config.FilePathConvertor(path);
            int? size = _config.HasSizes ? server.Size : null;
            var file = GetLocalFilePath(path);
            if (!await FileDownloader.DownloadAsync(url, file, timeout, _config.RetryConfirm, onProgress, size, _closing.Token)) return false;
            _downloadedItems[path] = server.Revision;
            _isListChanged = true;
            return true;
        }
        finally
        {
            s_downloadingCount.Set(s_downloadingCount.Value - 1);
            _loadings.Remove(path);
            if (_isListChanged && (_loadings.Count == 0 || Environment.TickCount64 - _writtenAt > MillisecondsBetweenWrites)) WriteLocalList();
        }
    }

    /// <summary>Everything of the batch is here: the next update to the same revision has nothing to fetch.</summary>
    public void OnBatchDownloadCompleted()
    {
        if (_serverItems?.TryGetValue(_config.FileListName, out var list) == true)
        {
            _downloadedItems[_config.FileListName] = list.Revision;
            WriteLocalList();
        }
        NeedsUpdateBatchFiles = [];
    }

    /// <summary>Breaks off what is on its way, for good: another manager is about to follow this folder.</summary>
    public void Close() => _closing.Cancel();

    /// <summary>Deletes the files that the predicate accepts, by path and revision.</summary>
    public void DeleteFiles(Func<KeyValuePair<string, int>, bool> predicate)
    {
        var files = _downloadedItems.Where(file => file.Key != _config.FileListName && predicate(file)).ToArray();
        if (files.Length == 0) return;
        foreach (var (path, _) in files)
        {
            var file = GetLocalFilePath(path);
            if (File.Exists(file)) File.Delete(file);
            _downloadedItems.Remove(path);
        }
        WriteLocalList();
    }

    /// <summary>Deletes everything that was downloaded. May run on any thread.</summary>
    public void DeleteResourceList()
    {
        var entries = Directory.CreateDirectory(LocalPath).GetFileSystemInfos();
        foreach (var entry in entries.Where(static entry => !entry.Name.StartsWith(EnginePrefix, StringComparison.Ordinal)))
            if (entry is DirectoryInfo folder) folder.Delete(recursive: true);
            else entry.Delete();
        (_downloadedItems, _written) = (NewLocalList(), []);
    }

    bool IsHere(string path, int revision) => _downloadedItems.TryGetValue(path, out var local) && local == revision;

    bool IsWhole(string path, int size) => !_config.HasSizes || new FileInfo(GetLocalFilePath(path)) is { Exists: true } file && file.Length == size;

    async Task<byte[]> FetchServerListAsync()
    {
        var timeout = _config.DownloadTimeout(_config.FileListName, 0);
        for (var retryCount = 0; ; retryCount++)
        {
            var request = await Http.GetAsync($"{_config.ServerUrl}{_config.FileListName}.enc", timeout, _closing.Token);
            if (request.Failure == HttpFailure.None) return request.Body;
            if (!await _config.RetryConfirm(request, retryCount).WaitAsync(_closing.Token)) throw new HttpRequestException(request.Error);
        }
    }

    /// <summary>Path -> [revision, size].</summary>
    Dictionary<string, (int Revision, int Size)> ReadServerList(byte[] bytes)
    {
        var list = CheckedSerializer.Deserialize<Dictionary<string, int[]>>(_config.FileListMutator(bytes));
        DropOutsiders(list);
        return list.ToDictionary(static file => file.Key, static file => (file.Value[0], file.Value[1]));
    }

    /// <summary>What lies elsewhere on the disk is not for us to write or to delete.</summary>
    void DropOutsiders<T>(Dictionary<string, T> list)
    {
        var folder = Path.GetFullPath(LocalPath);
        foreach (var path in list.Keys.Where(path => !Path.GetFullPath(GetLocalFilePath(path)).StartsWith(folder, StringComparison.Ordinal)).ToArray())
        {
            Log.Error($"A file list names a file outside its folder: {path}");
            list.Remove(path);
        }
    }

    Dictionary<string, int> NewLocalList() => new() { [_config.FileListName] = 0 };

    Dictionary<string, int>? ReadLocalList()
    {
        var path = LocalPath + _config.FileListName;
        if (!File.Exists(path)) return null;
        try
        {
            var list = CheckedSerializer.Deserialize<Dictionary<string, int>>(_written = File.ReadAllBytes(path));
            DropOutsiders(list);
            return list;
        }
        catch (Exception e)
        {
            Log.Error($"{path} is damaged, so everything is downloaded again: {e.Message}");
            return null;
        }
    }

    void WriteLocalList()
    {
        (_isListChanged, _writtenAt) = (false, Environment.TickCount64);
        var bytes = MessagePackSerializer.Serialize(_downloadedItems, MessagePackSerializerOptions.Standard);
        if (bytes.AsSpan().SequenceEqual(_written)) return;
        Folders.WriteWhole(LocalPath + _config.FileListName, bytes);
        _written = bytes;
    }
}
