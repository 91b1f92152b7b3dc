using Kelm.Scene.Event.ViewModel;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.QuestStarEvent.ViewModel;

/// <summary>The bosses of an event, one for each difficulty. Each rewards a challenge of his own.</summary>
public sealed class ChallengeBossSelectStageViewModel : EventSelectStageViewModel
{
    readonly uint[]? _challengeClearedStageIds;

    /// <param name="eventId">The event.</param>
    /// <param name="questStageDataList">Its bosses' stages.</param>
    /// <param name="lastPlayedQuestStageId">0 when there is none.</param>
    /// <param name="challengeClearedStageIds">Where the player has met the challenge; none is as good as an empty list.</param>
    public ChallengeBossSelectStageViewModel(uint eventId, QuestStageData[] questStageDataList, uint lastPlayedQuestStageId, uint[]? challengeClearedStageIds)
        : base(eventId, questStageDataList, lastPlayedQuestStageId)
    {
        _challengeClearedStageIds = challengeClearedStageIds;
        foreach (var stage in StageListViewModel.GetAll())
            stage.SetChallengeRewards([new(((EventQuestStageMaster)stage.Master).ChallengeCondition.ToRewardData(),
                isReceived: IsChallengeClearedStage(stage.Master.Id), forceShowOnlyNum: true, isChallengeMission: true)]);
    }

    public bool HasChallengeBoss => StageListViewModel.HasData;
    public bool IsAllReceivedChallengeBossRewards => Array.TrueForAll(StageListViewModel.GetAll(), static stage => stage.IsAllReceivedChallengeRewards);

    public bool IsChallengeClearedStage(uint stageId) => _challengeClearedStageIds?.Contains(stageId) == true;
}
