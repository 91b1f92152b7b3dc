/*
 * Turns a described goal into a local position at the moment a step needs it. One family serves
 * effects and reads BattleEffectOptions, so it can start from where the tree's own effect is now;
 * the other serves figures and has only the action's view model. Nothing is remembered between
 * calls: a moved target or a random offset gives a new answer. A missing target or team gives
 * Vector3.Zero.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>The side of the target that the effect comes from.</summary>
public sealed class BattleViewEffectTargetPositionTargetCollider : IBattleViewEffectTargetPosition
{
    /// <summary>
    /// How far the ray looks for the collider, in world units, as it is cast between world
    /// positions.
    /// </summary>
    const float Reach = 1000;

    /// <summary>How far before it the effect stops.</summary>
    readonly float _distance;

    public Vector3 CalcTargetLocalPosition(BattleEffectOptions options)
    {
        if (options.Target?.Position?.Collider is not { } collider)
        {
            Debug.LogError("対象のColliderが設定されていません:" + options.DebugInfo);
            return Vector3.Zero;
        }
        // The effect's place is local but the collider lives in world space, so the ray is cast
        // there and its result brought back.
        var (manager, from) = (BattleSceneView.Manager!, options.EffectView.Transform.LocalPosition);
        var (start, middle) = (manager.LocalToWorld(from), collider.Transform.Position);
        // The ray runs from the effect to the collider's middle and so meets the near side. If it
        // meets nothing within Reach, the middle itself is taken.
        var hit = manager.ToLocalPosition(collider.IsMetBy(new(start, (middle - start).Unit()), Reach, out var point) ? point : middle);
        // Steps back along the way: from (0, 0, 0) with a hit at (300, 0, 0) and a distance of 50
        // the result is (250, 0, 0). If the effect is already at the hit, Unit is zero and the hit
        // is returned.
        return hit - (hit - from).Unit() * _distance;
    }
}

public sealed class BattleViewEffectTargetPositionTargetView : IBattleViewEffectTargetPosition
{
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Center;
    readonly IBattleViewEffectPositionOffset? _offset;

    public Vector3 CalcTargetLocalPosition(BattleEffectOptions options) => options.Target?.Position?.Get(_positionType, _offset.Offset()) ?? Vector3.Zero;
}

public sealed class BattleViewEffectTargetPositionOwnerView : IBattleViewEffectTargetPosition
{
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Center;
    readonly IBattleViewEffectPositionOffset? _offset;

    public Vector3 CalcTargetLocalPosition(BattleEffectOptions options) => options.Action.Animator.View.Position.Get(_positionType, _offset.Offset());
}

/// <summary>Straight on.</summary>
public sealed class BattleViewEffectTargetPositionForward : IBattleViewEffectTargetPosition
{
    readonly float _distance = 1000;

    /// <summary>
    /// Unit comes after the conversion, so the way is exactly _distance long whatever length the
    /// direction had; with no length left, the effect's own place is returned.
    /// </summary>
    public Vector3 CalcTargetLocalPosition(BattleEffectOptions options) =>
        options.EffectView.Transform.LocalPosition + BattleSceneView.Manager!.ToLocalDirection(options.EffectView.TargetDirection ?? Vector3.Zero)
            .Unit() * _distance;
}

/// <summary>So far from where it is; told for an effect that faces right.</summary>
public sealed class BattleViewEffectTargetPositionOffset : IBattleViewEffectTargetPosition
{
    readonly Vector3 _offset;

    /// <summary>
    /// An offset of (100, 20, 0) becomes (-100, 20, 0) for an effect that faces left.
    /// </summary>
    public Vector3 CalcTargetLocalPosition(BattleEffectOptions options) =>
        options.EffectView.Transform.LocalPosition + (options.EffectView.IsLeftward ? _offset with { X = -_offset.X } : _offset);
}

/// <summary>
/// SettingText compares only the end of the class name, so "OwnTeam" finds this one.
/// </summary>
public sealed class BattleViewEffectSTargetPositionOwnTeam : IBattleViewEffectTargetPosition
{
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Ground;
    readonly IBattleViewEffectPositionOffset? _offset;

    public Vector3 CalcTargetLocalPosition(BattleEffectOptions options) => options.Action.OwnTeam()?.Get(_positionType, _offset.Offset()) ?? Vector3.Zero;
}

public sealed class BattleViewEffectTargetPositionOpponentTeam : IBattleViewEffectTargetPosition
{
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Ground;
    readonly IBattleViewEffectPositionOffset? _offset;

    public Vector3 CalcTargetLocalPosition(BattleEffectOptions options) => options.Action.OpponentTeam()?.Get(_positionType, _offset.Offset()) ?? Vector3.Zero;
}

/// <summary>Where the figure stood when the action began.</summary>
public sealed class BattleViewActionTargetPositionOrigin : IBattleViewActionTargetPosition
{
    readonly IBattleViewEffectPositionOffset? _offset;

    /// <summary>
    /// The offset is flipped here, whereas the other figure goals hand it unflipped to
    /// Position.Get.
    /// </summary>
    public Vector3 CalcTargetLocalPosition(BattleActionViewModel viewModel) => viewModel.OriginPosition + viewModel.WithFlip(_offset.Offset());
}

public sealed class BattleViewActionTargetPositionTargetView : IBattleViewActionTargetPosition
{
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Center;
    readonly IBattleViewEffectPositionOffset? _offset;

    /// <summary>
    /// The target is asked of the action at each call, as no tree options exist here to hold one.
    /// </summary>
    public Vector3 CalcTargetLocalPosition(BattleActionViewModel viewModel) =>
        viewModel.GetCurrentTarget()?.Position?.Get(_positionType, _offset.Offset()) ?? Vector3.Zero;
}

public sealed class BattleViewActionTargetPositionOwnerView : IBattleViewActionTargetPosition
{
    readonly BattleActionTargetPositionType _positionType = BattleActionTargetPositionType.Center;
    readonly IBattleViewEffectPositionOffset? _offset;

    public Vector3 CalcTargetLocalPosition(BattleActionViewModel viewModel) => viewModel.Animator.View.Position.Get(_positionType, _offset.Offset());
}
