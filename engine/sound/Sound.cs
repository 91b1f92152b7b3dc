using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The sound device. Without one every source keeps its time all the same, in silence.</summary>
public static class Sound
{
    const int LastWords = 30; // milliseconds in which the device takes the end of what was playing
    const float Hush = 0.1f; // seconds in which all sound goes, as a step would be heard as a click

    /// <summary>A device that hangs, or sleeps, keeps nobody from the game, nor in it.</summary>
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(2);

    static readonly List<AudioVoice> s_voices = [];
    static volatile SDL_AudioDeviceID s_device;
    static AudioVoice? s_pulse; // a silent loop, which moves on as long as the device takes anything
    static double s_beat; // where it was last
    static float s_idle; // seconds for which it has been there
    static Tape? s_tape;
    static float s_loudness = 1; // of the whole device

    internal static readonly List<AudioSource> Playing = [];

    /// <summary>
    /// Opens the default device, or that of a driver by its SDL name. False, with a line in the log, when none has answered: one that does so
    /// later is heard from then on.
    /// </summary>
    public static unsafe bool Open(string? driver = null)
    {
        if (s_device != 0) return true;
        if (driver != null) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, driver);
        var error = "the device doesn't answer";
        Task.Run(() =>
        {
            if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) s_device = SDL_OpenAudioDevice(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, null);
            error = SDL_GetError(); // each thread has its own
        }).Wait(s_patience);
        if (s_device == 0) Log.Warning($"The game is silent: {error}");
        return s_device != 0;
    }

    /// <summary>Instead of a device: writes what one would have heard into a wave file, and what began when into a text file beside it.</summary>
    public static void Record(string file) => s_tape = new(file);

    public static void Close()
    {
        foreach (var source in Playing.ToArray()) source.Stop();
        if (s_device != 0)
        {
            if (s_voices.Count > 0) Thread.Sleep(LastWords);
            if (s_pulse != null) s_voices.Add(s_pulse);
            if (!Task.Run(static () => SDL_CloseAudioDevice(s_device)).Wait(s_patience)) s_voices.Clear(); // it still has them
        }
        s_tape?.Dispose();
        foreach (var voice in s_voices) voice.Free();
        s_voices.Clear();
        (s_device, s_pulse, s_idle, s_tape, s_loudness) = (0, null, 0, null, 1);
    }

    internal static AudioVoice? Open(AudioClip clip, MixerGroup? group, double position, float? pan)
    {
        if ((s_device == 0 || IsAsleep) && s_tape == null) return null;
        var voice = new AudioVoice(s_device, clip, position, pan);
        s_voices.Add(voice);
        s_tape?.Note(voice, clip, group, position);
        return voice;
    }

    internal static void Advance(float seconds)
    {
        s_tape?.Record(seconds);
        if (s_device != 0) FeelPulse(seconds);
        for (var i = Playing.Count - 1; i >= 0; i--) Playing[i].Advance(seconds);
        for (var i = s_voices.Count - 1; i >= 0; i--)
        {
            if (!s_voices[i].IsSilent) continue;
            s_tape?.End(s_voices[i]);
            s_voices[i].Free();
            s_voices.RemoveAt(i);
        }
        // A game that was put away is silent, as on a phone. It keeps its time.
        var loudness = Math.Clamp(s_loudness + (Window.IsMinimized ? -seconds : seconds) / Hush, 0, 1);
        if (s_device != 0 && loudness != s_loudness) SDL_SetAudioDeviceGain(s_device, s_loudness = loudness);
    }

    static bool IsAsleep => s_idle > s_patience.TotalSeconds;

    /// <summary>A device that takes nothing counts as none until it does: the game may wait for a sound's end.</summary>
    static void FeelPulse(float seconds)
    {
        s_pulse ??= new(s_device, new(new short[8000], 1, 8000), 0, null);
        var beat = s_pulse.Feed(loop: true);
        (s_idle, s_beat) = (beat == s_beat ? s_idle + seconds : 0, beat);
        if (IsAsleep) foreach (var voice in s_voices) voice.End();
    }
}
