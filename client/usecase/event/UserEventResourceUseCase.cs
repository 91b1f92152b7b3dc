/*
 * Answers how much the player holds of an event's resources, either as plain numbers and records
 * from the repository or as a reactive model to watch.
 */
using Kelm.Repository;

namespace Kelm.UseCase.Event;

/// <summary>The points and tokens of events that the player holds.</summary>
public interface IUserEventResourceUseCase
{
    ulong GetCurrentNumber(uint eventResourceMasterId);

    /// <summary>All that was ever gained.</summary>
    ulong GetCumulativeNumber(uint eventResourceMasterId);
    IEnumerable<UserEventResource> GetList();
    ReactiveUserEventResourceModel GetReactiveData(uint eventResourceMasterId);
}

public static class UserEventResourceUseCaseFactory
{
    public static IUserEventResourceUseCase Create() => new UserEventResourceInteractor();
}

sealed class UserEventResourceInteractor : UseCaseBase, IUserEventResourceUseCase
{
    [Repository] readonly IUserEventResourceRepository _userEventResourceRepository = null!;

    /// <summary>
    /// A resource without a record counts 0, and asking adds nothing to the repository.
    /// </summary>
    public ulong GetCurrentNumber(uint eventResourceMasterId) => _userEventResourceRepository.GetOrDefault(eventResourceMasterId)?.CurrentNumber ?? 0;
    public ulong GetCumulativeNumber(uint eventResourceMasterId) => _userEventResourceRepository.GetOrDefault(eventResourceMasterId)?.CumulativeNumber ?? 0;
    public IEnumerable<UserEventResource> GetList() => _userEventResourceRepository.GetAll();
    /// <summary>
    /// Unlike the number getters, this leaves a lasting zero entry among the shared models when the
    /// resource isn't known yet.
    /// </summary>
    public ReactiveUserEventResourceModel GetReactiveData(uint eventResourceMasterId) => ReactiveUserEventResourceModel.GetOrDefault(eventResourceMasterId);
}
