namespace Vintrel.Helpers;

public static class FilePathUtility
{
    /// <summary>Japanese systems show backslashes as yen signs, and some texts hold them as such, in pairs.</summary>
    public static string ReplaceSeparatorToSlash(string path) => path.Replace("¥¥", "/").Replace('\\', '/');

    public static string GetDirectoryName(string path) => ReplaceSeparatorToSlash(Path.GetDirectoryName(path) ?? "");
}
