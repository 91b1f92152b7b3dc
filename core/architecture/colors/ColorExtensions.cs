namespace Kelm.Extensions;

public static class ColorExtensions
{
    /// <summary>The hue, 0 to 1, in the first channel; the others are 1.</summary>
    public static Color ToHsvColor(this Color color) => new(color.ToHue().Hue, 1, 1);

    /// <summary>Whatever their opacity is.</summary>
    public static bool RGBEquals(this Color a, Color b) => IsNear(a.R, b.R) && IsNear(a.G, b.G) && IsNear(a.B, b.B);

    public static Color ToGrayscale(this Color color)
    {
        var grey = 0.299f * color.R + 0.587f * color.G + 0.114f * color.B;
        return new(grey, grey, grey, color.A);
    }

    public static Color SetAlpha(this Color color, float alpha) => color.WithAlpha(alpha);

    static bool IsNear(float x, float y) => Math.Abs(x - y) < Math.Max(0.000001f * Math.Max(Math.Abs(x), Math.Abs(y)), 8 * float.Epsilon);
}
