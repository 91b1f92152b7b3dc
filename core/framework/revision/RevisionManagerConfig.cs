namespace Vintrel.Revision;

/// <summary>Decides whether a failed request goes out again. The count is that of the failures before.</summary>
public delegate Task<bool> RetryConfirmHandler(HttpTransfer request, int retryCount);

/// <summary>Where a folder that follows a server lies, and how its files are fetched. Folders and addresses end in "/".</summary>
public sealed class RevisionManagerConfig(
    string fileListName,
    Func<byte[], byte[]>? fileListMutator = null,
    Func<string, int, float>? downloadTimeout = null,
    RetryConfirmHandler? retryConfirm = null,
    bool usePlainFile = false,
    string? localPath = null,
    string? serverUrl = null)
{
    /// <summary>The name of the file list, here and on the server.</summary>
    public readonly string FileListName = fileListName;

    /// <summary>Decrypts the server's file list.</summary>
    public readonly Func<byte[], byte[]> FileListMutator = fileListMutator ?? (static bytes => bytes);

    /// <summary>Seconds without a new part of a file of this path and size; 0 for as long as it takes.</summary>
    public readonly Func<string, int, float> DownloadTimeout = downloadTimeout ?? (static (_, _) => 0);

    /// <summary>Without one, everything is tried again in the next frame.</summary>
    public readonly RetryConfirmHandler RetryConfirm = retryConfirm ?? (static async (_, _) =>
    {
        await Wait.NextFrame();
        return true;
    });

    /// <summary>Turns a path of the list into the name of the file, here and on the server.</summary>
    public readonly Func<string, string> FilePathConvertor = usePlainFile ? ToPlainFilePath : ToEncryptFilePath;

    /// <summary>The server's list tells the sizes of the encrypted files.</summary>
    public readonly bool HasSizes = !usePlainFile;

    public readonly string LocalPath = localPath ?? Folders.Persistent + "/";
    public string ServerUrl = serverUrl ?? "";

    public static string ToPlainFilePath(string path) => path;
    public static string ToEncryptFilePath(string path) => path.Contains("plain", StringComparison.OrdinalIgnoreCase) ? path : path + ".enc";
}
