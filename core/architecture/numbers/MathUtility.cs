namespace Kelm.Utility.Calculate;

public static class MathUtility
{
    /// <summary>The whole, in parts per million.</summary>
    public const int PpmMax = 1_000_000;
    public const int PercentMax = 100;

    /// <summary>The place in a ring: -1 is the last one.</summary>
    public static int Repeat(int t, int length) => (t % length + length) % length;
}
