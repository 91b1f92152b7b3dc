using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The window of the game, or an unseen one that draws just the same.</summary>
public static unsafe partial class Window
{
    static SDL_Window* s_window;
    static SDL_GLContextState* s_gl;
    static GRGlInterface? s_interface;
    static GRContext? s_gpu;
    static GRBackendRenderTarget? s_target;
    static SKSurface? s_surface;
    static bool s_isHeld; // by the system, which lets frames pass all the same
    static double s_lastFrame;
    static Vector2 s_size; // of the window in pixels, bars included
    static Vector2 s_corner; // of the picture in the window

    /// <summary>The narrowest and the widest picture, as width to height. In a window of another shape it stands between black bars.</summary>
    public static (float Narrowest, float Widest) Shape { get; set; } = (0, float.MaxValue);

    public static bool IsOpen => s_window != null;

    /// <summary>Nobody looks: frames are drawn on request only.</summary>
    internal static bool IsUnseen { get; set; }

    /// <summary>Somebody looks: what takes long must not hold up the frames.</summary>
    internal static bool IsWatched => IsOpen && !IsUnseen;

    /// <summary>The game goes on, but nobody can see it.</summary>
    public static bool IsMinimized { get; private set; }

    /// <summary>The player wants to leave.</summary>
    public static bool IsClosing { get; private set; }

    /// <summary>Pixels for one unit of what the system tells of pointers.</summary>
    internal static float PixelDensity => s_window == null ? 1 : SDL_GetWindowPixelDensity(s_window);

    internal static SDL_Window* Handle => s_window;

    /// <summary>What the system calls the program when it sorts windows.</summary>
    public static string ProgramName { get; set; } = "";

    /// <summary>A picture file for the title bar and the list of windows.</summary>
    public static string IconPath { get; set; } = "";

    /// <summary>The window can't be made smaller.</summary>
    public static (int Width, int Height) LeastSize { get; set; }

    /// <summary>Whether the libraries lie beside the program without which there is no window.</summary>
    public static bool HasLibraries =>
        NativeLibrary.TryLoad("SDL3", typeof(SDL3).Assembly, null, out _) && NativeLibrary.TryLoad("libSkiaSharp", typeof(SKSurface).Assembly, null, out _);

    /// <summary>
    /// Opens the window, as large to the eye on every display. An unseen one has just these pixels, and needs no display on Linux.
    /// Fails with a sentence for who started it.
    /// </summary>
    public static void Open(string title, int width, int height, bool unseen = false)
    {
        if (IsOpen) return;
        SDL_SetAppMetadata(title, null, ProgramName);
        if (unseen && OperatingSystem.IsLinux()) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"); // it draws with EGL, which the others lack
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"); // text fields show what an input method is working on
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw Failure("There is no display");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        if (!unseen) (width, height) = FitDisplay(width, height);
        // A frame around an unseen one would keep it as small as the display.
        s_window = SDL_CreateWindow(title, width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_HIDDEN
            | (unseen ? SDL_WindowFlags.SDL_WINDOW_BORDERLESS : SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY));
        if (s_window == null) throw Failure("The window does not open");
        s_gl = SDL_GL_CreateContext(s_window);
        // Asked for EGL's functions, the loader crashes under X11.
        s_interface = s_gl == null ? null : GRGlInterface.Create(static name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name));
        s_gpu = s_interface == null ? null : GRContext.CreateGl(s_interface);
        if (s_gpu == null) throw Failure("OpenGL 3.3 does not start");
        SDL_GL_SetSwapInterval(1);
        Surfaces.Gpu = s_gpu;
        Surfaces.WarmUp();
        if (!unseen) Furnish();
        (IsUnseen, IsMinimized, IsClosing) = (unseen, false, false);
        Measure();
    }

    public static void Close()
    {
        Surfaces.Gpu = null;
        DropSurface();
        s_gpu?.Dispose();
        s_interface?.Dispose();
        (s_gpu, s_interface) = (null, null);
        SDL_RemoveEventWatch(&StepWhileHeld, 0);
        if (s_gl != null) SDL_GL_DestroyContext(s_gl);
        if (s_window != null) SDL_DestroyWindow(s_window);
        s_gl = null;
        s_window = null;
        s_corner = default;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>Frames until the player leaves, or until a task has ended.</summary>
    public static void Run(Task? until = null)
    {
        var next = s_lastFrame = Time.RealNow;
        while (!IsClosing && until is not { IsCompleted: true })
        {
            // The screen's own beat does the fine work; this only keeps a faster screen from making more frames.
            next = Math.Max(next + 1.0 / Time.TargetFrameRate, Time.RealNow);
            Step();
            var spare = next - Time.RealNow - 0.002;
            if (spare > 0) SDL_DelayNS((ulong)(spare * 1e9));
        }
        GameLoop.Quitting.OnNext(Unit.Default);
    }

    static void Step()
    {
        var now = Time.RealNow;
        var passed = Math.Min(now - s_lastFrame, 1 / 3.0);
        s_lastFrame = now;
        GameLoop.Step((float)passed);
    }

    /// <summary>
    /// While the player holds the title bar or an edge, Windows and macOS don't come back from <see cref="HearEvents"/>. They only ask for
    /// pictures.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool StepWhileHeld(nint data, SDL_Event* e)
    {
        const int held = 1;
        if (e->Type != SDL_EventType.SDL_EVENT_WINDOW_EXPOSED || e->window.data1 != held || s_isHeld) return true;
        s_isHeld = true;
        Step();
        s_isHeld = false;
        return true;
    }

    internal static void HearEvents()
    {
        if (!IsOpen) return;
        WindowInput.FollowTarget();
        SDL_Event e;
        while (s_isHeld ? TakeWaiting(&e) : SDL_PollEvent(&e)) Hear(in e);
    }

    /// <summary>What has come already, without asking the system for more.</summary>
    static bool TakeWaiting(SDL_Event* e) =>
        SDL_PeepEvents(e, 1, SDL_EventAction.SDL_GETEVENT, (uint)SDL_EventType.SDL_EVENT_FIRST, (uint)SDL_EventType.SDL_EVENT_LAST) > 0;

    internal static void Hear(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                IsClosing = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                var isMinimized = e.Type == SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED;
                if (IsMinimized == isMinimized) break;
                IsMinimized = isMinimized;
                GameLoop.Paused.OnNext(isMinimized);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED:
                Measure();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                Screen.IsStale = true;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when WantsWholeScreen(in e.key):
                SDL_SetWindowFullscreen(s_window, (SDL_GetWindowFlags(s_window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);
                break;
            default:
                WindowInput.Take(in e);
                break;
        }
    }

    /// <summary>The keys that games in a window have for it.</summary>
    static bool WantsWholeScreen(in SDL_KeyboardEvent e) =>
        !e.repeat && (e.key == SDL_Keycode.SDLK_F11 || e.key == SDL_Keycode.SDLK_RETURN && (e.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    /// <summary>Other windows lie over all of it, as far as the system tells.</summary>
    static bool IsCovered => (SDL_GetWindowFlags(s_window) & SDL_WindowFlags.SDL_WINDOW_OCCLUDED) != 0;

    /// <summary>What the player looks at, as long as nothing else is drawn on it than what the next frame covers.</summary>
    internal static SKCanvas Canvas => (s_surface ??= MakeSurface()).Canvas;

    /// <summary>Draws the frame where the player sees it. False when nobody would.</summary>
    internal static bool Show()
    {
        if (!IsWatched || IsMinimized || IsCovered) return false;
        if (Painter.IsStill) return true;
        s_surface ??= MakeSurface();
        if (s_corner == default) Painter.Paint(s_surface.Canvas, Screen.Width, Screen.Height);
        else PaintBetweenBars(s_surface.Canvas);
        s_gpu!.Flush(true, false);
        SDL_GL_SwapWindow(s_window);
        Screen.IsStale = false;
        return true;
    }

    static void PaintBetweenBars(SKCanvas window)
    {
        var picture = Screen.CaptureTarget();
        window.ResetMatrix();
        window.Clear(SKColors.Black);
        window.Translate(s_corner.X, s_size.Y - s_corner.Y - Screen.Height);
        picture.DrawOn(window, Screen.Width, Screen.Height);
        window.ResetMatrix();
        picture.Unload();
    }

    /// <summary>A window of this size on a display of this scale, as large as fits.</summary>
    static (int Width, int Height) FitDisplay(int width, int height)
    {
        const float part = 0.93f; // the title bar needs the rest
        SDL_Rect free;
        var display = SDL_GetPrimaryDisplay();
        var scale = SDL_GetDisplayContentScale(display) is > 0 and var known ? known : 1;
        if (SDL_GetDisplayUsableBounds(display, &free)) scale = Math.Min(scale, Math.Min(free.w * part / width, free.h * part / height));
        return ((int)(width * scale), (int)(height * scale));
    }

    /// <summary>Shows the window with all that belongs to it.</summary>
    static void Furnish()
    {
        if (LeastSize.Width > 0) SDL_SetWindowMinimumSize(s_window, LeastSize.Width, LeastSize.Height);
        SetIcon();
        X11.SetClass(s_window, ProgramName);
        SDL_ShowWindow(s_window);
        SDL_AddEventWatch(&StepWhileHeld, 0);
    }

    static void SetIcon()
    {
        if (!File.Exists(IconPath)) return;
        using var icon = SKBitmap.Decode(IconPath, new SKImageInfo(128, 128, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        if (icon == null) return;
        var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, icon.GetPixels(), icon.RowBytes);
        SDL_SetWindowIcon(s_window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>From the system's units, counted from the upper left corner, to pixels of the picture.</summary>
    internal static Vector2 ToScreen(float x, float y) => new Vector2(x * PixelDensity, Size.Y - y * PixelDensity) - s_corner;

    /// <summary>The other way round.</summary>
    internal static Vector2 FromScreen(Vector2 point) => new Vector2(point.X + s_corner.X, Size.Y - point.Y - s_corner.Y) / PixelDensity;

    /// <summary>In pixels, bars included.</summary>
    internal static Vector2 Size => IsOpen ? s_size : Screen.Size;

    static SKSurface MakeSurface()
    {
        const uint rgba8 = 0x8058;
        int width, height;
        SDL_GetWindowSizeInPixels(s_window, &width, &height);
        s_target = new(width, height, 0, 8, new GRGlFramebufferInfo(0, rgba8));
        return SKSurface.Create(s_gpu, s_target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    static void DropSurface()
    {
        s_surface?.Dispose();
        s_target?.Dispose();
        (s_surface, s_target) = (null, null);
    }

    /// <summary>
    /// For the pictures of the fullest screen, and for what is drawn aside in the window's size. With less room the same pictures would be
    /// brought anew in each frame.
    /// </summary>
    static long RoomForPictures(int width, int height) => (160L << 20) + width * height * 16L;

    static void Measure()
    {
        int width, height;
        SDL_Rect safe;
        SDL_GetWindowSizeInPixels(s_window, &width, &height);
        s_gpu?.SetResourceCacheLimit(RoomForPictures(width, height));
        DropSurface();
        Screen.IsStale = true;
        s_size = new(width, height);
        s_corner = default;
        var shape = (float)width / height;
        if (width > 0 && height > 0 && (shape < Shape.Narrowest || shape > Shape.Widest))
        {
            var (whole, high) = (width, height);
            if (shape < Shape.Narrowest) height = (int)(width / Shape.Narrowest);
            else width = (int)(height * Shape.Widest);
            s_corner = new((whole - width) / 2, (high - height) / 2);
            Screen.Resize(width, height);
            return;
        }
        if (!SDL_GetWindowSafeArea(s_window, &safe))
        {
            Screen.Resize(width, height);
            return;
        }
        var density = PixelDensity;
        Screen.Resize(width, height, new(safe.x * density, height - (safe.y + safe.h) * density, safe.w * density, safe.h * density));
    }

    /// <summary>A message to the player where there is no window yet.</summary>
    public static void Tell(string title, string text)
    {
        try { SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null); }
        catch (DllNotFoundException) // the program was started without the files beside it
        {
            if (OperatingSystem.IsWindows()) _ = MessageBox(0, text, title, MessageBoxIconError);
        }
    }

    const uint MessageBoxIconError = 0x10;

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint type);

    static InvalidOperationException Failure(string what)
    {
        var why = SDL_GetError();
        Close();
        return new($"{what}: {why}");
    }
}
