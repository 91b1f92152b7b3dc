/*
 * Chooses the request that fits the event's type, stores the stages it returns in the quest
 * repository and hands them to the caller.
 */
using Kelm.Repository;

namespace Kelm.UseCase.Event;

public interface ICommonEventUseCase
{
    /// <summary>Fetches the stages of an event of whatever kind. None for an event without stages of its own.</summary>
    Task<QuestStageData[]?> GetStageDataAsync(uint eventId);
}

public static class CommonEventUseCaseFactory
{
    public static ICommonEventUseCase Create() => new CommonEventInteractor();
}

sealed class CommonEventInteractor : UseCaseBase, ICommonEventUseCase
{
    [Repository] readonly IQuestDataRepository _questDataRepository = null!;

    public async Task<QuestStageData[]?> GetStageDataAsync(uint eventId)
    {
        // An unknown event id yields a null type, which falls into the last arm together with the
        // types not listed: no request is sent and the result is null.
        var stages = EventMaster.GetOrDefault(eventId)?.EventType switch
        {
            EventType.StoryEvent => (await new Api.Event.Top.Story.Request { EventId = eventId }.ConnectAsync()).StageList,
            EventType.QuestStarEvent => (await new Api.Event.Top.QuestStar.Request { EventId = eventId }.ConnectAsync()).StageList,
            EventType.StrongBoss => (await new Api.Event.Top.StrongBoss.Request { EventId = eventId }.ConnectAsync()).StageList,
            _ => null,
        };
        _questDataRepository.UpdateRange(stages);
        return stages;
    }
}
