using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The sound device. Without one every source keeps its time all the same, in silence.</summary>
public static class Sound
{
    static SDL_AudioDeviceID s_device;

    internal static readonly List<AudioSource> Playing = [];

    /// <summary>Opens the default device, or that of a driver by its SDL name. False, with a line in the log, when there is none.</summary>
    public static unsafe bool Open(string? driver = null)
    {
        if (s_device != 0) return true;
        if (driver != null) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, driver);
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) s_device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
        if (s_device == 0) Log.Warning($"The game stays silent: {SDL_GetError()}");
        return s_device != 0;
    }

    public static void Close()
    {
        foreach (var source in Playing.ToArray()) source.Stop();
        if (s_device != 0) SDL_CloseAudioDevice(s_device);
        s_device = 0;
    }

    internal static AudioVoice? Open(AudioClip clip, double position, float? pan) => s_device == 0 ? null : new(s_device, clip, position, pan);

    internal static void Advance(float seconds)
    {
        for (var i = Playing.Count - 1; i >= 0; i--) Playing[i].Advance(seconds);
    }
}
