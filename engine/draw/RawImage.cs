/*
 * Paints a texture stretched over the rectangle, or a plain field where there is no image. Paint
 * picks one of three ways: a plain rectangle, a single stretched image, or, once an overhang is
 * set, a row of mirrored copies under one clip. The setters only store their value and ask for a
 * redraw, so a change shows at the next painting.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Shows any texture, stretched over its rectangle; without one a plain field in its colour.</summary>
public class RawImage : Graphic
{
    static SKImage? s_white;
    Texture? _texture;
    Vector2 _overhang;

    public Texture? Texture
    {
        get => _texture.OrNull();
        set { _texture = value; Redraw(); }
    }

    /// <summary>How far the picture goes on around its rectangle, as shares of the size: mirrored at the sides, with its last colours above
    /// and below.</summary>
    public Vector2 Overhang
    {
        get => _overhang;
        set { _overhang = value; Redraw(); }
    }

    internal override Texture? Picture => Texture;

    private protected override (SKImage, SKRect)? PlainPicture
    {
        get
        {
            // Without an image one white pixel takes its place, made at first use and shared by
            // all instances, so this never gives null.
            var image = Texture?.Image ?? White;
            return (image, image.Info.Rect);
        }
    }

    static SKImage White => s_white ??= MakeWhite();

    static SKImage MakeWhite()
    {
        using var dot = new SKBitmap(new SKImageInfo(1, 1, SKColorType.Rgba8888, SKAlphaType.Premul));
        dot.Erase(SKColors.White);
        return SKImage.FromBitmap(dot);
    }

    protected internal override void Paint(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (Color.A * alpha <= 0) return;
        if (_overhang != default && Texture?.Image is { } whole) PaintWithOverhang(canvas, whole, size, PictureBrush(alpha));
        else if (Texture?.Image is { } image)
            canvas.DrawImage(image, new SKRect(0, 0, size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear), PictureBrush(alpha));
        else canvas.DrawRect(0, 0, size.X, size.Y, PlainBrush(alpha));
    }

    void PaintWithOverhang(SKCanvas canvas, SKImage image, Vector2 size, SKPaint brush)
    {
        const float Overlap = 1; // or the ground would shine through between two copies
        var (width, height, beyond) = (image.Width, image.Height, _overhang.Y * size.Y);
        canvas.Save();
        canvas.ClipRect(SKRect.Inflate(new(0, 0, size.X, size.Y), _overhang.X * size.X, beyond));
        // An overhang of 0.5 needs one copy on each side, 1.2 needs two; the clip cuts off what is
        // too much.
        var copies = (int)MathF.Ceiling(_overhang.X);
        for (var i = -copies; i <= copies; i++)
        {
            canvas.Save();
            // Odd copies are flipped about their far edge: at width 100, copy 1 starts at 200 and
            // runs back to 100, copy -1 runs from 0 to -100.
            canvas.Translate(i % 2 == 0 ? i * size.X : (i + 1) * size.X, 0);
            if (i % 2 != 0) canvas.Scale(-1, 1);
            Draw(new(0, 0, width, height), 0, size.Y);
            if (beyond > 0)
            {
                // The outermost pixel row, stretched over the whole overhang.
                Draw(new(0, 0, width, 1), -beyond, Overlap);
                Draw(new(0, height - 1, width, height), size.Y - Overlap, size.Y + beyond);
            }
            canvas.Restore();
        }
        canvas.Restore();

        void Draw(SKRect part, float top, float bottom) =>
            canvas.DrawImage(image, part, new SKRect(-Overlap, top, size.X + Overlap, bottom), new SKSamplingOptions(SKFilterMode.Linear), brush);
    }
}
