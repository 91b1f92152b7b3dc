using Kelm.Repository;

namespace Kelm.UseCase.UserData;

/// <summary>The player's profile.</summary>
public interface IUserDataUseCase
{
    ReactiveUserDataModel Get();
}

public static class UserDataUseCaseFactory
{
    public static IUserDataUseCase Create() => new UserDataInteractor();
}

sealed class UserDataInteractor : UseCaseBase, IUserDataUseCase
{
    [Repository] readonly IUserDataRepository _userDataRepository = null!;

    public ReactiveUserDataModel Get() => ReactiveUserDataModel.Instance;

    /// <summary>The model follows the repository until the result is disposed.</summary>
    public IDisposable Initialize() => _userDataRepository.OnUpdate.Subscribe(data => Get().InternalUpdate(data));
}
