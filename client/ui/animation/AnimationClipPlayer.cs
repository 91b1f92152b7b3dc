namespace Kelm.Common.Animation;

/// <summary>Plays one clip on its object, or shows any moment of it. It begins only when told to.</summary>
public sealed class AnimationClipPlayer : Component
{
    AnimationClip _animationClip = null!;
    bool _playAutomatically;
    ClipPlayable? _playable;
    Animator? _animator;

    public AnimationClip Clip => _animationClip;
    public Animator Animator => _animator.OrNull() ?? (_animator = Object.GetOrAddComponent<Animator>());

    public ClipPlayable Playable => _playable ??= Animator.Playable = new(_animationClip);

    public float Length => Clip.Length;
    public float FrameRate => Clip.FrameRate;
    public bool IsPlaying => Playable.IsPlaying;
    public float Speed { set => Playable.Speed = value; }

    public float Time
    {
        get => Playable.Time;
        set => Playable.Time = value;
    }

    /// <summary>From 0 to 1; more once it has run over its end.</summary>
    public float NormalizedTime
    {
        get => Time / Length;
        set => Time = Math.Clamp(value, 0, 1) * Length;
    }

    public void Play(float time = 0)
    {
        if (Playable.Speed <= 0) Playable.Speed = 1;
        Playable.Time = time;
        Playable.Play();
    }

    public Task PlayAsync(CancellationToken ct = default)
    {
        Play();
        return WaitForFinish(ct);
    }

    /// <summary>Ends when the clip has reached its end for the first time.</summary>
    public Task WaitForFinish(CancellationToken ct = default) => Wait.Until(() => !Playable.IsValid || NormalizedTime >= 1, ct);

    public void PlayBackwards() => PlayBackwardsAsync().Forget();

    public Task PlayBackwardsAsync()
    {
        Playable.Speed = 0;
        return Tween.Between(1f, 0f, Length, time => NormalizedTime = time).LinkTo(this).AsTask();
    }

    public void Stop(float time = 0)
    {
        Playable.Time = time;
        Playable.Pause();
    }

    public void Pause() => Playable.Pause();

    /// <summary>Goes on from where it is.</summary>
    public void Restart() => Playable.Play();

    protected override void OnStart()
    {
        if (_playAutomatically) Play();
    }

    protected override void OnDestroyed() => _playable?.Destroy();
}
