namespace Kelm.Extensions;

public static class EnumerableExtensionsRandom
{
    /// <summary>One element, each as likely as the others; the default value of an empty sequence.</summary>
    public static T? Random<T>(this IEnumerable<T> enumerable) => enumerable switch
    {
        IReadOnlyList<T> { Count: 0 } => default,
        IReadOnlyList<T> list => list[Dice.Next(0, list.Count)],
        _ => enumerable.RandomSort().FirstOrDefault(),
    };

    /// <summary>A new order each time it is walked.</summary>
    public static IEnumerable<T> RandomSort<T>(this IEnumerable<T> enumerable) => enumerable.OrderBy(static _ => Dice.NewId());
}
