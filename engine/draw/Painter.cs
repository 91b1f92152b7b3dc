using SkiaSharp;

namespace Engine;

/// <summary>Walks the canvases and paints what is seen. Allocates nothing while nothing changes.</summary>
static class Painter
{
    static readonly SKPaint s_fade = new();
    static Vector2 s_scale = Vector2.One;

    /// <summary>Pixels for one unit of what is being painted.</summary>
    public static float UnitSize { get; private set; } = 1;

    /// <summary>Set while painting by whatever moves by itself and will look different in the next frame.</summary>
    public static bool GoesOn { get; set; }

    /// <summary>Whether a new frame would look like the last one.</summary>
    public static bool IsStill
    {
        get
        {
            if (Screen.IsStale || GoesOn) return false;
            foreach (var camera in (List<Camera>)Camera.All)
                foreach (var pass in camera.Passes)
                    if (pass.IsWanted != pass.TakesPart || pass.TakesPart && !pass.IsStill) return false;
            return true;
        }
    }

    /// <summary>Whether a pass must run although nobody looks.</summary>
    public static bool IsAwaited
    {
        get
        {
            foreach (var camera in (List<Camera>)Camera.All)
                foreach (var pass in camera.Passes)
                    if (pass.IsAwaited) return true;
            return false;
        }
    }

    /// <summary>Paints the whole screen into a target of this size.</summary>
    public static void Paint(SKCanvas target, int width, int height)
    {
        Surfaces.Tidy();
        Layout.Run();
        GoesOn = false;
        target.ResetMatrix();
        var size = new Vector2(width, height) / Screen.Size;
        var cameras = (List<Camera>)Camera.All;
        var canvases = (List<Canvas>)Canvas.All;
        var canvas = 0;
        foreach (var each in cameras) each.AskPasses();
        var camera = PaintPicture(target, cameras, canvases, ref canvas, width, height);
        if (camera == 0) target.Clear(SKColors.Black);
        s_scale = size;
        for (; camera < cameras.Count; camera++) PaintCamera(target, cameras[camera], canvases, ref canvas);
        for (; canvas < canvases.Count; canvas++) PaintCanvas(target, canvases[canvas]);
        target.ResetMatrix();
    }

    /// <summary>The cameras up to the last one with a pass draw into a picture of their own, which then lands on the screen.</summary>
    static int PaintPicture(SKCanvas target, List<Camera> cameras, List<Canvas> canvases, ref int canvas, int width, int height)
    {
        var count = Screen.RenderScale < 1 ? cameras.Count : cameras.FindLastIndex(static c => c.WantsPass) + 1;
        if (count == 0) return 0;
        var (pictureWidth, pictureHeight) = Screen.ScaledSize;
        var picture = new RenderTarget(pictureWidth, pictureHeight);
        picture.Clear(Color.Black);
        for (var i = 0; i < count; i++)
        {
            s_scale = new Vector2(pictureWidth, pictureHeight) / Screen.Size;
            PaintCamera(picture.Canvas, cameras[i], canvases, ref canvas);
            picture.Canvas.ResetMatrix();
            if (cameras[i].WantsPass) cameras[i].RunPasses(picture);
        }
        picture.DrawOn(target, width, height);
        picture.Unload();
        return count;
    }

    static void PaintCamera(SKCanvas target, Camera camera, List<Canvas> canvases, ref int canvas)
    {
        if (camera.Layers != "") PaintField(target, camera);
        var place = camera.Place;
        for (; canvas < canvases.Count && canvases[canvas].Place == place; canvas++) PaintCanvas(target, canvases[canvas]);
    }

    static void PaintField(SKCanvas target, Camera camera)
    {
        var toScreen = camera.ToScreen;
        foreach (var sprite in SpriteRenderer.All)
            if (camera.DrawsLayer(sprite.Object.Layer) && sprite.Area is { IsVisible: true } area)
            {
                target.SetMatrix(ToTarget(sprite.Transform.ToWorld * toScreen, area));
                sprite.Paint(target, area.Size);
            }
    }

    public static void PaintCanvas(SKCanvas target, Canvas canvas)
    {
        if (canvas.IsShown) PaintBelow(target, canvas.Rect, canvas.AlphaAbove);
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
                    try { graphic.Show(target, area.Size, alpha); }
                    catch (Exception e)
                    {
                        Log.Exception(e, graphic);
                        graphic.Enabled = false; // or it would fail in every frame
                    }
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
            if (children[i] is UiRect child && child.IsSeenInPlace)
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
            TransY = s_scale.Y * (Screen.Height - (area.X * world.M12 + top * world.M22 + world.M42)),
            Persp2 = 1,
        };
        UnitSize = MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        return matrix;
    }
}
