using SkiaSharp;

namespace Engine;

/// <summary>Cuts everything below off at the edges of its rectangle.</summary>
public sealed class Mask : Component
{
    static readonly SKPaint s_fade = new() { BlendMode = SKBlendMode.DstIn };

    SKRoundRect? _shape;
    float _radius;
    Vector2 _soft;

    /// <summary>Of the corners.</summary>
    public float Radius
    {
        get => _radius;
        set { _radius = value; Screen.IsStale = true; }
    }

    /// <summary>How far from its left and its right edge things begin to fade.</summary>
    public Vector2 Soft
    {
        get => _soft;
        set { _soft = value; Screen.IsStale = true; }
    }

    internal bool IsSoft => Soft != default;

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

    /// <summary>Fades what has been painted since the cut.</summary>
    internal void Soften(SKCanvas canvas, Vector2 size)
    {
        SKColor Edge(float soft) => soft > 0 ? SKColors.Transparent : SKColors.White;
        using var shader = SKShader.CreateLinearGradient(default, new(size.X, 0), [Edge(Soft.X), SKColors.White, SKColors.White, Edge(Soft.Y)],
            [0, Soft.X / size.X, 1 - Soft.Y / size.X, 1], SKShaderTileMode.Clamp);
        s_fade.Shader = shader;
        canvas.DrawPaint(s_fade);
        s_fade.Shader = null;
    }

    internal override void OnSwitched() => Seen.Refresh(Object);
}
