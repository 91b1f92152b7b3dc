using System.Diagnostics;

namespace Engine;

/// <summary>The clocks of the frame loop. All of them stand still between frames.</summary>
public static class Time
{
    /// <summary>Half a microsecond, by which a sum of frames may fall short: sixty sixtieths must make one second.</summary>
    internal const double Tolerance = 5e-7;

    static readonly Stopwatch s_real = Stopwatch.StartNew();
    static float s_scale = 1;

    /// <summary>Number of the present frame.</summary>
    public static int Frame { get; internal set; }

    /// <summary>Seconds since the last frame, times <see cref="Scale"/>.</summary>
    public static float Delta { get; internal set; }

    /// <summary>Seconds since the last frame.</summary>
    public static float UnscaledDelta { get; internal set; }

    /// <summary>Sum of all <see cref="Delta"/>.</summary>
    public static double Now { get; internal set; }

    /// <summary>Sum of all <see cref="UnscaledDelta"/>.</summary>
    public static double UnscaledNow { get; internal set; }

    /// <summary>A stopwatch that also runs inside a frame.</summary>
    public static double RealNow => s_real.Elapsed.TotalSeconds;

    /// <summary>How fast game time runs. 0 stops it.</summary>
    public static float Scale { get => s_scale; set => s_scale = Math.Max(0, value); }

    /// <summary>Frames a second that the window aims at.</summary>
    public static int TargetFrameRate { get; set; } = 60;

    internal static void Advance(float seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        Delta = seconds * s_scale;
        UnscaledNow += seconds;
        Now += Delta;
    }

    internal static void Reset()
    {
        (Frame, Delta, UnscaledDelta, Now, UnscaledNow) = (0, 0, 0, 0, 0);
        s_scale = 1;
    }
}
