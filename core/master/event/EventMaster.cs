#nullable disable
using Kelm.Core.Utils;

[Master, Index("EventType")]
public sealed partial class EventMaster(uint Id, EventType EventType, DateTime StartAt, DateTime PlayStartAt, DateTime PlayEndAt,
    DateTime ReceiveEndAt, DateTime EndAt, string QuestStageIconPath, string Title, string AlbumBackgroundPath, uint StartEventQuestStageId,
    uint EndEventQuestStageId, string TipsKeyName, string __Unused, string TradeCharaPath, string TradeBackgroundPath, string BgmName,
    string QuestListBackgroundPathNormal, string QuestListBackgroundPathHard, string QuestListBackgroundPathExtra);

partial class EventMaster
{
    /// <summary>The key of the page that announces the event.</summary>
    public string PreInformationKey => $"event_pre_{Id}";

    /// <summary>Announced, not yet to be played.</summary>
    public bool IsPreTerm() => TimeUtility.Now < PlayStartAt;
    public bool IsPlayTerm() => TimeUtility.IsNowBetween(PlayStartAt, PlayEndAt);
    public bool IsFinishedPlayTerm() => PlayEndAt < TimeUtility.Now;
    public bool IsEndTerm() => EndAt < TimeUtility.Now;

    /// <summary>The points that bring the event's rewards; null when it has none.</summary>
    public EventResourceMaster GetOrDefaultRewardPointEventResource() =>
        ResourceOf(EventRewardMaster.Table.All.FirstOrDefault(r => r.EventId == Id)?.EventResourceId);

    /// <summary>What the event's shop takes; null when it has none.</summary>
    public EventResourceMaster GetOrDefaultTradeEventResource() =>
        ResourceOf(EventTradeMaster.Table.All.FirstOrDefault(t => t.EventId == Id)?.EventResourceId);

    static EventResourceMaster ResourceOf(uint? id) => id is null or 0 ? null : EventResourceMaster.GetOrDefault(id.Value);

    public string GetQuestListBackgroundPath(EventQuestGroupType groupType) => groupType switch
    {
        EventQuestGroupType.QuestNormal => QuestListBackgroundPathNormal,
        EventQuestGroupType.QuestHard => QuestListBackgroundPathHard,
        EventQuestGroupType.QuestExtra => QuestListBackgroundPathExtra,
        _ => "",
    };
}

public enum EventType
{
    None = 0,
    StoryEvent = 1,
    QuestStarEvent = 2,
    StrongBoss = 3,
    DungeonEvent = 4,
}
