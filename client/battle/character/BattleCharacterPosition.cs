/*
 * Ties a figure's transform to its home position. Standing place, home and march offset are all
 * local positions of the field, and the offset from home is worked out from the transform rather
 * than stored, so moving the transform changes it too. Marching sets PositionMoveOffset as a goal,
 * and RunToPositionMoveToAsync then brings the figure there. Points of impact are found by a ray
 * against the collider and converted back to field positions.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>Where a character stands on the field, where he belongs, and where on him something hits.</summary>
public sealed class BattleCharacterPosition : IBattleActionTargetPosition
{
    /// <summary>
    /// Also how far outside the centre the ray for a point of impact starts, so the collider's
    /// surface has to lie within this distance of it.
    /// </summary>
    public const float MaxColliderSize = 10;

    /// <summary>Units of the field a second.</summary>
    const float RunSpeed = 400;

    readonly Transform _transform;
    readonly bool _isLeftward;
    /// <summary>
    /// Changed only by UpdateHomePosition; the setters that move the figure leave it alone.
    /// </summary>
    Vector3 _homePosition;

    public BattleCharacterPosition(Transform transform, Vector3 homePosition, bool isLeftward, BoxCollider collider)
    {
        (_transform, _homePosition, _isLeftward, Collider) = (transform, homePosition, isLeftward, collider);
        // He starts at home, with an offset of zero.
        transform.LocalPosition = homePosition;
    }

    public BoxCollider Collider { get; }
    public Transform EffectRoot => _transform;
    public int EffectCount { get; set; }

    public Vector3 Position => _transform.LocalPosition;
    public Vector3 Center => this.GetCenter();
    public Vector3 Ground => Position;

    /// <summary>From where he belongs to where he stands.</summary>
    public Vector3 PositionOffset
    {
        get => Position - _homePosition;
        set => _transform.LocalPosition = _homePosition + value;
    }

    /// <summary>From where he belongs to where the party has marched.</summary>
    public Vector3 PositionMoveOffset { get; set; }
    /// <summary>
    /// The goal of a run. At 400 units a second, a goal 200 units away is reached in 0.5 seconds.
    /// </summary>
    public Vector3 PositionMoveTo => _homePosition + PositionMoveOffset;

    /// <summary>
    /// Also forgets the march: PositionMoveTo is home again, while PositionOffset tells how far the
    /// new place lies from it.
    /// </summary>
    public void SetPosition(Vector3 position) => (_transform.LocalPosition, PositionMoveOffset) = (position, Vector3.Zero);
    public void ResetPosition() => SetPosition(_homePosition);

    /// <summary>He belongs somewhere else now, and moves by as much.</summary>
    public void UpdateHomePosition(Vector3 position)
    {
        // Uses the old home, so it has to come before the next line. With home at X 100, standing
        // at 130 and a new home at 150, he lands at 180 and his offset stays 30.
        _transform.LocalPosition += position - _homePosition;
        _homePosition = position;
    }

    /// <summary>A cancellation stops him where he is. Where he belongs can move meanwhile.</summary>
    public Task RunToPositionMoveToAsync(CancellationToken ct) =>
        Tween.To(() => PositionOffset, offset => PositionOffset = offset, PositionMoveOffset, Vector3.Distance(Position, PositionMoveTo) / RunSpeed)
            .With(Ease.Linear).LinkTo(_transform).AsTask(ct, WhenCancelled.Kill);

    /// <summary>
    /// Offsets are written for a figure that is not leftward and mirrored in X for one that is:
    /// (20, 20, 0) becomes (-20, 20, 0).
    /// </summary>
    public Vector3 Get(BattleActionTargetPositionType target, Vector3 offset) => GetRoot(target) + (_isLeftward ? offset with { X = -offset.X } : offset);

    public Vector3 GetRoot(BattleActionTargetPositionType target)
    {
        // The ground is simply where he stands and needs neither collider nor scene manager.
        if (target == BattleActionTargetPositionType.Ground) return Position;
        var (manager, center) = (BattleSceneView.Manager!, Collider.Transform.Position);
        if (target == BattleActionTargetPositionType.Center) return manager.ToLocalPosition(center);
        var direction = MakeRayDirection(Collider.Transform, target, _isLeftward);
        // The ray starts outside and points back at the centre, so it meets the outer surface on
        // the wanted side. When it meets nothing, the centre serves instead.
        if (!Collider.IsMetBy(new(center + direction * MaxColliderSize, -direction), MaxColliderSize, out var surface)) return manager.ToLocalPosition(center);
        var point = manager.ToLocalPosition(surface);
        // Takes the place of the front surface, but at the height of his feet.
        return target == BattleActionTargetPositionType.ForwardGround ? point with { Y = Position.Y } : point;
    }

    /// <summary>
    /// Forward and back swap with the side he faces; up and down follow the collider's own
    /// rotation. Center and Ground are answered before this is reached, and any other value throws.
    /// </summary>
    static Vector3 MakeRayDirection(Transform transform, BattleActionTargetPositionType target, bool isLeftward) => target switch
    {
        BattleActionTargetPositionType.Bottom => -transform.Up,
        BattleActionTargetPositionType.Top => transform.Up,
        BattleActionTargetPositionType.Forward or BattleActionTargetPositionType.ForwardGround => transform.Right * (isLeftward ? -1 : 1),
        BattleActionTargetPositionType.Back => transform.Right * (isLeftward ? 1 : -1),
        _ => throw new ArgumentOutOfRangeException(nameof(target)),
    };
}
