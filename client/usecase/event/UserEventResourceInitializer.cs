using Kelm.Repository;

namespace Kelm.UseCase.Event;

/// <summary>Keeps the reactive event resources up to date.</summary>
sealed class UserEventResourceInitializer : UseCaseBase
{
    [Repository] readonly IUserEventResourceRepository _userEventResourceRepository = null!;

    public IDisposable Initialize() => _userEventResourceRepository.OnUpdate.Subscribe(ReactiveUserEventResourceModel.UpdateOrCreate);
}
