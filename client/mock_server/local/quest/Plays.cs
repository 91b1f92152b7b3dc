using MockServer.Logic;

namespace MockServer.Local;

/// <summary>Some stages can be won only so often in a day: each hard stage by itself, all material stages together.</summary>
static class Plays
{
    const uint OfHardStage = 3, OfMaterialStages = 10;

    /// <summary>0 is no limit.</summary>
    public static uint LimitOf(QuestStageId id) => id.Type switch
    {
        QuestStageType.Area => OfHardStage,
        QuestStageType.Material => OfMaterialStages,
        _ => 0,
    };

    /// <summary>What brings more plays of a stage.</summary>
    public static RecoveryCategory RecoveryOf(QuestStageId id) => id.Type switch
    {
        QuestStageType.Area => RecoveryCategory.AreaQuest,
        QuestStageType.Material => RecoveryCategory.MaterialQuest,
        _ => throw Refusal.Because("このクエストの挑戦回数に制限はありません"),
    };

    public static uint RemainOf(QuestStageId id)
    {
        var (all, won) = (LimitOf(id).Plus(Counts.Get(CountKind.BoughtPlay, KeyOf(id), Period.Day)), Counts.Get(CountKind.StageWin, KeyOf(id), Period.Day));
        return all - Math.Min(all, won);
    }

    /// <summary>For a victory. One in a battle that was begun before midnight belongs to yesterday.</summary>
    public static void Take(QuestStageId id)
    {
        if (LimitOf(id) != 0 && Counts.IsNow(Player.Row.BattleBeganAt, Period.Day)) Counts.Add(CountKind.StageWin, KeyOf(id), 1, Period.Day);
    }

    public static void Buy(QuestStageId id, uint number) => Counts.Add(CountKind.BoughtPlay, KeyOf(id), number, Period.Day);

    /// <summary>The stages whose plays change with those of this one.</summary>
    public static IEnumerable<QuestStageId> SharedWith(QuestStageId id) =>
        id.Type == QuestStageType.Material ? MaterialQuestStageMaster.Table.All.Select(static stage => stage.ToQuestStageId()) : [];

    static ulong KeyOf(QuestStageId id) => Counts.Key((uint)id.Type, id.Type == QuestStageType.Material ? 0 : id.Id);
}
