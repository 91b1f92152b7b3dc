/*
 * Blends the clips of a track into the local position, scale and rotation of one bound Transform.
 * On the first frame with such a binding the mixer keeps the object's pose and initializes the
 * clips; from then on it asks them for their values and fills up missing weight with the kept
 * pose. Each clip works out its position from a target and an offset, at the moment its timing
 * names. When the track stops, the kept pose is put back.
 */
namespace Kelm.Scene.Battle.Timeline;

/// <summary>Moves an object of the timeline, or the figure that is hit.</summary>
public sealed class BattleTimelineTransformTrack : TimelineTrack
{
    protected override Type BoundType => typeof(Transform);
    protected override TimelineMixer CreateMixer() => new BattleTimelineTransformMixer();
}

public sealed class BattleTimelineTransformClip : BattleTimelineClip<BattleTimelineTransformBehaviour>;

public sealed class BattleTimelineTransformBehaviour : BattleTimelineBehaviour
{
    readonly BattleTimelinePositionTarget _target = BattleTimelinePositionTarget.None;
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Ground;
    readonly Vector3 _offset;
    readonly Vector3 _scale = Vector3.One;
    readonly Quaternion _rotation = Quaternion.Identity;
    readonly PositionCalculationTiming _timing = PositionCalculationTiming.ClipStart;

    /// <summary>Never mirrored.</summary>
    readonly Vector3 _extraOffset;
    IBattleActionTargetPosition? _targetPosition;
    Vector3? _fixedPosition;

    public void Initialize()
    {
        _targetPosition = BattleTimelinePositionTargetHelper.GetTargetPosition(_target);
        if (_timing == PositionCalculationTiming.Initialize) _fixedPosition = CalcPosition();
    }

    public Vector3 GetTargetPosition()
    {
        // EveryUpdate calculates at each call. Initialize finds its value already stored, and
        // ClipStart stores it at the first call, which comes with the first frame where the clip
        // weighs more than 0.
        if (_timing == PositionCalculationTiming.EveryUpdate || _fixedPosition == null) _fixedPosition = CalcPosition();
        return _fixedPosition.Value + _extraOffset;
    }

    public Vector3 GetScale() => _scale;
    public Quaternion GetRotation() => _rotation;

    Vector3 CalcPosition() => _targetPosition?.Get(_positionType, _offset) ?? BattleTimelineFlipper.Calc(_offset);
}

public sealed class BattleTimelineTransformMixer : TimelineMixer
{
    Transform? _trackBinding;
    Vector3 _defaultPosition, _defaultScale;
    Quaternion _defaultQuaternion;

    protected override void OnFrame(EngineObject? bound, IReadOnlyList<(TimelineBehaviour Clip, float Weight)> inputs)
    {
        if (_trackBinding == null)
        {
            if ((_trackBinding = bound as Transform) == null) return;
            (_defaultPosition, _defaultScale, _defaultQuaternion) = (_trackBinding.LocalPosition, _trackBinding.LocalScale, _trackBinding.LocalRotation);
            // Must run before GetTargetPosition: without _targetPosition a clip falls back to its
            // bare offset, passed through the flipper.
            foreach (var (clip, _) in inputs) ((BattleTimelineTransformBehaviour)clip).Initialize();
        }
        if (!_trackBinding) return;
        var (position, scale, rotation, total) = (Vector3.Zero, Vector3.Zero, Quaternion.Identity, 0f);
        foreach (var (input, weight) in inputs)
        {
            if (weight <= 0) continue;
            var clip = (BattleTimelineTransformBehaviour)input;
            // The first clip counts whole, since total is still 0. A later one is mixed in by its
            // own weight, so two clips at 0.5 meet halfway.
            rotation = total == 0 ? clip.GetRotation() : Quaternion.Lerp(rotation, clip.GetRotation(), weight);
            position += weight * clip.GetTargetPosition();
            scale += weight * clip.GetScale();
            total += weight;
        }
        // A single clip at weight 0.25 gives a quarter of its position and leaves three quarters
        // of the kept one, so the object eases in and out.
        _trackBinding.LocalPosition = position + (1 - total) * _defaultPosition;
        _trackBinding.LocalScale = scale + (1 - total) * _defaultScale;
        _trackBinding.LocalRotation = Quaternion.Lerp(_defaultQuaternion, rotation, Math.Clamp(total, 0, 1));
    }

    protected override void OnStopped()
    {
        if (_trackBinding)
            (_trackBinding.LocalPosition, _trackBinding.LocalScale, _trackBinding.LocalRotation) = (_defaultPosition, _defaultScale, _defaultQuaternion);
        _trackBinding = null;
    }
}
