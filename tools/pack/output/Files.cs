namespace Pack;

static class Files
{
    /// <summary>Writes a file aside and renames it, so that a build stopped half-way leaves no half file.</summary>
    public static void Write(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path + ".new", bytes);
        Engine.Folders.Replace(path, path + ".new");
    }

    /// <summary>Holds a file open until disposed. Several projects are built at once, and each of them packs.</summary>
    public static FileStream WaitForLock(string path)
    {
        while (true)
            try { return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
            catch (IOException) { Thread.Sleep(100); }
    }
}
