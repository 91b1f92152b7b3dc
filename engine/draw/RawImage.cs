using SkiaSharp;

namespace Engine;

/// <summary>Shows any texture, stretched over its rectangle; without one a plain field in its colour.</summary>
public class RawImage : Graphic
{
    static SKImage? s_white;
    Texture? _texture;
    Vector2 _overhang;
    (SKImage Image, Vector2 Size, SKShader Shader)? _continued;

    public Texture? Texture
    {
        get => _texture.OrNull();
        set { _texture = value; Redraw(); }
    }

    /// <summary>How far the picture goes on around its rectangle, as shares of the size: mirrored at the sides, with its last colours above and below.</summary>
    public Vector2 Overhang
    {
        get => _overhang;
        set { _overhang = value; Redraw(); }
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
        if (_overhang != default && Texture?.Image is { IsTextureBacked: false } whole)
        {
            var brush = PictureBrush(alpha);
            brush.Shader = Continue(whole, size);
            canvas.DrawRect(SKRect.Inflate(new(0, 0, size.X, size.Y), _overhang.X * size.X, _overhang.Y * size.Y), brush);
            brush.Shader = null;
        }
        else if (Texture?.Image is { } image) canvas.DrawImage(image, new SKRect(0, 0, size.X, size.Y), new SKSamplingOptions(SKFilterMode.Linear), PictureBrush(alpha));
        else canvas.DrawRect(0, 0, size.X, size.Y, PlainBrush(alpha));
    }

    SKShader Continue(SKImage image, Vector2 size)
    {
        if (_continued is { } known && (known.Image, known.Size) == (image, size)) return known.Shader;
        _continued?.Shader.Dispose();
        var made = image.ToShader(SKShaderTileMode.Mirror, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), SKMatrix.CreateScale(size.X / image.Width, size.Y / image.Height));
        _continued = (image, size, made);
        return made;
    }
}
