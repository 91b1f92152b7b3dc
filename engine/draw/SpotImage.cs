using SkiaSharp;

namespace Engine;

/// <summary>A light in the dark: the sprite lies in the rectangle, and all the rest of the screen is covered with the image's colour.</summary>
public sealed class SpotImage : Image
{
    protected internal override void Paint(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (Color.A * alpha <= 0) return;
        canvas.Save();
        canvas.ClipRect(new(0, 0, size.X, size.Y), SKClipOperation.Difference); // to whole pixels, or a seam would show around the light
        canvas.DrawPaint(PlainBrush(alpha));
        canvas.Restore();
        base.Paint(canvas, size, alpha);
    }
}
