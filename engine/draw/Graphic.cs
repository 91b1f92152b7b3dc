using SkiaSharp;

namespace Engine;

/// <summary>Something that is seen on a canvas: it paints the rectangle of its object.</summary>
public abstract class Graphic : Component
{
    Color _color = Color.White;

    /// <summary>Multiplied into whatever is painted.</summary>
    public Color Color
    {
        get => _color;
        set { _color = value; Redraw(); }
    }

    /// <summary>Whether touches stop here, so that nothing below gets them.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>What is painted has changed.</summary>
    public virtual void Redraw() { }

    /// <summary>Paints into the rectangle, which lies with its upper left corner at 0, 0 and y down, as Skia counts.</summary>
    protected internal abstract void Paint(SKCanvas canvas, Vector2 size, float alpha);
}
