namespace Engine;

/// <summary>
/// Plays a film, which the <see cref="RawImage"/> on the same object shows. Films can't be decoded yet: each lasts five seconds and is
/// the picture in its file, or dark when there is none in it.
/// </summary>
public sealed class VideoPlayer : Component
{
    const float Length = 5;
    float _time;

    /// <summary>The path of the film's file.</summary>
    [Live] public string Source { get; set; } = "";

    /// <summary>What is seen of the film; none before it plays.</summary>
    public Texture? Texture { get; private set; }

    /// <summary>False when paused, stopped or at the end.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Begins, or goes on where it was paused.</summary>
    public void Play()
    {
        if (!IsActive) return;
        if (Texture == null) Show((File.Exists(Source) ? Texture.Read(File.ReadAllBytes(Source)) : null) ?? Dark());
        if (_time >= Length) _time = 0;
        IsPlaying = true;
    }

    public void Pause() => IsPlaying = false;

    /// <summary>Lets go of the film. The next play begins at the start of the source that there is then.</summary>
    public void Stop()
    {
        (IsPlaying, _time) = (false, 0);
        Texture?.Unload();
        Show(null);
    }

    protected override void OnUpdate()
    {
        if (IsPlaying) IsPlaying = (_time += Time.Delta) < Length;
    }

    protected override void OnDisabled() => Stop();

    void Show(Texture? texture)
    {
        Texture = texture;
        if (GetComponent<RawImage>() is { } image) image.Texture = texture;
    }

    static Texture Dark()
    {
        var dark = new Texture(1, 1);
        dark.SetPixels(1, 1, [Color.Black]);
        return dark;
    }
}
