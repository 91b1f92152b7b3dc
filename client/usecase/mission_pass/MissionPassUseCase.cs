/*
 * Loads the mission pass, claims the rewards of its ranks and turns finished missions into points.
 * Claimed rewards are booked through the reward use case and taken off the pass badge. Claimed
 * missions are instead removed from the stored mission progress, which renews the mission badges.
 * In both cases the local data changes only after the server has answered.
 */
using Api.MissionPass.Point.Receipt;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Mission;
using Kelm.UseCase.Reward;

namespace Kelm.UseCase.MissionPass;

/// <summary>The season pass: missions bring points, points bring ranks, ranks bring rewards.</summary>
public interface IMissionPassUseCase
{
    /// <summary>The pass has the id 0 between two seasons.</summary>
    Task<Api.MissionPass.List.Response> GetOrDefault();
    Task<Api.MissionPass.Reward.Receipt.Response> ReceiveRewardAsync(uint missionPassId, uint[]? normalRanks, uint[]? premiumRanks);
    Task<Response> ReceiveMissionPtAsync(uint missionPassId, MissionData[] receiveMissions);
}

public static class MissionPassUseCaseFactory
{
    public static IMissionPassUseCase Create() => new MissionPassInteractor();
}

sealed class MissionPassInteractor : UseCaseBase, IMissionPassUseCase
{
    public Task<Api.MissionPass.List.Response> GetOrDefault() => new Api.MissionPass.List.Request().ConnectAsync();

    /// <summary>
    /// Normal and premium ranks are claimed in one request; a null list is sent on as null.
    /// </summary>
    public async Task<Api.MissionPass.Reward.Receipt.Response> ReceiveRewardAsync(uint missionPassId, uint[]? normalRanks, uint[]? premiumRanks)
    {
        var response = await new Api.MissionPass.Reward.Receipt.Request
        {
            MissionPassId = missionPassId, NormalRewardRanks = normalRanks, PremiumRewardRanks = premiumRanks,
        }.ConnectAsync();
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.ReceivedRewards);
        // The badge falls by the number of results that came back, not by the ranks asked for: 3
        // results take off 3, and an answer without results takes off 0.
        BadgeUseCaseFactory.Create().BadgeModel.InternalDecMissionPassPresentCounts(response.ReceivedRewards?.RewardResults?.Length ?? 0);
        return response;
    }

    public async Task<Response> ReceiveMissionPtAsync(uint missionPassId, MissionData[] receiveMissions)
    {
        // The type goes along with each id, which the claim in MissionInteractor leaves out. No
        // rewards are booked here; the caller reads the outcome from the response.
        var response = await new Request
        {
            MissionPassId = missionPassId,
            ReceiveMissions = Array.ConvertAll(
                receiveMissions, static mission => new ReceiveMission { MissionMasterId = mission.MissionMasterId, MissionType = mission.MissionType }),
        }.ConnectAsync();
        MissionUpdateDataUseCaseFactory.Create().Remove(receiveMissions);
        return response;
    }
}
