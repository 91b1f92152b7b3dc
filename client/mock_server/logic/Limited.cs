namespace MockServer.Logic;

/// <summary>Counts that stop at their maximum instead of beginning anew.</summary>
static class Limited
{
    public static uint Plus(this uint number, ulong more) => (uint)Math.Min(uint.MaxValue, number + Math.Min(more, uint.MaxValue));
    public static uint Total<T>(this IEnumerable<T> things, Func<T, ulong> count) => things.Aggregate(0u, (sum, thing) => sum.Plus(count(thing)));
    public static uint Times(this uint number, uint times) => (uint)Math.Min(uint.MaxValue, (ulong)number * times);
}
