namespace Engine;

/// <summary>Plays one clip, and any number of short ones over it. Their volume, its own and that of its group multiply.</summary>
public sealed class AudioSource : Component
{
    const float PanWidth = 8, PanMost = 0.6f;

    readonly List<OneShot> _oneShots = [];
    AudioClip? _clip;
    AudioVoice? _voice;
    AudioClip.Reader? _measured;
    double _position;
    bool _isClipPlaying;

    /// <summary>A new clip stops the old one. A position set before the clip came is kept.</summary>
    public AudioClip? Clip
    {
        get => _clip.OrNull();
        set
        {
            if (_isClipPlaying) StopClip();
            (_clip, _measured) = (value, null);
        }
    }

    public bool Loop { get; set; }

    /// <summary>0 to 1.</summary>
    public float Volume { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    /// <summary>Where it plays to; none: straight to the ears.</summary>
    public MixerGroup? Group { get; set; }

    /// <summary>
    /// Heard a little from the side on which it stands, seen from the ears, when it begins to play. It never fades with the distance.
    /// </summary>
    public bool IsPlaced { get; set; }

    /// <summary>Seconds from the start of the clip.</summary>
    public float Position
    {
        get => (float)_position;
        set
        {
            _position = Math.Max(0, value);
            if (_voice == null) return;
            _voice.End();
            _voice = Sound.Open(_clip!, Group, _position, Pan);
        }
    }

    /// <summary>False when paused, stopped or at the end, and no one-shot is heard. A loop never ends.</summary>
    public bool IsPlaying => _isClipPlaying || _oneShots.Count > 0;

    /// <summary>
    /// How loud each pitch of the clip is at this moment, from 0 to half its sample rate, however loud the source is. The array has a
    /// power of two of places. Silence when nothing plays.
    /// </summary>
    public void ReadSpectrum(float[] magnitudes)
    {
        if (_isClipPlaying && Clip is { } clip) Spectrum.Of(magnitudes.Length).Read(_measured ??= clip.Open(), (int)(_position * clip.Rate), magnitudes);
        else Array.Clear(magnitudes);
    }

    public void Play()
    {
        if (!IsActive || Clip is not { Length: > 0 } clip) return;
        if (Position >= clip.Length) _position = Loop ? _position % clip.Length : 0;
        Pause();
        _voice = Sound.Open(clip, Group, _position, Pan);
        _isClipPlaying = true;
        Listen();
    }

    /// <summary>Any take of it, once, over whatever it plays. Pausing leaves it alone.</summary>
    public void PlayOneShot(AudioClip clip, float volume = 1)
    {
        if (!IsActive || clip is not { IsGone: false, Length: > 0 }) return;
        var take = clip.NextTake();
        _oneShots.Add(new(take, Sound.Open(take, Group, 0, Pan), volume));
        Listen();
    }

    public void Pause()
    {
        if (!_isClipPlaying) return;
        _isClipPlaying = false;
        _voice?.End();
        _voice = null;
        Listen();
    }

    /// <summary>Ends all that is heard of it; the next <see cref="Play"/> begins at the start.</summary>
    public void Stop()
    {
        foreach (var shot in _oneShots) shot.Voice?.End();
        _oneShots.Clear();
        StopClip();
        Listen();
    }

    void StopClip()
    {
        Pause();
        _position = 0;
    }

    /// <summary>The frames go on asking it as long as it plays.</summary>
    void Listen()
    {
        if (!IsPlaying) Sound.Playing.Remove(this);
        else if (!Sound.Playing.Contains(this)) Sound.Playing.Add(this);
    }

    float? Pan =>
        IsPlaced && AudioListener.Current is { } ears ? Math.Clamp(ears.Transform.PointToLocal(Transform.Position).X / PanWidth, -1, 1) * PanMost : null;

    protected override void OnDisabled() => Stop();

    /// <summary>Moves on by a frame. Where there is a device, its own position counts, so that pictures follow what is heard.</summary>
    internal void Advance(float seconds)
    {
        var gain = AudioListener.Current ? Volume * (Group is { } group ? group.Gain * group.Room : 1) : 0;
        for (var i = _oneShots.Count - 1; i >= 0; i--)
            if (!_oneShots[i].Advance(seconds, gain)) _oneShots.RemoveAt(i);
        if (_isClipPlaying) AdvanceClip(seconds, gain);
        Listen();
    }

    void AdvanceClip(float seconds, float gain)
    {
        if (Clip is not { } clip)
        {
            StopClip();
            return;
        }
        if (_voice is not { HasEnded: false }) _voice = Sound.Open(clip, Group, _position, Pan); // the device came late, or is awake again
        if (_voice != null)
        {
            _voice.TurnTo(gain, seconds);
            _position = _voice.Feed(Loop);
        }
        else _position += seconds;
        if (Position < clip.Length) return;
        if (Loop) _position %= clip.Length;
        else StopClip();
    }

    sealed class OneShot(AudioClip clip, AudioVoice? voice, float volume)
    {
        double _position;

        public AudioVoice? Voice => voice;

        /// <summary>False at its end.</summary>
        public bool Advance(float seconds, float gain)
        {
            if (voice is { HasEnded: false })
            {
                voice.TurnTo(gain * volume, seconds);
                _position = voice.Feed(loop: false);
            }
            else _position += seconds;
            if ((float)_position < clip.Length) return true;
            voice?.End();
            return false;
        }
    }
}
