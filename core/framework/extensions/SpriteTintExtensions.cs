namespace Vintrel.Extensions;

public static class SpriteTintExtensions
{
    public static void SetAlpha(this SpriteRenderer renderer, float alpha) =>
        renderer.Color = renderer.Color.WithAlpha(Math.Clamp(alpha, 0, 1));
}
