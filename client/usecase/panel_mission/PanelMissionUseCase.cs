/*
 * Lists the panel missions of a group and claims the reward of one mission at a time. After the
 * answer the rewards are booked, and the mission leaves the same stored progress that the other
 * missions use.
 */
using Api.PanelMission.Reward.Receipt;
using Kelm.UseCase.Reward;

namespace Kelm.UseCase.Mission;

/// <summary>Missions that uncover a picture panel by panel.</summary>
public interface IPanelMissionUseCase
{
    Task<MissionData[]> GetMissionListAsync(uint groupId);
    Task<Response> ReceiveRewardAsync(MissionData mission);
}

public static class PanelMissionUseCaseFactory
{
    public static IPanelMissionUseCase Create() => new PanelMissionInteractor();
}

sealed class PanelMissionInteractor : UseCaseBase, IPanelMissionUseCase
{
    public async Task<MissionData[]> GetMissionListAsync(uint groupId) =>
        (await new Api.PanelMission.List.Request { GroupId = groupId }.ConnectAsync()).Missions;

    public async Task<Response> ReceiveRewardAsync(MissionData mission)
    {
        // The request takes a list, so the single id is wrapped in one.
        var response = await new Request { MissionIds = [mission.MissionMasterId] }.ConnectAsync();
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.ReceivedRewards);
        // Also renews the badges; after a failed request it isn't reached.
        MissionUpdateDataUseCaseFactory.Create().Remove([mission]);
        return response;
    }
}
