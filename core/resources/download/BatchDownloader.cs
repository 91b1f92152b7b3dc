using Vintrel.Revision;

namespace Kelm.Core.Downloader;

/// <summary>Fetches what several regions lack in one go. There is one only when something is lacking.</summary>
public sealed class BatchDownloader
{
    public const int DefaultWorkerCount = 8;

    /// <summary>A region and where it is to go.</summary>
    public struct RevisionInfo
    {
        public RevisionManagedDataDownloader Downloader { get; set; }
        public uint Revision { get; set; }
        public RevisionManagedDataDownloader.IFilterFactory? FilterFactory { get; set; }

        /// <summary>Looks for missing files at an unchanged revision too.</summary>
        public bool IsForceCheck { get; set; }
    }

    readonly Queue<(string Path, int Size, RevisionManager Manager)> _fileQueue = [];
    readonly RevisionInfo[] _targets;
    float[]? _downloadingSizes;
    long _downloadedSize;
    bool _isStopped;

    BatchDownloader(RevisionInfo[] targets) => _targets = targets;

    /// <summary>Bytes of all files together.</summary>
    public long TotalSize { get; private set; }

    /// <summary>Brings the regions to their revisions, one after another. None when all files are here.</summary>
    public static async Task<BatchDownloader?> CreateAsync(RevisionInfo[] targets)
    {
        var batch = new BatchDownloader(targets);
        foreach (var target in targets)
        {
            if (await target.Downloader.UpdateRevisionAsync(target.Revision, target.FilterFactory, target.IsForceCheck) is not { } files) continue;
            if (files.Length == 0) await target.Downloader.OnBatchDownloadCompletedAsync();
            foreach (var (path, size) in files)
            {
                batch.TotalSize += size;
                batch._fileQueue.Enqueue((path, size, target.Downloader.RevisionManager));
            }
        }
        return batch._fileQueue.Count > 0 ? batch : null;
    }

    /// <summary>Files that have begun are finished, also after a cancellation or an error; the regions then stay incomplete.</summary>
    public async Task DownloadAsync(int workerCount = DefaultWorkerCount, CancellationToken cancellationToken = default)
    {
        _downloadingSizes = new float[workerCount];
        await Wait.All(Enumerable.Range(0, workerCount).Select(worker => WorkAsync(worker, cancellationToken)).ToArray());
        await Wait.All(_targets.Select(static target => target.Downloader.OnBatchDownloadCompletedAsync()).ToArray());
    }

    /// <summary>From 0 to 1.</summary>
    public float GetProgress()
    {
        if (_downloadingSizes == null) return 0;
        return TotalSize == 0 ? 1 : (_downloadingSizes.Sum() + _downloadedSize) / TotalSize;
    }

    async Task WorkAsync(int worker, CancellationToken cancellationToken)
    {
        try
        {
            while (!_isStopped && _fileQueue.TryDequeue(out var file))
            {
                // What can't be had is missing only to whoever asks for it.
                await file.Manager.DownloadAsync(file.Path, progress => _downloadingSizes![worker] = file.Size * progress);
                _downloadingSizes![worker] = 0;
                _downloadedSize += file.Size;
                cancellationToken.ThrowIfCancellationRequested();
            }
        }
        catch
        {
            _isStopped = true;
            throw;
        }
    }
}
