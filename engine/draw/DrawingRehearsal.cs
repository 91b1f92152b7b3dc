using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws a picture in each way that a busy stage does, where nobody sees it. At the first use of each the driver prepares itself, and
/// that would hold up a frame in the middle of the game.
/// </summary>
public static class DrawingRehearsal
{
    const int WaysInFrame = 4, Side = 60;

    static readonly SKRotationScaleMatrix[] s_place = [new(1, 0, 0, 0)];
    static readonly SKMatrix s_lying = new() { ScaleX = 1, ScaleY = 1, Persp1 = 0.01f, Persp2 = 1 }; // on the floor, seen from the front
    static bool s_isDone;

    /// <summary>Over several frames, and only once.</summary>
    public static async Task RunAsync(CancellationToken ct = default)
    {
        if (s_isDone) return;
        s_isDone = true;
        using var picture = SKImage.Create(new SKImageInfo(Side, Side, SKColorType.Rgba8888, SKAlphaType.Premul));
        var drawn = 0;
        foreach (var way in (SKMatrix[])[SKMatrix.Identity, SKMatrix.CreateRotationDegrees(20), s_lying])
            foreach (var mipmap in (SKMipmapMode[])[SKMipmapMode.None, SKMipmapMode.Linear])
                foreach (var alpha in (float[])[1, 0.5f])
                    foreach (var blend in (Blend[])[Blend.Normal, Blend.Add])
                        foreach (var color in (Color[])[Color.White, new(1, 0, 0)])
                        {
                            Draw(picture, way, new(SKFilterMode.Linear, mipmap), new() { Color = color.WithAlpha(alpha) }, blend);
                            if (++drawn % WaysInFrame == 0) await Wait.NextFrame(ct);
                        }
        foreach (var shader in Shader.FindAll())
        {
            Draw(picture, shader);
            await Wait.NextFrame(ct);
        }
    }

    /// <summary>
    /// Draws what the screen would show into a picture of its own, as in the frames in which a camera's pass works on it. To the driver that
    /// is another kind of place, and it prepares itself anew for everything on it.
    /// </summary>
    public static void DrawScreenAside()
    {
        if (Window.IsWatched) Screen.CaptureTarget().Unload();
    }

    /// <summary>As a camera's pass works on what was drawn, and as a graphic shows a picture, whole and half faded.</summary>
    static void Draw(SKImage picture, Shader shader)
    {
        var (material, drawn, target, beside) = (new Material(shader), new RenderTarget(Side, Side), new RenderTarget(Side, Side), new Texture(Side, Side));
        foreach (var name in shader.Textures)
            if (name != Shader.Drawn) material.SetTexture(name, beside);
        target.Draw(drawn, material);
        var whole = new SKRect(0, 0, Side, Side);
        foreach (var alpha in (float[])[1, 0.5f]) material.Paint(target.Canvas, picture, whole, whole, Brush.Alpha(alpha));
        Surfaces.Gpu?.Flush();
        foreach (var asset in (Asset[])[material, drawn, target, beside]) asset.Unload();
    }

    static void Draw(SKImage picture, SKMatrix way, SKSamplingOptions sampling, Brush brush, Blend blend)
    {
        var surface = Surfaces.Rent(Side, Side);
        var canvas = surface.Canvas;
        canvas.Save();
        canvas.Concat(in way);
        canvas.Scale(0.3f);
        var paint = brush.Picture(1);
        blend.PutInto(paint);
        var whole = new SKRect(0, 0, Side, Side);
        canvas.DrawImage(picture, whole, whole, sampling, paint);
        canvas.DrawAtlas(picture, [whole], s_place, [SKColors.Red], SKBlendMode.Modulate, sampling, paint);
        Blend.Normal.PutInto(paint);
        canvas.Restore();
        Surfaces.Return(surface);
        Surfaces.Gpu?.Flush();
    }
}
