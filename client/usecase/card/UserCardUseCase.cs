using Kelm.Repository;

namespace Kelm.UseCase.Card;

/// <summary>The player's cards.</summary>
public interface IUserCardUseCase
{
    UserCard? GetOrDefault(uint cardMasterId);
    IEnumerable<UserCard> GetList();
}

public static class UserCardUseCaseFactory
{
    public static IUserCardUseCase Create() => new UserCardInteractor();
}

sealed class UserCardInteractor : UseCaseBase, IUserCardUseCase
{
    [Repository] readonly IUserCardRepository _userCardRepository = null!;

    public UserCard? GetOrDefault(uint cardMasterId) => _userCardRepository.GetOrDefault(cardMasterId);
    public IEnumerable<UserCard> GetList() => _userCardRepository.GetAll();
}
