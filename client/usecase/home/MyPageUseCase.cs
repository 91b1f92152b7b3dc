/*
 * Refreshes the home screen's data. One request brings status, currency, scenarios, banners,
 * gachas and event infos, which go into their repositories; then the quest data and the stages of
 * some finished events are brought up to date. The caller gets the answer only after all of this,
 * and an exception on the way ends it there.
 */
using Api.Mypage;
using Kelm.Core.Utils;
using Kelm.Repository;
using Kelm.UseCase.Event;
using Kelm.UseCase.Quest;

namespace Kelm.UseCase.ApiConnection.MyPage;

/// <summary>All that the home screen shows.</summary>
public interface IMyPageConnectionUseCase
{
    Task<Response> ConnectAsync();

    /// <summary>Only when the answer of <see cref="ConnectAsync"/> says that there is one.</summary>
    Task<Model.LoginBonus.LoginBonus[]> GetLoginBonusAsync();
}

public static class MyPageUseCaseFactory
{
    public static IMyPageConnectionUseCase Create() => new MyPageConnectionInteractor();
}

sealed class MyPageConnectionInteractor : UseCaseBase, IMyPageConnectionUseCase
{
    [Repository] readonly IUserStatusRepository _userStatusRepository = null!;
    [Repository] readonly IUserCurrencyRepository _userCurrencyRepository = null!;
    [Repository] readonly IScenarioForcePlayDataRepository _scenarioForcePlayDataRepository = null!;
    [Repository] readonly IMenuBannerRepository _menuBannerRepository = null!;
    [Repository] readonly IGachaRepository _gachaRepository = null!;
    [Repository] readonly IUserEventInfoRepository _userEventInfoRepository = null!;

    public async Task<Response> ConnectAsync()
    {
        var response = await new Request().ConnectAsync();
        _userStatusRepository.Update(response.UserStatus);
        _userCurrencyRepository.Update(response.UserCurrency);
        _scenarioForcePlayDataRepository.UpdateRange(response.ForcePlayScenarios);
        // Cleared first, so that banners the server no longer sends don't stay on.
        _menuBannerRepository.Clear();
        _menuBannerRepository.UpdateRange(response.MenuBannerList);
        _gachaRepository.UpdateAll(response.GachaList);
        _userEventInfoRepository.UpdateRange(response.UserEventInfo);

        await QuestStageDataUseCaseFactory.Create().UpdateQuestDataRepositoryAsync(isEmptyCheck: true);
        // Events are asked for one after another. For an end at 12:00 and now 14:00, a last visit
        // at 11:00 qualifies, one at 13:00 doesn't, and one at 15:00 does. An event never visited
        // counts as visited at Unix time 0 and so qualifies.
        foreach (var finished in EventMaster.Table.All.Where(IsUnvisitedSinceItsEnd).ToArray())
            await CommonEventUseCaseFactory.Create().GetStageDataAsync(finished.Id);
        return response;
    }

    /// <summary>
    /// Receives the bonus rather than just looking it up, and stores nothing in the repositories
    /// here.
    /// </summary>
    public async Task<Model.LoginBonus.LoginBonus[]> GetLoginBonusAsync() => (await new Api.LoginBonus.Receive.Request().ConnectAsync()).LoginBonusList;

    /// <summary>The end opens the event's last stage, of which the player is told at home. A visit yet to come was noted by a clock that ran ahead.</summary>
    static bool IsUnvisitedSinceItsEnd(EventMaster master) => master.IsFinishedPlayTerm()
        && TimeUtility.FromUnixTimeToLocalTime(EventSaveData.Instance.GetLastAccessAt(master.Id) ?? 0) is var visit
        && (visit < master.PlayEndAt || visit > TimeUtility.Now);
}
