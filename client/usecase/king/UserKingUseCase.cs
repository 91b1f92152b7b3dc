/*
 * Gives read access to the Kings in the user King repository, which other use cases fill from the
 * server's answers.
 */
using Kelm.Repository;

namespace Kelm.UseCase.Character.King;

/// <summary>The Kings that the player has.</summary>
public interface IUserKingUseCase
{
    UserKing? GetOrDefault(KingMaster master);
    IEnumerable<UserKing> GetList();
    Observable<UserKing> OnUpdateAsObservable();
}

public static class UserKingUseCaseFactory
{
    public static IUserKingUseCase Create() => new UserKingInteractor();
}

sealed class UserKingInteractor : UseCaseBase, IUserKingUseCase
{
    [Repository] readonly IUserKingRepository _userKingRepository = null!;

    /// <summary>
    /// Looks the King up by the id of his master, and gives null when there is none.
    /// </summary>
    public UserKing? GetOrDefault(KingMaster master) => _userKingRepository.GetOrDefault(master.Id);
    public IEnumerable<UserKing> GetList() => _userKingRepository.GetAll();
    /// <summary>
    /// Passes on the updates of all Kings; subscribers who want one must filter by KingMasterId.
    /// </summary>
    public Observable<UserKing> OnUpdateAsObservable() => _userKingRepository.OnUpdate;
}
