namespace Engine;

/// <summary>Plays one clip. Its volume and that of its group multiply.</summary>
public sealed class AudioSource : Component
{
    AudioClip? _clip;
    AudioVoice? _voice;
    double _position;

    /// <summary>A new clip stops the old one. A position set before the clip came is kept.</summary>
    public AudioClip? Clip
    {
        get => _clip.OrNull();
        set
        {
            if (IsPlaying) Stop();
            _clip = value;
        }
    }

    public bool Loop { get; set; }

    /// <summary>0 to 1.</summary>
    public float Volume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>Where it plays to; none: straight to the ears.</summary>
    public MixerGroup? Group { get; set; }

    /// <summary>Seconds from the start of the clip.</summary>
    public float Position
    {
        get => (float)_position;
        set
        {
            _position = Math.Max(0, value);
            _voice?.Seek(_position);
        }
    }

    /// <summary>False when paused, stopped or at the end. A loop never ends.</summary>
    public bool IsPlaying { get; private set; }

    public void Play()
    {
        if (!IsActive || Clip is not { Length: > 0 } clip) return;
        if (Position >= clip.Length) _position = Loop ? _position % clip.Length : 0;
        Pause();
        _voice = Sound.Open(clip, _position);
        IsPlaying = true;
        Sound.Playing.Add(this);
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        Sound.Playing.Remove(this);
        _voice?.Dispose();
        _voice = null;
    }

    public void Unpause()
    {
        if (!IsPlaying && _position > 0) Play();
    }

    /// <summary>Ends the sound; the next <see cref="Play"/> begins at the start.</summary>
    public void Stop()
    {
        Pause();
        _position = 0;
    }

    protected override void OnDisabled() => Stop();

    /// <summary>Moves on by a frame. Where there is a device, its own position counts, so that pictures follow what is heard.</summary>
    internal void Advance(float seconds)
    {
        if (Clip is not { } clip)
        {
            Stop();
            return;
        }
        if (_voice != null)
        {
            _voice.Gain = AudioListener.Current ? Volume * (Group?.Gain ?? 1) : 0;
            _position = _voice.Feed(Loop);
        }
        else _position += seconds;
        if (Position < clip.Length) return;
        if (Loop) _position %= clip.Length;
        else Stop();
    }
}
