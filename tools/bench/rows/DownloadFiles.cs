using MessagePack;
using Vintrel.Revision;

namespace Bench;

/// <summary>A first download of many small files, beside that of a tenth of them: it should take little more than ten times as long.</summary>
sealed class DownloadFiles : IBenchRow
{
    const string List = "list";
    const int Few = 200, Many = 2000, Workers = 8, Turns = 3;

    public string Name => "download 2,000 small files, beside 200";

    public Figure Measure()
    {
        GameLoop.Start();
        Download(Many); // warms up
        return Enumerable.Range(0, Turns).Select(static _ => Compare()).MinBy(static turn => turn.Ratio)!;
    }

    /// <summary>Both sides are worked on for as long, one right after the other, so that they have the same luck.</summary>
    static Figure Compare() => new(Download(Many), Enumerable.Range(0, Many / Few).Average(static _ => Download(Few)), 12, "ms");

    static double Download(int count)
    {
        var folder = Directory.CreateTempSubdirectory("bench").FullName;
        try
        {
            var (server, files) = (Path.Combine(folder, "server"), Enumerable.Range(0, count).Select(static i => $"files/{i}").ToArray());
            Directory.CreateDirectory(Path.Combine(server, "files"));
            foreach (var file in files) File.WriteAllBytes(Path.Combine(server, file), new byte[1000]);
            var list = files.Append(List).ToDictionary(static file => file, static _ => new[] { 1, 1000 });
            Folders.WriteWhole(Path.Combine(server, List + ".enc"), MessagePackSerializer.Serialize(list, MessagePackSerializerOptions.Standard));

            var before = Environment.CpuUsage.TotalTime;
            var manager = new RevisionManager(new(List, usePlainFile: true, localPath: folder + "/here/", serverUrl: $"file://{server}/"));
            Run(manager.UpdateServerRevisionAsync(1));
            var waiting = new Queue<string>(files);
            Run(Wait.All(Enumerable.Range(0, Workers).Select(_ => WorkAsync(manager, waiting)).ToArray()));
            manager.OnBatchDownloadCompleted();
            return (Environment.CpuUsage.TotalTime - before).TotalMilliseconds; // many threads work on it, and the disk has other users
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>Frames that went by while the disk works would count as work too.</summary>
    static void Run(Task task)
    {
        for (; !task.IsCompleted; GameLoop.AwaitWork()) GameLoop.Step(1 / 60f);
        task.GetAwaiter().GetResult();
    }

    static async Task WorkAsync(RevisionManager manager, Queue<string> waiting)
    {
        while (waiting.TryDequeue(out var file)) await manager.DownloadAsync(file, null);
    }
}
