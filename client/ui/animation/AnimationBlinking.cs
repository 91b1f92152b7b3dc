/*
 * Fades the object's canvas group in and out without end, one round taking twice _duration, and
 * kills the tween on destruction because it would not stop by itself.
 */
namespace Kelm.UIParts.Animation;

/// <summary>Appears and vanishes again and again.</summary>
public sealed class AnimationBlinking : Component
{
    float _duration = 1;
    Tween? _sequence;

    protected override void OnCreated()
    {
        var group = Object.GetOrAddComponent<CanvasGroup>();
        group.Alpha = 0;
        _sequence = new Sequence()
            .Append(group.FadeTo(1, _duration).With(Ease.InOutQuart))
            .Append(group.FadeTo(0, _duration).With(Ease.InOutQuart))
            .Repeat();
    }

    protected override void OnDestroyed() => _sequence?.Kill();
}
