namespace Kelm.Scene.Battle.Animation;

/// <summary>A point of somebody, or of a whole side.</summary>
public enum BattleActionTargetPositionType
{
    Ground = 0,
    Center = 1,
    Bottom = 2,
    Top = 3,
    Forward = 4,
    Back = 5,
    /// <summary>On the ground before him.</summary>
    ForwardGround = 6,
}

/// <summary>Effects can hang on it.</summary>
public interface IBattlePooledEffectParent
{
    Transform EffectRoot { get; }

    /// <summary>Those that still play.</summary>
    int EffectCount { get; set; }
}

/// <summary>What an action can be aimed at.</summary>
public interface IBattleActionTargetPosition : IBattlePooledEffectParent
{
    /// <summary>A place of the field. Offsets are told for somebody who faces right.</summary>
    Vector3 Get(BattleActionTargetPositionType type, Vector3 offset);
    BoxCollider? Collider { get; }
}

public static class BattleActionTargetPositionExtensions
{
    public static Vector3 GetOrDefault(this IBattleActionTargetPosition position, BattleActionTargetPositionType type, Vector3 offset) =>
        position.Get(type, offset);
    public static Vector3 GetGround(this IBattleActionTargetPosition position, Vector3 offset) => position.Get(BattleActionTargetPositionType.Ground, offset);
    public static Vector3 GetCenter(this IBattleActionTargetPosition position) => position.Get(BattleActionTargetPositionType.Center, Vector3.Zero);
}
