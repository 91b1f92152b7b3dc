using SkiaSharp;

namespace Engine;

/// <summary>A colour to paint with. All brushes share one paint: use what they hand out at once.</summary>
struct Brush()
{
    static readonly SKPaint s_paint = new() { IsAntialias = true };

    Color _color = Color.White;
    SKColorFilter? _tint;

    public Color Color
    {
        readonly get => _color;
        set
        {
            if (_color.WithAlpha(1) != value.WithAlpha(1)) _tint = null;
            _color = value;
        }
    }

    /// <summary>For a plain field.</summary>
    public readonly SKPaint Plain(float alpha) => Set(null, new(_color.R, _color.G, _color.B, _color.A * alpha));

    /// <summary>For a picture, into which the colour is multiplied.</summary>
    public SKPaint Picture(float alpha)
    {
        if (_tint == null && _color.WithAlpha(1) != Color.White)
            _tint = SKColorFilter.CreateBlendMode((SKColor)_color.WithAlpha(1).ToSkia(), SKBlendMode.Modulate);
        return Set(_tint, new(1, 1, 1, _color.A * alpha));
    }

    /// <summary>For a picture as it is.</summary>
    public static SKPaint Alpha(float alpha) => Set(null, new(1, 1, 1, alpha));

    static SKPaint Set(SKColorFilter? filter, SKColorF color)
    {
        s_paint.ColorFilter = filter;
        s_paint.ColorF = color;
        return s_paint;
    }
}
