namespace Vintrel.Revision;

public static class FileDownloader
{
    /// <summary>
    /// Puts what lies at an address into a file. False when the request failed and nobody wants to try again. A file that can't
    /// be written is an error.
    /// </summary>
    /// <param name="size">Of the file, if that is known: anything else is a failed request.</param>
    public static async Task<bool> DownloadAsync(
        string url, string localPath, float timeout = 0, RetryConfirmHandler? retryConfirm = null, Action<float>? onProgress = null,
        long? size = null, CancellationToken token = default)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(localPath)!);
        for (var retryCount = 0; ; retryCount++)
        {
            var request = await Http.GetFileAsync(url, localPath, timeout, onProgress, size, token);
            if (request.Failure == HttpFailure.None) return true;
            if (url.StartsWith("file://", StringComparison.Ordinal)) return false; // what is missing on this device doesn't come by waiting
            if (retryConfirm == null || !await retryConfirm(request, retryCount).WaitAsync(token)) return false;
        }
    }
}
