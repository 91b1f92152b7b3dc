using System.Diagnostics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws things where nobody sees it, in the ways in which they may be seen later. At the first use of each way the driver prepares
/// itself, and that would hold up a frame in the middle of the game.
/// </summary>
public static class DrawingRehearsal
{
    const int Side = 60;

    static readonly TimeSpan s_mostInFrame = TimeSpan.FromMilliseconds(12);

    /// <summary>Upright, turned, and lying as the field's floor is seen, which only things of the field do.</summary>
    static readonly SKMatrix[] s_places =
    [
        SKMatrix.Identity, SKMatrix.CreateRotationDegrees(20), new() { ScaleX = 1, ScaleY = 1, Persp1 = 0.001f, Persp2 = 1 },
    ];

    /// <summary>The <see cref="Graphic.Way"/> of all that was drawn, and shaders by their names.</summary>
    static readonly HashSet<object> s_known = [];

    /// <summary>How long was drawn in this frame.</summary>
    static (int Frame, TimeSpan For) s_busy;

    /// <summary>
    /// A stage with all that lies on it, switched on or not, and the shaders in these folders. Each takes a megabyte or two for good, so those
    /// that the stage doesn't know stay away.
    /// </summary>
    public static async Task RunAsync(SceneObject stage, string[] shaders, CancellationToken ct = default)
    {
        await DrawAsync(stage, ct);
        foreach (var shader in shaders.SelectMany(Shader.FindAll))
            if (Window.IsWatched && s_known.Add(shader.Name))
            {
                Draw(shader);
                await Wait.NextFrame(ct);
            }
    }

    /// <summary>Whatever may be cloned of the templates that are loaded.</summary>
    public static async Task DrawTemplatesAsync(CancellationToken ct = default)
    {
        foreach (var template in Resources.Templates.ToArray()) await DrawAsync(template, ct);
    }

    /// <summary>
    /// Draws what the screen would show into a picture of its own, as in the frames in which a camera's pass works on it. To the driver that
    /// is another kind of place, and it prepares itself anew for everything on it.
    /// </summary>
    public static void DrawScreenAside()
    {
        if (Window.IsWatched) Screen.CaptureTarget().Unload();
    }

    static async Task DrawAsync(SceneObject whole, CancellationToken ct)
    {
        foreach (var graphic in whole.GetComponentsBelow<Graphic>(inactiveToo: true))
        {
            if (!Window.IsWatched) return;
            if (!s_known.Add(graphic.Way)) continue;
            var begin = Stopwatch.GetTimestamp();
            Draw(graphic);
            s_busy = (Time.Frame, (s_busy.Frame == Time.Frame ? s_busy.For : default) + Stopwatch.GetElapsedTime(begin));
            while (s_busy.Frame == Time.Frame && s_busy.For > s_mostInFrame) await Wait.NextFrame(ct);
        }
    }

    /// <summary>On the window itself, where the next frame covers it. What lies in the field is also drawn aside, for a camera's pass.</summary>
    static void Draw(Graphic graphic)
    {
        Draw(graphic, Window.Canvas);
        if (graphic is not FieldGraphic) return;
        var aside = Surfaces.Rent(Side * 3, Side * 3);
        Draw(graphic, aside.Canvas);
        Surfaces.Return(aside);
    }

    static void Draw(Graphic graphic, SKCanvas canvas)
    {
        var area = graphic.Transform is UiRect rect ? rect.Area : (graphic as FieldGraphic)?.AreaInField ?? default;
        var size = area.IsVisible ? area.Size : new(Side, Side);
        foreach (var place in graphic is FieldGraphic ? s_places : s_places[..2])
            foreach (var unit in (ReadOnlySpan<float>)[1, 4]) // pictures are shrunk in another way than they are enlarged
                foreach (var alpha in (ReadOnlySpan<float>)[1, 0.5f])
                {
                    Painter.UnitSize = unit;
                    var before = canvas.Save();
                    canvas.SetMatrix(in place);
                    canvas.Translate(Side, Side);
                    canvas.Scale(Side / MathF.Max(size.X, size.Y));
                    try { graphic.Rehearse(canvas, size, alpha); }
                    catch (Exception e) { Log.Exception(e, graphic); }
                    canvas.RestoreToCount(before);
                    Surfaces.Gpu!.Flush(); // or several would be drawn as one, in a way of its own
                }
    }

    /// <summary>As a camera's pass works on what was drawn, and as a graphic shows a picture, whole and half faded.</summary>
    static void Draw(Shader shader)
    {
        using var picture = SKImage.Create(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul));
        var (material, drawn, target, beside) = (new Material(shader), new RenderTarget(Side, Side), new RenderTarget(Side, Side), new Texture(Side, Side));
        foreach (var name in shader.Textures)
            if (name != Shader.Drawn) material.SetTexture(name, beside);
        target.Draw(drawn, material);
        var whole = new SKRect(0, 0, Side, Side);
        Window.Canvas.ResetMatrix();
        foreach (var alpha in (ReadOnlySpan<float>)[1, 0.5f]) material.Paint(Window.Canvas, picture, whole, whole, Brush.Alpha(alpha));
        Surfaces.Gpu!.Flush();
        foreach (var asset in (Asset[])[material, drawn, target, beside]) asset.Unload();
    }
}
