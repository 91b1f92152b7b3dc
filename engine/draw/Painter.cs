using SkiaSharp;

namespace Engine;

/// <summary>Walks the canvases and paints what is seen. Allocates nothing while nothing changes.</summary>
static class Painter
{
    static readonly SKPaint s_fade = new();
    static Vector2 s_scale = Vector2.One;
    static float s_height;

    /// <summary>Pixels for one unit of what is being painted.</summary>
    public static float UnitSize { get; private set; } = 1;

    public static void Paint(SKCanvas target)
    {
        Layout.Run();
        target.Clear(SKColors.Black);
        s_height = Screen.Height;
        foreach (var canvas in (List<Canvas>)Canvas.All)
            if (canvas.IsShown) PaintBelow(target, canvas.Rect, canvas.AlphaAbove);
        target.ResetMatrix();
    }

    static void PaintBelow(SKCanvas target, UiRect rect, float alpha)
    {
        var (layer, clip) = (-1, -1);
        if (rect.Seen is { } seen)
        {
            if (seen.Group is { } group)
            {
                if (group.Alpha <= 0) return;
                if (!group.FadesAsOne || group.Alpha >= 1) alpha *= MathF.Min(1, group.Alpha);
                else
                {
                    s_fade.ColorF = new(1, 1, 1, group.Alpha * alpha);
                    alpha = 1;
                    target.ResetMatrix();
                    layer = target.SaveLayer(Extent(rect), s_fade);
                }
            }
            var area = rect.Area;
            if (area.IsVisible && (seen.Graphics.Length > 0 || seen.Mask != null))
            {
                var matrix = ToTarget(rect.ToWorld, area);
                foreach (var graphic in seen.Graphics)
                {
                    target.SetMatrix(in matrix);
                    graphic.Paint(target, area.Size, alpha);
                }
                if (seen.Mask is { } mask)
                {
                    clip = target.Save();
                    target.SetMatrix(in matrix);
                    mask.Cut(target, area.Size);
                }
            }
            else if (seen.Mask != null) return; // nothing fits through
        }
        var children = (List<Transform>)rect.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i] is UiRect child && child.Object.IsActive && child.Seen?.Canvas is not ({ DrawsItself: true } or { Enabled: false }))
                PaintBelow(target, child, alpha);
        if (clip >= 0) target.RestoreToCount(clip);
        if (layer >= 0) target.RestoreToCount(layer);
    }

    /// <summary>The pixels that anything from here downwards may touch.</summary>
    static SKRect Extent(UiRect rect)
    {
        var extent = SKRect.Empty;
        if (rect.Seen is { Graphics.Length: > 0 } seen && rect.Area is { IsVisible: true } area)
        {
            var matrix = ToTarget(rect.ToWorld, area);
            foreach (var graphic in seen.Graphics)
            {
                var reach = graphic.Reach;
                extent = Both(extent, matrix.MapRect(new(-reach, -reach, area.Width + reach, area.Height + reach)));
            }
        }
        foreach (var child in rect.Children)
            if (child is UiRect below && child.Object.IsActive) extent = Both(extent, Extent(below));
        return extent;

        static SKRect Both(SKRect a, SKRect b) => a.IsEmpty ? b : b.IsEmpty ? a : SKRect.Union(a, b);
    }

    /// <summary>From a rectangle's upper left corner, y down, to the pixels of the target.</summary>
    static SKMatrix ToTarget(in Matrix4x4 world, Area area)
    {
        var top = area.Y + area.Height;
        var matrix = new SKMatrix
        {
            ScaleX = s_scale.X * world.M11,
            SkewX = -s_scale.X * world.M21,
            TransX = s_scale.X * (area.X * world.M11 + top * world.M21 + world.M41),
            SkewY = -s_scale.Y * world.M12,
            ScaleY = s_scale.Y * world.M22,
            TransY = s_scale.Y * (s_height - (area.X * world.M12 + top * world.M22 + world.M42)),
            Persp2 = 1,
        };
        UnitSize = MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        return matrix;
    }
}
