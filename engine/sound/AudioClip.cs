using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>A sound: in memory as 16-bit samples, the channels taking turns, or a song that is unpacked while it plays.</summary>
public sealed class AudioClip : Asset
{
    const int LongestWhole = 10; // seconds

    static readonly Random s_random = new(1);

    AudioClip[] _takes;
    int _take;
    short[] _samples = [];
    PackedSound? _song;
    PackedSound.Reader? _begun;

    public AudioClip(short[] samples, int channels, int rate) : this(samples.Length / channels, channels, rate) => _samples = samples;

    AudioClip(int count, int channels, int rate) =>
        (Count, Channels, Rate, Length, _takes) = (count, channels, rate, (float)(count / (double)rate), [this]);

    public int Channels { get; }

    /// <summary>Samples a second for each channel.</summary>
    public int Rate { get; }

    /// <summary>Samples of each channel.</summary>
    internal int Count { get; private set; }

    /// <summary>In seconds, rounded as positions are: a song of many minutes would else never get to its end.</summary>
    public float Length { get; }

    /// <summary>All of them, also of a song.</summary>
    internal short[] Samples => _song == null ? _samples : new PackedSound.Reader(_song).Read(0, Count).ToArray();

    protected override void OnUnloaded()
    {
        (_samples, _song, _begun, Count) = ([], null, null, 0);
        foreach (var take in _takes[1..]) take.Unload();
    }

    /// <summary>The sound as it was recorded one of several times, by chance; never the same twice in a row.</summary>
    internal AudioClip NextTake() => _takes[_take = (_take + s_random.Next(1, _takes.Length)) % _takes.Length];

    /// <summary>Its samples from any place on. Each player has his own reader.</summary>
    internal Reader Open()
    {
        var begun = _begun;
        _begun = null;
        return new(this, _song == null ? null : begun ?? new(_song));
    }

    /// <summary>Its other takes lie beside it as NAME-2, NAME-3 and so on.</summary>
    internal static AudioClip Read(AssetFile file)
    {
        var clip = ReadOne(file.Bytes);
        while ($"-{clip._takes.Length + 1}" is var ending && file.Variant(ending) is { } bytes)
        {
            var take = ReadOne(bytes);
            take.Name = file.Name + ending;
            clip._takes = [.. clip._takes, take];
        }
        return clip;

        AudioClip ReadOne(byte[] bytes) => Path.GetExtension(file.Path) == ".sound" ? ReadPacked(bytes) : ReadWave(bytes);
    }

    /// <summary>Whoever first plays a song finds its beginning unpacked.</summary>
    internal static AudioClip ReadPacked(byte[] bytes)
    {
        var packed = new PackedSound(bytes);
        if (StayPacked) return new(packed.Count, packed.Channels, packed.Rate) { _song = packed };
        var reader = new PackedSound.Reader(packed);
        if (packed.Count <= LongestWhole * packed.Rate) return new(reader.Read(0, packed.Count).ToArray(), packed.Channels, packed.Rate);
        reader.Read(0, (int)(AudioVoice.Ahead * packed.Rate));
        return new(packed.Count, packed.Channels, packed.Rate) { _song = packed, _begun = reader };
    }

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

    internal readonly struct Reader(AudioClip clip, PackedSound.Reader? song)
    {
        public int Channels => clip.Channels;
        public int Rate => clip.Rate;
        public int Count => clip.Count;

        /// <summary>Good until the next call.</summary>
        public ReadOnlySpan<short> Read(int from, int count) =>
            song != null ? song.Read(from, count) : clip._samples.AsSpan(from * clip.Channels, count * clip.Channels);
    }
}
