namespace Kelm.Scene.QuestSelect.ViewModel;

/// <summary>The stages of a family, and what the player does with them.</summary>
public sealed class QuestSelectStageListViewModel
{
    /// <summary>A row for each stage.</summary>
    public QuestSelectStageListViewModel(IEnumerable<QuestStageData>? questStageData, IEnumerable<IQuestStageMaster> masters)
    {
        StageList = CreateRows(questStageData, masters);
        HasOpenStage = StageList.Any(static row => row.IsOpen);
        IsSetBadge = StageList.Any(static row => row.StageData?.IsSetBadge() == true);
    }

    /// <summary>A row for each group: the stage that comes next in it, or its last one when all are won.</summary>
    public QuestSelectStageListViewModel(IEnumerable<QuestStageData>? questStageData, IEnumerable<IEnumerable<IQuestStageMaster>> masterGroups)
    {
        var data = questStageData?.ToArray();
        var groups = masterGroups.Select(group => CreateRows(data, group)).ToArray();
        StageList = [.. groups.Select(static rows => Array.Find(rows, static row => !row.IsClear) ?? rows[^1])];
        HasOpenStage = groups.Any(static rows => rows.Any(static row => row.IsOpen));
        IsSetBadge = StageList.Any(static row => row.StageData?.IsSetBadge() == true);
    }

    public QuestSelectStageListItemViewModel[] StageList { get; }

    /// <summary>The player has chosen a stage that he may play.</summary>
    public Subject<QuestSelectStageListItemViewModel> OnSelect { get; } = new();
    public bool IsSetBadge { get; }
    public bool HasOpenStage { get; }

    public QuestSelectStageListItemViewModel[] GetAll() => StageList;
    public QuestSelectStageListItemViewModel[] FilterByChapterId(uint chapterId) => Array.FindAll(StageList, row => row.ChapterId == chapterId);
    public QuestSelectStageListItemViewModel[] FilterByQuestType(QuestType questType) => Array.FindAll(StageList, row => row.QuestType == questType);
    public QuestSelectStageListItemViewModel? Find(IQuestStageMaster master) => Array.Find(StageList, row => row.Master == master);

    static QuestSelectStageListItemViewModel[] CreateRows(IEnumerable<QuestStageData>? questStageData, IEnumerable<IQuestStageMaster> masters)
    {
        var data = questStageData?.ToDictionary(static stage => stage.QuestStageId) ?? [];
        return [.. masters.Select(master => new QuestSelectStageListItemViewModel(master, data.GetValueOrDefault(master.ToQuestStageId())))];
    }
}
