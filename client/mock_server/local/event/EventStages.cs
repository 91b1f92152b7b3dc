using MockServer.Converter;

namespace MockServer.Local;

/// <summary>The stages of events, of which the mock server opens none.</summary>
static class EventStages
{
    /// <summary>
    /// Those still closed are in it too: the player sees what is to come. When the event is gone, everybody can read its episodes. When its
    /// play is over, an episode that he has read anywhere doesn't come by itself any more.
    /// </summary>
    public static QuestStageData[] GetArray(uint eventId)
    {
        var ofEvent = EventMaster.GetOrDefault(eventId);
        var (isOver, isGone) = (ofEvent?.IsFinishedPlayTerm() == true, ofEvent?.IsEndTerm() == true);
        return
        [
            .. EventQuestStageMaster.Table.AllWithEnded.Where(stage => stage.EventId == eventId).Select(stage =>
            {
                var data = Stages.Get(stage.ToQuestStageId());
                data.IsOpen |= isGone && stage.BeforeScenarioId != 0;
                data.IsClear |= isOver && !stage.HasBattle() && data.IsReadBeforeScenario;
                return data;
            }),
        ];
    }

    /// <summary>
    /// Closing episodes that play has opened, and that are in no list of their event: they come to the player, until he has read them.
    /// </summary>
    public static IEnumerable<ScenarioForcePlayData> UnreadClosings =>
        from story in ScenarioForcePlayMaster.Table.All
        where story.CheckTiming == (uint)ScenarioForcePlayCheckTiming.None
        where EventQuestStageMaster.Table.All.Any(stage =>
            stage.BeforeScenarioId == story.ScenarioId && Stages.Get(stage.ToQuestStageId()) is { IsOpen: true, IsReadBeforeScenario: false })
        select UserStatusConverter.ConvertForcePlayData(story.ScenarioId);

    /// <summary>Opens every stage whose conditions are met.</summary>
    public static List<QuestStageId> OpenNext(uint eventId) =>
        Stages.OpenNext(EventQuestStageMaster.Table.All.Where(stage => stage.EventId == eventId));

    /// <summary>Some stages are opened by rewards only, and the boss of a story appears by chance.</summary>
    public static bool OpensByItself(EventQuestStageMaster stage) => stage.OpenConditionType == EventQuestStageOpenConditionType.Default
        ? !StoryBosses.IsBoss(stage)
        : IsEarned(stage);

    /// <summary>A reward that is new here passes by whoever had the points for it before.</summary>
    static bool IsEarned(EventQuestStageMaster stage) => EventRewardMaster.Table.FindByEventId(stage.EventId).Any(reward =>
        reward.RewardType == RewardType.EventQuestStageOpen && reward.RewardId == stage.Id
        && EventResources.Get(reward.EventResourceId).CumulativeNumber >= reward.NeedResourceNum);
}
