namespace Engine;

/// <summary>Ways of moving that are no straight line.</summary>
public static class Motions
{
    /// <summary>Of its own, so that no game rule's draws depend on what is seen.</summary>
    static readonly Random s_random = new(1);

    /// <summary>
    /// Trembles around its place, where it ends again. <paramref name="vibrato"/> is the number of jolts a second; each goes back across the middle,
    /// up to <paramref name="randomness"/> degrees beside the straight way.
    /// </summary>
    public static Tween Shake(this Transform transform, Vector3 strength, float seconds, int vibrato = 10, float randomness = 90, bool fadesOut = true)
    {
        var jolts = new Vector3[Math.Max(2, (int)(vibrato * seconds)) + 1]; // the first and the last are rest
        var angle = s_random.NextSingle() * 360;
        for (var i = 1; i < jolts.Length - 1; i++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
            jolts[i] = strength * new Vector3(cos, sin, sin) * (fadesOut ? 1 - (i - 1f) / (jolts.Length - 1) : 1);
            angle += 180 + (s_random.NextSingle() * 2 - 1) * randomness;
        }
        return Move(transform, transform.LocalPosition, seconds, time =>
        {
            var place = time * (jolts.Length - 1);
            var from = Math.Min((int)place, jolts.Length - 2);
            return Vector3.Lerp(jolts[from], jolts[from + 1], place - from);
        });
    }

    /// <summary>Goes to a place in so many jumps of the same height.</summary>
    public static Tween JumpTo(this Transform transform, Vector3 end, float height, int count, float seconds)
    {
        count = Math.Max(1, count);
        return Move(transform, end, seconds, time =>
        {
            var jump = time * count % 1;
            return new(0, 4 * height * jump * (1 - jump), 0);
        });
    }

    /// <param name="aside">How far from the straight way after this share of the time.</param>
    static Tween Move(Transform transform, Vector3 end, float seconds, Func<float, Vector3> aside) =>
        Tween.Start(() => transform.LocalPosition, p => transform.LocalPosition = p, end, seconds, (a, b, time) => Vector3.Lerp(a, b, time) + aside(time),
            transform).With(Ease.Linear);
}
