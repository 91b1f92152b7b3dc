namespace MockServer.Local;

/// <summary>The stages of events, of which the mock server opens none.</summary>
static class EventStages
{
    /// <summary>Those still closed are in it too: the player sees what is to come.</summary>
    public static QuestStageData[] GetArray(uint eventId) =>
        [.. EventQuestStageMaster.Table.AllWithEnded.Where(stage => stage.EventId == eventId).Select(static stage => Stages.Get(stage.ToQuestStageId()))];

    /// <summary>Opens every stage whose conditions are met.</summary>
    public static List<QuestStageId> OpenNext(uint eventId) =>
        Stages.OpenNext(EventQuestStageMaster.Table.All.Where(stage => stage.EventId == eventId));

    /// <summary>Some stages are opened by rewards only, and the boss of a story appears by chance.</summary>
    public static bool OpensByItself(EventQuestStageMaster stage) => stage.OpenConditionType == EventQuestStageOpenConditionType.Default
        && !(EventMaster.GetOrDefault(stage.EventId)?.EventType == EventType.StoryEvent && stage.EventQuestGroupType == EventQuestGroupType.Boss);
}
