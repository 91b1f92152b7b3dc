using System.Diagnostics;

namespace Bench;

/// <summary>
/// Our figure beside that of a peer, and how many times the peer's it may be, or must be when <paramref name="IsAtLeast"/>.
/// Without a peer, <paramref name="Goal"/> is the limit itself.
/// </summary>
public sealed record Figure(double Ours, double? Peer, double Goal, string Unit, bool IsAtLeast = false)
{
    public double Ratio => Peer is { } peer ? Ours / peer : double.NaN;
    double Judged => Peer == null ? Ours : Ratio;
    public bool IsReached => IsAtLeast ? Judged >= Goal : Judged <= Goal;

    /// <summary>
    /// Milliseconds of the quickest of many calls on each side, taken by turns. Everything runs on this
    /// thread: drawing can't leave it, which rules out the usual measuring libraries.
    /// </summary>
    public static Figure Times(Action ours, Action peer, double goal)
    {
        var (bestOurs, bestPeer) = (double.MaxValue, double.MaxValue);
        var start = Stopwatch.StartNew();
        for (var turn = 0; turn < 40 || start.Elapsed.TotalSeconds < 2; turn++)
        {
            bestOurs = Math.Min(bestOurs, Milliseconds(ours));
            bestPeer = Math.Min(bestPeer, Milliseconds(peer));
        }
        return new(bestOurs, bestPeer, goal, "ms");
    }

    /// <summary>Where the figure comes from, if that says more than the row's name.</summary>
    public string Note { get; init; } = "";

    public static Figure Limit(double ours, double limit, string unit) => new(ours, null, limit, unit);

    /// <summary>Bytes that this thread takes from the heap during a call; the first call, which warms up, doesn't count.</summary>
    public static long Allocated(Action action)
    {
        action();
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    static double Milliseconds(Action action)
    {
        GC.Collect();
        return ThreadTime.Of(action);
    }
}
