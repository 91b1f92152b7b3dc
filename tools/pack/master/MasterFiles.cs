using System.Text.RegularExpressions;

namespace Pack.Master;

/// <summary>
/// Finds the rows that name a picture, a sound or a story which nobody has made: at run time a stand-in would be seen, or nothing be heard.
/// Which folder a column's names stand for, and what comes before and behind them, only the code knows: so any file will do that ends like them.
/// </summary>
sealed partial class MasterFiles(IEnumerable<string> files)
{
    readonly HashSet<string> _ends = [.. files.Select(static file => Path.ChangeExtension(file, null)).SelectMany(static name =>
        name.Index().Where(static at => at.Item is '/' or '_').Select(at => name[(at.Index + 1)..]).Append(name))];

    [GeneratedRegex("(Paths?(Normal|Hard|Extra)?|ResourceName|ResourceId|Resources|IconName|BgmName|FileName(ForSkip)?|PrefabName|BackgroundSetting)$")]
    private static partial Regex Column { get; }

    public void Check(IEnumerable<object> rows, Action<object, string> problem)
    {
        foreach (var row in rows)
            foreach (var column in row.GetType().GetProperties().Where(static column => Column.IsMatch(column.Name)))
                foreach (var name in column.GetValue(row) is string[] many ? many : [column.GetValue(row) as string ?? ""])
                    if (name is not ("" or "0") && !name.Contains('{') && !_ends.Contains(Path.ChangeExtension(name, null)))
                        problem(row, $"{column.Name}: there is no file {name}");
    }
}
