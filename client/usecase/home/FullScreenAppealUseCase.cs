/*
 * Hands out the greeting pictures held in the repository and takes each out once it has been
 * shown.
 */
using Api.User.Login;
using Kelm.Repository;

namespace Kelm.UseCase.Login;

/// <summary>Pictures that greet the player once after the login.</summary>
public interface IFullScreenAppealUseCase
{
    FullScreenAppeal[] GetList();
    void MarkAsDisplayed(FullScreenAppeal data);
}

public static class FullScreenAppealUseCaseFactory
{
    public static IFullScreenAppealUseCase Create() => new FullScreenAppealInteractor();
}

sealed class FullScreenAppealInteractor : UseCaseBase, IFullScreenAppealUseCase
{
    [Repository] readonly IFullScreenAppealRepository _fullScreenAppealRepository = null!;

    /// <summary>
    /// Copied into an array, so the caller can mark pictures as displayed while going through the
    /// list.
    /// </summary>
    public FullScreenAppeal[] GetList() => [.. _fullScreenAppealRepository.GetAll()];
    public void MarkAsDisplayed(FullScreenAppeal data) => _fullScreenAppealRepository.Remove(data.Id);
}
