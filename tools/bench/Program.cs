using System.Diagnostics;
using Bench;

// bench [NAME …]     a name may be a part of a row's name
const string Alone = "--alone"; // a whole name and the table's width follow
ResolverSettingRuntimeInitializer.RegisterResolvers();
var rows = typeof(IBenchRow).Assembly.GetTypes().Where(t => t.IsClass && t.IsAssignableTo(typeof(IBenchRow)))
    .Select(t => (IBenchRow)Activator.CreateInstance(t)!).OrderBy(r => r.Name, StringComparer.Ordinal).ToArray();
var chosen = args.Length == 0 ? rows : [.. rows.Where(r => args.Any(a => r.Name.Contains(a, StringComparison.OrdinalIgnoreCase)))];
if (chosen.Length == 0 && args[0] != Alone)
{
    Console.Error.WriteLine($"There is no such row. There are: {string.Join(", ", rows.Select(r => r.Name))}");
    return 2;
}

if (args is [Alone, var name, var space])
{
    var row = rows.Single(r => r.Name == name);
    var f = row.Measure();
    var (peer, ratio, goal) = f.Peer is { } p ? ($"{p:0.###} {f.Unit}", $"{f.Ratio:0.00}", $"{f.Goal:0.00}") : ("-", "-", $"{f.Goal:0.###} {f.Unit}");
    Console.WriteLine($"{name.PadRight(int.Parse(space))} | {$"{f.Ours:0.###} {f.Unit}",12} | {peer,12} | {ratio,5} | {goal}{(f.IsReached ? "" : "  missed")}");
    return f.IsReached ? 0 : 1;
}

// Each in a process of its own: the game starts once in a process, and no row pays for what another has left behind.
var missed = 0;
var width = chosen.Max(r => r.Name.Length);
Console.WriteLine($"{"name".PadRight(width)} | {"ours",12} | {"peer",12} | ratio | goal");
foreach (var row in chosen)
{
    using var alone = Process.Start(Environment.ProcessPath!, [Environment.GetCommandLineArgs()[0], Alone, row.Name, $"{width}"]);
    alone.WaitForExit();
    if (alone.ExitCode != 0) missed++;
}
return missed == 0 ? 0 : 1;
