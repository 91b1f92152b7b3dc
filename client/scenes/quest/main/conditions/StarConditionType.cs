namespace Kelm.Scene.QuestMain.Enum;

/// <summary>What a star or a challenge asks for: the column "Type" of its row.</summary>
public enum StarConditionType
{
    None = 0,
    BattleWin = 1,
    NoContinue = 2,
    ClearInValueTime = 3,
    RemainHp = 4,
    Attribute = 5,
    Gender = 6,
    Rarity = 7,
    BattleCalcType = 8,
    TotalBattleValueHigh = 9,
    TotalBattleValueLow = 10,
    ShieldAttribute = 11,
    Maker = 12,
    King = 13,
    SkillHigh = 14,
    SkillLow = 15,
}
