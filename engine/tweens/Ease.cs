/*
 * Turns a share of time into a share of change, for tweens and curves alike. At clamps the time,
 * then picks a formula; many families write out one direction and derive the others through Out
 * and Both. Those call At again, so one member of such a family must keep a formula of its own, or
 * the calls would never end.
 */
namespace Engine;

/// <summary>How a change is spread over its time. Scripts name these, or give their numbers.</summary>
public enum Ease
{
    /// <summary>The usual one: <see cref="OutQuad"/>.</summary>
    Unset,
    Linear,
    /// <summary>
    /// Scripts may give numbers, so the order counts: InSine is 2, and a name put before it would
    /// shift the rest.
    /// </summary>
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
    InExpo, OutExpo, InOutExpo,
    InCirc, OutCirc, InOutCirc,
    InElastic, OutElastic, InOutElastic,
    InBack, OutBack, InOutBack,
    InBounce, OutBounce, InOutBounce,
    /// <summary>There, back and there again.</summary>
    Flash, InFlash, OutFlash, InOutFlash,
}

/// <summary>
/// OutQuad has no arm of its own in At; it shares the last one with Unset and unnamed numbers.
/// </summary>
public static class EaseExtensions
{
    /// <summary>The share of the change that is done after this share of the time. Begins at 0 and ends at 1.</summary>
    public static float At(this Ease ease, float time) => time <= 0 ? 0 : time >= 1 ? 1 : ease switch
    {
        Ease.Linear => time,
        Ease.InSine => 1 - MathF.Cos(time * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(time * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(time * MathF.PI)) / 2,
        Ease.InQuad => Power(time, 2),
        Ease.InOutQuad => Both(Ease.InQuad, time),
        Ease.InCubic => Power(time, 3),
        Ease.OutCubic => Out(Ease.InCubic, time),
        Ease.InOutCubic => Both(Ease.InCubic, time),
        Ease.InQuart => Power(time, 4),
        Ease.OutQuart => Out(Ease.InQuart, time),
        Ease.InOutQuart => Both(Ease.InQuart, time),
        Ease.InQuint => Power(time, 5),
        Ease.OutQuint => Out(Ease.InQuint, time),
        Ease.InOutQuint => Both(Ease.InQuint, time),
        Ease.InExpo => MathF.Pow(2, 10 * (time - 1)),
        Ease.OutExpo => Out(Ease.InExpo, time),
        Ease.InOutExpo => Both(Ease.InExpo, time),
        Ease.InCirc => 1 - MathF.Sqrt(1 - time * time),
        Ease.OutCirc => Out(Ease.InCirc, time),
        Ease.InOutCirc => Both(Ease.InCirc, time),
        Ease.InElastic => Out(Ease.OutElastic, time),
        Ease.OutElastic => 1 + MathF.Pow(2, -10 * time) * MathF.Sin((time - 0.075f) * MathF.Tau / 0.3f),
        Ease.InOutElastic => Both(Ease.InElastic, time),
        Ease.InBack => time * time * (2.70158f * time - 1.70158f),
        Ease.OutBack => Out(Ease.InBack, time),
        Ease.InOutBack => Both(Ease.InBack, time),
        Ease.InBounce => Out(Ease.OutBounce, time),
        Ease.OutBounce => Bounce(time),
        Ease.InOutBounce => Both(Ease.InBounce, time),
        Ease.Flash => Swing(time),
        Ease.InFlash => Swing(Ease.InQuad.At(time)),
        Ease.OutFlash => Swing(Ease.OutQuad.At(time)),
        Ease.InOutFlash => Swing(Ease.InOutQuad.At(time)),
        _ => Out(Ease.InQuad, time),
    };

    /// <summary>
    /// Runs the other curve backwards from its end: OutCubic at 0.5 is 1 - 0.125 = 0.875.
    /// </summary>
    static float Out(Ease mirrored, float time) => 1 - mirrored.At(1 - time);

    /// <summary>
    /// Two half-sized copies, the second mirrored, meet at 0.5: InOutQuad gives 0.125 at 0.25 and
    /// 0.875 at 0.75.
    /// </summary>
    static float Both(Ease half, float time) => time < 0.5f ? half.At(time * 2) / 2 : 1 - half.At(2 - time * 2) / 2;

    static float Power(float time, int power)
    {
        var result = time;
        while (--power > 0) result *= time;
        return result;
    }

    static float Bounce(float time)
    {
        // 7.5625 is 2.75 squared, so the first fall reaches 1 at this time.
        const float Fall = 1 / 2.75f;
        // Later arcs touch 1 at both edges, so the pieces join without a jump; time 0.5 gives
        // 0.015625 + 0.75.
        var (middle, ground) = time switch
        {
            < Fall => (0, 0),
            < 2 * Fall => (1.5f * Fall, 0.75f),
            < 2.5f * Fall => (2.25f * Fall, 0.9375f),
            _ => (2.625f * Fall, 0.984375f),
        };
        time -= middle;
        return 7.5625f * time * time + ground;
    }

    static float Swing(float time)
    {
        // Three equal legs: time 0.5 becomes 1.5, halfway back, and gives 0.5.
        var swing = time * 3;
        return swing < 1 ? swing : swing < 2 ? 2 - swing : swing - 2;
    }
}
