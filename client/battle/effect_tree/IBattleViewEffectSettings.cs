namespace Kelm.Scene.Battle.Animation.EffectTree;

// What the steps of trees and timelines hold instead of coordinates: it is worked out when the step plays. Places and
// directions are those of the field.

public interface IBattleViewEffectPositionOffset
{
    Vector3 GetOffset();
}

/// <summary>Where an effect comes up.</summary>
public interface IBattleViewEffectSpawnPoint
{
    Vector3 GetFieldPosition(BattleActionViewModel view, BattleActionTarget? target);
}

/// <summary>Where an effect goes, or what it faces.</summary>
public interface IBattleViewEffectTargetPosition
{
    Vector3 CalcTargetLocalPosition(BattleEffectOptions options);
}

/// <summary>Where a figure goes.</summary>
public interface IBattleViewActionTargetPosition
{
    Vector3 CalcTargetLocalPosition(BattleActionViewModel viewModel);
}

public interface IBattleViewEffectDirectionSetting
{
    Vector3 CalcLocalDirection(BattleEffectOptions options);
}

/// <summary>The way there: from 0, the start, to 1.</summary>
public interface IBattleViewEffectTargetMoveRoute
{
    Func<float, Vector3>? CreateFunc(BattleActionViewModel viewModel, Vector3 from, Vector3 to);
}

public interface IBattleViewEffectMoveToSpeed
{
    /// <summary>Seconds.</summary>
    float CalcDuration(Vector3 moveFrom, Vector3 moveTo);
    Ease EaseType { get; }
}

public interface IBattleViewEffectValueCalculator
{
    float GetValue(BattleEffectOptions options);
}

/// <summary>A number that is worked out when it is needed.</summary>
public readonly struct BattleViewEffectValue
{
    readonly IBattleViewEffectValueCalculator? _value;

    public float Calculate(BattleEffectOptions options) => _value?.GetValue(options) ?? 0;
}

static class BattleViewEffectVectors
{
    /// <summary>What has no length has no direction.</summary>
    public static Vector3 Unit(this Vector3 v) => v.Length() is > 1e-5f and var length ? v / length : Vector3.Zero;

    public static Vector3 Turned(this Vector3 v, float angle) => angle == 0 ? v : Vector3.Transform(v, BattleSceneView.Manager!.CameraAngleAxis(angle));
    public static Vector3 Offset(this IBattleViewEffectPositionOffset? offset) => offset?.GetOffset() ?? Vector3.Zero;

    /// <summary>Where a side stands; none when it has no place.</summary>
    public static BattleLocationTeam? OwnTeam(this BattleActionViewModel action) => BattleSceneView.Manager?.GetTeamPosition(action.Actor.Team);
    public static BattleLocationTeam? OpponentTeam(this BattleActionViewModel action) => BattleSceneView.Manager?.GetTeamPosition(action.Actor.Team.Reverse());
}
