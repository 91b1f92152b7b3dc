namespace Kelm.Shared.Master;

/// <summary>The rows of a table in the order of one key, and every way to look them up by it.</summary>
public sealed class MasterIndex<TRow, TKey>(TRow[] rows, Func<TRow, TKey> keyOf, string columns, bool isSorted)
    where TRow : class where TKey : notnull
{
    /// <summary>Single texts stand in ordinal order, pairs of texts in that of the invariant culture.</summary>
    public static readonly IComparer<TKey> Order =
        typeof(TKey) == typeof(string) ? (IComparer<TKey>)StringComparer.Ordinal
        : typeof(TKey) == typeof((string, string)) ? (IComparer<TKey>)(object)TextPairOrder.Instance
        : Comparer<TKey>.Default;

    // Made on first use: most indexes are never asked for, and the load is quicker without them. Two threads may both make one,
    // which does no harm.
    TRow[]? _sorted = isSorted ? rows : null;
    Dictionary<TKey, TRow>? _byKey;

    public Func<TRow, TKey> KeyOf => keyOf;
    TRow[] Sorted => _sorted ??= [.. rows.OrderBy(keyOf, Order)];

    public RangeView<TRow> All => new(Sorted, 0, rows.Length - 1);

    public TRow? FindOrDefault(TKey key) => (_byKey ?? IndexByKey()).TryGetValue(key, out var row) ? row : null;

    public TRow Find(TKey key) => FindOrDefault(key)
        ?? throw new KeyNotFoundException($"DataType: {typeof(TRow).FullName}, Key: {key}");

    /// <summary>The row with the key, or else its neighbour on the chosen side.</summary>
    public TRow? FindClosest(TKey key, bool selectLower)
    {
        var position = PositionOfClosest(key, selectLower);
        return position < 0 || position >= rows.Length ? null : Sorted[position];
    }

    public RangeView<TRow> FindRange(TKey min, TKey max, bool ascending) =>
        new(Sorted, CountBelow(min, orEqual: false), CountBelow(max, orEqual: true) - 1, ascending);

    public RangeView<TRow> FindAll(TKey key) => FindRange(key, key, ascending: true);

    /// <summary>All rows that share the key, or else the key of the neighbour on the chosen side.</summary>
    public RangeView<TRow> FindAllClosest(TKey key, bool selectLower) =>
        FindClosest(key, selectLower) is { } row ? FindAll(keyOf(row)) : default;

    public void ValidateUnique(ValidateResult result)
    {
        var seen = new HashSet<TKey>();
        foreach (var row in Sorted)
        {
            var key = keyOf(row);
            if (!seen.Add(key))
                result.Add(typeof(TRow), row, $"Unique failed: {columns}, value = {key}");
        }
    }

    Dictionary<TKey, TRow> IndexByKey()
    {
        var byKey = new Dictionary<TKey, TRow>(rows.Length);
        foreach (var row in rows)
            byKey.TryAdd(keyOf(row), row);
        return _byKey = byKey;
    }

    int PositionOfClosest(TKey key, bool selectLower)
    {
        var below = CountBelow(key, orEqual: false);
        return !selectLower || (below < rows.Length && Order.Compare(keyOf(Sorted[below]), key) == 0) ? below : below - 1;
    }

    int CountBelow(TKey key, bool orEqual)
    {
        var sorted = Sorted;
        var (low, high) = (0, sorted.Length);
        while (low < high)
        {
            var middle = (int)((uint)(low + high) / 2);
            var compared = Order.Compare(keyOf(sorted[middle]), key);
            if (compared < 0 || (orEqual && compared == 0))
                low = middle + 1;
            else
                high = middle;
        }
        return low;
    }
}

sealed class TextPairOrder : IComparer<(string, string)>
{
    public static readonly TextPairOrder Instance = new();

    public int Compare((string, string) x, (string, string) y) =>
        StringComparer.InvariantCulture.Compare(x.Item1, y.Item1) is not 0 and var first
            ? first : StringComparer.InvariantCulture.Compare(x.Item2, y.Item2);
}
