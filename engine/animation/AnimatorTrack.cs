namespace Engine;

/// <summary>Plays clips on an animator's object. At the end of the play everything is back where it was.</summary>
public sealed class AnimatorTrack : TimelineTrack
{
    protected internal override Type BoundType => typeof(Animator);
}

/// <summary>An animation clip on a timeline, at its own pace; it loops as its file says and holds its last moment.</summary>
public sealed class AnimatorClip : TimelineClip
{
    public AnimationClip? Clip { get; set; }

    protected internal override TimelineBehaviour CreateBehaviour() => new Behaviour(Clip);

    sealed class Behaviour(AnimationClip? clip) : TimelineBehaviour
    {
        ClipPlayable? _playable;

        protected internal override void OnFrame(EngineObject? bound, float time, float length)
        {
            if (clip == null || bound is not Animator animator) return;
            if (_playable == null)
            {
                _playable = new(clip);
                _playable.Play();
                _playable.Remember(animator.Object);
            }
            _playable.Weight = Weight;
            _playable.Advance(animator.Object, time - _playable.Time);
        }

        protected internal override void OnStopped() => _playable?.PutBack();
    }
}
