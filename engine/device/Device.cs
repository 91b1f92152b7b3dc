using System.Reflection;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>What the game asks of the machine it runs on. Nothing here fails or waits.</summary>
public static class Device
{
    static readonly Dictionary<string, string> s_notes = [];

    /// <summary>Version of the program, as "1.2.3".</summary>
    public static string AppVersion { get; } = (Assembly.GetEntryAssembly()?.GetName().Version ?? new(1, 0, 0)).ToString(3);

    /// <summary>The kind of machine, as "linux-x64". Its own name is nobody's business: people call computers after themselves.</summary>
    public static string Name => RuntimeInformation.RuntimeIdentifier;
    public static string System => RuntimeInformation.OSDescription;

    /// <summary>0 to 1; 1 where there is no battery.</summary>
    public static unsafe float Battery
    {
        get
        {
            int seconds, percent;
            var state = SDL_GetPowerInfo(&seconds, &percent);
            return state is SDL_PowerState.SDL_POWERSTATE_ON_BATTERY or SDL_PowerState.SDL_POWERSTATE_CHARGING && percent >= 0 ? percent / 100f : 1;
        }
    }

    /// <summary>Seconds until the screen may go dark; −1: never, −2: as the system likes.</summary>
    public static int SleepTimeout
    {
        get;
        set
        {
            field = value;
            if (value == -1) SDL_DisableScreenSaver();
            else SDL_EnableScreenSaver();
        }
    } = -2;

    /// <summary>The C library keeps what was given back to it for later; this goes to the system, where it can be told. As long as a frame.</summary>
    internal static unsafe void GiveBackMemory()
    {
        if (NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out var trim)) ((delegate* unmanaged<nuint, int>)trim)(0);
    }

    /// <summary>What a crash report would carry along, by name.</summary>
    public static IReadOnlyDictionary<string, string> CrashNotes => s_notes;
    public static void SetCrashNote(string name, string value) => s_notes[name] = value;

    public static void CopyText(string text) => SDL_SetClipboardText(text);

    /// <summary>What was copied last, here or elsewhere.</summary>
    public static string CopiedText => SDL_GetClipboardText() ?? "";

    /// <summary>Hands a web or mail address to the system. Anything else could start a program and is refused with a line in the log.</summary>
    public static bool Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri!.Scheme is "http" or "https" or "mailto") return Opener(uri.AbsoluteUri);
        Log.Error($"Only web and mail addresses are opened, not \"{address}\".");
        return false;
    }

    /// <summary>Opens an address that was found harmless. Walks and tests put their own in its place.</summary>
    internal static Func<string, bool> Opener { get; set; } = static address => SDL_OpenURL(address);
}
