using Api.Present.Result;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Reward;

namespace Kelm.UseCase.Present;

/// <summary>The gifts that wait in the present box.</summary>
public interface IPresentUseCase
{
    /// <summary>The answer also names those that could not be received.</summary>
    Task<Response> ReceivePresents(ulong[] ids);
}

public static class PresentUseCaseFactory
{
    public static IPresentUseCase Create() => new PresentInteractor();
}

sealed class PresentInteractor : UseCaseBase, IPresentUseCase
{
    public async Task<Response> ReceivePresents(ulong[] ids)
    {
        var response = await new Request { PresentIds = ids }.ConnectAsync();
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.ReceivedRewards);
        BadgeUseCaseFactory.Create().BadgeModel.InternalDecPresentCounts(response.ReceivedRewards?.RewardResults?.Length ?? 0);
        return response;
    }
}
