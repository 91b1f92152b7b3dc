namespace Kelm.Common.Animation;

/// <summary>Plays one clip of a list at a time. The one that was chosen last stays to be seen.</summary>
public class AnimationClipsPlayer : Component
{
    AnimationClip[] _animationClips = [];
    ClipPlayable[] _playables = [];
    Animator? _animator;
    int _currentIndex = -1;
    bool _initialized;

    public IReadOnlyList<AnimationClip> Clips => _animationClips;
    public int ClipCount => _animationClips.Length;

    public float Time
    {
        get => SafeGetPlayable().Time;
        set => SafeGetPlayable().Time = value;
    }

    /// <summary>From 0 to 1; more once it has run over its end.</summary>
    public float NormalizedTime
    {
        get => Time / SafeGetPlayable().Length;
        set => Time = Math.Clamp(value, 0, 1) * SafeGetPlayable().Length;
    }

    public bool HasClip(int index) => index >= 0 && index < _animationClips.Length && _animationClips[index] != null;
    public bool IsValidPlayable() => SafeGetPlayable().IsValid;

    public ClipPlayable SafeGetPlayable()
    {
        Initialize();
        return _playables[_currentIndex];
    }

    public void Initialize()
    {
        if (_initialized) return;
        _initialized = true;
        _animator = Object.GetOrAddComponent<Animator>();
        _playables = Array.ConvertAll(_animationClips, static c => new ClipPlayable(c));
        if (_playables.Length > 0) SwitchClipIndex(0);
    }

    /// <summary>Shows the first moment of another clip, which waits to be played. The same clip again changes nothing.</summary>
    public void SwitchClipIndex(int index)
    {
        Initialize();
        if (index == _currentIndex || _animator == null) return;
        _currentIndex = Math.Clamp(index, 0, _playables.Length - 1);
        var playable = _playables[_currentIndex];
        playable.Pause();
        playable.Time = 0;
        _animator.Playable = playable;
    }

    public void Play(int index, float time = 0)
    {
        SwitchClipIndex(index);
        Time = time;
        _animator.OrNull()?.Evaluate();
        SafeGetPlayable().Play();
    }

    /// <summary>Ends when the clip has reached its end for the first time.</summary>
    public Task PlayAsync(int index, CancellationToken ct = default)
    {
        if (ct.IsCancellationRequested) return Task.CompletedTask;
        Play(index);
        return Wait.Until(() => !IsValidPlayable() || NormalizedTime >= 1, ct);
    }

    public void Stop()
    {
        Pause();
        Time = 0;
    }

    public void Pause() => SafeGetPlayable().Pause();

    /// <summary>Goes on from where it is.</summary>
    public void Restart() => SafeGetPlayable().Play();

    protected override void OnCreated() => Initialize();

    protected override void OnDestroyed()
    {
        foreach (var playable in _playables) playable.Destroy();
    }
}
