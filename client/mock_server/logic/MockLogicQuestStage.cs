/*
 * Reads the stored quest stages by family and opens the next one in each. CheckOpenNextStage walks
 * through the families and hands OpenNext the stored stages together with the master rows of the
 * same family. OpenNext picks at most one row, and OpenStage inserts it into the database and
 * notes its id in the list that all these calls share and that is returned at the end. Each King,
 * each material quest type and each ruins quest type advances on its own, because stored stages
 * and master rows are narrowed by the same key.
 */
using MockServer.Converter;
using MockServer.Database;

namespace MockServer.Logic;

/// <summary>Opens the next stage of a family as soon as the one before it has been cleared.</summary>
public static class MockLogicQuestStage
{
    public static QuestStageData[] GetArray(QuestStageType type) => [.. Stored(type).Select(QuestStageConverter.Convert)];

    /// <summary>
    /// Get can be called on each id here, because Stored has already dropped the rows for which
    /// FindMaster finds nothing.
    /// </summary>
    public static QuestStageData[] GetCharaQuestArray(uint kingId) =>
        [.. Stored(QuestStageType.King).Where(stage => KingQuestStageMaster.Get(stage.QuestId).KingId == kingId).Select(QuestStageConverter.Convert)];

    public static QuestStageData[] GetMaterialQuestArray(QuestType questType) =>
        [
            .. Stored(QuestStageType.Material).Where(stage => MaterialQuestStageMaster.Get(stage.QuestId).QuestType == questType)
                .Select(QuestStageConverter.Convert),
        ];

    public static QuestStageData[] GetRuinsQuestArray(QuestType questType) =>
        [.. Stored(QuestStageType.Ruins).Where(stage => RuinsQuestStageMaster.Get(stage.QuestId).QuestType == questType).Select(QuestStageConverter.Convert)];

    /// <summary>
    /// Inserts without looking for an existing row, so the caller has to make sure that the stage
    /// isn't stored yet. OpenNext does so by its search.
    /// </summary>
    public static void OpenStage(List<QuestStageId> opened, IQuestStageMaster stage)
    {
        var id = stage.ToQuestStageId();
        opened.Add(id);
        MockDatabaseQuestStage.Instance.Insert(new() { QuestType = id.Type, QuestId = id.Id, IsOpened = true });
    }

    /// <summary>The stages that this call has opened.</summary>
    public static List<QuestStageId> CheckOpenNextStage()
    {
        // One call opens at most one stage in each line, since a stage that has just been opened
        // isn't cleared and holds back the next.
        var opened = new List<QuestStageId>();
        CheckOpenNextMainQuestStage(opened);
        CheckOpenNextAreaQuestStage(opened);
        foreach (var king in MockDatabaseUserKing.Instance.All()) CheckOpenNextCharaQuestStage(opened, king);
        CheckOpenNextSubQuestStage(opened);
        foreach (var type in MaterialQuestStageMaster.Table.All.Select(static stage => stage.QuestType).Distinct().ToArray())
            CheckOpenNextMaterialQuestStage(opened, type);
        foreach (var type in RuinsQuestStageMaster.Table.All.Select(static stage => stage.QuestType).Distinct().ToArray())
            CheckOpenNextRuinsQuestStage(opened, type);
        return opened;
    }

    static void CheckOpenNextMainQuestStage(List<QuestStageId> opened) =>
        OpenNext(opened, GetArray(QuestStageType.Main), MainQuestStageMaster.Table.All);

    /// <summary>
    /// Only the first area stage that isn't stored is considered. While its chapter isn't cleared,
    /// the ones behind it have to wait too.
    /// </summary>
    static void CheckOpenNextAreaQuestStage(List<QuestStageId> opened) =>
        OpenNext(opened, GetArray(QuestStageType.Area), AreaQuestStageMaster.Table.All, static area => IsCleared(area.Chapter));

    static void CheckOpenNextCharaQuestStage(List<QuestStageId> opened, MockDataUserKing king) =>
        OpenNext(opened, GetCharaQuestArray(king.PrimaryKey), KingQuestStageMaster.Table.All.Where(stage => stage.KingId == king.PrimaryKey));

    static void CheckOpenNextSubQuestStage(List<QuestStageId> opened) =>
        OpenNext(opened, GetArray(QuestStageType.Sub), SubQuestStageMaster.Table.All);

    static void CheckOpenNextMaterialQuestStage(List<QuestStageId> opened, QuestType type) =>
        OpenNext(opened, GetMaterialQuestArray(type), MaterialQuestStageMaster.Table.All.Where(stage => stage.QuestType == type));

    static void CheckOpenNextRuinsQuestStage(List<QuestStageId> opened, QuestType type) =>
        OpenNext(opened, GetRuinsQuestArray(type), RuinsQuestStageMaster.Table.All.Where(stage => stage.QuestType == type));

    /// <summary>Every main stage of the chapter is there and has been cleared.</summary>
    static bool IsCleared(MainQuestChapterMaster chapter)
    {
        // The count is compared because All looks only at stored stages: with 9 of 10 stages
        // stored and cleared it would be true, though the tenth is still to come. A chapter
        // without main stages counts as cleared.
        var stored = GetArray(QuestStageType.Main).Where(stage => MainQuestStageMaster.Get(stage.QuestStageId.Id).Chapter == chapter).ToArray();
        return stored.Length == MainQuestStageMaster.Table.All.Count(stage => stage.Chapter == chapter) && stored.All(static stage => stage.IsClear);
    }

    internal static void OpenNext<T>(List<QuestStageId> opened, QuestStageData[] stored, IEnumerable<T> rows, Func<T, bool>? isReady = null)
        where T : class, IQuestStageMaster
    {
        // A single open stage that isn't cleared stops the whole line, whatever its place in it.
        if (stored.Any(static stage => stage.IsOpen && !stage.IsClear)) return;
        // The order of the rows decides what comes next: with 1 and 2 stored and cleared, rows 1,
        // 2, 3 give 3, and with nothing stored they give 1. Only the number of the id is compared,
        // so both arguments must be of one family. Without isReady the result is null, which
        // differs from false and counts as ready.
        if (rows.FirstOrDefault(row => stored.All(stage => stage.QuestStageId.Id != row.Id)) is { } next && isReady?.Invoke(next) != false)
            OpenStage(opened, next);
    }

    /// <summary>
    /// Rows whose stage has no master row are left out before the family is chosen, so they neither
    /// reach the client nor hold back a line.
    /// </summary>
    static IEnumerable<MockDataQuestStage> Stored(QuestStageType type) =>
        MockDatabaseQuestStage.Instance.Known(static stage => FindMaster(stage.PrimaryKey) != null).Where(stage => stage.QuestType == type);

    /// <summary>Null for a stage that the rules don't know, or not yet.</summary>
    internal static IQuestStageMaster? FindMaster(QuestStageId stage) => stage.Type switch
    {
        QuestStageType.Main => MainQuestStageMaster.GetOrDefault(stage.Id),
        QuestStageType.Area => AreaQuestStageMaster.GetOrDefault(stage.Id),
        QuestStageType.King => KingQuestStageMaster.GetOrDefault(stage.Id),
        QuestStageType.Sub => SubQuestStageMaster.GetOrDefault(stage.Id),
        QuestStageType.Material => MaterialQuestStageMaster.GetOrDefault(stage.Id),
        QuestStageType.Ruins => RuinsQuestStageMaster.GetOrDefault(stage.Id),
        QuestStageType.Event => EventQuestStageMaster.GetOrDefault(stage.Id),
        _ => null,
    };
}
