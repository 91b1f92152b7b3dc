/*
 * Claims closeness rewards from the server and remembers which ones were received. The ids go into
 * the repository that UserKingBadgeUseCaseInteractor checks, so a claimed reward no longer counts
 * as waiting there.
 */
using Api.User.King.ClosenessLevelReward.Receive;
using Kelm.Repository;
using Kelm.UseCase.Reward;

namespace Kelm.UseCase.King;

/// <summary>What a King gives to a player whom he trusts.</summary>
public interface IKingClosenessUseCase
{
    /// <summary>A copy.</summary>
    HashSet<uint> GetReceivedRewardIds();
    Task<Response> ReceiveRewardAsync(uint[] missionIds);
}

public static class KingClosenessUseCaseFactory
{
    public static IKingClosenessUseCase Create() => new KingClosenessInteractor();
}

sealed class KingClosenessInteractor : UseCaseBase, IKingClosenessUseCase
{
    [Repository] readonly IReceivedKingClosenessRewardRepository _receivedRewardRepository = null!;

    public HashSet<uint> GetReceivedRewardIds() => [.. _receivedRewardRepository.GetAll()];

    /// <summary>
    /// Despite the parameter's name these are reward ids: the badge looks up reward.Id among them.
    /// </summary>
    public async Task<Response> ReceiveRewardAsync(uint[] missionIds)
    {
        var response = await new Request { Ids = missionIds }.ConnectAsync();
        // Comes after the request, so a failed one marks nothing as received.
        _receivedRewardRepository.AddRange(missionIds);
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.ReceivedRewards);
        return response;
    }
}
