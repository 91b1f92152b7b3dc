using Kelm.Shared.Master;

namespace Pack.Master;

/// <summary>Turns the rules of the game, as people write them, into the master binary.</summary>
public sealed class MasterPacker
{
    readonly List<(Place Place, string Text)> _problems = [];
    readonly Dictionary<object, Place> _places = [];
    readonly Dictionary<Type, Dictionary<string, object>> _rowsByKey = [];

    MasterPacker() { }

    /// <summary>Packs every file of a folder and of the folders in it; each is named after its table, whose rows may lie in several folders.</summary>
    /// <exception cref="FormatException">What is wrong, one line a problem, with file and line.</exception>
    public static byte[] Pack(string sourceFolder)
    {
        var packer = new MasterPacker();
        var files = Directory.GetFiles(sourceFolder, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal);
        var tables = files.GroupBy(Path.GetFileNameWithoutExtension).Select(packer.Read).OfType<Array>().ToArray();
        foreach (var row in packer._places.Keys)
            packer.CheckLinks(row);
        return packer._problems.Count == 0 ? MasterBinary.Write(tables)
            : throw new FormatException(string.Join('\n', packer._problems.OrderBy(p => p.Place.File, StringComparer.Ordinal).ThenBy(p => p.Place.Line).Select(p => $"{p.Place}: {p.Text}")));
    }

    void Report(Place place, string problem) => _problems.Add((place, problem));

    Array? Read(IGrouping<string?, string> files)
    {
        if (!MemoryDatabase.GetMetaDatabase().TryGetValue(files.Key!, out var table))
        {
            foreach (var file in files) Report(new(file, 1), $"there is no master table {files.Key}");
            return null;
        }

        _rowsByKey.Add(table.RowType, []);
        var rows = files.SelectMany(file => new MasterRows(table, Report).Read(new MasterText(file, Report).Read())).ToArray();
        var typed = Array.CreateInstance(table.RowType, rows.Length);
        for (var i = 0; i < rows.Length; i++)
        {
            var (place, row) = rows[i];
            typed.SetValue(row, i);
            _places.Add(row, place);
            _rowsByKey[table.RowType].TryAdd(Key(row, table.Indexes[0].Columns), row);
        }

        var store = (IMasterTable)Activator.CreateInstance(table.TableType, typed)!;
        var repeated = new ValidateResult();
        store.ValidateUnique(repeated);
        foreach (var failure in repeated.Failures)
            Report(_places[failure.Row], failure.Message);
        return store.SortRows();
    }

    void CheckLinks(object row)
    {
        foreach (var link in row.GetType().GetCustomAttributes(inherit: false).OfType<LinkAttribute>())
        {
            var key = Key(row, link.Columns);
            if (link.Optional && key == "0")
                continue;
            if (_rowsByKey.GetValueOrDefault(link.Target)?.GetValueOrDefault(key) is not { } target)
                Report(_places[row], $"{link.Name}: {link.Target.Name} has no row {key}");
            else if (row is ITermMaster own && target is ITermMaster other && other.StartAt > own.StartAt)
                Report(_places[row], $"{link.Name}: the row {key} of {link.Target.Name} starts later than this one");
        }
    }

    static string Key(object row, IEnumerable<string> columns) =>
        string.Join(", ", columns.Select(column => row.GetType().GetProperty(column)!.GetValue(row)));
}
