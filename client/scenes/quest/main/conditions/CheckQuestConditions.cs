/*
 * Judges the result of a battle against one condition per class, behind a shared interface. The
 * numbers a condition needs come in through the constructor, and Check then reads just the result,
 * so a strategy can be used again. The abstract classes hold the counting and the lookups; their
 * sealed children add what is counted or the comparison.
 */
using Kelm.Scene.Battle.Model;
using Kelm.UseCase.UnitEdit;

namespace Kelm.Scene.QuestMain.Calculator;

/// <summary>Whether a battle has fulfilled a condition of its stage. What the result doesn't tell counts as missed.</summary>
public interface ICheckQuestConditionStrategy
{
    bool Check(BattleResultData data);
}

public sealed class CheckWinBattle : ICheckQuestConditionStrategy
{
    public bool Check(BattleResultData data) => data.IsWin;
}

public sealed class CheckNoContinueWinBattle : ICheckQuestConditionStrategy
{
    public bool Check(BattleResultData data) => data.ContinueCount == 0;
}

public sealed class CheckClearInValueTime(uint seconds) : ICheckQuestConditionStrategy
{
    /// <summary>
    /// The limit itself is too late: with 60 seconds, 59.9 passes and 60 doesn't.
    /// </summary>
    public bool Check(BattleResultData data) => data.ClearTime < (float)seconds;
}

public sealed class CheckRemainHp(uint percent) : ICheckQuestConditionStrategy
{
    /// <summary>
    /// Exactly the wanted share is enough: 50 percent of 1000 MaxHp passes from 500 Hp on.
    /// </summary>
    public bool Check(BattleResultData data) => data.UnitModel?.Guardian?.Status is { } status && percent / 100f * status.MaxHp <= status.Hp;
}

/// <summary>So many Kings of each kind, at least; 0 asks for none at all.</summary>
public abstract class CheckKingCounts(uint[] kinds, uint[] counts, Func<BattleKingModel, uint> kindOf) : ICheckQuestConditionStrategy
{
    public bool Check(BattleResultData data)
    {
        // Without the first test an empty list would pass, since All is true for nothing. Zip
        // would silently drop kinds that have no count, hence the second; surplus counts are
        // ignored.
        if (kinds.Length == 0 || counts.Length < kinds.Length || data.UnitModel?.KingModels is not { } kings) return false;
        return kinds.Zip(counts).All(wanted =>
        {
            // Kinds 1 and 2 with counts 2 and 0 ask for two or more Kings of kind 1 and no King of
            // kind 2.
            var count = kings.Count(king => kindOf(king) == wanted.First);
            return wanted.Second == 0 ? count == 0 : count >= wanted.Second;
        });
    }
}

public sealed class CheckAttribute(uint[] attributes, uint[] counts)
    : CheckKingCounts(attributes, counts, static king => (uint)king.MainCardMaster.Attribute);

public sealed class CheckGender(uint[] genders, uint[] counts) : CheckKingCounts(genders, counts, static king => king.KingMaster.Gender);

public sealed class CheckRarity(uint[] rarities, uint[] counts) : CheckKingCounts(rarities, counts, static king => (uint)king.MainCardMaster.Rarity);

public sealed class CheckBattleCalcType(uint[] types, uint[] counts) : CheckKingCounts(types, counts, static king => (uint)king.CalcType);

public sealed class CheckMaker(uint[] makers, uint[] counts) : CheckKingCounts(makers, counts, static king => (uint)king.KingMaster.Maker);

/// <summary>All of these Kings fight together.</summary>
public sealed class CheckKing(uint[] kingIds) : ICheckQuestConditionStrategy
{
    /// <summary>
    /// Other Kings may fight along. An empty list has to be refused first, as TrueForAll would
    /// accept it.
    /// </summary>
    public bool Check(BattleResultData data) => kingIds.Length > 0 && data.UnitModel?.KingModels is { } kings
        && Array.TrueForAll(kingIds, id => Array.Exists(kings, king => king.KingId == id));
}

public sealed class CheckShieldAttribute(uint attribute) : ICheckQuestConditionStrategy
{
    public bool Check(BattleResultData data) => data.UnitModel?.Guardian?.ShieldMaster is { } shield && (uint)shield.Attribute == attribute;
}

/// <summary>The strength of the unit as the player keeps it, not as it fought.</summary>
public abstract class CheckTotalBattleValue(Predicate<uint> fits) : ICheckQuestConditionStrategy
{
    /// <summary>
    /// A unit that can't be found misses the condition, even where a low strength is asked for.
    /// </summary>
    public bool Check(BattleResultData data) =>
        data.UnitModel != null && UnitEditUseCaseFactory.Create().Get(data.UnitModel.UnitId) is { } unit && fits(unit.FrameListTotalBattleValue);
}

public sealed class CheckTotalBattleValueHigh(uint least) : CheckTotalBattleValue(total => total >= least);

public sealed class CheckTotalBattleValueLow(uint most) : CheckTotalBattleValue(total => total <= most);

/// <summary>How often all Kings together used skills of these kinds.</summary>
public abstract class CheckSkillCount(uint[] actions, Predicate<long> fits) : ICheckQuestConditionStrategy
{
    /// <summary>
    /// Skills that were not used count as 0, and the sum runs in long so that large uint counts
    /// can't overflow. An action listed twice is counted twice.
    /// </summary>
    public bool Check(BattleResultData data) => actions.Length > 0 && data.UnitModel?.KingModels is { } kings
        && fits(actions.Sum(action => kings.Sum(king => (long)king.ActionTypeCounts.GetValueOrDefault((BattleActionType)action))));
}

public sealed class CheckSkillHigh(uint[] actions, uint least) : CheckSkillCount(actions, count => count >= least);

/// <summary>
/// No use at all passes here, provided that actions names at least one kind.
/// </summary>
public sealed class CheckSkillLow(uint[] actions, uint most) : CheckSkillCount(actions, count => count <= most);
