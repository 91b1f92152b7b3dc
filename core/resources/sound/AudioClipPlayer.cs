namespace Kelm.Core.Sound;

/// <summary>Plays one sound at a time on the source beside it.</summary>
public sealed class AudioClipPlayer : Component
{
    static int _playbackIdCounter;

    AudioSource _source = null!;
    TaskCompletionSource<bool> _finished = new();
    bool _isPaused, _isStopped;

    /// <summary>Every playback has its own; 0 is none.</summary>
    public int PlaybackId { get; private set; }
    public AudioClipPlayerPool SourcePool { get; internal set; } = null!;
    public bool IsPlaying { get; private set; }

    /// <summary>The clip has come, and can be heard.</summary>
    public bool IsLoaded { get; private set; }
    public AudioSource Source => _source;
    public float Volume { get => _source.Volume; set => _source.Volume = value; }
    public float Time { get => _source.Position; set => _source.Position = value; }
    public float Length => IsLoaded ? _source.Clip?.Length ?? 0 : 0;

    public AudioPlayback Play(IAudioLoader loader, string name, float volume, bool loop, float startTime)
    {
        (IsLoaded, _isPaused, _isStopped, IsPlaying) = (false, false, false, true);
        PlaybackId = ++_playbackIdCounter;
        _finished = new();
        (_source.Loop, _source.Volume, _source.Position) = (loop, volume, startTime);
        PlayAsync(loader, name).Forget();
        return new(this, name);
    }

    public void Pause()
    {
        _isPaused = true;
        _source.Pause();
    }

    public void UnPause()
    {
        if (!_isPaused) return;
        _isPaused = false;
        if (IsLoaded) _source.Play();
    }

    public void Stop()
    {
        (_isStopped, _isPaused) = (true, false);
        _source.Stop();
    }

    /// <summary>Whether the sound could be heard before it ended.</summary>
    public async Task<bool> WaitFinishedAsync(CancellationToken token)
    {
        var finished = _finished.Task; // another playback may follow before anybody looks
        await Wait.Until(() => finished.IsCompleted, token);
        return await finished;
    }

    async Task PlayAsync(IAudioLoader loader, string name)
    {
        var isCompleted = false;
        try
        {
            var clip = await loader.LoadAsync(name);
            if (!clip || _isStopped) return;
            IsLoaded = true;
            _source.Clip = clip;
            if (!_isPaused) _source.Play();
            await Wait.While(() => _source.IsPlaying || _isPaused, DestroyToken);
            isCompleted = true;
        }
        finally
        {
            IsPlaying = false;
            if (this)
            {
                _source.Clip = null; // a song is large, and the next one may be long in coming
                SourcePool.Return(this);
                _finished.SetResult(isCompleted);
            }
            else _finished.SetCanceled(DestroyToken);
        }
    }
}
