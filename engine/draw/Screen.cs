namespace Engine;

/// <summary>What the player looks at, in pixels; the origin is the lower left corner. Without a window it is only thought of.</summary>
public static class Screen
{
    static float s_renderScale = 1;

    /// <summary>Units that a canvas shows at least, unless its <see cref="CanvasScaler"/> says otherwise.</summary>
    public static Vector2 DesignSize { get; set; } = new(1334, 750);

    public static int Width { get; private set; } = 1334;
    public static int Height { get; private set; } = 750;
    public static Vector2 Size => new(Width, Height);

    /// <summary>The part without notches and round corners.</summary>
    public static Area SafeArea { get; private set; } = new(0, 0, 1334, 750);

    /// <summary>Size or safe area have changed.</summary>
    public static readonly Subject<Unit> Changed = new();

    /// <summary>Something that is seen has changed since the player was last shown a frame.</summary>
    internal static bool IsStale { get; set; } = true;

    /// <summary>Cameras draw this much smaller, in steps of 1/32, and are blown up to the screen.</summary>
    public static float RenderScale
    {
        get => s_renderScale;
        set
        {
            s_renderScale = Math.Clamp(MathF.Round(value * 32) / 32, 1 / 32f, 1);
            IsStale = true;
        }
    }

    internal static (int Width, int Height) ScaledSize => (Math.Max(1, (int)(Width * s_renderScale)), Math.Max(1, (int)(Height * s_renderScale)));

    /// <summary>Another size. Without a safe area of its own all of it is safe.</summary>
    public static void Resize(int width, int height, Area? safeArea = null)
    {
        if (width < 1 || height < 1) return;
        var safe = safeArea ?? new(0, 0, width, height);
        if ((Width, Height, SafeArea) == (width, height, safe)) return;
        (Width, Height, SafeArea) = (width, height, safe);
        IsStale = true;
        Canvas.FitAll();
        Changed.OnNext(Unit.Default);
    }

    /// <summary>Draws the present state of the game into a picture of the screen's size.</summary>
    public static Texture Capture()
    {
        var target = CaptureTarget();
        var picture = target.Copy();
        target.Unload();
        return picture;
    }

    /// <summary>The same, left where it was drawn. Whoever asks unloads it.</summary>
    internal static RenderTarget CaptureTarget()
    {
        var target = new RenderTarget(Width, Height) { Name = "Screen" };
        Painter.Paint(target.Canvas, Width, Height);
        return target;
    }

    /// <summary>The frame's drawing. Unseen, only what somebody waits for is drawn.</summary>
    internal static void Show()
    {
        if (Window.Show() || !Painter.IsAwaited) return;
        CaptureTarget().Unload();
    }
}
