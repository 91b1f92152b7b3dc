/*
 * Points the static Folders.Content at a new temporary folder until disposal, so two instances
 * must not overlap in time.
 */
namespace Tests;

/// <summary>A content folder for one test.</summary>
sealed class ContentFolder : IDisposable
{
    readonly string _before = Folders.Content;

    public ContentFolder(params ReadOnlySpan<(string Path, string Text)> files)
    {
        Folders.Content = Directory.CreateTempSubdirectory("content").FullName;
        foreach (var (path, text) in files) Folders.WriteWhole(System.IO.Path.Combine(Path, path), System.Text.Encoding.UTF8.GetBytes(text));
    }

    public string Path => Folders.Content;

    public void Dispose()
    {
        // Path reads Folders.Content, so the folder must be deleted before the old value is put
        // back.
        Directory.Delete(Path, recursive: true);
        Folders.Content = _before;
    }
}
