using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>How long this thread has worked. Neither other programs on a busy machine nor waiting count.</summary>
static class ThreadTime
{
    static readonly int s_clock = OperatingSystem.IsMacOS() ? 16 : 3;

    public static double Milliseconds =>
        OperatingSystem.IsWindows() || clock_gettime(s_clock, out var time) != 0 ? Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency
            : time.Seconds * 1e3 + time.Nanoseconds / 1e6;

    public static double Of(Action action)
    {
        var start = Milliseconds;
        action();
        return Milliseconds - start;
    }

    [DllImport("libc")]
    static extern int clock_gettime(int clock, out Moment time);

    readonly struct Moment
    {
        public readonly nint Seconds, Nanoseconds;
    }
}
