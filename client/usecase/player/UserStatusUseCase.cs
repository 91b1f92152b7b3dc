/*
 * Hands out ReactiveUserStatusModel.Instance as the shared view of level, stamina and purse.
 * Initialize feeds that model from three repositories, and item updates get through only when they
 * are for money. As the model is a singleton, interactors from separate Create calls show the same
 * state.
 */
using Kelm.Core;
using Kelm.Repository;

namespace Kelm.UseCase.UserStatus;

/// <summary>The player's level, stamina and purse.</summary>
public interface IUserStatusUseCase
{
    ReactiveUserStatusModel Get();
}

public static class UserStatusUseCaseFactory
{
    /// <summary>
    /// IUserStatusUseCase has no Initialize, so a caller of this factory can read the model but
    /// can't start its subscriptions.
    /// </summary>
    public static IUserStatusUseCase Create() => new UserStatusInteractor();
}

sealed class UserStatusInteractor : UseCaseBase, IUserStatusUseCase
{
    [Repository] readonly IUserCurrencyRepository _userCurrencyRepository = null!;
    [Repository] readonly IUserStatusRepository _userStatusRepository = null!;
    [Repository] readonly IUserItemRepository _userItemRepository = null!;

    public ReactiveUserStatusModel Get() => ReactiveUserStatusModel.Instance;

    /// <summary>The model follows the repositories until the result is disposed.</summary>
    public IDisposable Initialize() => new CompositeDisposable(
        _userCurrencyRepository.OnUpdate.Subscribe(currency => Get().InternalUpdate(currency)),
        _userStatusRepository.OnUpdate.Subscribe(status => Get().InternalUpdate(status)),
        _userItemRepository.OnUpdate.Where(static item => item.ItemMasterId == (uint)ItemId.Money).Subscribe(item => Get().InternalUpdateMoney(item.Number)));
}
