/*
 * Numbers a card's rarity, its dress and the panels of its ability board, and holds the flags
 * saved with a King in a unit.
 */
using Vintrel.Helpers;

public enum CardRarity
{
    None = 0,
    N = 1,
    R = 2,
    SR = 3,
    ASR = 4,
    SSR = 5,
}

/// <summary>
/// Values are bits, so a further flag needs 2, then 4.
/// </summary>
[Flags]
public enum UserUnitCharacterFlag
{
    None = 0,
    Tyrant = 1,
}

public enum CardDress { Undefined = -1, None = 0, Has = 1 }

public enum AbilityBoardPanelType
{
    None = -1,
    Start = 0, Lock = 1,
    /// <summary>
    /// These numbers aren't those of BattleParameterType: Speed is 13 here and 31 there.
    /// </summary>
    PhysicAttack = 11, PhysicDefense = 12, Speed = 13, MagicAttack = 14, MagicDefense = 15, MaxHp = 16,
    ResistRed = 21, ResistBlue = 22, ResistYellow = 23, ResistGreen = 24, ResistWhite = 25, ResistBlack = 26,
    [Name("ロイヤルスキル")] ActiveSkill = 32,
    [Name("オートスキル1")] AutoSkill1 = 33,
    [Name("オートスキル2")] AutoSkill2 = 34,
    [Name("ヴェロリンスキル")] UltimateVelorin = 41,
    [Name("セイクリッドスキル")] UltimateSacred = 42,
    [Name("タイラントスキル")] UltimateTyrant = 43,
    RootStart = 1000, RootVelorin = 1001, RootSacred = 1002, RootTyrant = 1003, RootSacredLock = 1004, RootTyrantLock = 1005,
    Rare = 10000,
}
