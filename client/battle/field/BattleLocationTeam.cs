/*
 * Places the box of one side according to the screen's width and tells where its edges lie.
 * Initialize stores the position of the layout, and MovePosition starts from that each time, so
 * successive offsets replace each other and do not add up.
 */
using Kelm.Core.UI;

namespace Kelm.Scene.Battle.View;

/// <summary>The box in which a side stands; its scale is the size. What hits a whole side aims at it.</summary>
public sealed class BattleLocationTeam : Component, IBattleActionTargetPosition
{
    const float ReferenceAspect = 1334f / 750;

    readonly bool _isLeftward;
    Vector3 _defaultPosition;

    public BoxCollider? Collider => null;
    public Transform EffectRoot => Transform;
    [Live] public int EffectCount { get; set; }

    /// <summary>On a wide screen the sides stand farther apart.</summary>
    public static Vector3 CalcPosition(Vector3 position, Resolution resolution)
    {
        var aspect = (float)resolution.Width / resolution.Height;
        // Half of the excess in aspect goes into X. At 2668 x 750 the aspect is twice the
        // reference, so the factor is 1.5 and X 200 becomes 300, X -200 becomes -300.
        return aspect > ReferenceAspect ? position with { X = position.X * (1 + (aspect / ReferenceAspect - 1) * 0.5f) } : position;
    }

    public void Initialize()
    {
        _defaultPosition = Transform.LocalPosition;
        ResetPosition();
    }

    public void MovePosition(Vector3 offset) => Transform.LocalPosition = CalcPosition(_defaultPosition, DeviceResolutionInfo.DeviceResolution) + offset;
    public void ResetPosition() => MovePosition(Vector3.Zero);

    public Vector3 Get(BattleActionTargetPositionType type, Vector3 offset)
    {
        var (half, forward) = (Transform.LocalScale / 2, _isLeftward ? -1 : 1);
        var from = type switch
        {
            BattleActionTargetPositionType.Ground or BattleActionTargetPositionType.Bottom => new Vector3(0, -half.Y, 0),
            BattleActionTargetPositionType.Top => new(0, half.Y, 0),
            BattleActionTargetPositionType.Forward => new(forward * half.X, 0, 0),
            BattleActionTargetPositionType.Back => new(-forward * half.X, 0, 0),
            _ => Vector3.Zero,
        };
        // A positive X in the offset means ahead for both sides: 30 becomes -30 for a leftward
        // one. Y and Z are taken as they are.
        return Transform.LocalPosition + from + offset with { X = forward * offset.X };
    }
}
