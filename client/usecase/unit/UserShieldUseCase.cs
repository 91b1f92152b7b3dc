/*
 * Hands out the player's shields straight from the shared repository, which the constructor of the
 * base class puts into the marked field; the caller of Get must expect null.
 */
using Kelm.Repository;

namespace Kelm.UseCase.Shield;

/// <summary>The shields that the player has.</summary>
public interface IUserShieldUseCase
{
    IEnumerable<UserShield> GetList();
    UserShield? Get(uint shieldId);
}

public static class UserShieldUseCaseFactory
{
    public static IUserShieldUseCase Create() => new UserShieldInteractor();
}

sealed class UserShieldInteractor : UseCaseBase, IUserShieldUseCase
{
    [Repository] readonly IUserShieldRepository _userShieldRepository = null!;

    public IEnumerable<UserShield> GetList() => _userShieldRepository.GetAll();
    public UserShield? Get(uint shieldId) => _userShieldRepository.GetOrDefault(shieldId);
}
