/*
 * Builds the view model of the star event screen from three sources: the server's answer about the
 * event, the player's stage data joined with the master of each stage, and the local save data. It
 * also sends reward requests to the server and notes which stage was chosen last. It keeps no
 * state of its own, and QuestStarEventPresenter calls it on loading, on choosing a stage and on
 * taking rewards.
 */
using Kelm.Core.Utils;
using Kelm.Scene.Event;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.Scene.QuestStarEvent.ViewModel;
using Kelm.Scene.RewardReceived;
using Kelm.UseCase.Event;
using Kelm.UseCase.Quest;

namespace Kelm.Scene.QuestStarEvent;

/// <summary>Asks the server how the event stands, and for the rewards that the player has earned.</summary>
public sealed class QuestStarEventLogic
{
    const int StarsPerStage = 3;

    public async Task<QuestStarEventViewModel> CreateViewModelAsync(uint eventId)
    {
        var top = await QuestStarEventUseCaseFactory.Create().GetQuestStatTopAsync(eventId);
        (EventQuestStageMaster Master, QuestStageData Data)[] stages =
            [.. QuestStageDataUseCaseFactory.Create().GetListByEventId(eventId).Select(static data => (EventQuestStageMaster.Get(data.QuestStageId.Id), data))];
        var saved = EventSaveData.Instance;
        var lastPlayed = saved.GetLastPlayedStageId(eventId);
        var quests = Pick(static stage => stage.IsValidTerm(withEnded: false) && stage.QuestType != QuestType.EventBoss);
        var bosses = Pick(static stage => stage.IsPlayTerm() && stage.QuestType == QuestType.EventBoss);
        // Each stage with a star condition counts for 3, whatever its term or type: 12 such stages
        // give 36.
        var mostStars = StarsPerStage * stages.Count(static stage => stage.Master.StarCondition.Id != 0);
        var stars = stages.Sum(static stage => stage.Data.ClearStars?.Count(static star => star) ?? 0);

        var master = EventMaster.Get(eventId);
        saved.SetLastAccessAt(eventId, TimeUtility.UnixTimeNow);
        saved.Save();
        return new(master, FindStory(master.StartEventQuestStageId), FindStory(master.EndEventQuestStageId), new(eventId, quests, lastPlayed),
            new(eventId, bosses, lastPlayed, top.ChallengeClearedStageIds), new(eventId, top.ReceivedQuestStarRewardIds, (uint)mostStars, (uint)stars));

        // Stages whose group has no difficulty, whatever their term, get into neither list.
        QuestStageData[] Pick(Func<EventQuestStageMaster, bool> condition) =>
            [.. stages.Where(stage => stage.Master.EventQuestGroupType.HasDifficulty() && condition(stage.Master)).Select(static stage => stage.Data)];

        // When nothing matches, Array.Find gives a tuple of two nulls, so the pattern fails and
        // the story is null.
        QuestSelectStageListItemViewModel? FindStory(uint stageId) =>
            Array.Find(stages, stage => stage.Master.Id == stageId) is ({ } story, { } data) ? new(story, data) : null;
    }

    /// <summary>A refusal leaves everything as it was.</summary>
    public async Task ReceiveRewardAsync(IEnumerable<QuestStarEventRewardItemViewModel> rewards)
    {
        // The popup may hand over a query that filters by CanReceive. Reading it once into an
        // array keeps the rewards asked for and the rewards marked below the same.
        QuestStarEventRewardItemViewModel[] chosen = [.. rewards];
        var received = await QuestStarEventUseCaseFactory.Create().ReceiveRewardAsync(Array.ConvertAll(chosen, static reward => reward.Master.Id));
        foreach (var reward in chosen) reward.OnReceive();
        await RewardReceivedPresenter.ShowModuleAsync(new(received));
    }

    public void SaveLastPlayedStageId(uint eventId, uint stageId)
    {
        EventSaveData.Instance.SetLastPlayedStageId(eventId, stageId);
        EventSaveData.Instance.Save();
    }
}
