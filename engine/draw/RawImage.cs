using SkiaSharp;

namespace Engine;

/// <summary>Shows any texture, stretched over its rectangle.</summary>
public class RawImage : Graphic
{
    Texture? _texture;

    public Texture? Texture
    {
        get => _texture.OrNull();
        set { _texture = value; Redraw(); }
    }

    private protected override (SKImage, SKRect)? PlainPicture => Texture?.Image is { } image ? (image, image.Info.Rect) : null;

    protected internal override void Paint(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (Color.A * alpha <= 0) return;
        if (Texture?.Image is { } image) canvas.DrawImage(image, new SKRect(0, 0, size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear), PictureBrush(alpha));
        else canvas.DrawRect(0, 0, size.X, size.Y, PlainBrush(alpha));
    }
}
