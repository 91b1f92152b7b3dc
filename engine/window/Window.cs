using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>The window of the game, or an unseen one that draws just the same.</summary>
public static unsafe class Window
{
    static SDL_Window* s_window;
    static SDL_GLContextState* s_gl;
    static GRGlInterface? s_interface;
    static GRContext? s_gpu;
    static GRBackendRenderTarget? s_target;
    static SKSurface? s_surface;
    static bool s_isMinimized;

    public static bool IsOpen => s_window != null;

    /// <summary>Nobody looks: frames are drawn on request only.</summary>
    internal static bool IsUnseen { get; set; }

    /// <summary>The player wants to leave.</summary>
    public static bool IsClosing { get; private set; }

    /// <summary>Pixels for one unit of what the system tells of pointers.</summary>
    internal static float PixelDensity => s_window == null ? 1 : SDL_GetWindowPixelDensity(s_window);

    internal static SDL_Window* Handle => s_window;

    /// <summary>Opens the window. An unseen one needs no display. Fails with a sentence for the player.</summary>
    public static void Open(string title, int width, int height, bool unseen = false)
    {
        if (IsOpen) return;
        if (unseen) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw Failure("There is no display");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        s_window = SDL_CreateWindow(title, width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (s_window == null) throw Failure("The window does not open");
        s_gl = SDL_GL_CreateContext(s_window);
        // Asked for EGL's functions, the loader crashes under X11.
        s_interface = s_gl == null ? null : GRGlInterface.Create(static name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name));
        s_gpu = s_interface == null ? null : GRContext.CreateGl(s_interface);
        if (s_gpu == null) throw Failure("OpenGL 3.3 does not start");
        SDL_GL_SetSwapInterval(1);
        Surfaces.Gpu = s_gpu;
        (IsUnseen, s_isMinimized, IsClosing) = (unseen, false, false);
        Measure();
    }

    public static void Close()
    {
        Surfaces.Gpu = null;
        DropSurface();
        s_gpu?.Dispose();
        s_interface?.Dispose();
        (s_gpu, s_interface) = (null, null);
        if (s_gl != null) SDL_GL_DestroyContext(s_gl);
        if (s_window != null) SDL_DestroyWindow(s_window);
        s_gl = null;
        s_window = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>Frames until the player leaves, or until a task has ended.</summary>
    public static void Run(Task? until = null)
    {
        var last = Time.RealNow;
        var next = last;
        while (!IsClosing && until is not { IsCompleted: true })
        {
            // The screen's own beat does the fine work; this only keeps a faster screen from making more frames.
            next = Math.Max(next + 1.0 / Time.TargetFrameRate, Time.RealNow);
            var now = Time.RealNow;
            GameLoop.Step((float)Math.Min(now - last, 1 / 3.0));
            last = now;
            var spare = next - Time.RealNow - 0.002;
            if (spare > 0) SDL_DelayNS((ulong)(spare * 1e9));
        }
        GameLoop.Quitting.OnNext(Unit.Default);
    }

    internal static void HearEvents()
    {
        if (!IsOpen) return;
        WindowInput.FollowTarget();
        SDL_Event e;
        while (SDL_PollEvent(&e)) Hear(in e);
    }

    internal static void Hear(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                IsClosing = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                var isMinimized = e.Type == SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED;
                if (s_isMinimized == isMinimized) break;
                s_isMinimized = isMinimized;
                GameLoop.Paused.OnNext(isMinimized);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_SAFE_AREA_CHANGED:
                Measure();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                Screen.IsStale = true;
                break;
            default:
                WindowInput.Take(in e);
                break;
        }
    }

    /// <summary>Draws the frame where the player sees it. False when nobody would.</summary>
    internal static bool Show()
    {
        if (!IsOpen || IsUnseen || s_isMinimized) return false;
        if (Painter.IsStill) return true;
        s_surface ??= MakeSurface();
        Painter.Paint(s_surface.Canvas, Screen.Width, Screen.Height);
        s_gpu!.Flush(true, false);
        SDL_GL_SwapWindow(s_window);
        Screen.IsStale = false;
        return true;
    }

    static SKSurface MakeSurface()
    {
        const uint rgba8 = 0x8058;
        s_target = new(Screen.Width, Screen.Height, 0, 8, new GRGlFramebufferInfo(0, rgba8));
        return SKSurface.Create(s_gpu, s_target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    static void DropSurface()
    {
        s_surface?.Dispose();
        s_target?.Dispose();
        (s_surface, s_target) = (null, null);
    }

    static void Measure()
    {
        int width, height;
        SDL_Rect safe;
        SDL_GetWindowSizeInPixels(s_window, &width, &height);
        DropSurface();
        Screen.IsStale = true;
        if (!SDL_GetWindowSafeArea(s_window, &safe))
        {
            Screen.Resize(width, height);
            return;
        }
        var density = PixelDensity;
        Screen.Resize(width, height, new(safe.x * density, height - (safe.y + safe.h) * density, safe.w * density, safe.h * density));
    }

    static InvalidOperationException Failure(string what)
    {
        var why = SDL_GetError();
        Close();
        return new($"{what}: {why}");
    }
}
