namespace Kelm.Scene.Battle.Animation;

[Flags]
public enum BattleAnimationPlayFlag
{
    None = 0,
    /// <summary>Keeps the last pose instead of going back to the idle.</summary>
    HoldOnEnd = 1,
}

public static class BattleAnimationPlayFlagHelper
{
    public static bool IsHoldOnEnd(this BattleAnimationPlayFlag flag) => flag.HasFlag(BattleAnimationPlayFlag.HoldOnEnd);
}
