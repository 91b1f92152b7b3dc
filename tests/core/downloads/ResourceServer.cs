using System.IO.Compression;
using System.Text;
using Kelm.Core.Downloader;
using Loopback;
using MessagePack;
using Vintrel;
using Vintrel.AssetManagement;

namespace Tests.Downloads;

/// <summary>What the resource server serves, in a folder of its own: read from there, or over HTTP.</summary>
sealed class ResourceServer : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("server #1 100% 日本").FullName;
    readonly WebHost? _host;

    public ResourceServer(bool isHttp)
    {
        if (isHttp) _host = new(AnswerAsync);
    }

    public string Url => _host?.Url ?? "file://" + _folder;

    /// <summary>Paths that were asked for over HTTP, below the revision's folder.</summary>
    public List<string> Requests { get; } = [];

    /// <summary>Changes what goes over the wire.</summary>
    public Func<string, Reply, Reply> Wire { get; set; } = static (_, reply) => reply;

    public void Dispose()
    {
        _host?.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>A revision of a region: its files with the revision that each has had since its last change.</summary>
    public void Publish(string region, string key, int revision, params (string Path, int Revision, byte[] Bytes)[] files)
    {
        var cipher = new CryptoManager(key);
        var list = files.ToDictionary(static file => file.Path, file => new[] { file.Revision, Write(file.Path, file.Bytes) });
        list[ResourceServerPaths.FileList] = [revision, 0];
        Write(ResourceServerPaths.FileList, MessagePackSerializer.Serialize(list, MessagePackSerializerOptions.Standard));

        int Write(string path, byte[] bytes)
        {
            var isPlain = path.Contains("plain", StringComparison.OrdinalIgnoreCase);
            if (!isPlain) bytes = cipher.Encrypt(bytes);
            Folders.WriteWhole(Path.Combine(_folder, region, $"r{revision}", path + (isPlain ? "" : ".enc")), bytes);
            return bytes.Length;
        }
    }

    /// <summary>The list of all packages and the packages themselves, each with texts named as they are asked for.</summary>
    public static (string Path, int Revision, byte[] Bytes)[] Packages(
        params (string Name, int Revision, string[] Needs, (string Path, string Text)[] Texts)[] packages)
    {
        var list = packages.ToDictionary(p => p.Name,
            p => new AssetBundleData { Assets = [.. p.Texts.Select(t => $"ResourceFiles/{t.Path}.txt")], Dependencies = p.Needs });
        return [(ResourceServerPaths.PackageList, packages.Max(p => p.Revision), MessagePackSerializer.Serialize(list)),
            .. packages.Select(p => (ResourceServerPaths.AssetPackages + p.Name, p.Revision, Zip(p.Texts)))];
    }

    static byte[] Zip((string Path, string Text)[] texts)
    {
        var bytes = new MemoryStream();
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
            foreach (var (path, text) in texts)
            {
                using var stream = zip.CreateEntry($"{ResourceServerPaths.AssetPackages}ResourceFiles/{path}.txt").Open();
                stream.Write(Encoding.UTF8.GetBytes(text));
            }
        return bytes.ToArray();
    }

    Task<Reply> AnswerAsync(Call call)
    {
        Requests.Add(call.Path[(call.Path.IndexOf("/r", StringComparison.Ordinal) + 1)..]);
        var file = Path.Combine(_folder, call.Path);
        return Task.FromResult(Wire(call.Path, File.Exists(file) ? new(200, File.ReadAllBytes(file)) : new(404, [])));
    }
}
