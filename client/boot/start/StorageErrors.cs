namespace Kelm.Scene.Boot;

/// <summary>Tells the player when it is his storage that failed, not the connection.</summary>
[MasterStringHolder]
public static class StorageErrors
{
    public static readonly MasterString Message = "端末にデータを保存できませんでした。\n空き容量と、フォルダーに書きこめるかを確認してください。";

    /// <summary>None when it was something else.</summary>
    public static string? TextOf(Exception failure) => failure switch
    {
        // Or else not even the player's folder could be made.
        FileNotFoundException or DirectoryNotFoundException or EndOfStreamException when Directory.Exists(Folders.Persistent) => null,
        IOException or UnauthorizedAccessException => Message,
        _ => failure.InnerException == null ? null : TextOf(failure.InnerException),
    };
}
