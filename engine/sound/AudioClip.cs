using System.Runtime.InteropServices;
using NVorbis;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>A sound in memory: 16-bit samples, the channels taking turns.</summary>
public sealed class AudioClip(short[] samples, int channels, int rate) : Asset
{
    internal short[] Samples { get; private set; } = samples;
    public int Channels => channels;

    /// <summary>Samples a second for each channel.</summary>
    public int Rate => rate;

    /// <summary>In seconds, rounded as positions are: a song of many minutes would else never get to its end.</summary>
    public float Length { get; } = (float)(samples.Length / channels / (double)rate);

    protected override void OnUnloaded() => Samples = [];

    internal static AudioClip Read(AssetFile file) => Path.GetExtension(file.Path) == ".ogg" ? ReadOgg(file.Bytes) : ReadWave(file.Bytes);

    internal static unsafe AudioClip ReadWave(byte[] bytes)
    {
        SDL_AudioSpec found;
        byte* raw = null, converted = null;
        uint size;
        int convertedSize;
        try
        {
            fixed (byte* start = bytes)
                if (!SDL_LoadWAV_IO(SDL_IOFromConstMem((nint)start, (nuint)bytes.Length), true, &found, &raw, &size))
                    throw new InvalidDataException($"This is no WAV file: {SDL_GetError()}");
            var wanted = found with { format = SDL_AudioFormat.SDL_AUDIO_S16LE };
            if (!SDL_ConvertAudioSamples(&found, raw, (int)size, &wanted, &converted, &convertedSize))
                throw new InvalidDataException($"The samples can't be read: {SDL_GetError()}");
            return new(MemoryMarshal.Cast<byte, short>(new ReadOnlySpan<byte>(converted, convertedSize)).ToArray(), found.channels, found.freq);
        }
        finally
        {
            SDL_free(raw);
            SDL_free(converted);
        }
    }

    static AudioClip ReadOgg(byte[] bytes)
    {
        using var reader = new VorbisReader(new MemoryStream(bytes));
        var samples = new short[reader.TotalSamples * reader.Channels];
        var part = new float[reader.Channels * 4096];
        var done = 0;
        while (reader.ReadSamples(part) is var read and > 0)
            for (var i = 0; i < read && done < samples.Length; i++) samples[done++] = (short)(Math.Clamp(part[i], -1, 1) * short.MaxValue);
        return new(samples, reader.Channels, reader.SampleRate);
    }
}
