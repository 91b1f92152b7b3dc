using MockServer.Database;

namespace MockServer.Logic;

static class KnownRows
{
    static readonly HashSet<(Type, object)> s_reported = [];

    /// <summary>
    /// The rows that the rules still know. The others stay stored, and the player gets in all the same: they may come back with
    /// the next master data.
    /// </summary>
    public static IEnumerable<TData> Known<TData, TKey>(this IMockDatabaseIO<TData, TKey> table, Func<TData, bool> isKnown)
        where TData : class, IMockDatabaseData<TKey> where TKey : notnull
    {
        foreach (var row in table.All().ToArray())
            if (isKnown(row)) yield return row;
            else if (s_reported.Add((typeof(TData), row.PrimaryKey)))
                Log.Warning($"{typeof(TData).Name} {row.PrimaryKey} is left out: the master data doesn't know it.");
    }

    public static T[] Known<TData, TKey, T>(this IMockDatabaseIO<TData, TKey> table, Func<TData, bool> isKnown, Func<TData, T> convert)
        where TData : class, IMockDatabaseData<TKey> where TKey : notnull => [.. table.Known(isKnown).Select(convert)];
}
