namespace Vintrel.Extensions;

public static class GraphicExtensions
{
    public static void SetAlpha(this Graphic graphic, float alpha) => graphic.Color = graphic.Color.WithAlpha(Math.Clamp(alpha, 0, 1));

    /// <summary>Keeps the graphic's own opacity.</summary>
    public static void SetRGB(this Graphic graphic, Color color) => graphic.Color = color.WithAlpha(graphic.Color.A);
}
