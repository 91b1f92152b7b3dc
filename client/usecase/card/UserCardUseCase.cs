/*
 * Reads the player's cards in two forms: entities from the repository, and the shared reactive
 * models that UserCardInitializer updates whenever the repository reports a change. The factory
 * makes a new interactor on each call, which is harmless because it keeps no card data of its own.
 */
using Kelm.Repository;
using Kelm.UseCase.AbilityBoard;

namespace Kelm.UseCase.Card;

/// <summary>The cards that the player has: of each at most one.</summary>
public interface IUserCardUseCase
{
    UserCard? GetOrDefault(uint cardMasterId);
    IEnumerable<UserCard> GetList();
    ReactiveCardDataModel? GetReactiveData(uint cardMasterId);
    IEnumerable<ReactiveCardDataModel> GetReactiveDataList();
    Observable<UserCard> OnUpdateAsObservable();

    /// <summary>How many panels are still closed in the first pattern of the card's ability board.</summary>
    uint GetNeedLimitCompleted(uint cardMasterId);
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
    public ReactiveCardDataModel? GetReactiveData(uint cardMasterId) => ReactiveCardDataModel.GetOrDefault(cardMasterId);
    public IEnumerable<ReactiveCardDataModel> GetReactiveDataList() => ReactiveCardDataModel.Instance.Values;
    public Observable<UserCard> OnUpdateAsObservable() => _userCardRepository.OnUpdate;

    /// <summary>
    /// Takes the opened panels of pattern 0 from the number that the master data defines, so 8
    /// panels with 3 open give 5. The subtraction is unsigned and relies on the opened count not
    /// exceeding the total.
    /// </summary>
    public uint GetNeedLimitCompleted(uint cardMasterId) =>
        (uint)AbilityBoardCardPanelMaster.GetPanelNum(cardMasterId, 0) - UserAbilityBoardUseCaseFactory.Create().GetCardOpenedPanelCount(cardMasterId, 0);
}
