using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// One sound on its way to the ears, fed a little ahead of what is heard. It neither begins nor ends in the middle of a wave, which would be
/// heard as a click: what is cut short, or goes on from somewhere, fades, and a new loudness is reached by and by.
/// </summary>
sealed unsafe class AudioVoice
{
    /// <summary>Seconds that the device is fed ahead. A frame that takes longer is heard as a gap.</summary>
    internal const double Ahead = 0.5;

    const double Fade = 0.012;
    const float Turn = 0.3f; // seconds from silence to full loudness: it changes only from frame to frame
    static short[] s_samples = [];
    readonly AudioClip.Reader _sound;
    readonly float? _pan;
    readonly int _channels;
    SDL_AudioStream* _stream;
    int _next; // the sample of each channel that is fed next
    int _rising; // so many samples are still louder than the one before
    float _gain = -1; // none yet
    bool _flushed;

    /// <param name="device">None: it is read with <see cref="Read"/>.</param>
    /// <param name="pan">From -1, all to the left, to 1; none: as the clip has it.</param>
    public AudioVoice(SDL_AudioDeviceID device, AudioClip clip, double position, float? pan)
    {
        (_sound, _pan, _channels) = (clip.Open(), pan, pan == null ? clip.Channels : 2);
        var (format, heard) = (new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_S16LE, channels = _channels, freq = clip.Rate }, Tape.Format);
        _stream = SDL_CreateAudioStream(&format, device == 0 ? &heard : null);
        if (_stream == null || device != 0 && !SDL_BindAudioStream(device, _stream)) Log.Error($"{clip} can't be played: {SDL_GetError()}");
        _next = (int)(position * clip.Rate) % Math.Max(1, _sound.Count);
        _rising = _next > 0 ? FadeLength : 0;
    }

    /// <summary>How loud it was at most.</summary>
    public float Loudest { get; private set; }

    /// <summary>It begins as loud as this, and gets there within some frames later on.</summary>
    public void TurnTo(float gain, float seconds)
    {
        var step = seconds / Turn;
        if (_gain >= 0) gain = Math.Clamp(gain, _gain - step, _gain + step);
        Loudest = Math.Max(Loudest, gain);
        if (_gain != gain) SDL_SetAudioStreamGain(_stream, _gain = gain);
    }

    int FadeLength => (int)(Fade * _sound.Rate);

    /// <summary>Keeps the stream filled and tells the position that is heard, at the end the clip's length.</summary>
    public double Feed(bool loop)
    {
        var waiting = SDL_GetAudioStreamQueued(_stream) / (sizeof(short) * _channels);
        for (var missing = (int)(Ahead * _sound.Rate) - waiting; missing > 0 && (_next < _sound.Count || loop && _sound.Count > 0);)
        {
            if (_next == _sound.Count) _next = 0;
            var count = Math.Min(missing, _sound.Count - _next);
            var next = _sound.Read(_next, count);
            fixed (short* samples = _pan != null || _rising > 0 ? Shape(next, count) : next)
                SDL_PutAudioStreamData(_stream, (nint)samples, count * _channels * sizeof(short));
            _next += count;
            missing -= count;
            waiting += count;
        }
        if (_next == _sound.Count && !loop && !_flushed) _flushed = SDL_FlushAudioStream(_stream);
        var heard = _next - waiting;
        while (heard < 0 && _sound.Count > 0) heard += _sound.Count;
        return heard / (double)_sound.Rate;
    }

    /// <summary>The next samples, from their side and fading in.</summary>
    ReadOnlySpan<short> Shape(ReadOnlySpan<short> next, int count)
    {
        if (s_samples.Length < count * _channels) s_samples = new short[count * _channels];
        var pan = _pan ?? 0;
        var (left, right) = (MathF.Min(1, 1 - pan), MathF.Min(1, 1 + pan));
        for (int i = 0, from = 0; i < count; i++, from += _sound.Channels)
        {
            var risen = _rising > 0 ? 1 - _rising-- / (float)FadeLength : 1;
            s_samples[i * _channels] = (short)(next[from] * left * risen);
            if (_channels > 1) s_samples[i * _channels + 1] = (short)(next[from + _sound.Channels - 1] * right * risen);
        }
        return s_samples.AsSpan(0, count * _channels);
    }

    /// <summary>The next that is heard, in the format of a tape. Gives how much there was.</summary>
    public int Read(Span<float> heard)
    {
        fixed (float* samples = heard) return Math.Max(0, SDL_GetAudioStreamData(_stream, (nint)samples, heard.Length * sizeof(float)) / sizeof(float));
    }

    /// <summary>
    /// Ends it. What would be heard next becomes softer and softer; it is read out of the stream, which has it as the device wants it, and goes
    /// back there.
    /// </summary>
    public void End()
    {
        if (HasEnded) return;
        SDL_AudioSpec ours, heard;
        SDL_LockAudioStream(_stream); // the device waits a moment
        SDL_GetAudioStreamFormat(_stream, &ours, &heard);
        var (frame, length) = (((int)heard.format & 0xFF) / 8 * heard.channels, (int)(Fade * heard.freq));
        var last = new byte[frame * length];
        var size = 0;
        fixed (byte* samples = last)
        {
            for (var left = length; left > 0; left--, size += frame)
            {
                SDL_SetAudioStreamGain(_stream, _gain * left / length);
                if (SDL_GetAudioStreamData(_stream, (nint)samples + size, frame) < frame) break;
            }
            SDL_ClearAudioStream(_stream);
            SDL_SetAudioStreamGain(_stream, 1);
            SDL_SetAudioStreamFormat(_stream, &heard, null);
            SDL_PutAudioStreamData(_stream, (nint)samples, size);
        }
        SDL_FlushAudioStream(_stream);
        SDL_UnlockAudioStream(_stream);
        HasEnded = true;
    }

    public bool HasEnded { get; private set; }

    /// <summary>Nothing more of it will be heard.</summary>
    public bool IsSilent => HasEnded && SDL_GetAudioStreamAvailable(_stream) <= 0;

    public void Free()
    {
        SDL_DestroyAudioStream(_stream);
        _stream = null;
    }
}
