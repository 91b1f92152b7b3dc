/*
 * Shakes the bound camera with a tween that the timeline drives by hand. The first frame with a
 * camera creates the tween and pauses it, each frame moves it to the clip's time, and leaving the
 * clip rewinds and kills it.
 */
namespace Kelm.Scene.Battle.Timeline;

/// <summary>Shakes the field's camera. The shake follows the time of its clip.</summary>
public sealed class BattleTimelineShakeEffectTrack : TimelineTrack
{
    protected override Type BoundType => typeof(BattleFieldCamera);
}

public sealed class BattleTimelineShakeEffectClip : BattleTimelineClip<BattleTimelineShakeEffectBehaviour>;

public sealed class BattleTimelineShakeEffectBehaviour : BattleTimelineBehaviour
{
    readonly float _power = 0.1f;
    readonly int _vibrato = 10;
    BattleFieldCamera? _trackBinding;
    Tween? _shakeTween;

    protected override void OnFrame(EngineObject? bound, float time, float length)
    {
        _trackBinding ??= bound as BattleFieldCamera;
        if (!_trackBinding) return;
        if (_shakeTween == null)
        {
            _shakeTween = _trackBinding.Shake(length, _power, _vibrato, BattleTimelineParameter.Current.CancellationToken);
            // Paused so that it does not also advance by itself; GoTo below sets its time.
            _shakeTween.IsPaused = true;
        }
        if (_shakeTween.IsRunning) _shakeTween.GoTo(time);
    }

    protected override void OnExit()
    {
        if (_shakeTween is { IsRunning: true })
        {
            // The rewind comes before Kill, because the tween should end at its starting point and
            // not wherever the clip left it.
            _shakeTween.GoTo(0);
            _shakeTween.Kill();
        }
        (_shakeTween, _trackBinding) = (null, null);
    }
}
