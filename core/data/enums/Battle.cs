/// <summary>
/// Fixes the numbers for attributes, actions, targets, tension and enemy sizes in battle; zero is a
/// neutral entry in some of these enums and a real one in others.
/// </summary>
public enum BattleAttribute
{
    Undefined = 0,
    Red = 1,
    Blue = 2,
    Yellow = 3,
    Green = 4,
    White = 5,
    Black = 6,
    None = 99,
    Multi = 100,
}

public enum BattleAttributeRelation
{
    None = 0,
    Weak = 1,
    Resist = 2,
}

public enum BattleCalcType
{
    Undefined = 0,
    Physical = 1,
    Magical = 2,
    None = 99,
}

public enum BattleActionType
{
    Invalid = 0,
    NormalAttack = 1,
    AutoSkill1 = 11,
    AutoSkill2 = 12,
    AutoSkill3 = 13,
    AutoSkill4 = 14,
    ActiveSkill1 = 20,
    ActiveSkill2 = 21,
    ActiveSkill3 = 22,
    UltimateVelorin = 30,
    UltimateSacred = 31,
    UltimateTyrant = 32,
    ChaosSkill = 40,
    ChaosEnd = 41,
    Passive = 50,
    ExtraMotion1 = 60,
    ExtraMotion2 = 61,
    ExtraMotion3 = 62,
    ExtraImmediate = 99,
}

public enum BattleFilterTargetTeam
{
    All = 0,
    OpponentTeam = 1,
    SameTeam = 2,
}

/// <summary>
/// The numbers differ from BattleActionType, so a cast between the two goes wrong: UltimateSacred
/// is 5 here and 31 there.
/// </summary>
public enum KingActionIndex
{
    NormalAttack = 0,
    AutoSkill1 = 1,
    AutoSkill2 = 2,
    ActiveSkill = 3,
    UltimateVelorin = 4,
    UltimateSacred = 5,
    UltimateTyrant = 6,
    Passive1 = 10,
    Passive2 = 11,
}

/// <summary>
/// Normal is 2, so an unset value reads as MinusMinus. GetTension casts the dungeon's number
/// straight to this enum and names Normal itself for a King without a state.
/// </summary>
public enum Tension
{
    MinusMinus = 0,
    Minus = 1,
    Normal = 2,
    Plus = 3,
    PlusPlus = 4,
}

public enum BattleEnemySize { Small = 1, Medium = 2, Large = 3 }
