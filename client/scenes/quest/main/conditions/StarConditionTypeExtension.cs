/*
 * Makes the strategy that judges a star or a challenge from its master row. Both public ways in,
 * the list for stars and the single one for challenges, end in CreateCheckStrategy, which chooses
 * the class by the row's Type. A new kind needs a member in StarConditionType and an arm in that
 * switch.
 */
using Kelm.Scene.QuestMain.Calculator;
using Kelm.Scene.QuestMain.Enum;

namespace Kelm.Scene.QuestMain.Extensions;

public static class StarConditionTypeExtension
{
    /// <summary>One for each star, in their order. None for a star that asks for nothing.</summary>
    public static List<ICheckQuestConditionStrategy?> CreateCheckStarStrategies(QuestStarConditionMaster set) =>
        set.GetConditions().ConvertAll(CreateCheckStrategy);

    /// <summary>
    /// Null means that there is no challenge or that its Type is None; callers can't tell the two
    /// apart.
    /// </summary>
    public static ICheckQuestConditionStrategy? CreateCheckChallengeStrategy(ChallengeConditionMaster? condition) =>
        condition == null ? null : CreateCheckStrategy(condition);

    /// <exception cref="ArgumentOutOfRangeException">There is no such kind of condition.</exception>
    public static ICheckQuestConditionStrategy? CreateCheckStrategy(IConditionMaster condition)
    {
        // Missing lists become empty ones, so a row without targets yields a condition that is
        // missed rather than an exception.
        var (value, targets, counts) = (condition.Value, condition.TypeTargets ?? [], condition.TypeTargetValues ?? []);
        // The cast accepts any number, and the last arm catches unknown ones. Type 14 with targets
        // 2 and 3 and value 5 asks for five or more uses of both kinds together.
        return (StarConditionType)condition.Type switch
        {
            StarConditionType.None => null,
            StarConditionType.BattleWin => new CheckWinBattle(),
            StarConditionType.NoContinue => new CheckNoContinueWinBattle(),
            StarConditionType.ClearInValueTime => new CheckClearInValueTime(value),
            StarConditionType.RemainHp => new CheckRemainHp(value),
            StarConditionType.Attribute => new CheckAttribute(targets, counts),
            StarConditionType.Gender => new CheckGender(targets, counts),
            StarConditionType.Rarity => new CheckRarity(targets, counts),
            StarConditionType.BattleCalcType => new CheckBattleCalcType(targets, counts),
            StarConditionType.TotalBattleValueHigh => new CheckTotalBattleValueHigh(value),
            StarConditionType.TotalBattleValueLow => new CheckTotalBattleValueLow(value),
            StarConditionType.ShieldAttribute => new CheckShieldAttribute(value),
            StarConditionType.Maker => new CheckMaker(targets, counts),
            StarConditionType.King => new CheckKing(targets),
            StarConditionType.SkillHigh => new CheckSkillHigh(targets, value),
            StarConditionType.SkillLow => new CheckSkillLow(targets, value),
            _ => throw new ArgumentOutOfRangeException(nameof(condition), condition.Type, $"Condition {condition.ConditionId} is of no known kind."),
        };
    }
}
