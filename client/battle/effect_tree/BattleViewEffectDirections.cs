/*
 * Works out which way an effect should point, from its present facing, a fixed vector, a target or
 * chance. ChangeDirection asks once as it starts, so the answer does not follow what moves
 * afterwards.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

public sealed class BattleViewEffectDirectionCurrent : IBattleViewEffectDirectionSetting
{
    readonly float _angle;

    public Vector3 CalcLocalDirection(BattleEffectOptions options) => (options.EffectView.TargetDirection ?? Vector3.Zero).Turned(_angle);
}

public sealed class BattleViewEffectDirectionVector : IBattleViewEffectDirectionSetting
{
    readonly Vector3 _direction;

    /// <summary>Mirrored for a figure that faces left.</summary>
    readonly bool _useOwnerDirection;

    public Vector3 CalcLocalDirection(BattleEffectOptions options) =>
        _useOwnerDirection && options.Action.Animator.View.IsLeftward ? _direction with { X = -_direction.X } : _direction;
}

public sealed class BattleViewEffectDirectionToTarget : IBattleViewEffectDirectionSetting
{
    readonly IBattleViewEffectTargetPosition? _target;
    readonly float _angle;

    public Vector3 CalcLocalDirection(BattleEffectOptions options)
    {
        // Both points are local positions. An effect that already stands on its target gets zero,
        // since Unit yields no direction there.
        if (_target != null) return (_target.CalcTargetLocalPosition(options) - options.EffectView.Transform.LocalPosition).Unit().Turned(_angle);
        Debug.LogError("対象地点が設定されていません:" + options.DebugInfo);
        return Vector3.Zero;
    }
}

public sealed class BattleViewEffectDirectionRandom : IBattleViewEffectDirectionSetting
{
    /// <summary>
    /// Each call draws a new angle, so asking twice gives two directions.
    /// </summary>
    public Vector3 CalcLocalDirection(BattleEffectOptions options) =>
        BattleSceneView.Manager!.FieldCamera.MainCamera.Transform.Up.Turned(360 * Dice.Next(0f, 1));
}
