/*
 * Gathers the outcome of a run into one object, from which the view model of the result screen is
 * built. The constructor does the work: it stores most arguments as they come and derives the
 * after data, the first-win flag, the event data and the Kings' tensions. The properties have no
 * setters, so a changed outcome needs a new object.
 */
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.Scene.QuestMain;
using Kelm.UseCase.Quest;

namespace Kelm.Scene.BattleResult.Model;

/// <summary>What a run hands to its result.</summary>
public sealed class BattleResultSceneLoadModel
{
    public BattleResultSceneLoadModel(
        Api.Quest.Battle.Result.Response apiResponse, QuestMainBattleReport battleReport, BattleBeforeAfterData? beforeData, IQuestStageMaster stageMaster,
        QuestMainRewardsResultModel rewardResultModel, bool isAutoBattle, BattleResultData resultData, IQuestConnectionUseCase connectionUseCase,
        BattleResultStarViewModel[] starViewModels, EventStrongBossStatusInfo? eventStrongBossStatusInfo, EventStrongBossInfo? eventStrongBossInfo,
        bool isMockBattle, bool isChallengeClear)
    {
        BattleReport = battleReport;
        BeforeData = beforeData;
        // Built from the before data, so the two are either both there or both null, and a reader
        // who has checked one need not check the other.
        AfterData = beforeData == null ? null : new(beforeData);
        StageMaster = stageMaster;
        RewardResultModel = rewardResultModel;
        IsAutoBattle = isAutoBattle;
        ResultData = resultData;
        // The response itself is not kept: this flag and the event data further down are what is
        // taken from it.
        IsFirstWin = apiResponse.IsFirstWin;
        ConnectionUseCase = connectionUseCase;
        EventQuestResultData = apiResponse.EventQuestResultData;
        ResultStarViewModels = starViewModels;
        EventStrongBossStatusInfo = eventStrongBossStatusInfo;
        EventStrongBossInfo = eventStrongBossInfo;
        IsMockBattle = isMockBattle;
        IsChallengeClear = isChallengeClear;
        // Null without a unit model; otherwise the entries follow the order of KingModels, so the
        // index ties a tension to its King. Outside a dungeon the King's own status is ignored:
        // three Kings give three times Tension.Normal.
        UserKingTensions = resultData.UnitModel is not { } unit ? null
            : [.. unit.KingModels.Select(king => stageMaster is DungeonQuestStageMasterWrapper ? (Tension)king.Status.Tension.Value.Value : Tension.Normal)];
    }

    public QuestMainBattleReport BattleReport { get; }

    /// <summary>None where nobody fought.</summary>
    public BattleBeforeAfterData? BeforeData { get; }
    public BattleBeforeAfterData? AfterData { get; }
    public IQuestStageMaster StageMaster { get; }

    /// <summary>Of all battles of the run so far.</summary>
    public QuestMainRewardsResultModel RewardResultModel { get; }
    public bool IsAutoBattle { get; }
    public BattleResultData ResultData { get; }
    public bool IsFirstWin { get; }
    public IQuestConnectionUseCase ConnectionUseCase { get; }

    /// <summary>None outside events.</summary>
    public EventQuestResultData? EventQuestResultData { get; }
    public BattleResultStarViewModel[] ResultStarViewModels { get; }
    public EventStrongBossStatusInfo? EventStrongBossStatusInfo { get; }
    public EventStrongBossInfo? EventStrongBossInfo { get; }
    public bool IsMockBattle { get; }
    public bool IsChallengeClear { get; }

    /// <summary>One for each King who fought. Only a dungeon keeps the mood in which he left the battle.</summary>
    public Tension[]? UserKingTensions { get; }

    /// <summary>Such a result has a screen of its own.</summary>
    public bool IsStrongBoss => EventStrongBossStatusInfo != null;
}
