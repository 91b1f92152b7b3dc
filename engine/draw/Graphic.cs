using SkiaSharp;

namespace Engine;

/// <summary>Something that is seen on a canvas: it paints the rectangle of its object.</summary>
public abstract class Graphic : Component
{
    static readonly SKPaint s_brush = new() { IsAntialias = true };

    Color _color = Color.White;
    SKColorFilter? _tint;

    /// <summary>Multiplied into whatever is painted.</summary>
    public Color Color
    {
        get => _color;
        set
        {
            if (_color == value) return;
            if (_color.WithAlpha(1) != value.WithAlpha(1)) _tint = null;
            _color = value;
            Redraw();
        }
    }

    /// <summary>Whether touches stop here, so that nothing below gets them.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>How far the painting may stick out of its rectangle, in units.</summary>
    protected internal virtual float Reach => 80;

    /// <summary>What is painted has changed.</summary>
    public virtual void Redraw() { }

    /// <summary>
    /// Paints into the rectangle, which lies with its upper left corner at 0, 0 and y down, as Skia counts.
    /// <paramref name="alpha"/> is that of the groups around; <see cref="Color"/> comes on top of it.
    /// </summary>
    protected internal abstract void Paint(SKCanvas canvas, Vector2 size, float alpha);

    /// <summary>The brush for a plain field in the graphic's colour. All graphics share it: use it at once.</summary>
    private protected SKPaint PlainBrush(float alpha)
    {
        s_brush.ColorFilter = null;
        s_brush.ColorF = new(_color.R, _color.G, _color.B, _color.A * alpha);
        return s_brush;
    }

    /// <summary>The brush that multiplies the graphic's colour into a picture. All graphics share it: use it at once.</summary>
    private protected SKPaint PictureBrush(float alpha)
    {
        if (_tint == null && _color.WithAlpha(1) != Color.White)
            _tint = SKColorFilter.CreateBlendMode((SKColor)_color.WithAlpha(1).ToSkia(), SKBlendMode.Modulate);
        s_brush.ColorFilter = _tint;
        s_brush.ColorF = new(1, 1, 1, _color.A * alpha);
        return s_brush;
    }

    internal override void OnSwitched() => Seen.Refresh(Object);
}
