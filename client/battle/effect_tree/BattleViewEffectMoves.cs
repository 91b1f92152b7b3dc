namespace Kelm.Scene.Battle.Animation.EffectTree;

/// <summary>Bows to one side, as seen from the camera, by a share of the way.</summary>
public sealed class BattleViewEffectMoveRouteCurve : IBattleViewEffectTargetMoveRoute
{
    readonly float _scale = 0.3f;

    /// <summary>How far it has bowed at each moment of the way.</summary>
    readonly Curve? _curve = new();

    public Func<float, Vector3> CreateFunc(BattleActionViewModel viewModel, Vector3 from, Vector3 to)
    {
        var camera = BattleSceneView.Manager!.CameraLocalPosition;
        var bend = Vector3.Cross(to - camera, from - camera).Unit() * viewModel.WithFlip(_scale) * Vector3.Distance(from, to);
        return time => Vector3.Lerp(from, to, Math.Clamp(time, 0, 1)) + bend * (_curve?.At(time) ?? 0);
    }
}

/// <summary>Flies in an arc, as if thrown at this angle.</summary>
public sealed class BattleViewEffectMoveRouteFromEjectAngle : IBattleViewEffectTargetMoveRoute
{
    readonly float _ejectAngle = 20;

    public Func<float, Vector3> CreateFunc(BattleActionViewModel viewModel, Vector3 from, Vector3 to)
    {
        var way = (to - from).Unit();
        var throwing = Vector3.UnitX.Turned(_ejectAngle);
        if (to.X < from.X) throwing.X = -throwing.X;
        // The angle is meant as the player sees it: along his line of sight it is brought into the plane of the flight.
        var across = Vector3.Cross(way, Vector3.UnitY).Unit();
        var start = from + throwing * 10;
        var sight = (from - BattleSceneView.Manager!.CameraLocalPosition).Unit();
        var slope = Vector3.Dot(across, sight);
        var seen = MathF.Abs(slope) < 1e-6f ? start : start + sight * (Vector3.Dot(across, from - start) / slope);
        var height = Vector3.Distance(from, to) * MathF.Tan(AngleBetween(way, seen - from)) * 0.25f;
        return time => Vector3.Lerp(from, to, Math.Clamp(time, 0, 1)) + new Vector3(0, height * CalcParabola(time), 0);
    }

    /// <summary>0 at both ends, 1 in the middle.</summary>
    public static float CalcParabola(float weight)
    {
        var w = Math.Clamp(weight, 0, 1);
        return 4 * w * (1 - w);
    }

    static float AngleBetween(Vector3 a, Vector3 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1));
    }
}

/// <summary>The longer the way, the longer it takes.</summary>
public sealed class BattleViewEffectSettingMoveWithSpeed : IBattleViewEffectMoveToSpeed
{
    readonly float _speed = 1000;
    readonly Ease _easeType = Ease.Linear;

    public Ease EaseType => _easeType;
    public float CalcDuration(Vector3 moveFrom, Vector3 moveTo) => _speed <= 0 ? 0 : Vector3.Distance(moveFrom, moveTo) / _speed;
}

public sealed class BattleViewEffectSettingMoveWithDuration : IBattleViewEffectMoveToSpeed
{
    readonly BattleDuration _duration;
    readonly Ease _easeType = Ease.Linear;

    public Ease EaseType => _easeType;
    public float CalcDuration(Vector3 moveFrom, Vector3 moveTo) => _duration.Seconds;
}
