namespace Kelm.Scene.Battle.Animation.EffectTree;

public sealed class BattleViewEffectPositionOffsetDefault : IBattleViewEffectPositionOffset
{
    readonly Vector3 _offset;

    public Vector3 GetOffset() => _offset;
}

/// <summary>Beside the place, as seen from the camera; 0 degrees is to the right.</summary>
public sealed class BattleViewEffectPositionOffsetAround : IBattleViewEffectPositionOffset
{
    readonly float _distance = 100;
    readonly float _angle;

    public Vector3 GetOffset() => Vector3.UnitX.Turned(_angle) * _distance;
}

/// <summary>Anywhere around the place, more often far than near.</summary>
public sealed class BattleViewEffectPositionRandomCircle : IBattleViewEffectPositionOffset
{
    readonly float _radius;

    public Vector3 GetOffset()
    {
        var distance = Dice.Next(0f, 1);
        return Vector3.UnitX.Turned(Dice.Next(0f, 1) * 360 - 180) * (_radius * (1 - distance * distance));
    }
}

/// <summary>All of them together.</summary>
public sealed class BattleViewEffectPositionComposite : IBattleViewEffectPositionOffset
{
    readonly IBattleViewEffectPositionOffset?[] _children = [];

    public Vector3 GetOffset() => _children.Aggregate(Vector3.Zero, static (sum, child) => sum + child.Offset());
}
