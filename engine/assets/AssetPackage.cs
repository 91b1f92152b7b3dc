using System.IO.Compression;

namespace Engine;

/// <summary>A zip archive of assets, opened from a file or from bytes.</summary>
public sealed class AssetPackage : AssetStore
{
    static readonly HashSet<AssetPackage> s_open = [];

    /// <summary>No byte of the compression stands for more.</summary>
    const long MostFromByte = 1032;

    readonly Dictionary<string, ZipArchiveEntry> _entries;
    readonly ZipArchive _zip;
    int _loads;

    AssetPackage(ZipArchive zip)
    {
        _zip = zip;
        _entries = zip.Entries.ToDictionary(e => e.FullName);
        s_open.Add(this);
    }

    /// <summary>Paths of all files in the package.</summary>
    public IReadOnlyCollection<string> Files => _entries.Keys;

    /// <summary>Something in it was not as it was packed.</summary>
    public bool IsDamaged { get; private set; }

    /// <summary>None, with a line in the log, when this is no package.</summary>
    public static AssetPackage? Open(string path) => Open(() => File.OpenRead(path), path);
    public static AssetPackage? Open(byte[] bytes) => Open(() => new MemoryStream(bytes), $"A package of {bytes.Length} bytes");

    public override byte[]? Read(string file)
    {
        lock (_zip) // big files are read on other threads
        {
            if (!_entries.TryGetValue(file, out var entry)) return null;
            try
            {
                if (entry.Length > entry.CompressedLength * MostFromByte)
                    throw new InvalidDataException($"{entry.CompressedLength} bytes can't hold {entry.Length}.");
                var bytes = new byte[entry.Length];
                using var stream = entry.Open();
                stream.ReadExactly(bytes);
                return Checksum.Of(bytes) == entry.Crc32 ? bytes : throw new InvalidDataException("Its checksum is another.");
            }
            catch (Exception e) when (e is InvalidDataException or EndOfStreamException)
            {
                IsDamaged = true;
                throw;
            }
        }
    }

    public override async Task<EngineObject?> LoadAsync(string path, Type type)
    {
        _loads++;
        try { return await base.LoadAsync(path, type); }
        finally
        {
            if (--_loads == 0 && !s_open.Contains(this)) Unload();
        }
    }

    /// <summary>
    /// Closes the package as soon as the loads that have begun are done. What was taken from it lives on, unless it is to go too.
    /// </summary>
    public void Unload(bool withTaken = false)
    {
        Forget(withTaken);
        s_open.Remove(this);
        if (_loads > 0) return;
        lock (_zip)
        {
            _entries.Clear();
            _zip.Dispose();
        }
    }

    /// <summary>Closes every package that is open.</summary>
    public static void UnloadAll(bool withTaken = false)
    {
        foreach (var package in s_open.ToArray()) package.Unload(withTaken);
    }

    internal static IEnumerable<Texture> AllUnseen => s_open.SelectMany(static package => package.Unseen);

    internal static IEnumerable<SceneObject> AllTemplates => s_open.SelectMany(static package => package.Templates);

    internal static void ReleaseAllUnused()
    {
        foreach (var package in s_open) package.ReleaseUnused();
    }

    static AssetPackage? Open(Func<Stream> open, string name)
    {
        Stream? stream = null;
        try { return new(new ZipArchive(stream = open())); }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            stream?.Dispose();
            Log.Error($"{name} cannot be opened: {e.Message}");
            return null;
        }
    }
}
