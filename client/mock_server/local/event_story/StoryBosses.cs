/*
 * Keeps at most one called boss per story event, in a StoryBossTable row keyed by event id. After
 * a battle, Win either clears that row, when a boss stage was beaten, or rolls for a new call when
 * WaitingIn finds nobody. CheckWaits guards a boss stage with the same WaitingIn, so expiry is
 * judged in one place.
 */
using Kelm.Core.Utils;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>Now and then a victory in a story event calls a boss. He waits a while, and only one at a time.</summary>
static class StoryBosses
{
    /// <summary>Null when nobody waits.</summary>
    public static EventBossQuestStageOpenData? WaitingIn(uint eventId)
    {
        if (StoryBossTable.Instance.FindByKey(eventId) is not { BossQuestStageId: not 0 } boss || TimeUtility.UnixTimeNow >= boss.EndAt) return null;
        // The row doesn't say which call made it, so the longest ValidMinute of the calls naming
        // this stage counts. DefaultIfEmpty turns no calls into 0, where Max alone would throw.
        var patience = EventQuestBossAppearMaster.Table.All.Where(call => call.BossStageId == boss.BossQuestStageId)
            .Select(static call => call.ValidMinute).DefaultIfEmpty().Max();
        var end = Terms.Limit(boss.EndAt, patience);
        if (end < boss.EndAt)
        {
            // Only a shorter end is stored, so merely asking who waits can write to the table.
            boss.EndAt = end;
            Keep(boss);
        }
        return new() { BossQuestStageId = boss.BossQuestStageId, EndAt = boss.EndAt };
    }

    public static bool IsBoss(EventQuestStageMaster stage) =>
        stage.EventQuestGroupType == EventQuestGroupType.Boss && EventMaster.GetOrDefault(stage.EventId)?.EventType == EventType.StoryEvent;

    public static void CheckWaits(EventQuestStageMaster boss)
    {
        // Null never equals a stage id, so an absent or expired boss is refused just like a
        // different one.
        if (WaitingIn(boss.EventId)?.BossQuestStageId != boss.Id) throw Refusal.Because("ボスはもう立ち去ったようです");
    }

    public static void LetGo(uint eventId)
    {
        Events.CheckType(eventId, EventType.StoryEvent);
        Keep(new() { EventId = eventId });
    }

    /// <summary>Whom a victory has beaten or called. Null when that is nobody.</summary>
    public static EventQuestResultData? Win(EventQuestStageMaster stage)
    {
        if (IsBoss(stage))
        {
            LetGo(stage.EventId);
            var (enemy, level) = stage.GetBossInfo();
            return new() { DefeatBossBattleEnemyData = Api.Quest.Battle.Start.MockApi.MakeEnemyData(enemy.EnemyId, level) };
        }
        if (WaitingIn(stage.EventId) != null) return null;
        foreach (var call in EventQuestBossAppearMaster.Table.FindByStageId(stage.Id))
        {
            // The first call whose roll succeeds wins; later rows are tried only after earlier
            // misses. A roll of 30 passes a rate of 31, but not one of 30.
            if (Dice.Next(0, 100) >= call.AppearRate) continue;
            Keep(new() { EventId = stage.EventId, BossQuestStageId = call.BossStageId, EndAt = TimeUtility.UnixTimeNow + call.ValidMinute * 60 });
            return new() { EventBossQuestStageOpenData = WaitingIn(stage.EventId) };
        }
        return null;
    }

    static void Keep(StoryBossRow boss) => StoryBossTable.Instance.Update(boss);
}
