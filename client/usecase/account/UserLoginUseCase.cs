/*
 * Sends the login request for the saved account and spreads the answer over the repositories and
 * the status model. LoginAsync notes the day, lets the private ConnectAsync set the keys and send
 * the request, and only then writes anything of the player. The steps after the repositories come
 * last because the player's data are in place by then. The hook in UserLoginUseCaseSetting, if
 * set, ends the login.
 */
using Api.User.Login;
using Kelm.Core.CrashReport;
using Kelm.Core.Utils;
using Kelm.Repository;
using Kelm.UseCase.Gacha;
using Kelm.UseCase.UnitCreate;
using Kelm.UseCase.UserStatus;

namespace Kelm.UseCase.Login;

/// <summary>Logs the device's account in and takes over all that the server knows of the player.</summary>
public interface IUserLoginUseCase
{
    Task LoginAsync();
}

public static class UserLoginUseCaseFactory
{
    public static IUserLoginUseCase Create() => new UserLoginInteractor();
}

public static class UserLoginUseCaseSetting
{
    /// <summary>Tells the player of a newer version that he may do without.</summary>
    public static Func<Task>? ShowOptionalAppUpdateFunc { get; set; }
}

sealed class UserLoginInteractor : UseCaseBase, IUserLoginUseCase
{
    /// <summary>
    /// Nothing in this class assigns these fields. They are marked with the Repository attribute
    /// and must be filled before LoginAsync uses them.
    /// </summary>
    [Repository] readonly IUserDataRepository _userDataRepository = null!;
    [Repository] readonly IUserStatusRepository _userStatusRepository = null!;
    [Repository] readonly IUserCurrencyRepository _userCurrencyRepository = null!;
    [Repository] readonly IUserCardRepository _userCardRepository = null!;
    [Repository] readonly IUserGambitRepository _userGambitRepository = null!;
    [Repository] readonly IUserItemRepository _userItemRepository = null!;
    [Repository] readonly IUserKingRepository _userKingRepository = null!;
    [Repository] readonly IUserKingQuirkyRepository _userKingQuirkyRepository = null!;
    [Repository] readonly IUserUnitRepository _userUnitRepository = null!;
    [Repository] readonly IUserShieldRepository _userShieldRepository = null!;
    [Repository] readonly IUserAbilityBoardRepository _userAbilityBoardRepository = null!;
    [Repository] readonly IUserEquipmentRepository _userEquipmentRepository = null!;
    [Repository] readonly IScenarioFlagRepository _scenarioFlagRepository = null!;
    [Repository] readonly IFullScreenAppealRepository _fullScreenAppealRepository = null!;
    [Repository] readonly IPlayGuideRepository _playGuideRepository = null!;
    [Repository] readonly IReceivedKingClosenessRewardRepository _receivedKingClosenessRewardRepository = null!;
    [Repository] readonly IRecoveryCountRepository _recoveryCountRepository = null!;

    public async Task LoginAsync()
    {
        var today = TimeUtility.Now.Date; // when midnight comes first, the answer may still be of the old day
        var response = await ConnectAsync();
        // Set only after the answer, so a request that throws leaves Day as it was. A login begun
        // at 23:59 and answered at 00:01 stores the day that has just ended, and IsOver is true at
        // once.
        LoginDayModel.Instance.Day = today;

        // No await stands between these updates, so the badge watchers, which wait for a frame
        // without updates, look at the whole answer once and not at a half-filled state.
        _userDataRepository.Update(response.UserData);
        _userAbilityBoardRepository.UpdateRange(response.UserAbilityBoards);
        _userCardRepository.UpdateRange(response.UserCards);
        _userGambitRepository.UpdateRange(response.UserGambits);
        _userItemRepository.UpdateRange(response.UserItems);
        _userKingRepository.UpdateRange(response.UserKings);
        _userKingQuirkyRepository.UpdateRange(response.UserKingQuirkyList);
        _userUnitRepository.UpdateRange(response.UserUnits);
        _userShieldRepository.UpdateRange(response.UserShields);
        _userStatusRepository.Update(response.UserStatus);
        _userCurrencyRepository.Update(response.UserCurrency);
        _userEquipmentRepository.UpdateRange(response.UserEquipmentList);
        _playGuideRepository.AddRange(response.FinishedPlayGuideIds);
        // An answer without recovery counts is handed on as an empty collection, so the update
        // still takes place.
        _recoveryCountRepository.Update(response.RecoveryCounts ?? []);
        _receivedKingClosenessRewardRepository.AddRange(response.ReceivedKingClosenessRewardIds);
        _scenarioFlagRepository.UpdateRange(response.ScenarioFlags);
        _fullScreenAppealRepository.UpdateRange(response.FullScreenAppealList);

        // These two values go straight into the status model and not through a repository.
        var status = UserStatusUseCaseFactory.Create().Get();
        status.InternalUpdateMissionPassStatus(response.MissionPassStatus);
        status.InternalUpdatePurchaseAgeRegistered(response.IsPurchaseAgeRegistered);
        new UnitCreateInteractor().CreateEmptyUnits();
        LostDraw.Find();

        // Awaited, so LoginAsync ends only when the hook has finished. Without a hook the server's
        // wish is passed over.
        if (response.ShowOptionalAppUpdatePopup && UserLoginUseCaseSetting.ShowOptionalAppUpdateFunc is { } showAsync) await showAsync();
    }

    /// <summary>
    /// Sends a bare request when an extra connection is set and the account has no key. Otherwise
    /// it sets the user id and the account's key before the request.
    /// </summary>
    static async Task<Response> ConnectAsync()
    {
        var account = UserAccountSaveData.Instance;
        var core = Network.Request.Core;
        // The server on the device knows one player and gives him no key.
        if (core.ExtraConnection != null && account.HmacKey is not { Length: > 0 }) return await new Request().ConnectAsync();

        CrashReportMetaDataSetter.SetUserId(account.UserId);
        core.CommonRequestCache.UserId = account.UserId;
        core.UpdateHmacKey(account.HmacKey);
        var response = await new Request { Uuid = account.Uuid, DeviceInfo = Device.Name }.ConnectAsync();
        // From here on the key is the account's key followed by that of the session: 32 elements
        // and 16 make 48, in this order. Without a session key the account's key stays alone.
        core.UpdateHmacKey([.. account.HmacKey, .. response.SessionHmacKey ?? []]);
        return response;
    }
}
