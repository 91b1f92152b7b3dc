/*
 * Draws from a gacha and stores the rewards, the item and the currency that come back. LostDraw is
 * told of each step, so that cards from a draw whose answer never arrived can still be shown
 * later.
 */
using Api.Gacha.Execute;
using Kelm.Repository;
using Kelm.UseCase.Reward;

namespace Kelm.UseCase.Gacha;

public interface IGachaUseCase
{
    /// <summary>Draws. The answer names what came out.</summary>
    Task<Response> ExecuteGachaAsync(GachaMaster gachaMaster);
}

public static class GachaUseCaseFactory
{
    public static IGachaUseCase Create() => new GachaInteractor();
}

sealed class GachaInteractor : UseCaseBase, IGachaUseCase
{
    [Repository] readonly IUserItemRepository _userItemRepository = null!;
    [Repository] readonly IUserCurrencyRepository _userCurrencyRepository = null!;

    public async Task<Response> ExecuteGachaAsync(GachaMaster gachaMaster)
    {
        // Must come before the request: it saves what the player owns now, against which a lost
        // draw is later compared.
        LostDraw.Expect();
        Response response;
        try { response = await new Request { GachaId = gachaMaster.GachaId }.ConnectAsync(); }
        catch (OperationCanceledException)
        {
            LostDraw.Forget();
            throw;
        }
        // Saved ahead of the repository updates, so the results outlast a failure in them.
        LostDraw.Keep(response.GachaResult.RewardResults);
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.GachaResult);
        _userItemRepository.Update(response.UserItem);
        _userCurrencyRepository.Update(response.UserCurrency);
        return response;
    }
}
