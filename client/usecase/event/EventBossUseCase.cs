namespace Kelm.UseCase.Event;

public interface IEventBossUseCase
{
    /// <summary>Lets the boss go that has appeared in a story event.</summary>
    Task GiveUpAsync(uint eventId);
}

public static class EventBossUseCaseFactory
{
    public static IEventBossUseCase Create() => new EventBossInteractor();
}

sealed class EventBossInteractor : UseCaseBase, IEventBossUseCase
{
    public Task GiveUpAsync(uint eventId) => new Api.Event.Boss.GiveUp.Request { EventId = eventId }.ConnectAsync();
}
