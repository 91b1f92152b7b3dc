using Vintrel;
using Vintrel.Revision;

namespace Kelm.Core.Downloader;

/// <summary>A folder of downloads that follows the revision which the game server announces for it.</summary>
public abstract class RevisionManagedDataDownloader
{
    /// <summary>For so long no part of a file may come. The whole file may take any time.</summary>
    public const int TimeoutSec = 30;

    /// <summary>Narrows what a batch fetches.</summary>
    public interface IFilterFactory
    {
        /// <summary>Tells by path which files the batch takes. None leaves out only what is fetched on demand.</summary>
        Task<Func<string, bool>?> CreateFilterAsync();
    }

    /// <summary>Address of the resource server, without a slash at its end.</summary>
    public static string ResourceUrl { get; set; } = "";

    /// <summary>Asked after each failed transfer of the regions that are made from now on. Without one they try again for ever.</summary>
    public static RetryConfirmHandler? RetryConfirm { get; set; }

    readonly RevisionManagerConfig _config;
    readonly string _contextPath;

    protected RevisionManagedDataDownloader(string regionName, string contextPath, string cryptoKey, bool usePlainFile)
    {
        _contextPath = contextPath;
        var localPath = $"{Folders.Persistent}/{regionName}/";
        _config = new(ResourceServerPaths.FileList, new CryptoManager(cryptoKey).Decrypt, static (_, _) => TimeoutSec, RetryConfirm, usePlainFile, localPath);
        RevisionManager = new(_config);
    }

    public RevisionManager RevisionManager { get; }

    /// <summary>The region on the resource server, above its revisions.</summary>
    public string BasePath => $"{ResourceUrl}/{_contextPath}";

    /// <summary>
    /// Follows the server to a revision and tells what must be fetched for it. None when that was done before in this run, unless
    /// a check is forced.
    /// </summary>
    public async Task<(string Path, int Size)[]?> UpdateRevisionAsync(uint revision, IFilterFactory? filterFactory, bool forceCheck)
    {
        if (revision == RevisionManager.ServerRevision && !forceCheck) return null;
        var serverUrl = _config.ServerUrl;
        _config.ServerUrl = $"{BasePath}/r{revision}/";
        ForgetLostFiles();
        try { await RevisionManager.UpdateServerRevisionAsync(revision); }
        catch
        {
            _config.ServerUrl = serverUrl;
            throw;
        }
        RevisionManager.UpdateNeedsUpdateBatchFiles(filterFactory == null ? null : await filterFactory.CreateFilterAsync());
        return RevisionManager.NeedsUpdateBatchFiles;
    }

    /// <summary>Everything that the region needed is here.</summary>
    public Task OnBatchDownloadCompletedAsync()
    {
        if (RevisionManager.ServerItems == null) return Task.CompletedTask;
        RevisionManager.OnBatchDownloadCompleted();
        return OnUpdateAsync();
    }

    /// <summary>The region's own work on its complete files.</summary>
    protected abstract Task OnUpdateAsync();

    /// <summary>Whether a file that was fetched before is still there, as it was.</summary>
    protected virtual bool IsHere(string path) => File.Exists(path);

    void ForgetLostFiles() => RevisionManager.DeleteFiles(file =>
    {
        if (IsHere(RevisionManager.GetLocalFilePath(file.Key))) return false;
        Log.Error("Delete downloadedItem:" + file.Key);
        return true;
    });
}
