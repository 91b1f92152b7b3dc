using System.Globalization;
using Bench;

// bench [NAME …]     a name may be a part of a row's name
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
ResolverSettingRuntimeInitializer.RegisterResolvers();
var rows = typeof(IBenchRow).Assembly.GetTypes().Where(t => t.IsClass && t.IsAssignableTo(typeof(IBenchRow)))
    .Select(t => (IBenchRow)Activator.CreateInstance(t)!).OrderBy(r => r.Name, StringComparer.Ordinal).ToArray();
var chosen = args.Length == 0 ? rows : [.. rows.Where(r => args.Any(a => r.Name.Contains(a, StringComparison.OrdinalIgnoreCase)))];
if (chosen.Length == 0)
{
    Console.Error.WriteLine($"There is no such row. There are: {string.Join(", ", rows.Select(r => r.Name))}");
    return 2;
}

var missed = 0;
var width = chosen.Max(r => r.Name.Length);
Console.WriteLine($"{"name".PadRight(width)} | {"ours",12} | {"peer",12} | ratio | goal");
foreach (var row in chosen)
{
    var f = row.Measure();
    var (peer, ratio, goal) = f.Peer is { } p ? ($"{p:0.###} {f.Unit}", $"{f.Ratio:0.00}", $"{f.Goal:0.00}") : ("-", "-", $"{f.Goal:0.###} {f.Unit}");
    Console.WriteLine($"{row.Name.PadRight(width)} | {$"{f.Ours:0.###} {f.Unit}",12} | {peer,12} | {ratio,5} | {goal}{(f.IsReached ? "" : "  missed")}");
    if (!f.IsReached) missed++;
}
return missed == 0 ? 0 : 1;
