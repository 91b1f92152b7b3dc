using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>What Linux desktops want of a window and SDL doesn't tell them.</summary>
static unsafe partial class X11
{
    /// <summary>Both names by which a desktop knows the program. SDL gives the first of them that of the .NET runtime.</summary>
    public static void SetClass(SDL_Window* window, string name)
    {
        var of = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(of, SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0) return;
        var text = Marshal.StringToCoTaskMemUTF8(name);
        XSetClassHint(display, (nuint)SDL_GetNumberProperty(of, SDL_PROP_WINDOW_X11_WINDOW_NUMBER, 0), [text, text]);
        Marshal.FreeCoTaskMem(text);
    }

    [LibraryImport("libX11.so.6")]
    private static partial int XSetClassHint(nint display, nuint window, nint[] names);
}
