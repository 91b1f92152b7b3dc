/*
 * Fetches an event's ranking from the server on each call and passes the answer on without storing
 * it.
 */
using Api.Event.Ranking.List;

namespace Kelm.UseCase.Event;

public interface IEventRankingUseCase
{
    Task<Response> GetAsync(uint eventId);
}

public static class EventRankingUseCaseFactory
{
    public static IEventRankingUseCase Create() => new EventRankingInteractor();
}

sealed class EventRankingInteractor : UseCaseBase, IEventRankingUseCase
{
    public Task<Response> GetAsync(uint eventId) => new Request { EventId = eventId }.ConnectAsync();
}
