using SkiaSharp;

namespace Engine;

/// <summary>A light in the dark: the sprite lies in the rectangle, and all the rest of the screen is covered with the image's colour.</summary>
public sealed class SpotImage : Image
{
    protected internal override void Paint(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (Color.A * alpha <= 0) return;
        var screen = canvas.LocalClipBounds;
        var dark = PlainBrush(alpha);
        Cover(screen.Left, screen.Top, screen.Right, 0);
        Cover(screen.Left, 0, 0, size.Y);
        Cover(size.X, 0, screen.Right, size.Y);
        Cover(screen.Left, size.Y, screen.Right, screen.Bottom);
        base.Paint(canvas, size, alpha);

        // To whole pixels, or seams would show around the light. Cutting it out of one field takes the GPU twice as long.
        void Cover(float left, float top, float right, float bottom)
        {
            if (left >= right || top >= bottom) return;
            canvas.Save();
            canvas.ClipRect(new(left, top, right, bottom));
            canvas.DrawPaint(dark);
            canvas.Restore();
        }
    }
}
