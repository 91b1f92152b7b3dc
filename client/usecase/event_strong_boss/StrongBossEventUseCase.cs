/*
 * Fetches the top data of a strong boss event and stores its stages; the boss, ranking and scores
 * are only in the answer.
 */
using Api.Event.Top.StrongBoss;
using Kelm.Repository;

namespace Kelm.UseCase.Event;

public interface IStrongBossEventUseCase
{
    Task<Response> GetAsync(uint eventId);
}

public static class StrongBossEventUseCaseFactory
{
    public static IStrongBossEventUseCase Create() => new StrongBossEventInteractor();
}

sealed class StrongBossEventInteractor : UseCaseBase, IStrongBossEventUseCase
{
    [Repository] readonly IQuestDataRepository _questDataRepository = null!;

    public async Task<Response> GetAsync(uint eventId)
    {
        var response = await new Request { EventId = eventId }.ConnectAsync();
        // The boss info isn't stored here, so a caller who needs it must keep the response.
        _questDataRepository.UpdateRange(response.StageList);
        return response;
    }
}
