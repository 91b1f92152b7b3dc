/*
 * Blends the clips of a camera track into one position and one rotation angle for the bound
 * BattleFieldCamera. The mixer takes the camera on the first frame that supplies one, remembers
 * its position, and calls Initialize on each clip before it asks any for GetTargetPosition. A clip
 * gets its position from the camera's CalcFocusPosition and keeps or renews it according to its
 * timing. When the timeline stops, the mixer disposes its rotation scope and puts the remembered
 * position back.
 */
using Framework.Utility;

namespace Kelm.Scene.Battle.Timeline;

/// <summary>Tells the field's camera where to look, how near and how upright.</summary>
public sealed class BattleTimelineCameraTrack : TimelineTrack
{
    protected override Type BoundType => typeof(BattleFieldCamera);
    protected override TimelineMixer CreateMixer() => new BattleTimelineCameraMixer();
}

public sealed class BattleTimelineCameraClip : BattleTimelineClip<BattleTimelineCameraBehaviour>;

public sealed class BattleTimelineCameraBehaviour : BattleTimelineBehaviour
{
    readonly BattleTimelinePositionTarget _target = BattleTimelinePositionTarget.None;
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Ground;
    readonly Vector3 _offset;
    readonly float _scale = 1;
    readonly PositionCalculationTiming _timing = PositionCalculationTiming.ClipStart;

    /// <summary>Degrees.</summary>
    readonly float _rotationAngle;
    IBattleActionTargetPosition? _targetPosition;
    /// <summary>
    /// Null until the first calculation. With ClipStart that is the first frame on which the clip
    /// weighs more than zero, since the mixer passes over the others.
    /// </summary>
    Vector3? _fixedPosition;

    public void Initialize(BattleFieldCamera camera)
    {
        _targetPosition = BattleTimelinePositionTargetHelper.GetTargetPosition(_target);
        if (_timing == PositionCalculationTiming.Initialize) _fixedPosition = CalcPosition(camera);
    }

    /// <summary>Where the camera must stand, in the world.</summary>
    public Vector3 GetTargetPosition(BattleFieldCamera camera)
    {
        if (_timing == PositionCalculationTiming.EveryUpdate || _fixedPosition == null) _fixedPosition = CalcPosition(camera);
        return _fixedPosition.Value;
    }

    public float GetRotationAngle() => _rotationAngle;

    Vector3 CalcPosition(BattleFieldCamera camera) => camera.CalcFocusPosition(_targetPosition, _positionType, _scale, BattleTimelineFlipper.Calc(_offset));
}

public sealed class BattleTimelineCameraMixer : TimelineMixer
{
    BattleFieldCamera? _trackBinding;
    Vector3 _defaultPosition;
    ValueStacker<float>.Scope? _rotationScope;

    protected override void OnFrame(EngineObject? bound, IReadOnlyList<(TimelineBehaviour Clip, float Weight)> inputs)
    {
        if (_trackBinding == null)
        {
            if ((_trackBinding = bound as BattleFieldCamera) == null) return;
            // Must be read before the end of this method first moves the camera, as both blending
            // and OnStopped return to it.
            _defaultPosition = _trackBinding.Transform.Position;
            foreach (var (clip, _) in inputs) ((BattleTimelineCameraBehaviour)clip).Initialize(_trackBinding);
        }
        if (!_trackBinding) return;
        var (position, angle, total) = (Vector3.Zero, 0f, 0f);
        foreach (var (input, weight) in inputs)
        {
            if (weight <= 0) continue;
            var clip = (BattleTimelineCameraBehaviour)input;
            position += weight * clip.GetTargetPosition(_trackBinding);
            angle += weight * clip.GetRotationAngle();
            total += weight;
        }
        // Weights of 0.8 and 0.6 total 1.4, so both sums are divided by 1.4. Below 1 the missing
        // share goes to the default position: a lone clip at 0.25 moves the camera a quarter of
        // the way.
        if (total > 1) (position, angle, total) = (position / total, angle / total, 1);
        // Created at the first angle other than zero and then kept, so that later frames can bring
        // the angle back to 0.
        if (angle != 0) _rotationScope ??= _trackBinding.Rotation.CreateScope(0);
        _rotationScope?.Property.Set(BattleTimelineFlipper.Calc(angle));
        _trackBinding.Transform.Position = position + (1 - total) * _defaultPosition;
    }

    protected override void OnStopped()
    {
        _rotationScope?.Dispose();
        _rotationScope = null;
        if (_trackBinding) _trackBinding.Transform.Position = _defaultPosition;
        _trackBinding = null;
    }
}
