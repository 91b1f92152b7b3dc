using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>One sound on its way to the device, fed a little ahead of what is heard.</summary>
sealed unsafe class AudioVoice : IDisposable
{
    const double Ahead = 0.2; // seconds; enough for a few lost frames
    readonly AudioClip _clip;
    SDL_AudioStream* _stream;
    int _next; // the sample of each channel that is fed next
    float _gain = 1;
    bool _flushed;

    public AudioVoice(SDL_AudioDeviceID device, AudioClip clip, double position)
    {
        _clip = clip;
        var format = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = clip.Channels, freq = clip.Rate };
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
        var waiting = SDL_GetAudioStreamQueued(_stream) / (sizeof(short) * _clip.Channels);
        for (var missing = (int)(Ahead * _clip.Rate) - waiting; missing > 0 && (_next < Length || loop && Length > 0);)
        {
            if (_next == Length) _next = 0;
            var count = Math.Min(missing, Length - _next);
            fixed (short* samples = _clip.Samples)
                SDL_PutAudioStreamData(_stream, (nint)(samples + _next * _clip.Channels), count * _clip.Channels * sizeof(short));
            _next += count;
            missing -= count;
            waiting += count;
        }
        if (_next == Length && !loop && !_flushed) _flushed = SDL_FlushAudioStream(_stream);
        var heard = _next - waiting;
        return (heard < 0 ? heard + Length : heard) / (double)_clip.Rate;
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(_stream);
        _stream = null;
    }
}
