/*
 * Lists and sells shop items through the server. A purchase sends the item with its price, then
 * brings the local currency and the received rewards in line with the answer before the caller
 * gets it. Errors aren't caught here but reach the caller.
 */
using Kelm.Repository;
using Kelm.UseCase.Reward;

namespace Kelm.UseCase.ShopItem;

/// <summary>The shop that takes crystals and items, no money.</summary>
public interface IShopItemUseCase
{
    Task<Api.ShopItem.List.Response> GetShopListAsync();

    /// <summary>At the price that the player has seen.</summary>
    Task<Api.ShopItem.Purchase.Response> PurchaseAsync(uint shopItemId, uint price);
}

public static class ShopItemUserCaseFactory
{
    public static IShopItemUseCase Create() => new ShopItemInteractor();
}

sealed class ShopItemInteractor : UseCaseBase, IShopItemUseCase
{
    [Repository] readonly IUserCurrencyRepository _userCurrencyRepository = null!;

    public Task<Api.ShopItem.List.Response> GetShopListAsync() => new Api.ShopItem.List.Request().ConnectAsync();

    public async Task<Api.ShopItem.Purchase.Response> PurchaseAsync(uint shopItemId, uint price)
    {
        var response = await new Api.ShopItem.Purchase.Request { ShopItemId = shopItemId, Price = price }.ConnectAsync();
        // Runs only after the server has answered, so a failed request leaves the player's
        // currency as it was.
        _userCurrencyRepository.Update(response.UserCurrency);
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.ReceivedReward);
        return response;
    }
}
