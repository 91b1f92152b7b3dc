using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>One sound on its way to the device, fed a little ahead of what is heard.</summary>
sealed unsafe class AudioVoice : IDisposable
{
    const double Ahead = 0.2; // seconds; enough for a few lost frames
    static short[] s_placed = [];
    readonly AudioClip _clip;
    readonly float? _pan;
    readonly int _channels;
    SDL_AudioStream* _stream;
    int _next; // the sample of each channel that is fed next
    float _gain = 1;
    bool _flushed;

    /// <param name="pan">From -1, all to the left, to 1; none: as the clip has it.</param>
    public AudioVoice(SDL_AudioDeviceID device, AudioClip clip, double position, float? pan)
    {
        (_clip, _pan, _channels) = (clip, pan, pan == null ? clip.Channels : 2);
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = _channels, freq = clip.Rate };
        _stream = SDL_CreateAudioStream(&format, null);
        if (_stream == null || !SDL_BindAudioStream(device, _stream)) Log.Error($"{clip} can't be played: {SDL_GetError()}");
        Seek(position);
    }

    public float Gain
    {
        set
        {
            if (_gain != value) SDL_SetAudioStreamGain(_stream, _gain = value);
        }
    }

    int Length => _clip.Samples.Length / _clip.Channels;

    public void Seek(double position)
    {
        SDL_ClearAudioStream(_stream);
        _next = (int)(position * _clip.Rate) % Math.Max(1, Length);
        _flushed = false;
    }

    /// <summary>Keeps the stream filled and tells the position that is heard, at the end the clip's length.</summary>
    public double Feed(bool loop)
    {
        var waiting = SDL_GetAudioStreamQueued(_stream) / (sizeof(short) * _channels);
        for (var missing = (int)(Ahead * _clip.Rate) - waiting; missing > 0 && (_next < Length || loop && Length > 0);)
        {
            if (_next == Length) _next = 0;
            var count = Math.Min(missing, Length - _next);
            fixed (short* samples = _pan is { } pan ? Place(pan, count) : _clip.Samples.AsSpan(_next * _channels))
                SDL_PutAudioStreamData(_stream, (nint)samples, count * _channels * sizeof(short));
            _next += count;
            missing -= count;
            waiting += count;
        }
        if (_next == Length && !loop && !_flushed) _flushed = SDL_FlushAudioStream(_stream);
        var heard = _next - waiting;
        return (heard < 0 ? heard + Length : heard) / (double)_clip.Rate;
    }

    /// <summary>The next samples for two ears.</summary>
    Span<short> Place(float pan, int count)
    {
        if (s_placed.Length < count * 2) s_placed = new short[count * 2];
        var (left, right) = (MathF.Min(1, 1 - pan), MathF.Min(1, 1 + pan));
        for (int i = 0, from = _next * _clip.Channels; i < count; i++, from += _clip.Channels)
            (s_placed[i * 2], s_placed[i * 2 + 1]) = ((short)(_clip.Samples[from] * left), (short)(_clip.Samples[from + _clip.Channels - 1] * right));
        return s_placed.AsSpan(0, count * 2);
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(_stream);
        _stream = null;
    }
}
