/*
 * Gives the packer tests a throwaway content folder, packs it and reads the result back through
 * the same keys and paths as the client. Write and Pack return the instance, so a test can chain
 * them, change a file later and pack again into the same Built folder. The reading methods look up
 * the current revision at each call, so they see only the latest pack; whatever is to be compared
 * with an earlier one must be fetched before packing again.
 */
using System.IO.Compression;
using Kelm.Core.Downloader;
using Kelm.Core.Property;
using MessagePack;
using Pack;
using Vintrel;

namespace Tests;

/// <summary>A small content folder of its own, and what the resource server would serve of it, read as the client reads it.</summary>
sealed class PackedContent : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("pack").FullName;

    public string Built => Path.Combine(_folder, "built");

    public PackedContent()
    {
        // Tests count on this piece: it is where their tick.wav comes from, without a file of that
        // name being written.
        Write("sound/scores/all.txt", "instrument drum noise env .001 .1 0 .1\n\npiece tick\nonce\npeak -6\npart d drum\nd: x\n");
        Write("master/CommonValueMaster.txt", "Id | Value\n40001 | tick\n");
    }

    public PackedContent Write(string path, string text)
    {
        var file = Path.Combine(_folder, "content", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return this;
    }

    public PackedContent Pack()
    {
        new Packer(Path.Combine(_folder, "content"), Built, _ => { }).Pack();
        return this;
    }

    public int Current(string region) => int.Parse(File.ReadAllText(Path.Combine(Built, "server", region, "current")));

    /// <summary>
    /// Each path maps to its revision at index 0 and its size in bytes as stored at index 1.
    /// </summary>
    public Dictionary<string, int[]> Files(string region, string key) =>
        Read<Dictionary<string, int[]>>(region, key, ResourceServerPaths.FileList);

    public Dictionary<string, string[][]> Packages() =>
        Read<Dictionary<string, string[][]>>(ResourceServerPaths.AssetPackageRegion, BuildSettings.AssetPackageKey, ResourceServerPaths.PackageList);

    /// <summary>
    /// Two layers come off: the package is decrypted as a whole, then the entry is taken from the
    /// zip inside. The same prefix stands before the package's path and before the entry's name.
    /// </summary>
    public byte[] Asset(string package, string name)
    {
        using var zip =
            new ZipArchive(new MemoryStream(
                Bytes(ResourceServerPaths.AssetPackageRegion, BuildSettings.AssetPackageKey, ResourceServerPaths.AssetPackages + package)));
        using var stream = zip.GetEntry(ResourceServerPaths.AssetPackages + name)!.Open();
        var bytes = new MemoryStream();
        stream.CopyTo(bytes);
        return bytes.ToArray();
    }

    /// <summary>
    /// A path with "plain" anywhere in it, in any case, is stored without encryption and without
    /// the .enc ending. Read such files directly, since Bytes always decrypts.
    /// </summary>
    public string FileOf(string region, string path) =>
        Path.Combine(Built, "server", region, $"r{Current(region)}", path + (path.Contains("plain", StringComparison.OrdinalIgnoreCase) ? "" : ".enc"));

    public byte[] Bytes(string region, string key, string path) => new CryptoManager(key).Decrypt(File.ReadAllBytes(FileOf(region, path)));

    T Read<T>(string region, string key, string path) => MessagePackSerializer.Deserialize<T>(Bytes(region, key, path), MessagePackSerializerOptions.Standard);

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
