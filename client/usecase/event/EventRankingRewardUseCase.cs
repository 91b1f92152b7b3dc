/*
 * Asks the server to hand out an event's ranking rewards and returns its answer unchanged; no
 * repository is updated here.
 */
using Api.Event.Ranking.Reward.Receive;

namespace Kelm.UseCase.Event;

public interface IEventRankingRewardUseCase
{
    /// <summary>The rewards go to the present box.</summary>
    Task<Response> GetAsync(uint eventId);
}

public static class EventRankingRewardUseCaseFactory
{
    public static IEventRankingRewardUseCase Create() => new EventRankingRewardInteractor();
}

sealed class EventRankingRewardInteractor : UseCaseBase, IEventRankingRewardUseCase
{
    public Task<Response> GetAsync(uint eventId) => new Request { EventId = eventId }.ConnectAsync();
}
