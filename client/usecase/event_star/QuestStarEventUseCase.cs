/*
 * Loads an event's stages and collects its rewards from the server, and copies what comes back
 * into the local repositories. Callers get an interactor from the factory and see only the
 * interface. A failed request throws before anything is stored.
 */
using Api.Event.Top.QuestStar;
using Kelm.Repository;
using Kelm.UseCase.Reward;

namespace Kelm.UseCase.Event;

/// <summary>Events that reward the stars gathered in their stages.</summary>
public interface IQuestStarEventUseCase
{
    Task<Response> GetQuestStatTopAsync(uint eventId);
    Task<RewardResultGroup> ReceiveRewardAsync(uint[] rewardIds);
}

public static class QuestStarEventUseCaseFactory
{
    public static IQuestStarEventUseCase Create() => new QuestStarEventInteractor();
}

sealed class QuestStarEventInteractor : UseCaseBase, IQuestStarEventUseCase
{
    [Repository] readonly IQuestDataRepository _questDataRepository = null!;

    public async Task<Response> GetQuestStatTopAsync(uint eventId)
    {
        var response = await new Request { EventId = eventId }.ConnectAsync();
        // Stored before the return, so that a caller who goes on to read the stages from the
        // repository finds those of this answer.
        _questDataRepository.UpdateRange(response.StageList);
        return response;
    }

    public async Task<RewardResultGroup> ReceiveRewardAsync(uint[] rewardIds)
    {
        var response = await new Api.Event.QuestStarReward.Receipt.Request { RewardIds = rewardIds }.ConnectAsync();
        // Awaited, so the caller gets the rewards only once the repositories have taken them in.
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.ReceivedRewards);
        return response.ReceivedRewards;
    }
}
