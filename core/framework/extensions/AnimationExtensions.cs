namespace Vintrel.Extensions;

public static class AnimationExtensions
{
    public static Task WaitFinishedAsync(this SimpleClipPlayer animation, CancellationToken cancellationToken = default) =>
        Wait.While(() => animation.IsPlaying, cancellationToken);

    public static Task PlayAndWaitFinishedAsync(this SimpleClipPlayer animation, CancellationToken cancellationToken = default)
    {
        animation.Object.IsOn = true;
        animation.Play();
        return animation.WaitFinishedAsync(cancellationToken);
    }

    /// <summary>Plays the default clip from its end to its start.</summary>
    public static void PlayReverse(this SimpleClipPlayer animation)
    {
        if (animation.Default is { } clip) (clip.Speed, clip.Time) = (-1, clip.Length);
        animation.Play();
    }

    /// <summary>Makes the default clip ready to be played forwards from its start.</summary>
    public static void Reset(this SimpleClipPlayer animation)
    {
        if (animation.Default is { } clip) (clip.Speed, clip.Time) = (1, 0);
    }

    public static void Skip(this SimpleClipPlayer animation)
    {
        if (animation.Default is { } clip) clip.Time = clip.Length;
    }

    public static void RewindAndStop(this SimpleClipPlayer animation)
    {
        animation.Rewind();
        animation.Evaluate();
        animation.Stop();
    }

    /// <summary>Chooses the default clip. A number behind the last one changes nothing.</summary>
    public static void SetClipIndex(this SimpleClipPlayer animation, int index)
    {
        if (index < animation.States.Count) animation.Default = animation.States[index];
    }
}
