using MessagePack;
using Kelm.Core.Downloader;
using Vintrel;

namespace Pack;

/// <summary>
/// One region of the resource server: <c>current</c> names the revision, and <c>rN/</c> holds all its files and their list,
/// encrypted with the region's key. New content comes in a whole new folder and <c>current</c> is written last, so a game
/// that runs meanwhile sees either the old content or the new. The folder before stays for it.
/// </summary>
sealed class ServerRegion(string folder, string key)
{
    readonly CryptoManager _cipher = new(key);

    /// <summary>Writes what has changed since the last time. Returns the sizes of all files.</summary>
    public IReadOnlyDictionary<string, int> Write(IReadOnlyCollection<ContentFile> files, Action<string> report)
    {
        var (oldRevision, oldFiles) = ReadCurrent();
        var revision = Fingerprints.ToRevision(Fingerprints.Of([key, .. files.SelectMany(f => new[] { f.Path, f.Fingerprint })]));
        if (revision == oldRevision && files.All(f => File.Exists(PathOf(revision, f.Path)))) return oldFiles.ToDictionary(f => f.Key, f => f.Value.Size);

        var sizes = new Dictionary<string, int>();
        var made = 0;
        var changed = files.Where(f => !IsKept(f)).ToArray();
        foreach (var file in files.Except(changed))
        {
            var (from, to) = (PathOf(oldRevision, file.Path), PathOf(revision, file.Path));
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            if (from != to) File.Copy(from, to, overwrite: true);
            sizes[file.Path] = oldFiles[file.Path].Size;
        }
        Parallel.ForEach(changed, file =>
        {
            var bytes = file.Make();
            if (IsEncrypted(file.Path)) bytes = _cipher.Encrypt(bytes);
            Files.Write(PathOf(revision, file.Path), bytes);
            lock (sizes)
            {
                sizes[file.Path] = bytes.Length;
                report($"packing {++made} of {changed.Length}");
            }
        });
        WriteList(revision, files, sizes);
        Files.Write(Path.Combine(folder, "current"), System.Text.Encoding.ASCII.GetBytes($"{revision}"));
        foreach (var old in Directory.GetDirectories(folder, "r*"))
            if (Path.GetFileName(old) != $"r{revision}" && Path.GetFileName(old) != $"r{oldRevision}") Directory.Delete(old, recursive: true);
        return sizes;

        bool IsKept(ContentFile f) => oldFiles.TryGetValue(f.Path, out var old) && old.Revision == Fingerprints.ToRevision(f.Fingerprint)
            && File.Exists(PathOf(oldRevision, f.Path));
    }

    static bool IsEncrypted(string path) => !path.Contains("plain", StringComparison.OrdinalIgnoreCase);

    string PathOf(int revision, string path) => Path.Combine(folder, $"r{revision}", path + (IsEncrypted(path) ? ".enc" : ""));

    (int Revision, Dictionary<string, (int Revision, int Size)> Files) ReadCurrent()
    {
        var current = Path.Combine(folder, "current");
        if (!File.Exists(current) || !int.TryParse(File.ReadAllText(current), out var revision)) return (0, []);
        var list = PathOf(revision, ResourceServerPaths.FileList);
        if (!File.Exists(list)) return (0, []);
        byte[] bytes;
        try { bytes = _cipher.Decrypt(File.ReadAllBytes(list)); }
        catch (System.Security.Cryptography.CryptographicException) { return (0, []); } // the key has changed: everything is packed anew
        var reader = new MessagePackReader(bytes);
        var files = new Dictionary<string, (int, int)>();
        for (var left = reader.ReadMapHeader(); left > 0; left--)
        {
            var path = reader.ReadString()!;
            reader.ReadArrayHeader();
            files[path] = (reader.ReadInt32(), reader.ReadInt32());
        }
        return (revision, files);
    }

    void WriteList(int revision, IReadOnlyCollection<ContentFile> files, Dictionary<string, int> sizes)
    {
        var (list, size) = (Array.Empty<byte>(), -1);
        while (size != list.Length) // the list also tells its own size
        {
            size = list.Length;
            list = _cipher.Encrypt(List(revision, size, files, sizes));
        }
        Files.Write(PathOf(revision, ResourceServerPaths.FileList), list);
    }

    /// <summary>Path -> [revision, size in bytes]. The client keeps the revision of the list's own entry as that of the region.</summary>
    static byte[] List(int revision, int ownSize, IReadOnlyCollection<ContentFile> files, Dictionary<string, int> sizes)
    {
        var bytes = new System.Buffers.ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(bytes);
        writer.WriteMapHeader(files.Count + 1);
        foreach (var (path, fileRevision, size) in files.Select(f => (f.Path, Fingerprints.ToRevision(f.Fingerprint), sizes[f.Path]))
            .Prepend((ResourceServerPaths.FileList, revision, ownSize)))
        {
            writer.Write(path);
            writer.WriteArrayHeader(2);
            writer.Write(fileRevision);
            writer.Write(size);
        }
        writer.Flush();
        return bytes.WrittenSpan.ToArray();
    }
}
