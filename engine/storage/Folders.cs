using System.Reflection;

namespace Engine;

/// <summary>The folders of the program and of the player.</summary>
public static class Folders
{
    static readonly string s_name = Assembly.GetEntryAssembly()?.GetCustomAttribute<AssemblyProductAttribute>()?.Product
        ?? AppDomain.CurrentDomain.FriendlyName;
    static FileStream? s_lock;
    static string s_persistent =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), s_name);

    /// <summary>How Windows, Linux and macOS say that somebody else has a file open.</summary>
    static readonly int[] s_isTaken = [unchecked((int)0x80070020), 11, 35];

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

    /// <summary>
    /// Keeps other processes out of <see cref="Persistent"/> until this one ends, however it ends. False when another is there. On a disk
    /// that can't be written nobody can do harm, and all may enter.
    /// </summary>
    public static bool TryTakePersistent()
    {
        LeavePersistent();
        var file = Path.Combine(Persistent, ".open");
        try
        {
            Directory.CreateDirectory(Persistent);
            s_lock = new(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (UnauthorizedAccessException) { return true; }
        catch (IOException e) { return !s_isTaken.Contains(e.HResult); }
    }

    /// <summary>Lets others in. Until then Windows doesn't let anybody delete the folder.</summary>
    public static void LeavePersistent()
    {
        s_lock?.Dispose();
        s_lock = null;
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
        {
            var found = Path.Combine(folder, path);
            if (Path.Exists(found)) return found;
        }
        return null;
    }

    /// <summary>The address of a file or folder. <see cref="Uri"/> alone would take a "%20" beside Japanese letters for a blank.</summary>
    public static Uri AddressOf(string path)
    {
        var steps = Path.GetFullPath(path).Split(Path.DirectorySeparatorChar).Select(static step => Uri.EscapeDataString(step).Replace("%3A", ":"));
        return new("file:///" + string.Join('/', steps).TrimStart('/'));
    }

    /// <summary>The same path, or with a number behind the name where there is such a file already.</summary>
    public static string Unused(string path)
    {
        var free = path;
        for (var i = 2; File.Exists(free); i++) free = $"{path[..^Path.GetExtension(path).Length]}_{i}{Path.GetExtension(path)}";
        return free;
    }

    /// <summary>Writes a whole file aside and renames it over the old one; makes the folder.</summary>
    /// <param name="copy">Gets the same content. When either can't be written, both stay as they were.</param>
    public static void WriteWhole(string path, ReadOnlySpan<byte> bytes, string? copy = null)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // The system may take its time with the copy: it is needed only when the file is damaged later.
        if (copy != null) WriteAside(copy, bytes, flush: false);
        WriteAside(path, bytes, flush: true);
        Replace(path, Aside(path));
        if (copy != null) Replace(copy, Aside(copy));
    }

    /// <summary>Puts a new file in the place of an old one. On Windows a virus scanner holds either for some milliseconds: then it is tried again.</summary>
    public static void Replace(string path, string by)
    {
        for (var end = Time.RealNow + 0.5; ; Thread.Sleep(10))
            try
            {
                File.Move(by, path, overwrite: true);
                return;
            }
            catch (Exception e) when ((e is UnauthorizedAccessException || s_isTaken.Contains(e.HResult)) && Time.RealNow < end) { }
    }

    static string Aside(string path) => path + ".new";

    static void WriteAside(string path, ReadOnlySpan<byte> bytes, bool flush)
    {
        try
        {
            using var file = new FileStream(Aside(path), FileMode.Create, FileAccess.Write);
            file.Write(bytes);
            file.Flush(flush);
        }
        catch (IOException)
        {
            File.Delete(Aside(path)); // half a file would fill a full disk for good
            throw;
        }
    }
}
