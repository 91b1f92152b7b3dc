using System.Collections.Concurrent;
using SkiaSharp;

namespace Engine;

/// <summary>Something to draw on that can be drawn itself.</summary>
sealed class Surface(SKSurface surface, int width, int height) : IDisposable
{
    readonly SKCanvas _canvas = surface.Canvas;
    SKImage? _picture;

    public int Width => width;
    public int Height => height;
    public bool IsGone { get; private set; }
    public int IdleSince;

    /// <summary>To draw on. Pictures taken before are no longer valid.</summary>
    public SKCanvas Canvas
    {
        get
        {
            _picture?.Dispose();
            _picture = null;
            return _canvas;
        }
    }

    /// <summary>What was drawn so far.</summary>
    public SKImage Picture => _picture ??= surface.Snapshot();

    /// <summary>Drops the matrix and the clip that whoever drew on it has left: the next one would draw beside the picture, or nothing.</summary>
    public void Tidy()
    {
        _canvas.RestoreToCount(1);
        _canvas.Save();
    }

    /// <summary>Reads what was drawn into main memory.</summary>
    public void Read(SKBitmap to) => surface.ReadPixels(to.Info, to.GetPixels(), to.RowBytes, 0, 0);

    public void Dispose()
    {
        if (IsGone) return;
        IsGone = true;
        _picture?.Dispose();
        surface.Dispose();
    }
}

/// <summary>
/// Owns every surface, from the first to the last day. Surfaces on the GPU must be freed on the drawing thread: one that the
/// garbage collector gets hold of takes the process with it. So nobody else makes or disposes any.
/// </summary>
static class Surfaces
{
    const int KeptFrames = 120;

    static readonly HashSet<Surface> s_inUse = [];
    static readonly List<Surface> s_idle = [];
    static readonly ConcurrentQueue<Surface> s_lost = new();
    static GRContext? s_gpu;
    static int s_frame;

    /// <summary>Where surfaces are made; in main memory without one. Changing it frees all that exist.</summary>
    public static GRContext? Gpu
    {
        get => s_gpu;
        set
        {
            foreach (var surface in s_inUse) surface.Dispose();
            foreach (var surface in s_idle) surface.Dispose();
            s_inUse.Clear();
            s_idle.Clear();
            s_lost.Clear();
            s_gpu = value;
        }
    }

    /// <summary>Gives a surface of this size, at least one pixel wide and high. What is on it is left from before.</summary>
    public static Surface Rent(int width, int height)
    {
        (width, height) = (Math.Max(1, width), Math.Max(1, height));
        var place = s_idle.FindIndex(s => s.Width == width && s.Height == height);
        Surface surface;
        if (place >= 0)
        {
            surface = s_idle[place];
            s_idle.RemoveAt(place);
        }
        else surface = Make(width, height);
        surface.Tidy();
        s_inUse.Add(surface);
        return surface;
    }

    public static void Return(Surface surface)
    {
        if (!s_inUse.Remove(surface)) return;
        surface.IdleSince = s_frame;
        s_idle.Add(surface);
    }

    /// <summary>For finalizers: takes the surface back later, on the drawing thread.</summary>
    public static void ReturnLater(Surface surface) => s_lost.Enqueue(surface);

    /// <summary>Frees what nobody has wanted for some time. Once a frame.</summary>
    public static void Tidy()
    {
        s_frame++;
        while (s_lost.TryDequeue(out var lost)) Return(lost);
        for (var i = s_idle.Count - 1; i >= 0; i--)
            if (s_frame - s_idle[i].IdleSince > KeptFrames)
            {
                s_idle[i].Dispose();
                s_idle.RemoveAt(i);
            }
    }

    /// <summary>
    /// Draws shrunk pictures with sides that halve evenly and others that don't, powers of two and others: for each kind the driver
    /// prepares itself anew, which would hold up a frame in the middle of the game.
    /// </summary>
    public static void WarmUp()
    {
        foreach (var (width, height) in (ReadOnlySpan<(int, int)>)[(64, 64), (64, 60), (60, 64), (60, 60), (52, 60), (60, 52)])
        {
            using var picture = SKImage.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
            Bring(picture);
        }
    }

    /// <summary>Brings a picture, and what is drawn of it when it is small, to where it is drawn from: its first frame needn't wait for that.</summary>
    public static void Bring(SKImage picture)
    {
        var surface = Rent(8, 8);
        surface.Canvas.DrawImage(picture, new SKRect(0, 0, 8, 8), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        Gpu?.Flush();
        Return(surface);
    }

    static Surface Make(int width, int height)
    {
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var made = s_gpu == null ? SKSurface.Create(info) : SKSurface.Create(s_gpu, false, info);
        return new(made ?? throw new InvalidOperationException($"There is no room for a surface of {width} × {height} pixels."), width, height);
    }
}
