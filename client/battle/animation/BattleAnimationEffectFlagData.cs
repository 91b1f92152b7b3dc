namespace Kelm.Scene.Battle.Animation;

public enum BattleAnimationEffectFlag { Flag1 = 0, Flag2 = 1, Flag3 = 2 }

/// <summary>What the branches of one action tell each other. A flag stays on until the action ends.</summary>
public struct BattleAnimationEffectFlagData
{
    int _flag;

    public readonly bool IsFlagOn(BattleAnimationEffectFlag flag) => (_flag & 1 << (int)flag) != 0;
    public void SetFlagOn(BattleAnimationEffectFlag flag) => _flag |= 1 << (int)flag;
}
