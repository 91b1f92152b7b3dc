/*
 * Answers what stage of its life an event is in, where its pictures lie and which resources it
 * uses. The term checks compare the current time with one or two of the dates at each call and
 * store nothing, so the answers can change between calls. IsPreTerm looks only at PlayStartAt and
 * therefore also holds before StartAt. Resources are not columns of the event; they are found
 * through its reward and trade rows.
 */
#nullable disable
using Kelm.Core.AssetLoader;
using Kelm.Core.Utility;
using Kelm.Core.Utils;

/// <summary>An event. It is shown from StartAt, played from PlayStartAt to PlayEndAt, and its rewards wait until ReceiveEndAt.</summary>
[Master, Index("EventType"), Needs(typeof(EventQuestStageMaster), "Id", "EventId"),
 Needs(typeof(QuestStarEventMaster), If = "EventType", Is = EventType.QuestStarEvent),
 Needs(typeof(EventQuestStarRewardMaster), "Id", "EventId", If = "EventType", Is = EventType.QuestStarEvent),
 Needs(typeof(StrongBossEventMaster), If = "EventType", Is = EventType.StrongBoss)]
public sealed partial class EventMaster(uint Id, EventType EventType, DateTime StartAt, DateTime PlayStartAt, DateTime PlayEndAt,
    DateTime ReceiveEndAt, DateTime EndAt, string QuestStageIconPath, string Title, string AlbumBackgroundPath, uint StartEventQuestStageId,
    uint EndEventQuestStageId, string TipsKeyName, string __Unused, string TradeCharaPath, string TradeBackgroundPath, string BgmName,
    string QuestListBackgroundPathNormal, string QuestListBackgroundPathHard, string QuestListBackgroundPathExtra)
{
    /// <summary>The key of the page that announces the event.</summary>
    public string PreInformationKey => $"event_pre_{Id}";

    /// <summary>
    /// This path and those below are built from Id alone, so the asset folders and file names must
    /// follow the same pattern for every event.
    /// </summary>
    public AssetPath<Sprite> ThumbnailAssetPath => new($"EventAsset/{Id}/Thumbnail/ev_thumbnail_{Id}");
    public AssetPath<Sprite> LogoAssetPath => new($"EventAsset/{Id}/Logo/ev_logo_{Id}");
    public AssetPath<Sprite> QuestButtonAssetPath => new($"EventAsset/{Id}/Other/ev_questbutton_{Id}");
    public AssetPath<Sprite> BannerAssetPath => new($"EventAsset/{Id}/Banner/ev_banner_{Id}");
    public AssetPath<Sprite> BannerLAssetPath => new($"EventAsset/{Id}/Banner/ev_banner_{Id}_L");
    public AssetPath<Sprite> EventRewardCompleteAssetPath => new($"EventAsset/{Id}/Other/ev_reward_complete_{Id}");
    public AssetPath<Sprite> RewardFeatureAssetPath => new($"EventAsset/{Id}/Other/ev_reward_feature_{Id}");
    /// <summary>
    /// Gives the same path as QuestButtonAssetPath.
    /// </summary>
    public AssetPath<Sprite> EventQuestButtonAssetPath => new($"EventAsset/{Id}/Other/ev_questbutton_{Id}");
    public AssetPath<Sprite> RewardRankingAssetPath => new($"EventAsset/{Id}/Other/ev_ranking_feature_{Id}");
    /// <summary>
    /// The only path here whose last part has no Id; the folder alone tells events apart.
    /// </summary>
    public AssetPath<InjectionTemplate> BackgroundPrefabPath => new($"EventAsset/{Id}/BackgroundPrefab");

    /// <summary>Announced, not yet to be played.</summary>
    public bool IsPreTerm() => TimeUtility.Now < PlayStartAt;
    public bool IsPlayTerm() => TimeUtility.IsNowBetween(PlayStartAt, PlayEndAt);
    /// <summary>
    /// Strict, so it is still false at the very moment of PlayEndAt. Between PlayEndAt and
    /// ReceiveEndAt this is true while IsFinishedReceiveTerm is false, which is the time left for
    /// collecting rewards.
    /// </summary>
    public bool IsFinishedPlayTerm() => PlayEndAt < TimeUtility.Now;

    /// <summary>Nothing is traded or received any more.</summary>
    public bool IsFinishedReceiveTerm() => ReceiveEndAt < TimeUtility.Now;

    public bool IsEndTerm() => EndAt < TimeUtility.Now;

    /// <summary>The points that bring the event's rewards; null when it has none.</summary>
    public EventResourceMaster GetOrDefaultRewardPointEventResource() =>
        ResourceOf(EventRewardMaster.Table.All.FirstOrDefault(r => r.EventId == Id)?.EventResourceId);

    /// <summary>What the event's shop takes; null when it has none.</summary>
    public EventResourceMaster GetOrDefaultTradeEventResource() =>
        ResourceOf(EventTradeMaster.Table.All.FirstOrDefault(t => t.EventId == Id)?.EventResourceId);

    /// <summary>
    /// The id is null when the event has no row in the table searched, and both null and 0 mean no
    /// resource, so neither is looked up. Callers pass the id of the first matching row only; an
    /// event whose rows name several resources is represented by that one.
    /// </summary>
    static EventResourceMaster ResourceOf(uint? id) => id is null or 0 ? null : EventResourceMaster.GetOrDefault(id.Value);

    /// <summary>
    /// None, Story and Boss have no background column and get an empty string.
    /// </summary>
    public string GetQuestListBackgroundPath(EventQuestGroupType groupType) => groupType switch
    {
        EventQuestGroupType.QuestNormal => QuestListBackgroundPathNormal,
        EventQuestGroupType.QuestHard => QuestListBackgroundPathHard,
        EventQuestGroupType.QuestExtra => QuestListBackgroundPathExtra,
        _ => "",
    };
}

/// <summary>
/// QuestStarEvent and StrongBoss are the types for which EventMaster declares companion tables. The
/// explicit numbers keep a member's value unchanged when others are added or moved.
/// </summary>
public enum EventType
{
    None = 0,
    StoryEvent = 1,
    QuestStarEvent = 2,
    StrongBoss = 3,
    DungeonEvent = 4,
}
