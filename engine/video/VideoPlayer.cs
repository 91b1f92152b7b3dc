namespace Engine;

/// <summary>
/// Plays a film, which the <see cref="RawImage"/> on the same object shows. It follows its sound, or unscaled time where that can't be
/// heard. A film that can't be decoded is one line in the log, and over at once.
/// </summary>
public sealed class VideoPlayer : Component
{
    FilmReader? _film;
    AudioSource? _sound;
    double _time;
    bool _hasBegun;
    IDisposable? _quitting;

    /// <summary>Fires when a film can't be shown because the program that decodes such films isn't installed.</summary>
    public static readonly Subject<Unit> LacksProgram = new();

    /// <summary>The path of the film's file, or that of a built-in resource.</summary>
    public string Source { get; set; } = "";

    /// <summary>Plays whenever it becomes active.</summary>
    public bool PlaysByItself { get; set; }

    /// <summary>The pictures are made no larger than this, in pixels; 0: as large as the film is.</summary>
    public Vector2 TargetSize { get; set; }

    /// <summary>At another one than 1 the film is silent.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>0 to 1. No group's volume counts.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>What is seen of the film; none before it is prepared. The last picture stays until <see cref="Stop"/>.</summary>
    public Texture? Texture { get; private set; }

    /// <summary>The first picture is there, or never will be.</summary>
    public bool IsPrepared => _film?.IsPrepared == true;

    /// <summary>True from <see cref="Play"/> on. False when paused, stopped or at the end.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>In seconds; 0 before it is prepared, and for a film that can't be shown.</summary>
    public float Length => IsPrepared && _film!.Fault == null ? _film.Length : 0;

    /// <summary>Seconds from the start of the film.</summary>
    public float Time => (float)_time;

    /// <summary>Opens the film without playing it.</summary>
    public void Prepare()
    {
        if (!IsActive || _film != null) return;
        var file = File.Exists(Source) ? Source : Path.Combine(Folders.Content, "resources", Source);
        _film = new(file, TargetSize is { X: >= 1, Y: >= 1 } size ? ((int)size.X, (int)size.Y) : null);
        _quitting = GameLoop.Quitting.Subscribe(_ => Close());
        if (Texture == null && GetComponent<RawImage>() is { } image) image.Texture = new(1, 1); // nothing to see yet: without one it is white
    }

    /// <summary>Begins, or goes on where it was paused. After its end the film begins anew.</summary>
    public void Play()
    {
        if (!IsActive) return;
        if (_film is { IsPrepared: true } && _film.IsOver(_time)) Close();
        Prepare();
        IsPlaying = true;
    }

    public void Pause()
    {
        IsPlaying = false;
        _sound?.Pause();
    }

    /// <summary>Lets go of the film. The next play begins at the start of the source that there is then.</summary>
    public void Stop()
    {
        IsPlaying = false;
        Close();
        Texture?.Unload();
        Show(null);
    }

    protected override void OnUpdate()
    {
        if (_film == null) return;
        if (!_film.IsPrepared)
        {
            if (Window.IsWatched) return;
            _film.AwaitPrepared();
        }
        if (!IsPlaying) return;
        if (_film.Fault is { } fault)
        {
            Log.Error($"The film {Source} can't be shown: {fault}");
            IsPlaying = false;
            if (_film.LacksProgram) LacksProgram.OnNext(default);
            return;
        }
        if (Window.IsMinimized)
        {
            _sound?.Pause(); // whoever comes back has missed nothing
            return;
        }
        if (_hasBegun) _time = _sound is { IsPlaying: true } ? _sound.Position : _time + Engine.Time.UnscaledDelta * Speed;
        _hasBegun = true;
        if (_film.Next(_time + Engine.Time.Tolerance, waits: !Window.IsWatched) is { } picture)
        {
            if (Texture == null) Show(new(_film.Width, _film.Height));
            Texture!.SetPixels(_film.Width, _film.Height, picture);
            _film.Return(picture);
        }
        Hear();
        if (!_film.IsOver(_time)) return;
        IsPlaying = false;
        _sound?.Stop();
    }

    /// <summary>Keeps the sound with the picture.</summary>
    void Hear()
    {
        const float LastBit = 0.05f, FadeTime = 0.5f; // a last bit is not worth beginning for
        if (_film?.Sound is not { } clip || Speed != 1 || _time + LastBit >= clip.Length)
        {
            if (Speed != 1) _sound?.Pause();
            return;
        }
        _sound ??= Object.AddComponent<AudioSource>();
        _sound.Volume = clip.Length <= _film.Length + LastBit ? Volume : Volume * Math.Min(1, (float)(_film.Length - _time) / FadeTime);
        if (_sound.IsPlaying) return;
        if (_sound.Clip != clip) _sound.Clip = clip;
        _sound.Position = (float)_time;
        _sound.Play();
    }

    protected override void OnEnabled()
    {
        if (PlaysByItself && Source != "") Play();
    }

    protected override void OnDisabled() => Stop();

    void Close()
    {
        _quitting?.Dispose();
        _sound?.Stop();
        if (_sound != null) _sound.Clip = null;
        _film?.Dispose();
        (_film, _time, _hasBegun) = (null, 0, false);
    }

    void Show(Texture? texture)
    {
        Texture = texture;
        if (GetComponent<RawImage>() is { } image) image.Texture = texture;
    }
}
