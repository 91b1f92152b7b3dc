/*
 * Fetches the top data of a story event and stores its stages and the player's event resources
 * before handing the whole answer to the caller.
 */
using Api.Event.Top.Story;
using Kelm.Repository;

namespace Kelm.UseCase.Event;

public interface IStoryEventUseCase
{
    Task<Response> GetAsync(uint eventId);
}

public static class StoryEventUseCaseFactory
{
    public static IStoryEventUseCase Create() => new StoryEventInteractor();
}

sealed class StoryEventInteractor : UseCaseBase, IStoryEventUseCase
{
    [Repository] readonly IQuestDataRepository _questDataRepository = null!;
    [Repository] readonly IUserEventResourceRepository _userEventResourceRepository = null!;

    public async Task<Response> GetAsync(uint eventId)
    {
        var response = await new Request { EventId = eventId }.ConnectAsync();
        _questDataRepository.UpdateRange(response.StageList);
        // Several resources come at once here, and the repository has to know them before a screen
        // reads them from there.
        _userEventResourceRepository.UpdateRange(response.UserEventResources);
        return response;
    }
}
