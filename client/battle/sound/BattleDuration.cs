namespace Kelm.Scene.Battle;

/// <summary>A short time, counted in frames of a sixtieth whatever the real rate is. In a file it is that number.</summary>
public readonly record struct BattleDuration(int FrameCount)
{
    public const int TargetFPS = 60;

    public float Seconds => FrameCount / (float)TargetFPS;
    public TimeSpan TimeSpan => TimeSpan.FromSeconds(Seconds);

    public static BattleDuration Parse(string text) => new(int.Parse(text, System.Globalization.CultureInfo.InvariantCulture));
}
