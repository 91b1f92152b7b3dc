/*
 * Carries the outcome of one strong boss battle to the result screen, from one of two sources. If
 * the server has settled the challenge, the scores come from its response and the quest group is
 * looked up by the boss's stage. Otherwise the caller hands over the play time, the quest group
 * and two flags, and the scores stay 0. Both public constructors chain to the private one, which
 * unpacks the user's event info and the battle context. The properties have no setters, so they
 * keep what construction gave them.
 */
using Kelm.Scene.BattleResult.Model;
using Kelm.Scene.QuestMain;
using Kelm.UseCase.Quest;

namespace Kelm.Scene.EventStrongBossResult;

public sealed class EventStrongBossResultLoadModel
{
    /// <summary>The server has settled the challenge.</summary>
    public EventStrongBossResultLoadModel(Api.Event.StrongBoss.Result.Response response, QuestMainBattleReport? battleReport,
        Api.Event.Ranking.List.RankingUserInfo[]? rankingUserInfos, BattleBeforeAfterData? beforeData, IQuestStageMaster? stageMaster,
        IQuestConnectionUseCase? connectionUseCase) : this(new(response), response.UserEventInfo, battleReport, beforeData, stageMaster, connectionUseCase)
    {
        // Stays null in the other constructor, which has no ranking list to offer.
        RankingUserInfos = rankingUserInfos;
        // The response path gets no group from its caller, so the group is read from the master of
        // the boss's stage. This works because the chained constructor has already set
        // StrongBossInfo.
        EventQuestGroupType = EventQuestStageMaster.Get(StrongBossInfo.BossQuestStageId).EventQuestGroupType;
    }

    /// <summary>The challenge goes on, or was only tried out.</summary>
    public EventStrongBossResultLoadModel(uint playTimeSeconds, UserEventInfo userEventInfo, EventQuestGroupType eventQuestGroupType,
        QuestMainBattleReport? battleReport, bool isContinue, bool isSimulation, BattleBeforeAfterData? beforeData, IQuestStageMaster? stageMaster,
        IQuestConnectionUseCase? connectionUseCase) : this(new(playTimeSeconds), userEventInfo, battleReport, beforeData, stageMaster, connectionUseCase)
    {
        EventQuestGroupType = eventQuestGroupType;
        (IsContinue, IsSimulation) = (isContinue, isSimulation);
    }

    /// <summary>
    /// Shared by both public constructors and runs before their bodies, so they add just what
    /// differs between a settled and an unsettled challenge.
    /// </summary>
    EventStrongBossResultLoadModel(EventStrongBossResultData data, UserEventInfo info, QuestMainBattleReport? battleReport,
        BattleBeforeAfterData? beforeData, IQuestStageMaster? stageMaster, IQuestConnectionUseCase? connectionUseCase)
    {
        StrongBossResultData = data;
        (EventId, RankingInfo, StrongBossInfo) = (info.EventId, info.RankingInfo, info.StrongBossInfo);
        (BattleReport, StageMaster, ConnectionUseCase) = (battleReport, stageMaster, connectionUseCase);
        (BeforeData, AfterData) = (beforeData, beforeData == null ? null : new(beforeData));
    }

    public EventStrongBossResultData StrongBossResultData { get; }
    public uint EventId { get; }
    /// <summary>
    /// Null gives the player rank 0 in the scene view model.
    /// </summary>
    public EventRankingInfo? RankingInfo { get; }
    public EventStrongBossInfo StrongBossInfo { get; }

    /// <summary>The boss has survived a real battle.</summary>
    public bool IsContinue { get; }
    /// <summary>
    /// Stays false for a settled challenge, because its constructor sets neither this flag nor
    /// IsContinue.
    /// </summary>
    public bool IsSimulation { get; }
    public EventQuestGroupType EventQuestGroupType { get; }
    public QuestMainBattleReport? BattleReport { get; }
    public Api.Event.Ranking.List.RankingUserInfo[]? RankingUserInfos { get; }
    public BattleBeforeAfterData? BeforeData { get; }
    /// <summary>
    /// Built from BeforeData, so the two are null together.
    /// </summary>
    public BattleBeforeAfterData? AfterData { get; }
    public IQuestStageMaster? StageMaster { get; }
    public IQuestConnectionUseCase? ConnectionUseCase { get; }
}

/// <summary>How a challenge was scored.</summary>
public sealed class EventStrongBossResultData
{
    /// <summary>
    /// Leaves the scores, CumulativePoint and PreHighScore at 0, so an unsettled challenge gains no
    /// points and reaches no rewards.
    /// </summary>
    public EventStrongBossResultData(uint playTimeSeconds) => PlayTimeSeconds = playTimeSeconds;

    public EventStrongBossResultData(Api.Event.StrongBoss.Result.Response response) : this(response.PlayTimeSeconds)
    {
        (ClearScore, TimeScore, HpScore) = (response.ClearScore, response.TimeScore, response.HpScore);
        (CumulativePoint, PreHighScore) = (response.CumulativePoint, response.PreHighScore);
    }

    /// <summary>
    /// Added to TimeScore and HpScore by the scene view model to get the points gained.
    /// </summary>
    public uint ClearScore { get; }
    public uint TimeScore { get; }
    public uint HpScore { get; }

    /// <summary>All points of the event, these included.</summary>
    public uint CumulativePoint { get; }
    public uint PlayTimeSeconds { get; }

    /// <summary>The best score before.</summary>
    public uint PreHighScore { get; }
}
