/*
 * Turns the column texts of one table into typed row objects, and fills in the rows that a ".."
 * leaves out. Read parses each text into an array of values in column order, has Between work out
 * the skipped rows from the array before it, and passes each array to the row's constructor
 * through Make. Bad input goes to the problem callback and a default value takes its place, so
 * that one run can report many mistakes.
 */
using System.Globalization;
using Kelm.Shared.Master;

namespace Pack.Master;

/// <summary>Makes rows of one table out of their texts.</summary>
sealed class MasterRows(MetaTable table, Action<Place, string> problem)
{
    const string UpTo = "..";

    readonly IReadOnlyList<string> _key = table.Indexes[0].Columns;

    /// <summary>
    /// Runs lazily: problems are reported only as the result is enumerated. The row before is
    /// forgotten between calls, so ".." can't continue from another call's rows.
    /// </summary>
    public IEnumerable<(Place Place, object Row)> Read(IEnumerable<MasterText.Row> texts)
    {
        object?[]? before = null;
        var known = table.Columns.Select(column => column.Name).ToList();
        foreach (var (place, text) in texts)
        {
            foreach (var unknown in text.Keys.Except(known).ToArray())
            {
                problem(place, $"{table.TableName} has no column {unknown}");
                // Counts as known from here on, so that a misspelt column is reported once and not
                // for each row.
                known.Add(unknown);
            }
            foreach (var missing in _key.Where(column => text.GetValueOrDefault(column, "") == ""))
                problem(place, $"the row has no {missing}");

            // In columns that aren't primitive, such as strings, a leading ".." doesn't make the
            // value grow.
            var grows = table.Columns.Select(column => column.Type.IsPrimitive && text.GetValueOrDefault(column.Name, "").StartsWith(UpTo)).ToArray();
            var values = table.Columns.Select(column => Parse(column, text.GetValueOrDefault(column.Name, ""), place)).ToArray();
            if (grows.Contains(true))
                foreach (var between in Between(before, values, grows, place))
                    yield return (place, Make(between));
            yield return (place, Make(values));
            before = values;
        }
    }

    /// <summary>
    /// The constructor must take its parameters in the order of table.Columns.
    /// </summary>
    object Make(object?[] values) => Activator.CreateInstance(table.RowType, values)!;

    /// <summary>The rows that lie between two: the key counts up, and the numbers that grow do so evenly.</summary>
    IEnumerable<object?[]> Between(object?[]? from, object?[] to, bool[] grows, Place place)
    {
        // The first growing column that belongs to the key does the counting; -1 when there is
        // none.
        var counter = Enumerable.Range(0, grows.Length).FirstOrDefault(i => grows[i] && _key.Contains(table.Columns[i].Name), -1);
        if (from is null || counter < 0 || Convert.ToInt64(from[counter]) >= Convert.ToInt64(to[counter]))
        {
            problem(place, $"{UpTo} needs a row before it with a lower {_key[^1]}");
            yield break;
        }

        var (first, last) = (Convert.ToInt64(from[counter]), Convert.ToInt64(to[counter]));
        // Both ends are left out, as Read yields them itself. From 1 to 10 this makes 2 to 9; at 2
        // the part is 1/9, so an Hp from 100 to 280 becomes 120. Columns that don't grow copy the
        // later row.
        for (var at = first + 1; at < last; at++)
        {
            var part = (double)(at - first) / (last - first);
            yield return [.. to.Select((end, i) => grows[i] ? Grown(from[i]!, end!, part) : end)];
        }

        static object Grown(object from, object to, double part)
        {
            var value = Convert.ToDouble(from) + (Convert.ToDouble(to) - Convert.ToDouble(from)) * part;
            // A float keeps its fraction; other numbers are rounded, halves to the even neighbour,
            // so 2.5 gives 2.
            return Convert.ChangeType(to is float ? value : Math.Round(value), to.GetType());
        }
    }

    object? Parse(MetaColumn column, string text, Place place)
    {
        var type = column.Type;
        if (type.IsArray)
        {
            var element = type.GetElementType()!;
            // Split would turn an empty text into one empty item, hence the separate case for an
            // empty array.
            var items = text == "" ? [] : text.Split(',');
            var array = Array.CreateInstance(element, items.Length);
            for (var i = 0; i < items.Length; i++)
                array.SetValue(Parse(new(column.Name, element), items[i].Trim(), place), i);
            return array;
        }
        if (type == typeof(string))
            return Unescape(text);
        if (text == "")
            return Activator.CreateInstance(type);

        if (text.StartsWith(UpTo))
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

    /// <summary>
    /// Double backslashes are set aside as \0 first; otherwise the second one in \\n would be read
    /// with the n as a new line.
    /// </summary>
    static string Unescape(string text) => text.Replace("\\\\", "\0").Replace("\\n", "\n").Replace("\\|", "|").Replace('\0', '\\');
}
