/*
 * Holds the stages of one event for the selection view and carries the player's choice.
 * EventSelectStageListViewModel pairs each stage's data with its master and keeps them sorted by
 * id; groups, lookups and badges are read from that one array. EventSelectStageViewModel adds the
 * event, the backgrounds and the stage played last. Each has its own OnSelect: items send clicks
 * to the list's, and the view forwards them to the outer one.
 */
using Kelm.Core.AssetLoader;
using Kelm.Scene.QuestSelect.ViewModel;

namespace Kelm.Scene.Event.ViewModel;

/// <summary>An event's stages, in groups, and the one that the player chooses.</summary>
public class EventSelectStageViewModel(uint eventId, QuestStageData[] questStageDataList, uint lastPlayedQuestStageId)
{
    public EventMaster EventMaster { get; } = EventMaster.Get(eventId);
    public EventSelectStageListViewModel StageListViewModel { get; } = new(questStageDataList);
    /// <summary>
    /// Worked out on first use and then kept, which is enough because the array of stages is set
    /// once.
    /// </summary>
    public IReadOnlyList<EventQuestGroupType> GroupTypeList => field ??= StageListViewModel.GetGroupTypeList();
    public IReadOnlyDictionary<EventQuestGroupType, AssetPath<Sprite>> BackgroundAssetPathMap =>
        field ??= GroupTypeList.ToDictionary(static group => group, group => new AssetPath<Sprite>(EventMaster.GetQuestListBackgroundPath(group)));

    /// <summary>0 when there is none.</summary>
    public uint LastPlayedQuestStageId => lastPlayedQuestStageId;
    public Subject<QuestSelectStageListItemViewModel> OnSelect { get; } = new();
}

public sealed class EventSelectStageListViewModel(QuestStageData[] questStageDataList)
{
    readonly QuestSelectStageListItemViewModel[] _stageList =
    [
        .. questStageDataList.Select(static data => new QuestSelectStageListItemViewModel(EventQuestStageMaster.Get(data.QuestStageId.Id), data))
            .OrderBy(static stage => stage.Master.Id),
    ];

    public Subject<QuestSelectStageListItemViewModel> OnSelect { get; } = new();
    public bool HasData => _stageList.Length > 0;

    /// <summary>Each group once, the easiest first.</summary>
    public EventQuestGroupType[] GetGroupTypeList() => [.. _stageList.Select(static stage => stage.EventQuestGroupType).Distinct().Order()];

    public QuestSelectStageListItemViewModel? Get(IQuestStageMaster master) => Find(master.Id);
    /// <summary>
    /// Gives the group's stage with the lowest id, as the array is sorted by id, or null when the
    /// group has none.
    /// </summary>
    public QuestSelectStageListItemViewModel? Get(EventQuestGroupType group) => Array.Find(_stageList, stage => stage.EventQuestGroupType == group);
    public QuestSelectStageListItemViewModel[] GetList(EventQuestGroupType group) => Array.FindAll(_stageList, stage => stage.EventQuestGroupType == group);
    /// <summary>
    /// Hands out the array itself and not a copy, so a caller that sorts or changes it also changes
    /// what the lookups here find.
    /// </summary>
    public QuestSelectStageListItemViewModel[] GetAll() => _stageList;
    public QuestSelectStageListItemViewModel? Find(uint stageId) => Array.Find(_stageList, stage => stage.Master.Id == stageId);
    public bool HasNew(EventQuestGroupType group) =>
        Array.Exists(_stageList, stage => stage.EventQuestGroupType == group && stage.StageData?.IsSetBadge() == true);
}
