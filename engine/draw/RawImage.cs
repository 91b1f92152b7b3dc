using SkiaSharp;

namespace Engine;

/// <summary>Shows any texture, stretched over its rectangle; without one a plain field in its colour.</summary>
public class RawImage : Graphic
{
    static SKImage? s_white;
    Texture? _texture;

    public Texture? Texture
    {
        get => _texture.OrNull();
        set { _texture = value; Redraw(); }
    }

    private protected override (SKImage, SKRect)? PlainPicture => (Texture?.Image ?? White) is var image ? (image, image.Info.Rect) : null;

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
        if (Texture?.Image is { } image) canvas.DrawImage(image, new SKRect(0, 0, size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear), PictureBrush(alpha));
        else canvas.DrawRect(0, 0, size.X, size.Y, PlainBrush(alpha));
    }
}
