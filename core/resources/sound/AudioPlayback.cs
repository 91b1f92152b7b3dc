namespace Kelm.Core.Sound;

/// <summary>
/// A sound that was started. Once it has ended, nothing here does anything any more, although its source plays others. The
/// default value stands for no sound.
/// </summary>
public readonly struct AudioPlayback(AudioClipPlayer player, string audioName) : IEquatable<AudioPlayback>
{
    readonly int _playbackId = player.PlaybackId;
    readonly AudioClipPlayer? _player = player;

    public string? AudioName { get; } = audioName;

    public static AudioPlayback Create(AudioClipPlayer player, string audioName) => new(player, audioName);

    public bool IsPlaying => Playing != null;

    /// <summary>The clip has come, and can be heard.</summary>
    public bool IsLoaded => Playing?.IsLoaded == true;

    public float Volume
    {
        get => Playing?.Volume ?? 0;
        set => Playing?.Volume = value;
    }

    /// <summary>Seconds from the start of the clip.</summary>
    public float Time
    {
        get => Playing?.Time ?? 0;
        set
        {
            if (IsLoaded) _player!.Time = value;
        }
    }

    public float Length => Playing?.Length ?? 0;

    /// <summary>Only for a playback that there was.</summary>
    public AudioSource AudioSource => _player!.Source;

    AudioClipPlayer? Playing => _player.OrNull() is { IsPlaying: true } player && player.PlaybackId == _playbackId ? player : null;

    public void Pause() => Playing?.Pause();
    public void UnPause() => Playing?.UnPause();
    public void Stop() => Playing?.Stop();

    /// <summary>Gets softer until it is silent, in game time.</summary>
    public Task StopAsync(float duration)
    {
        var playback = this;
        if (duration > 0) return Tween.Between(Volume, 0, duration, x => playback.Volume = x).With(Ease.Linear).OnComplete(playback.Stop).AsTask();
        Stop();
        return Task.CompletedTask;
    }

    /// <summary>Whether the sound could be heard before it ended.</summary>
    public Task<bool> WaitFinishedAsync(CancellationToken token = default) => Playing?.WaitFinishedAsync(token) ?? Task.FromResult(false);

    public bool Equals(AudioPlayback other) => _playbackId == other._playbackId;
    public override bool Equals(object? obj) => obj is AudioPlayback other && Equals(other);
    public override int GetHashCode() => _playbackId.GetHashCode();
    public static bool operator ==(AudioPlayback a, AudioPlayback b) => a.Equals(b);
    public static bool operator !=(AudioPlayback a, AudioPlayback b) => !a.Equals(b);
}
