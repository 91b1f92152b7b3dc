namespace Kelm.Scene.Battle.Animation;

public enum BattleAnimationEventType
{
    Default = 1,
    ExAttack1 = 11,
    ExAttack2 = 12,
    ExAttack3 = 13,
    ExAttack4 = 14,
    ExAttack5 = 15,
    ExReady1 = 21,
    ExReady2 = 22,
    ExReady3 = 23,
    Start = 90,
}

/// <summary>A moment of a figure's animation, and where on the field it happened.</summary>
public sealed class BattleAnimationEventData(BattleAnimationEventType type, Component? eventRoot)
{
    public BattleAnimationEventType Type { get; } = type;
    public Vector3 EventRootPosition { get; } = eventRoot ? BattleSceneView.Manager!.ToLocalPosition(eventRoot) : Vector3.Zero;
}
