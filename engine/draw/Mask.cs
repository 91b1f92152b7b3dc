using SkiaSharp;

namespace Engine;

/// <summary>Cuts everything below off at the edges of its rectangle.</summary>
public sealed class Mask : Component
{
    SKRoundRect? _shape;
    float _radius;

    /// <summary>Of the corners.</summary>
    public float Radius
    {
        get => _radius;
        set { _radius = value; Screen.IsStale = true; }
    }

    internal void Cut(SKCanvas canvas, Vector2 size)
    {
        var area = new SKRect(0, 0, size.X, size.Y);
        if (Radius <= 0)
        {
            canvas.ClipRect(area, SKClipOperation.Intersect, true);
            return;
        }
        _shape ??= new();
        _shape.SetRect(area, Radius, Radius);
        canvas.ClipRoundRect(_shape, SKClipOperation.Intersect, true);
    }

    internal override void OnSwitched() => Seen.Refresh(Object);
}
