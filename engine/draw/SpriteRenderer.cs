/*
 * Passes the sprite's area, plain picture and way of drawing on to the base class, and paints the
 * sprite stretched over the given size.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A sprite in the field, in the size that it has there.</summary>
public sealed class SpriteRenderer : FieldGraphic
{
    Sprite? _sprite;

    public Sprite? Sprite
    {
        get => _sprite.OrNull();
        set { _sprite = value; Redraw(); }
    }

    private protected override Area? FieldArea => Sprite?.AreaInField;

    private protected override (SKImage, SKRect)? PlainPicture => Sprite?.Plain;

    internal override object Way => (base.Way, Sprite?.Way);

    protected internal override void Paint(SKCanvas canvas, Vector2 size, float alpha)
    {
        // Without a sprite the arguments aren't evaluated either, so PictureBrush doesn't run.
        if (Color.A * alpha > 0) Sprite?.PaintStretched(canvas, size, PictureBrush(alpha));
    }
}
