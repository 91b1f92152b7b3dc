/*
 * Spreads the outcome of a grant over the repositories that hold the player's belongings. Callers
 * pass the group from a server answer to UpdateRepositoryAsync, which writes every part first and
 * only then shows a notice if something went to the present box. The returned task is that of the
 * notice, so awaiting it can mean waiting for the player.
 */
using Kelm.Repository;
using Kelm.UIParts.Popup;

namespace Kelm.UseCase.Reward;

public interface IRewardResultUseCase
{
    /// <summary>Takes over all that a grant has changed. Ends when the player has read what went to the present box instead.</summary>
    Task UpdateRepositoryAsync(RewardResultGroup? rewardResults);
}

public static class RewardResultUseCaseFactory
{
    public static IRewardResultUseCase Create() => new RewardResultInteractor();
}

[MasterStringHolder]
public static class RewardUseCaseStrings
{
    public static readonly MasterString ReceiveOverMaxTitle = "受け取り失敗";
    public static readonly MasterString ReceiveOverMaxMessage = "一部のアイテムがいっぱいの為、\nプレゼントボックスへ送られました";
}

sealed class RewardResultInteractor : UseCaseBase, IRewardResultUseCase
{
    [Repository] readonly IUserStatusRepository _userStatusRepository = null!;
    [Repository] readonly IUserItemRepository _userItemRepository = null!;
    [Repository] readonly IUserCardRepository _userCardRepository = null!;
    [Repository] readonly IUserKingRepository _userKingRepository = null!;
    [Repository] readonly IUserKingQuirkyRepository _userKingQuirkyRepository = null!;
    [Repository] readonly IUserShieldRepository _userShieldRepository = null!;
    [Repository] readonly IUserCurrencyRepository _userCurrencyRepository = null!;
    [Repository] readonly IUserEventResourceRepository _userEventResourceRepository = null!;
    [Repository] readonly IUserEquipmentRepository _userEquipmentRepository = null!;

    /// <summary>
    /// Not async on purpose of order: the writes run before the method returns, so the new values
    /// are in place even while the returned task is still open.
    /// </summary>
    public Task UpdateRepositoryAsync(RewardResultGroup? rewardResults)
    {
        // An answer without rewards is allowed and changes nothing, so callers needn't check for
        // null.
        if (rewardResults == null) return Task.CompletedTask;
        _userStatusRepository.Update(rewardResults.UserStatus);
        _userItemRepository.UpdateRange(rewardResults.UserItems);
        _userCardRepository.UpdateRange(rewardResults.UserCards);
        _userKingRepository.UpdateRange(rewardResults.UserKings);
        _userKingQuirkyRepository.UpdateRange(rewardResults.UserKingQuirkyList);
        _userShieldRepository.UpdateRange(rewardResults.UserShields);
        _userCurrencyRepository.Update(rewardResults.UserCurrency);
        _userEventResourceRepository.UpdateRange(rewardResults.UserEventResources);
        _userEquipmentRepository.UpdateRange(rewardResults.UserEquipmentList);
        // Callers that must not wait for the player clear IsExistsPresentAdd beforehand; the
        // repositories are updated just the same.
        return rewardResults.IsExistsPresentAdd
            ? CommonPopup.ShowErrorAsync(RewardUseCaseStrings.ReceiveOverMaxMessage, RewardUseCaseStrings.ReceiveOverMaxTitle)
            : Task.CompletedTask;
    }
}
