/*
 * Lists missions and claims their rewards. A claim sends the ids, books the rewards from the
 * answer and then drops the missions from the stored progress, which also renews the badges.
 */
using Api.Mission.Reward.Receipt;
using Kelm.UseCase.Reward;

namespace Kelm.UseCase.Mission;

/// <summary>The missions of the day, of the week and those that stay.</summary>
public interface IMissionUseCase
{
    Task<MissionData[]> GetMissionListAsync();
    Task<Response> ReceiveRewardAsync(MissionData[] missions);
}

public static class MissionUseCaseFactory
{
    public static IMissionUseCase Create() => new MissionInteractor();
}

sealed class MissionInteractor : UseCaseBase, IMissionUseCase
{
    public async Task<MissionData[]> GetMissionListAsync() => (await new Api.Mission.List.Request().ConnectAsync()).Missions;

    public async Task<Response> ReceiveRewardAsync(MissionData[] missions)
    {
        var response = await new Request { MissionIds = Array.ConvertAll(missions, static mission => mission.MissionMasterId) }.ConnectAsync();
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.ReceivedRewards);
        // Needs the whole missions, as the progress is keyed by id and type while the request
        // sends ids only. A failed request never gets here, so the missions stay claimable.
        MissionUpdateDataUseCaseFactory.Create().Remove(missions);
        return response;
    }
}
