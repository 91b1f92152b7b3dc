using MockServer.Logic;

namespace MockServer.Local;

static class Battles
{
    /// <summary>The stage of a battle. Only the battle that was started last, and in this run of the game, can go on.</summary>
    public static QuestStageId StageOf(ulong logBattleId) =>
        MockBattleCache.StageId is { } id && MockBattleCache.LogBattleId == logBattleId ? id : throw Refusal.Because("このバトルはすでに終了しています");
}
