namespace Vintrel.Extensions;

/// <remarks>
/// What .NET also has by the same name is no extension here: the two differ in how they treat
/// an empty sequence, and the compiler would pick silently.
/// </remarks>
public static class EnumerableExtensions
{
    public static int FirstIndexOf<T>(this IEnumerable<T> self, Predicate<T> match)
    {
        var index = 0;
        foreach (var item in self)
        {
            if (match(item)) return index;
            index++;
        }
        return -1;
    }

    public static string Join<T>(this IEnumerable<T> self, string separator = ",") => string.Join(separator, self);

    /// <summary>Runs <paramref name="action"/> on the pairs, as far as the shorter of the two reaches.</summary>
    public static void ZipExecute<T1, T2>(this IEnumerable<T1> self, IEnumerable<T2> second, Action<T1, T2> action)
    {
        using var a = self.GetEnumerator();
        using var b = second.GetEnumerator();
        while (a.MoveNext() && b.MoveNext()) action(a.Current, b.Current);
    }

    /// <summary>The first element with the greatest key; the default value of an empty sequence.</summary>
    public static T? MaxBy<T, TKey>(IEnumerable<T> self, Func<T, TKey> keySelector, IComparer<TKey>? comparer = null) =>
        Extreme(self, keySelector, comparer, 1);

    /// <summary>The first element with the smallest key; the default value of an empty sequence.</summary>
    public static T? MinBy<T, TKey>(IEnumerable<T> self, Func<T, TKey> keySelector, IComparer<TKey>? comparer = null) =>
        Extreme(self, keySelector, comparer, -1);

    static T? Extreme<T, TKey>(IEnumerable<T> self, Func<T, TKey> keySelector, IComparer<TKey>? comparer, int sign)
    {
        comparer ??= Comparer<TKey>.Default;
        using var items = self.GetEnumerator();
        if (!items.MoveNext()) return default;
        var best = items.Current;
        var bestKey = keySelector(best);
        while (items.MoveNext())
        {
            var key = keySelector(items.Current);
            if (comparer.Compare(key, bestKey) != sign) continue;
            best = items.Current;
            bestKey = key;
        }
        return best;
    }

    public static IEnumerable<T> DistinctBy<T, TKey>(IEnumerable<T> self, Func<T, TKey> keySelector) =>
        Enumerable.DistinctBy(self, keySelector);

    public static IEnumerable<T[]> Chunk<T>(IEnumerable<T> self, int size) => Enumerable.Chunk(self, size);

    /// <summary>The sum as it fits into 32 bits: beyond them it starts from 0 again.</summary>
    public static uint Sum(this IEnumerable<uint> self) => self.Sum(static x => x);

    /// <inheritdoc cref="Sum(IEnumerable{uint})"/>
    public static uint Sum<T>(this IEnumerable<T> self, Func<T, uint> selector)
    {
        var sum = 0u;
        foreach (var item in self) sum = unchecked(sum + selector(item));
        return sum;
    }

    /// <summary>The elements as text for the log.</summary>
    public static string Dump<T>(this IEnumerable<T> self, string prefix = "", Func<T, object?>? selector = null) =>
        $"{prefix}[{string.Join(", ", selector == null ? self.Cast<object?>() : self.Select(selector))}]";
}
