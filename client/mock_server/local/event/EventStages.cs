namespace MockServer.Local;

/// <summary>The stages of events, of which the mock server opens none.</summary>
static class EventStages
{
    /// <summary>Those still closed are in it too: the player sees what is to come. When the event is gone, everybody can read its episodes.</summary>
    public static QuestStageData[] GetArray(uint eventId)
    {
        var isGone = EventMaster.GetOrDefault(eventId)?.IsEndTerm() == true;
        return
        [
            .. EventQuestStageMaster.Table.AllWithEnded.Where(stage => stage.EventId == eventId).Select(stage =>
            {
                var data = Stages.Get(stage.ToQuestStageId());
                data.IsOpen |= isGone && stage.BeforeScenarioId != 0;
                return data;
            }),
        ];
    }

    /// <summary>Opens every stage whose conditions are met.</summary>
    public static List<QuestStageId> OpenNext(uint eventId) =>
        Stages.OpenNext(EventQuestStageMaster.Table.All.Where(stage => stage.EventId == eventId));

    /// <summary>Some stages are opened by rewards only, and the boss of a story appears by chance.</summary>
    public static bool OpensByItself(EventQuestStageMaster stage) => stage.OpenConditionType == EventQuestStageOpenConditionType.Default
        && !StoryBosses.IsBoss(stage);
}
