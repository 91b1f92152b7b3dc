using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>The stages of events, of which the mock server opens none.</summary>
static class EventStages
{
    /// <summary>Those still closed are in it too: the player sees what is to come.</summary>
    public static QuestStageData[] GetArray(uint eventId) =>
        [.. EventQuestStageMaster.Table.AllWithEnded.Where(stage => stage.EventId == eventId).Select(static stage => Stages.Get(stage.ToQuestStageId()))];

    /// <summary>Opens every stage whose conditions are met. Some stages are opened by rewards only, and the boss of a story appears by chance.</summary>
    public static List<QuestStageId> OpenNext(uint eventId)
    {
        var opened = new List<QuestStageId>();
        var isStory = EventMaster.GetOrDefault(eventId)?.EventType == EventType.StoryEvent;
        foreach (var stage in EventQuestStageMaster.Table.All.Where(stage => stage.EventId == eventId).ToArray())
            if (stage.OpenConditionType == EventQuestStageOpenConditionType.Default && !(isStory && stage.EventQuestGroupType == EventQuestGroupType.Boss)
                && MockDatabaseQuestStage.Instance.FindByKey(stage.ToQuestStageId()) == null && stage.GetOpenConditions().All(IsMet))
                MockLogicQuestStage.OpenStage(opened, stage);
        return opened;
    }

    static bool IsMet(IQuestOpenConditionMaster condition) =>
        MockDatabaseQuestStage.Instance.FindByKey(new() { Type = condition.RequiredQuestStageType, Id = condition.RequiredQuestStageId })?.IsCleared == true;
}
