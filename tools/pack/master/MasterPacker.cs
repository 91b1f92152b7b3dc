using Kelm.Shared.Master;

namespace Pack.Master;

/// <summary>Turns the rules of the game, as people write them, into the master binary.</summary>
public sealed class MasterPacker
{
    readonly List<(Place Place, string Text)> _problems = [];
    readonly Dictionary<object, Place> _places = [];

    MasterPacker() { }

    /// <summary>Packs every file of a folder and of the folders in it; each is named after its table, whose rows may lie in several folders.</summary>
    /// <param name="assets">The files that rows may name; without them nobody looks.</param>
    /// <exception cref="FormatException">What is wrong, one line a problem, with file and line.</exception>
    public static byte[] Pack(string sourceFolder, IEnumerable<string>? assets = null)
    {
        var packer = new MasterPacker();
        var files = Directory.GetFiles(sourceFolder, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal);
        var tables = files.GroupBy(Path.GetFileNameWithoutExtension).Select(packer.Read).OfType<Array>().ToArray();
        new MasterLinks(packer._places.Keys.GroupBy(static row => row.GetType()).ToDictionary(static table => table.Key, static table => table.ToArray()),
            Report).Check();
        if (assets != null) new MasterFiles(assets).Check(packer._places.Keys, Report);
        return packer._problems.Count == 0 ? MasterBinary.Write(tables)
            : throw new FormatException(
                string.Join('\n', packer._problems.OrderBy(p => p.Place.File, StringComparer.Ordinal)
                    .ThenBy(p => p.Place.Line).Select(p => $"{p.Place}: {p.Text}")));

        void Report(object row, string problem) => packer.Report(packer._places[row], problem);
    }

    void Report(Place place, string problem) => _problems.Add((place, problem));

    Array? Read(IGrouping<string?, string> files)
    {
        if (!MemoryDatabase.GetMetaDatabase().TryGetValue(files.Key!, out var table))
        {
            foreach (var file in files) Report(new(file, 1), $"there is no master table {files.Key}");
            return null;
        }

        var rows = files.SelectMany(file => new MasterRows(table, Report).Read(new MasterText(file, Report).Read())).ToArray();
        var typed = Array.CreateInstance(table.RowType, rows.Length);
        for (var i = 0; i < rows.Length; i++)
        {
            var (place, row) = rows[i];
            typed.SetValue(row, i);
            _places.Add(row, place);
        }

        var store = (IMasterTable)Activator.CreateInstance(table.TableType, typed)!;
        var repeated = new ValidateResult();
        store.ValidateUnique(repeated);
        foreach (var failure in repeated.Failures)
            Report(_places[failure.Row], failure.Message);
        return store.SortRows();
    }
}
