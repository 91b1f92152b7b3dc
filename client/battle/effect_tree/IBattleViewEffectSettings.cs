namespace Kelm.Scene.Battle.Animation.EffectTree;

// What the steps of trees and timelines hold instead of coordinates: it is worked out when the step plays. Places and
// directions are those of the field. Each can be written as one text, see SettingText.

public interface IBattleViewEffectPositionOffset
{
    Vector3 GetOffset();

    static IBattleViewEffectPositionOffset Parse(string text) => SettingText.Parse<IBattleViewEffectPositionOffset>(text, "OffsetDefault");
}

/// <summary>Where an effect comes up.</summary>
public interface IBattleViewEffectSpawnPoint
{
    Vector3 GetFieldPosition(BattleActionViewModel view, BattleActionTarget? target);

    static IBattleViewEffectSpawnPoint Parse(string text) => SettingText.Parse<IBattleViewEffectSpawnPoint>(text, "Own");
}

/// <summary>Where an effect goes, or what it faces.</summary>
public interface IBattleViewEffectTargetPosition
{
    Vector3 CalcTargetLocalPosition(BattleEffectOptions options);

    static IBattleViewEffectTargetPosition Parse(string text) => SettingText.Parse<IBattleViewEffectTargetPosition>(text, "Offset");
}

/// <summary>Where a figure goes.</summary>
public interface IBattleViewActionTargetPosition
{
    Vector3 CalcTargetLocalPosition(BattleActionViewModel viewModel);

    static IBattleViewActionTargetPosition Parse(string text) => SettingText.Parse<IBattleViewActionTargetPosition>(text, "Origin");
}

public interface IBattleViewEffectDirectionSetting
{
    Vector3 CalcLocalDirection(BattleEffectOptions options);

    static IBattleViewEffectDirectionSetting Parse(string text) => SettingText.Parse<IBattleViewEffectDirectionSetting>(text, "Vector");
}

/// <summary>The way there: from 0, the start, to 1.</summary>
public interface IBattleViewEffectTargetMoveRoute
{
    Func<float, Vector3>? CreateFunc(BattleActionViewModel viewModel, Vector3 from, Vector3 to);

    static IBattleViewEffectTargetMoveRoute Parse(string text) => SettingText.Parse<IBattleViewEffectTargetMoveRoute>(text, "FromEjectAngle");
}

public interface IBattleViewEffectMoveToSpeed
{
    /// <summary>Seconds.</summary>
    float CalcDuration(Vector3 moveFrom, Vector3 moveTo);
    Ease EaseType { get; }

    static IBattleViewEffectMoveToSpeed Parse(string text) => SettingText.Parse<IBattleViewEffectMoveToSpeed>(text, "WithDuration");
}

public interface IBattleViewEffectValueCalculator
{
    float GetValue(BattleEffectOptions options);

    static IBattleViewEffectValueCalculator Parse(string text) => SettingText.Parse<IBattleViewEffectValueCalculator>(text, "Solid");
}

/// <summary>A number that is worked out when it is needed.</summary>
public readonly struct BattleViewEffectValue
{
    readonly IBattleViewEffectValueCalculator? _value;

    BattleViewEffectValue(IBattleViewEffectValueCalculator value) => _value = value;

    public float Calculate(BattleEffectOptions options) => _value?.GetValue(options) ?? 0;
    public static BattleViewEffectValue Parse(string text) => new(IBattleViewEffectValueCalculator.Parse(text));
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
