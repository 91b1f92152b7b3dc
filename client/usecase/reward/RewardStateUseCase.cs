/*
 * Tells how many of one reward the player holds and when that may have changed. The factory picks
 * an implementation by reward type, and each reads its number from a repository on demand without
 * keeping a copy. OnUpdate carries no value, so a listener calls GetHavingNum again when it fires.
 */
using Kelm.Repository;

namespace Kelm.UseCase.Reward;

/// <summary>How much of one reward the player already holds.</summary>
public interface IRewardStateUseCase
{
    /// <summary>Of what can be held only once: 1 or 0.</summary>
    uint GetHavingNum();
    Observable<Unit> OnUpdate();
}

/// <summary>
/// Callers must be ready for null. The two currency types ignore rewardId, as there is just one
/// purse.
/// </summary>
public static class RewardStateUseCaseFactory
{
    /// <summary>Null for rewards that have no number of their own.</summary>
    public static IRewardStateUseCase? Create(RewardType type, uint rewardId) => type switch
    {
        RewardType.Item => new RewardItemInteractor(rewardId),
        RewardType.Card => new RewardCardInteractor(rewardId),
        RewardType.Shield => new RewardShieldInteractor(rewardId),
        RewardType.FreeDia => new RewardFreeCurrencyInteractor(),
        RewardType.PaymentDia => new RewardPaymentCurrencyInteractor(),
        _ => null,
    };
}

sealed class RewardItemInteractor(uint itemId) : UseCaseBase, IRewardStateUseCase
{
    [Repository] readonly IUserItemRepository _userItemRepository = null!;

    /// <summary>
    /// An item that the repository doesn't know counts as 0.
    /// </summary>
    public uint GetHavingNum() => _userItemRepository.GetOrDefault(itemId)?.Number ?? 0;
    /// <summary>
    /// Updates of other items are filtered out, so a listener is woken only for its own.
    /// </summary>
    public Observable<Unit> OnUpdate() => _userItemRepository.OnUpdate.Where(item => item.ItemMasterId == itemId).AsUnitObservable();
}

sealed class RewardCardInteractor(uint cardId) : UseCaseBase, IRewardStateUseCase
{
    [Repository] readonly IUserCardRepository _userCardRepository = null!;

    /// <summary>
    /// Cards are either held or not, so the presence of a record is the whole answer.
    /// </summary>
    public uint GetHavingNum() => _userCardRepository.GetOrDefault(cardId) == null ? 0u : 1;
    public Observable<Unit> OnUpdate() => _userCardRepository.OnUpdate.Where(card => card.CardMasterId == cardId).AsUnitObservable();
}

sealed class RewardKingInteractor(uint kingId) : UseCaseBase, IRewardStateUseCase
{
    [Repository] readonly IUserKingRepository _userKingRepository = null!;

    public uint GetHavingNum() => _userKingRepository.GetOrDefault(kingId) == null ? 0u : 1;
    public Observable<Unit> OnUpdate() => _userKingRepository.OnUpdate.Where(king => king.KingMasterId == kingId).AsUnitObservable();
}

sealed class RewardShieldInteractor(uint shieldId) : UseCaseBase, IRewardStateUseCase
{
    [Repository] readonly IUserShieldRepository _userShieldRepository = null!;

    public uint GetHavingNum() => _userShieldRepository.GetOrDefault(shieldId) == null ? 0u : 1;
    public Observable<Unit> OnUpdate() => _userShieldRepository.OnUpdate.Where(shield => shield.ShieldId == shieldId).AsUnitObservable();
}

/// <summary>What costs free crystals can be paid with bought ones too, so both count.</summary>
sealed class RewardFreeCurrencyInteractor : UseCaseBase, IRewardStateUseCase
{
    [Repository] readonly IUserCurrencyRepository _userCurrencyRepository = null!;

    /// <summary>
    /// The sum is formed as ulong and capped, since two uint amounts can exceed the range:
    /// 4,000,000,000 free and 1,000,000,000 bought crystals give 4,294,967,295 and don't wrap round
    /// to a small number. Before the purse is loaded the result is 0.
    /// </summary>
    public uint GetHavingNum() =>
        _userCurrencyRepository.Get() is { } currency ? uint.CreateSaturating((ulong)currency.FreeCurrency + currency.PaymentCurrency) : 0;
    /// <summary>
    /// Fires on any change of the purse, so the number may be the same as before.
    /// </summary>
    public Observable<Unit> OnUpdate() => _userCurrencyRepository.OnUpdate.AsUnitObservable();
}

sealed class RewardPaymentCurrencyInteractor : UseCaseBase, IRewardStateUseCase
{
    [Repository] readonly IUserCurrencyRepository _userCurrencyRepository = null!;

    /// <summary>
    /// Free crystals are left out here, because they can't stand in for bought ones.
    /// </summary>
    public uint GetHavingNum() => _userCurrencyRepository.Get()?.PaymentCurrency ?? 0;
    public Observable<Unit> OnUpdate() => _userCurrencyRepository.OnUpdate.AsUnitObservable();
}
