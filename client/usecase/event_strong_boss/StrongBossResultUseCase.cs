/*
 * Tells the server that a strong boss challenge is over, given up or not, then stores the player's
 * new event info and the rewards before the answer goes to the screen.
 */
using Api.Event.StrongBoss.Result;
using Kelm.Repository;
using Kelm.UseCase.Reward;

namespace Kelm.UseCase.Event;

public interface IStrongBossResultUseCase
{
    /// <summary>Settles the challenge: its points and rewards.</summary>
    Task<Response> GetAsync(uint eventId, bool isGiveUp);
}

public static class StrongBossResultUseCaseFactory
{
    public static IStrongBossResultUseCase Create() => new StrongBossResultInteractor();
}

sealed class StrongBossResultInteractor : UseCaseBase, IStrongBossResultUseCase
{
    [Repository] readonly IUserEventInfoRepository _userEventInfoRepository = null!;

    public async Task<Response> GetAsync(uint eventId, bool isGiveUp)
    {
        // The scores are in the server's answer; the client sends no more than the event and
        // whether the player gave up.
        var response = await new Request { EventId = eventId, IsGiveUp = isGiveUp }.ConnectAsync();
        _userEventInfoRepository.Update(response.UserEventInfo); // the event's banners show the new rank at once
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.RewardResult);
        return response;
    }
}
