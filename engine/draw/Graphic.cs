using SkiaSharp;

namespace Engine;

/// <summary>Something that is seen on a canvas: it paints the rectangle of its object.</summary>
public abstract class Graphic : Component
{
    Brush _brush = new();
    Material? _material, _usedMaterial;
    bool _isMaterialFresh;

    /// <summary>Multiplied into whatever is painted.</summary>
    public Color Color
    {
        get => _brush.Color;
        set
        {
            if (_brush.Color == value) return;
            _brush.Color = value;
            Redraw();
        }
    }

    /// <summary>An effect that the painting goes through. What sticks out of the rectangle is cut off then.</summary>
    public Material? Material
    {
        get => _material.OrNull();
        set { _material = value; MaterialChanged(); }
    }

    /// <summary>Asks the object's <see cref="IMaterialModifier"/>s again, before the next frame is drawn.</summary>
    public void MaterialChanged()
    {
        _isMaterialFresh = false;
        Redraw();
    }

    /// <summary>Whether touches stop here, so that nothing below gets them.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>How far the painting may stick out of its rectangle, in units.</summary>
    protected internal virtual float Reach => 80;

    /// <summary>What is painted has changed. A screen on which nothing does so is not drawn again.</summary>
    public void Redraw() => Screen.IsStale = true;

    /// <summary>
    /// Paints into the rectangle, which lies with its upper left corner at 0, 0 and y down, as Skia counts.
    /// <paramref name="alpha"/> is that of the groups around; <see cref="Color"/> comes on top of it.
    /// </summary>
    protected internal abstract void Paint(SKCanvas canvas, Vector2 size, float alpha);

    /// <summary>The picture that would be stretched over the rectangle, and the part of it. None for anything less simple.</summary>
    private protected virtual (SKImage Image, SKRect Part)? PlainPicture => null;

    /// <summary>The texture that is painted, or the one that it is a part of.</summary>
    internal virtual Texture? Picture => null;

    /// <summary>Paints, through the material if there is one.</summary>
    internal void Show(SKCanvas canvas, Vector2 size, float alpha)
    {
        if (Material is not { } material)
        {
            Paint(canvas, size, alpha);
            return;
        }
        if (!_isMaterialFresh)
        {
            _isMaterialFresh = true;
            _usedMaterial = Object.GetComponents<IMaterialModifier>().Aggregate(material, static (m, modifier) => modifier.GetModifiedMaterial(m));
        }
        if (_usedMaterial == null) return;
        var place = new SKRect(0, 0, size.X, size.Y);
        if (PlainPicture is { } plain)
        {
            _usedMaterial.Paint(canvas, plain.Image, plain.Part, place, PictureBrush(alpha));
            return;
        }
        var unit = Painter.UnitSize;
        var (width, height) = ((int)MathF.Ceiling(size.X * unit), (int)MathF.Ceiling(size.Y * unit));
        var aside = Surfaces.Rent(width, height);
        var sheet = aside.Canvas;
        sheet.SetMatrix(SKMatrix.CreateScale(width / size.X, height / size.Y));
        sheet.Clear();
        Paint(sheet, size, 1);
        sheet.ResetMatrix();
        _usedMaterial.Paint(canvas, aside.Picture, new(0, 0, width, height), place, Brush.Alpha(alpha));
        Surfaces.Return(aside);
    }

    /// <summary>What the driver must be prepared for before it draws this. It knows things of an equal way already.</summary>
    internal virtual object Way => (GetType(), Color.WithAlpha(1) == Color.White);

    /// <summary>Paints what may be seen of it later, whatever there is now.</summary>
    internal virtual void Rehearse(SKCanvas canvas, Vector2 size, float alpha) => Paint(canvas, size, alpha);

    /// <summary>The brush for a plain field in the graphic's colour. All graphics share it: use it at once.</summary>
    private protected SKPaint PlainBrush(float alpha) => _brush.Plain(alpha);

    /// <summary>The brush that multiplies the graphic's colour into a picture. All graphics share it: use it at once.</summary>
    private protected SKPaint PictureBrush(float alpha) => _brush.Picture(alpha);

    internal override void OnSwitched() => Seen.Refresh(Object);
}
