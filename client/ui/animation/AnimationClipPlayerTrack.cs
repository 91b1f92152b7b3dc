namespace Kelm.Common.Animation;

/// <summary>Lets a timeline move an <see cref="AnimationClipPlayer"/>: its clip is spread over each clip of the track.</summary>
public sealed class AnimationClipPlayerTrack : TimelineTrack;

public sealed class AnimationClipPlayerClip : TimelineClip
{
    protected override TimelineBehaviour CreateBehaviour() => new AnimationClipPlayerBehaviour();
}

public sealed class AnimationClipPlayerBehaviour : TimelineBehaviour
{
    protected override void OnFrame(EngineObject? bound, float time, float length)
    {
        if (bound is AnimationClipPlayer player) player.NormalizedTime = time / length;
    }
}
