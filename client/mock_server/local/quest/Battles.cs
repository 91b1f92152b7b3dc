using Kelm.Core.Utils;
using MockServer.Database;
using MockServer.Logic;
using Result = Api.Quest.Battle.Result;

namespace MockServer.Local;

/// <summary>
/// The battle that was started last. Only it can go on, and only in this run of the game. Its result or the player's surrender ends it.
/// </summary>
static class Battles
{
    /// <summary>The battle that ended last, with its answer. Without one the player gave up.</summary>
    static (ulong LogBattleId, Result.Response? Answer) s_ended;

    public static QuestStageId StageOf(ulong logBattleId) =>
        MockBattleCache.StageId is { } id && MockBattleCache.LogBattleId == logBattleId ? id : throw Refusal.Because("このバトルはすでに終了しています");

    /// <summary>Refuses a battle that has ended.</summary>
    public static QuestStageId OpenStageOf(ulong logBattleId) => StageOf(s_ended.LogBattleId == logBattleId ? 0 : logBattleId);

    public static bool IsOpen(ulong logBattleId) =>
        MockBattleCache.StageId != null && MockBattleCache.LogBattleId == logBattleId && s_ended.LogBattleId != logBattleId;

    /// <summary>What was answered to the result of this battle. The player may never have got it.</summary>
    public static Result.Response? AnswerOf(ulong logBattleId) => s_ended.LogBattleId == logBattleId ? s_ended.Answer : null;

    /// <param name="price">The stamina that it has cost.</param>
    public static void Begin(uint price) => Player.Change(row => (row.BattlePrice, row.BattleBeganAt) = (price, TimeUtility.UnixTimeNow));

    public static void End(ulong logBattleId, Result.Response? answer)
    {
        s_ended = (logBattleId, answer);
        Player.Change(static row => row.BattlePrice = 0);
    }

    /// <summary>Whoever gives up gets back all but one point of what he has paid.</summary>
    public static void GiveUp(ulong logBattleId)
    {
        var price = Player.Row.BattlePrice;
        End(logBattleId, null);
        if (price > 1) Player.AddStamina(price - 1);
    }

    /// <summary>Whoever logs in has left the battle that he was in, most likely by closing the game, and so has given it up.</summary>
    public static void Leave()
    {
        if (Player.Row.BattlePrice != 0) GiveUp(MockBattleCache.LogBattleId);
    }

    /// <summary>How often each quirk may fire: those that the Kings of the unit have.</summary>
    public static Dictionary<uint, uint> QuirkLimitsOf(QuestStageId stage, uint unitId)
    {
        uint[] kings = [.. KingsOf(stage, unitId).Select(static king => king.KingMasterId)];
        return QuirkyTable.Instance.Known(static row => KingQuirkyMaster.GetOrDefault(row.KingQuirkyMasterId) != null)
            .Select(static row => KingQuirkyMaster.Get(row.KingQuirkyMasterId)).Where(quirk => kings.Contains(quirk.KingId))
            .ToDictionary(static quirk => quirk.Id, static quirk => quirk.MaxCount);
    }

    /// <summary>Those of the player's Kings who fight. The unit that a stage lends is stored nowhere.</summary>
    public static IEnumerable<MockDataUserKing> KingsOf(QuestStageId stage, uint unitId) =>
        unitId == 0 && QuestFixedUnitMaster.GetOrDefault(stage.Type, stage.Id) is { } lent
            ? Kings.OfCards([lent.CardId1, lent.CardId2, lent.CardId3, lent.CardId4])
            : Kings.OfUnit(unitId);

    /// <summary>Whether the stage has lent a unit into which the player puts whom he likes.</summary>
    public static bool IsFreeUnit(QuestStageId stage, uint unitId) =>
        unitId == 0 && QuestFixedUnitMaster.GetOrDefault(stage.Type, stage.Id) is { CanChange: true };

    /// <summary>Calling the result makes the same battle the last one that ended.</summary>
    internal static Action Remember()
    {
        var ended = s_ended;
        return () => s_ended = ended;
    }
}
