using System.Text.RegularExpressions;

namespace Pack.Master;

/// <summary>A place in a file that people write, for messages that lead there.</summary>
readonly record struct Place(string File, int Line)
{
    public override string ToString() => $"{File}:{Line}";
}

/// <summary>
/// The rows of a master table as people write them:
/// <code>
/// # A comment stands on a line of its own.
/// * StartAt: 2000/01/01            Holds for all rows below that don't say otherwise.
///
/// Id: 1                            One row. What it doesn't name stays empty, 0 or false.
/// Name: カガリ
/// CardIds: 101, 102
///
/// Level | NeedExp | Hp             Many rows, up to the next empty line. The first line names the columns.
/// 1     | 0       | 100
/// ..10  | ..900   | ..280          All levels up to 10, with numbers that grow evenly from the row before.
/// </code>
/// In texts \n is a new line, \| a bar and \\ a backslash.
/// </summary>
sealed partial class MasterText(string file, Action<Place, string> problem)
{
    public sealed record Row(Place Place, Dictionary<string, string> Values);

    readonly Dictionary<string, string> _shared = [];

    public IEnumerable<Row> Read()
    {
        var paragraph = new List<(Place Place, string Text)>();
        var line = 0;
        foreach (var text in File.ReadLines(file).Select(text => text.Trim()).Append(""))
        {
            var place = new Place(file, ++line);
            if (text.StartsWith('#'))
                continue;
            if (text != "" && text[0] != '*')
            {
                paragraph.Add((place, text));
                continue;
            }
            foreach (var row in RowsOf(paragraph))
                yield return row;
            paragraph.Clear();
            if (text != "")
                Set(_shared, place, text[1..].Trim());
        }
    }

    IEnumerable<Row> RowsOf(List<(Place Place, string Text)> paragraph)
    {
        if (paragraph.Count == 0)
            yield break;
        if (Field().IsMatch(paragraph[0].Text))
        {
            var values = new Dictionary<string, string>();
            foreach (var (place, text) in paragraph)
                Set(values, place, text);
            yield return new(paragraph[0].Place, OverShared(values));
            yield break;
        }

        var columns = Cells(paragraph[0].Text);
        foreach (var (place, text) in paragraph.Skip(1))
        {
            var cells = Cells(text);
            if (cells.Length > columns.Length)
                problem(place, $"{cells.Length} values for {columns.Length} columns");
            else
                yield return new(place,
                    OverShared(columns.Select((column, i) => (column, i)).ToDictionary(c => c.column, c => cells.ElementAtOrDefault(c.i) ?? "")));
        }
    }

    void Set(Dictionary<string, string> values, Place place, string text)
    {
        if (Field().Match(text) is { Success: true } field)
            values[field.Groups[1].Value] = field.Groups[2].Value;
        else
            problem(place, "expected \"Column: value\"");
    }

    Dictionary<string, string> OverShared(Dictionary<string, string> own)
    {
        foreach (var (column, value) in _shared)
            if (own.GetValueOrDefault(column, "") == "")
                own[column] = value;
        return own;
    }

    // A bar at the end of the line closes the last cell; it doesn't begin another.
    static string[] Cells(string line) => [.. Bar().Split(line.EndsWith('|') && !line.EndsWith("\\|") ? line[..^1] : line).Select(cell => cell.Trim())];

    [GeneratedRegex(@"^(\w+):\s*(.*)$")]
    private static partial Regex Field();

    [GeneratedRegex(@"(?<!\\)\|")]
    private static partial Regex Bar();
}
