/*
 * Buys ranks or the premium status of a mission pass and takes over what the server answers. Both
 * purchases write the new currency to its repository once the request has succeeded, and a failed
 * one changes nothing here. The price is neither checked nor computed on this side.
 */
using Kelm.Repository;
using Kelm.UseCase.UserStatus;

namespace Kelm.UseCase.MissionPass;

/// <summary>What crystals buy in the season pass.</summary>
public interface IMissionPassPurchaseUseCase
{
    /// <summary>The rewards of the new ranks still wait to be received.</summary>
    Task<Api.MissionPass.Rank.Purchase.Response> PurchaseRank(uint missionPassId, uint purchaseRank);

    /// <summary>Opens the premium rewards.</summary>
    Task<Api.MissionPass.Status.Purchase.Response> PurchaseStatus(uint missionPassId, uint missionPassShopId);
}

public static class MissionPassPurchaseUseCaseFactory
{
    public static IMissionPassPurchaseUseCase Create() => new MissionPassPurchaseInteractor();
}

sealed class MissionPassPurchaseInteractor : UseCaseBase, IMissionPassPurchaseUseCase
{
    [Repository] readonly IUserCurrencyRepository _userCurrencyRepository = null!;

    /// <summary>
    /// Stores only the currency; whatever else the answer says about the pass reaches the caller
    /// through the returned response.
    /// </summary>
    public async Task<Api.MissionPass.Rank.Purchase.Response> PurchaseRank(uint missionPassId, uint purchaseRank)
    {
        var response = await new Api.MissionPass.Rank.Purchase.Request { MissionPassId = missionPassId, PurchaseRank = purchaseRank }.ConnectAsync();
        _userCurrencyRepository.Update(response.UserCurrency);
        return response;
    }

    public async Task<Api.MissionPass.Status.Purchase.Response> PurchaseStatus(uint missionPassId, uint missionPassShopId)
    {
        var response = await new Api.MissionPass.Status.Purchase.Request
        {
            MissionPassId = missionPassId, MissionPassShopId = missionPassShopId,
        }.ConnectAsync();
        _userCurrencyRepository.Update(response.UserCurrency);
        // The pass status has no repository here; it goes straight into the reactive user status
        // model, whose subscribers see the change without another request.
        UserStatusUseCaseFactory.Create().Get().InternalUpdateMissionPassStatus(response.MissionPassStatus);
        return response;
    }
}
