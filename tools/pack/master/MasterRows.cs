using System.Globalization;
using Kelm.Shared.Master;

namespace Pack.Master;

/// <summary>Makes rows of one table out of their texts.</summary>
sealed class MasterRows(MetaTable table, Action<Place, string> problem)
{
    const string UpTo = "..";

    readonly IReadOnlyList<string> _key = table.Indexes[0].Columns;

    public IEnumerable<(Place Place, object Row)> Read(IEnumerable<MasterText.Row> texts)
    {
        object?[]? before = null;
        foreach (var (place, texts1) in texts)
        {
            foreach (var unknown in texts1.Keys.Except(table.Columns.Select(column => column.Name)))
                problem(place, $"{table.TableName} has no column {unknown}");
            foreach (var missing in _key.Except(texts1.Keys))
                problem(place, $"the row has no {missing}");

            var growing = _key.FirstOrDefault(column => texts1.GetValueOrDefault(column)?.StartsWith(UpTo) == true);
            var values = table.Columns.Select(column => Parse(column, texts1.GetValueOrDefault(column.Name), place)).ToArray();
            if (growing is not null && before is not null)
                foreach (var between in Between(before, values, PositionOf(growing), place))
                    yield return (place, Make(between));
            else if (growing is not null)
                problem(place, $"{UpTo} needs a row before it");
            yield return (place, Make(values));
            before = values;
        }
    }

    object Make(object?[] values) => Activator.CreateInstance(table.RowType, values)!;

    int PositionOf(string column) => table.Columns.Select(c => c.Name).ToList().IndexOf(column);

    /// <summary>The rows that lie between two: the key counts up, and every number grows evenly.</summary>
    IEnumerable<object?[]> Between(object?[] from, object?[] to, int counter, Place place)
    {
        var (first, last) = (Convert.ToInt64(from[counter]), Convert.ToInt64(to[counter]));
        if (last <= first)
            problem(place, $"{UpTo}{last} doesn't lie above {first}");
        for (var at = first + 1; at < last; at++)
        {
            var part = (double)(at - first) / (last - first);
            yield return [.. to.Select((end, i) => end is uint or int or ulong or float && !Equals(end, from[i])
                ? Convert.ChangeType(i == counter ? at : Grown(Convert.ToDouble(from[i]), Convert.ToDouble(end), part, end is float), end.GetType())
                : end)];
        }

        static double Grown(double from, double to, double part, bool exact) =>
            exact ? from + (to - from) * part : Math.Round(from + (to - from) * part);
    }

    object? Parse(MetaColumn column, string? text, Place place)
    {
        var type = column.Type;
        if (type.IsArray)
        {
            var element = type.GetElementType()!;
            var items = string.IsNullOrEmpty(text) ? [] : text.Split(',');
            var array = Array.CreateInstance(element, items.Length);
            for (var i = 0; i < items.Length; i++)
                array.SetValue(Parse(new(column.Name, element), items[i].Trim(), place), i);
            return array;
        }
        if (type == typeof(string))
            return Unescape(text ?? "");
        if (string.IsNullOrEmpty(text))
            return Activator.CreateInstance(type);

        if (text.StartsWith(UpTo) && _key.Contains(column.Name))
            text = text[UpTo.Length..];
        try
        {
            return type == typeof(DateTime) ? DateTime.Parse(text, CultureInfo.InvariantCulture)
                : !type.IsEnum ? Convert.ChangeType(text, type, CultureInfo.InvariantCulture)
                : int.TryParse(text, out var number) ? Enum.ToObject(type, number) : Enum.Parse(type, text);
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentException)
        {
            problem(place, $"{column.Name}: {text} is no {type.Name}");
            return Activator.CreateInstance(type);
        }
    }

    static string Unescape(string text) => text.Replace("\\\\", "\0").Replace("\\n", "\n").Replace("\\|", "|").Replace('\0', '\\');
}
