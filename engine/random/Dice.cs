namespace Engine;

/// <summary>The one source of chance. After the same <see cref="Seed"/> everything falls the same way again.</summary>
public static class Dice
{
    const int Steps = 1 << 24; // all that a float can tell apart
    static Random s_draws = new();
    static Random s_ids = new();

    public static void Seed(int seed)
    {
        s_draws = new(seed);
        s_ids = new(~seed);
    }

    /// <summary>From <paramref name="from"/> up to, but not including, <paramref name="to"/>.</summary>
    public static int Next(int from, int to) => s_draws.Next(from, to);

    /// <summary>Between both ends, both of them possible.</summary>
    public static float Next(float from, float to) => from + (to - from) * (s_draws.Next(Steps + 1) / (float)Steps);

    /// <summary>A new identifier. Drawn apart, so that shuffling a list leaves the numbers as they would have come.</summary>
    public static Guid NewId()
    {
        Span<byte> bytes = stackalloc byte[16];
        s_ids.NextBytes(bytes);
        bytes[7] = (byte)(bytes[7] & 0x0f | 0x40);
        bytes[8] = (byte)(bytes[8] & 0x3f | 0x80);
        return new(bytes);
    }
}
