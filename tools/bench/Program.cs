using System.Diagnostics;
using Bench;

// bench [NAME …]     a name may be a part of a row's name
const string Alone = "--alone"; // a whole name and the table's width follow
ResolverSettingRuntimeInitializer.RegisterResolvers();
var rows = typeof(IBenchRow).Assembly.GetTypes().Where(t => t is { IsClass: true, IsAbstract: false } && t.IsAssignableTo(typeof(IBenchRow)))
    .Select(t => (IBenchRow)Activator.CreateInstance(t)!).OrderBy(r => r.Name, StringComparer.Ordinal).ToArray();

if (args is [PlayedRow.Alone, var stalling, var file])
{
    var frames = ((PlayedRow)rows.Single(r => r.Name == stalling)).PlayAll();
    File.WriteAllLines(file, frames.Select(static frame => frame.ToLine()));
    return 0;
}

if (args is [Alone, var name, var space])
{
    var f = rows.Single(r => r.Name == name).Measure();
    var (peer, ratio, goal) = f.Peer is { } p ? ($"{p:0.###} {f.Unit}", $"{f.Ratio:0.00}", $"{f.Goal:0.00}") : ("-", "-", $"{f.Goal:0.###} {f.Unit}");
    var end = (f.IsReached ? "" : "  missed") + (f.Note == "" ? "" : "  " + f.Note);
    Console.WriteLine($"{name.PadRight(int.Parse(space))} | {$"{f.Ours:0.###} {f.Unit}",12} | {peer,12} | {ratio,5} | {goal}{end}");
    return f.IsReached ? 0 : 1;
}

var chosen = args.Length == 0 ? rows : [.. rows.Where(r => args.Any(a => r.Name.Contains(a, StringComparison.OrdinalIgnoreCase)))];
if (chosen.Length == 0)
{
    Console.Error.WriteLine($"There is no such row. There are: {string.Join(", ", rows.Select(r => r.Name))}");
    return 2;
}

// Each in a process of its own: the game starts once in a process, and no row pays for what another has left behind. They run side by side,
// as long as each has a processor: what counts is how long a thread has worked, and neighbours don't change that much. Those that last longest
// begin.
var width = chosen.Max(r => r.Name.Length);
var begin = Stopwatch.GetTimestamp();
var processors = Math.Max(Environment.ProcessorCount, chosen.Max(static r => r.Processors));
using var room = new SemaphoreSlim(processors);
using var door = new SemaphoreSlim(1); // or two rows could each wait for what the other has
var runs = chosen.OrderByDescending(static r => r.IsLong).ThenByDescending(static r => r.Processors).ToDictionary(static r => r, RunAsync);
Console.WriteLine($"{"name".PadRight(width)} | {"ours",12} | {"peer",12} | ratio | goal");
var doubtful = new List<IBenchRow>();
foreach (var row in chosen)
{
    var (said, isReached, _) = await runs[row];
    Console.Write(said);
    if (!isReached) doubtful.Add(row);
}
// A neighbour may have been the cause.
if (doubtful.Count > 0) Console.WriteLine("\nWhat has missed, once more and alone:");
var missed = new List<string>();
foreach (var row in doubtful)
{
    var (said, isReached, _) = await RunAsync(row);
    Console.Write(said);
    if (!isReached) missed.Add(row.Name);
}
var longest = runs.OrderByDescending(static run => run.Value.Result.Took).Take(3).Select(static run => $"{run.Key.Name} {run.Value.Result.Took:m\\:ss}");
Console.WriteLine($"\n{chosen.Length} rows in {Stopwatch.GetElapsedTime(begin):m\\:ss}. The longest: {string.Join(" · ", longest)}");
if (doubtful.Count > missed.Count) Console.WriteLine($"Reached only alone: {string.Join(" · ", doubtful.Select(static r => r.Name).Except(missed))}");
Console.WriteLine(missed.Count == 0 ? "All reach their goals." : $"{missed.Count} miss their goals: {string.Join(" · ", missed)}");
return missed.Count == 0 ? 0 : 1;

async Task<(string Said, bool IsReached, TimeSpan Took)> RunAsync(IBenchRow row)
{
    await door.WaitAsync();
    for (var i = 0; i < row.Processors; i++) await room.WaitAsync();
    door.Release();
    try
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, [Environment.GetCommandLineArgs()[0], Alone, row.Name, $"{width}"])
        {
            RedirectStandardOutput = true,
        };
        start.Environment["LP_NUM_THREADS"] = "0"; // without a graphics card the thread that is measured draws
        var since = Stopwatch.GetTimestamp();
        using var alone = Process.Start(start)!;
        var said = await alone.StandardOutput.ReadToEndAsync();
        await alone.WaitForExitAsync();
        if (said == "") said = $"{row.Name.PadRight(width)} | has failed\n";
        return (said, alone.ExitCode == 0, Stopwatch.GetElapsedTime(since));
    }
    finally { room.Release(row.Processors); }
}
