using SkiaSharp;

namespace Engine;

/// <summary>Walks the canvases and paints what is seen. Allocates nothing while nothing changes.</summary>
static class Painter
{
    static readonly SKPaint s_fade = new();
    static readonly SKPaint s_keep = new() { BlendMode = SKBlendMode.DstIn };
    static Vector2 s_scale = Vector2.One;
    static Matrix4x4? s_fieldToScreen; // while something of the field is painted
    static int s_cover; // the canvas under which nothing can be seen; -1 without one

    /// <summary>Pixels for one unit of what is being painted.</summary>
    public static float UnitSize { get; set; } = 1;

    /// <summary>Set while painting by whatever moves by itself and will look different in the next frame.</summary>
    public static bool GoesOn { get; set; }

    /// <summary>Whether a new frame would look like the last one.</summary>
    public static bool IsStill => !Screen.IsStale && !GoesOn && !Camera.HasPass(static pass => pass.ChangesPicture);

    /// <summary>Whether a pass must run although nobody looks.</summary>
    public static bool IsAwaited => Camera.HasPass(static pass => pass.IsAwaited);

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
        s_cover = IsAwaited ? -1 : canvases.FindLastIndex(static c => c.HidesAllBelow && c.IsShown); // who waits for a picture wants a whole one
        var camera = PaintPicture(target, cameras, canvases, ref canvas, width, height);
        if (camera == 0) target.Clear(SKColors.Black);
        s_scale = size;
        for (; camera < cameras.Count; camera++) PaintCamera(target, cameras[camera], canvases, ref canvas);
        for (canvas = Math.Max(canvas, s_cover); canvas < canvases.Count; canvas++) PaintCanvas(target, canvases[canvas]);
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
        var place = camera.Place;
        var field = camera.Layers == "" || s_cover >= 0 && canvases[s_cover].Place > place ? null : FieldOrder.SeenBy(camera);
        var part = 0;
        for (; canvas < canvases.Count && canvases[canvas].Place == place; canvas++)
        {
            if (canvas < s_cover) continue;
            if (canvas == s_cover) part = field?.CountUpTo(canvases[canvas].Order) ?? 0;
            else if (field != null) PaintField(target, camera, field, ref part, canvases[canvas].Order);
            PaintCanvas(target, canvases[canvas]);
        }
        if (field != null) PaintField(target, camera, field, ref part, int.MaxValue);
    }

    /// <summary>The things of the field up to this order. The camera's own canvases are nearer than all of them.</summary>
    static void PaintField(SKCanvas target, Camera camera, FieldOrder field, ref int part, int upTo)
    {
        s_fieldToScreen = camera.ToScreen;
        for (; part < field.Count && ((IFieldPart)field[part]).Order <= upTo; part++)
            switch (field[part])
            {
                case SortingGroup group:
                    if (group.Object.GetComponent<SpriteMask>() is { IsActive: true } mask) PaintMasked(target, camera, group, mask);
                    else PaintGroup(target, camera, group);
                    s_fieldToScreen = camera.ToScreen;
                    break;
                case Canvas canvas when camera.DrawsLayer(canvas.Object.Layer):
                    PaintCanvas(target, canvas);
                    break;
                case FieldGraphic graphic when camera.DrawsLayer(graphic.Object.Layer) && graphic.AreaInField is { } area
                    && TryToTarget(graphic.Transform.ToWorld, area, out var matrix):
                    PaintGraphic(target, graphic, matrix, area.Size, 1);
                    break;
            }
        s_fieldToScreen = null;
    }

    static void PaintGroup(SKCanvas target, Camera camera, SortingGroup group)
    {
        group.Inside.Sort(camera);
        var part = 0;
        PaintField(target, camera, group.Inside, ref part, int.MaxValue);
    }

    /// <summary>Paints the group aside, and keeps of it what lies under the mask's picture.</summary>
    static void PaintMasked(SKCanvas target, Camera camera, SortingGroup group, SpriteMask mask)
    {
        if (mask.Sprite?.AreaInField is not { } area || !camera.DrawsLayer(mask.Object.Layer)
            || !TryToTarget(mask.Transform.ToWorld, area, out var matrix)) return;
        var before = target.Save();
        target.SetMatrix(in matrix);
        target.ClipRect(new(0, 0, area.Width, area.Height), SKClipOperation.Intersect, true);
        target.SaveLayer();
        PaintGroup(target, camera, group);
        target.SaveLayer(s_keep); // the picture may be smaller than its area: outside it nothing is kept either
        target.SetMatrix(in matrix);
        mask.Sprite!.PaintStretched(target, area.Size, Brush.Alpha(1));
        target.RestoreToCount(before);
    }

    static void PaintGraphic(SKCanvas target, Graphic graphic, in SKMatrix matrix, Vector2 size, float alpha)
    {
        var before = target.SaveCount;
        target.SetMatrix(in matrix);
        try { graphic.Show(target, size, alpha); }
        catch (Exception e)
        {
            target.RestoreToCount(before); // a clip that it has left would hide everything after it, on the window for good
            Log.Exception(e, graphic);
            graphic.Enabled = false; // or it would fail in every frame
        }
    }

    public static void PaintCanvas(SKCanvas target, Canvas canvas)
    {
        if (!canvas.IsShown) return;
        var (alpha, asOne) = canvas.FadeAbove;
        if (!asOne || alpha >= 1)
        {
            if (alpha > 0) PaintBelow(target, canvas.Rect, alpha);
            return;
        }
        if (alpha <= 0) return;
        s_fade.ColorF = new(1, 1, 1, alpha);
        target.ResetMatrix();
        var layer = target.SaveLayer(s_fade);
        PaintBelow(target, canvas.Rect, 1);
        target.RestoreToCount(layer);
    }

    static void PaintBelow(SKCanvas target, UiRect rect, float alpha)
    {
        if (rect.Seen?.Group is not { } group) PaintInside(target, rect, alpha);
        else if (!group.FadesAsOne || group.Alpha is <= 0 or >= 1)
        {
            if (group.Alpha > 0) PaintInside(target, rect, alpha * MathF.Min(1, group.Alpha));
        }
        else
        {
            s_fade.ColorF = new(1, 1, 1, group.Alpha * alpha);
            target.ResetMatrix();
            var layer = target.SaveLayer(Extent(rect), s_fade);
            PaintInside(target, rect, 1);
            target.RestoreToCount(layer);
        }
    }

    /// <summary>Its graphics, and over them its children, as far as its mask lets them through.</summary>
    static void PaintInside(SKCanvas target, UiRect rect, float alpha)
    {
        var mask = rect.Seen?.Mask;
        var area = rect.Area;
        var matrix = default(SKMatrix);
        var isSeen = (mask != null || rect.Seen?.Graphics.Length > 0) && area.IsVisible && TryToTarget(rect.ToWorld, area, out matrix);
        if (isSeen)
            foreach (var graphic in rect.Seen!.Graphics) PaintGraphic(target, graphic, matrix, area.Size, alpha);
        if (mask == null)
        {
            PaintChildren(target, rect, alpha);
            return;
        }
        if (!isSeen) return; // nothing fits through
        var clip = target.Save();
        target.SetMatrix(in matrix);
        mask.Cut(target, area.Size);
        if (mask.IsSoft) target.SaveLayer();
        PaintChildren(target, rect, alpha);
        if (mask.IsSoft)
        {
            target.SetMatrix(in matrix);
            mask.Soften(target, area.Size);
        }
        target.RestoreToCount(clip);
    }

    static void PaintChildren(SKCanvas target, UiRect rect, float alpha)
    {
        var children = (List<Transform>)rect.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i] is UiRect child && child.IsSeenInPlace)
                PaintBelow(target, child, alpha);
    }

    /// <summary>The pixels that anything from here downwards may touch.</summary>
    static SKRect Extent(UiRect rect)
    {
        var extent = SKRect.Empty;
        if (rect.Seen is { Graphics.Length: > 0 } seen && rect.Area is { IsVisible: true } area && TryToTarget(rect.ToWorld, area, out var matrix))
        {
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

    /// <summary>From a rectangle's upper left corner, y down, to the pixels of the target. False when it lies behind the camera.</summary>
    static bool TryToTarget(Matrix4x4 world, Area area, out SKMatrix matrix)
    {
        if (s_fieldToScreen is { } toScreen) world *= toScreen;
        var top = area.Y + area.Height;
        var distance = area.X * world.M14 + top * world.M24 + world.M44;
        matrix = new SKMatrix
        {
            ScaleX = s_scale.X * world.M11,
            SkewX = -s_scale.X * world.M21,
            TransX = s_scale.X * (area.X * world.M11 + top * world.M21 + world.M41),
            SkewY = s_scale.Y * (Screen.Height * world.M14 - world.M12),
            ScaleY = s_scale.Y * (world.M22 - Screen.Height * world.M24),
            TransY = s_scale.Y * (Screen.Height * distance - (area.X * world.M12 + top * world.M22 + world.M42)),
            Persp0 = world.M14,
            Persp1 = -world.M24,
            Persp2 = distance,
        };
        if (s_fieldToScreen != null && !Flatten(ref matrix, area.Size)) return false;
        if (matrix is { Persp0: 0, Persp1: 0 }) Straighten(ref matrix, area.Size);
        var middle = matrix.Persp0 * area.Width / 2 + matrix.Persp1 * area.Height / 2 + matrix.Persp2;
        UnitSize = MathF.Sqrt(MathF.Abs(Determinant(matrix) / (middle * middle * middle)));
        return true;
    }

    /// <summary>
    /// What faces the camera needs no perspective: with a plain matrix letters and pictures are drawn faster and sharper. So does
    /// what leans so little that it shows nowhere. False when all of it lies behind the camera.
    /// </summary>
    static bool Flatten(ref SKMatrix m, Vector2 size)
    {
        const float nearest = 0.05f, unseen = 2; // pixels by which an edge may be off
        var (lean, middle) = (new Vector2(m.Persp0, m.Persp1) * size / 2, size / 2);
        var distance = lean.X + lean.Y + m.Persp2;
        var change = MathF.Abs(lean.X) + MathF.Abs(lean.Y);
        if (distance + change < nearest) return false;
        var x = (m.ScaleX * middle.X + m.SkewX * middle.Y + m.TransX) / distance;
        var y = (m.SkewY * middle.X + m.ScaleY * middle.Y + m.TransY) / distance;
        var right = new Vector2(m.ScaleX - x * m.Persp0, m.SkewY - y * m.Persp0) / distance;
        var down = new Vector2(m.SkewX - x * m.Persp1, m.ScaleY - y * m.Persp1) / distance;
        if (change / distance * ((right * middle.X).Length() + (down * middle.Y).Length()) > unseen) return true;
        (m.ScaleX, m.SkewY, m.SkewX, m.ScaleY) = (right.X, right.Y, down.X, down.Y);
        m.TransX = x - m.ScaleX * middle.X - m.SkewX * middle.Y;
        m.TransY = y - m.SkewY * middle.X - m.ScaleY * middle.Y;
        (m.Persp0, m.Persp1, m.Persp2) = (0, 0, 1);
        return true;
    }

    /// <summary>
    /// What calculating leaves of a turn that isn't there, or beside a whole quarter, would cost the plain way of drawing, and big
    /// pictures are bent by it.
    /// </summary>
    static void Straighten(ref SKMatrix m, Vector2 size)
    {
        const float unseen = 0.1f;
        if (MathF.Abs(m.SkewX) * size.Y < unseen && MathF.Abs(m.SkewY) * size.X < unseen) (m.SkewX, m.SkewY) = (0, 0);
        else if (MathF.Abs(m.ScaleX) * size.X < unseen && MathF.Abs(m.ScaleY) * size.Y < unseen) (m.ScaleX, m.ScaleY) = (0, 0);
    }

    static float Determinant(in SKMatrix m) =>
        m.ScaleX * (m.ScaleY * m.Persp2 - m.TransY * m.Persp1) - m.SkewX * (m.SkewY * m.Persp2 - m.TransY * m.Persp0)
            + m.TransX * (m.SkewY * m.Persp1 - m.ScaleY * m.Persp0);
}
