namespace Engine;

/// <summary>The folders of the program and of the player.</summary>
public static class Folders
{
    static readonly string s_name = AppDomain.CurrentDomain.FriendlyName;
    static string s_persistent = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), s_name);

    static string s_content = FindContent();

    /// <summary>What must survive: downloads and <see cref="Preferences"/>. Set it before the loop starts.</summary>
    public static string Persistent
    {
        get => s_persistent;
        set
        {
            s_persistent = Path.GetFullPath(value);
            Preferences.Reload();
        }
    }

    /// <summary>What may be deleted at any time.</summary>
    public static string Cache => Path.Combine(Path.GetTempPath(), s_name);

    /// <summary>What is shipped with the program.</summary>
    public static string Content
    {
        get => s_content;
        set
        {
            s_content = Path.GetFullPath(value);
            Resources.Reset();
        }
    }

    /// <summary>Beside the program; when it runs from its sources, what their build made.</summary>
    static string FindContent()
    {
        var shipped = Path.Combine(AppContext.BaseDirectory, "content");
        return Directory.Exists(shipped) ? shipped : Path.GetDirectoryName(FindAbove("built/resources")) ?? shipped;
    }

    /// <summary>A file or folder of the sources that the program runs from: the nearest one above it under this path.</summary>
    public static string? FindAbove(string path)
    {
        for (var folder = AppContext.BaseDirectory; folder != null; folder = Path.GetDirectoryName(folder))
            if (Path.Combine(folder, path) is var found && Path.Exists(found)) return found;
        return null;
    }

    /// <summary>Writes a whole file aside and renames it over the old one; makes the folder.</summary>
    public static void WriteWhole(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var aside = path + ".new";
        using (var file = new FileStream(aside, FileMode.Create, FileAccess.Write))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        File.Move(aside, path, overwrite: true);
    }
}
