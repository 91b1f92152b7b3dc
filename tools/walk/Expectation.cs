namespace Walking;

/// <summary>What lines of a walk wait for. It comes by itself, or the walk fails with what was missing.</summary>
public static class Expectation
{
    /// <param name="patience">Seconds of game time.</param>
    public static async Task Until(Func<bool> condition, string what, double patience = 30)
    {
        var (end, isMet) = (Time.UnscaledNow + patience, false);
        await Wait.Until(() => (isMet = condition()) || Time.UnscaledNow > end);
        if (!isMet) throw new TimeoutException($"expected {what}");
    }
}
