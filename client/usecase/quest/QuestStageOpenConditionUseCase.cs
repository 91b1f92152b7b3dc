/*
 * Answers two questions about stage conditions: what opens a closed event stage, and which stages
 * another one has opened. The message comes from master data alone, either from a stage that must
 * be cleared or from an event reward that opens the stage. The list of opened stages combines
 * master data with the repository, which knows what is open for this player.
 */
using Kelm.Repository;

namespace Kelm.UseCase.Quest;

/// <summary>What opens which stage.</summary>
public interface IQuestStageOpenConditionUseCase
{
    /// <summary>Tells the player how a closed stage of an event opens. Empty when nothing is known.</summary>
    string GetOpenConditionMessage(QuestStageData questStageData);

    /// <summary>The stages that have opened because this one was cleared.</summary>
    IEnumerable<IQuestStageMaster> GetOpenStages(IQuestStageMaster stage);
}

public static class QuestStageOpenConditionUseCaseFactory
{
    public static IQuestStageOpenConditionUseCase Create() => new QuestStageOpenConditionInteractor();
}

[MasterStringHolder]
public static class QuestUseCaseStrings
{
    /// <summary>
    /// Takes the resource's name, the amount needed and the stage number, in this order; an amount
    /// of 1500 is shown with a group separator.
    /// </summary>
    public static readonly MasterString EventQuestOpenCondition = "{0} {1:#,##0}ptで第{2}話がオープン";
    public static readonly MasterString EventQuestOpenCondition2 = "{0} クリアで第{1}話がオープン";
}

sealed class QuestStageOpenConditionInteractor : UseCaseBase, IQuestStageOpenConditionUseCase
{
    [Repository] readonly IQuestDataRepository _questDataRepository = null!;

    public string GetOpenConditionMessage(QuestStageData questStageData)
    {
        // Callers must check the type first, as other stages end in an exception and not in an
        // empty text.
        if (questStageData.QuestStageId.Type != QuestStageType.Event)
            throw new NotImplementedException($"Only stages of events tell how they open, not {questStageData.QuestStageId.Type}.");
        var stage = EventQuestStageMaster.Get(questStageData.QuestStageId.Id);
        if (stage.OpenConditionType != EventQuestStageOpenConditionType.EventReward)
        {
            // Only the first condition is told, even if the stage has several. Without a
            // condition, or when its required stage is not in the table, the text is empty.
            return stage.GetOpenConditions().FirstOrDefault() is { } condition
                && EventQuestStageMaster.GetOrDefault(condition.RequiredQuestStageId) is { } required
                ? QuestUseCaseStrings.EventQuestOpenCondition2.Format(required.StageName, stage.StageNumber)
                : "";
        }

        // The stage doesn't name its reward, so the event's rewards are searched for the one whose
        // RewardId is this stage.
        var opening = EventRewardMaster.Table.FindByEventId(stage.EventId)
            .FirstOrDefault(reward => reward.RewardType == RewardType.EventQuestStageOpen && reward.RewardId == stage.Id);
        if (opening != null)
            return QuestUseCaseStrings.EventQuestOpenCondition.Format(
                EventResourceMaster.Get(opening.EventResourceId).Name, opening.NeedResourceNum, stage.StageNumber);
        Debug.LogError($"開放条件が見つからない EventQuestStageMasterId {stage.Id}");
        return "";
    }

    /// <summary>
    /// Reads the conditions that follow from this stage and keeps those whose target is open in the
    /// repository and has a master. It doesn't check that the given stage was cleared. No
    /// conditions give an empty sequence. The query is lazy, so the open state is read on
    /// enumeration.
    /// </summary>
    public IEnumerable<IQuestStageMaster> GetOpenStages(IQuestStageMaster stage) =>
        from condition in stage.GetNextOpenConditions() ?? []
        let id = new QuestStageId { Type = condition.RequiredQuestStageType, Id = condition.StageId }
        where _questDataRepository.GetOrDefault(id) is { IsOpen: true }
        let master = id.GetMaster()
        where master != null
        select master;
}
