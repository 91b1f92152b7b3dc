using System.IO.Compression;
using MessagePack;
using Kelm.Core.Downloader;

namespace Pack;

/// <summary>
/// Bundles files into asset packages, zip archives that the game opens one by one. What lies in one folder of the game's
/// paths shares a package; big files have one of their own, so that nobody waits for ten songs to hear one. A package
/// under <c>ondemand/</c> is fetched when something in it is first asked for, the others at each login.
/// </summary>
static class AssetPackages
{
    /// <summary>From this size on, a login asks the player before it fetches.</summary>
    public const int LoginLimit = 1_048_576;

    /// <summary>Paths below this folder are asked for without it.</summary>
    const string Root = "ResourceFiles/";

    public sealed record Asset(ContentFile File, Delivery Delivery);

    public static IReadOnlyCollection<ContentFile> Bundle(IEnumerable<Asset> assets)
    {
        var packages = assets.GroupBy(NameOf).OrderBy(g => g.Key, StringComparer.Ordinal)
            .Select(g => (g.Key, Files: g.Select(a => a.File).ToArray())).ToArray();
        return [ContentFile.Of(ResourceServerPaths.PackageList, List(packages)), .. packages.Select(p => new ContentFile(
            ResourceServerPaths.AssetPackages + p.Key,
            Fingerprints.Of([Fingerprints.Tool, .. p.Files.SelectMany(f => new[] { f.Path, f.Fingerprint })]),
            () => Zip(p.Files)))];
    }

    static string NameOf(Asset asset)
    {
        var path = asset.Delivery == Delivery.PackagesOneByOne ? Path.ChangeExtension(asset.File.Path, null) : Path.GetDirectoryName(asset.File.Path)!;
        return (asset.Delivery == Delivery.PackagesAtLogin ? "" : "ondemand/") + path.Replace('\\', '/').Replace('/', '_').ToLowerInvariant();
    }

    /// <summary>The list of all packages: name -> [assets in it, packages it needs]. What tells of a picture's sprites
    /// belongs to the picture and is not listed.</summary>
    static byte[] List((string Name, ContentFile[] Files)[] packages)
    {
        var bytes = new System.Buffers.ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(bytes);
        writer.WriteMapHeader(packages.Length);
        foreach (var (name, files) in packages)
        {
            var listed = files.Where(f => !f.Path.EndsWith(".sprites")).ToArray();
            writer.Write(name);
            writer.WriteArrayHeader(2);
            writer.WriteArrayHeader(listed.Length);
            foreach (var file in listed) writer.Write(Root + file.Path);
            writer.WriteArrayHeader(0);
        }
        writer.Flush();
        return bytes.WrittenSpan.ToArray();
    }

    static byte[] Zip(ContentFile[] files)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
            foreach (var file in files)
            {
                var isText = Path.GetExtension(file.Path) is ".xml" or ".txt" or ".json" or ".sprites" or ".skeleton";
                var entry = zip.CreateEntry(ResourceServerPaths.AssetPackages + Root + file.Path,
                    isText ? CompressionLevel.Optimal : CompressionLevel.NoCompression);
                using var stream = entry.Open();
                stream.Write(file.Make());
            }
        return bytes.ToArray();
    }
}
