using Api.Purchase.List;

namespace Kelm.UseCase.Purchase;

/// <summary>Buying with money. Each use case has a store of its own: who wants the same one keeps the use case.</summary>
public interface IPurchaseStoreUseCase
{
    /// <summary>Fetches the products and starts the store with them. None when either fails.</summary>
    Task<Response?> InitStoreListenerAsync();
    StoreProduct? GetStoreProduct(string productId);

    /// <summary>The birthday, "2001-7-3", decides how much may be spent in a month. False when the server did not take it.</summary>
    Task<bool> RegisteredAgeAsync(string birthDay);

    /// <summary>Whether the product may be bought now.</summary>
    Task<bool> CheckProductAsync(string productId);

    /// <summary>What the player got. None when the purchase failed and the player was told why; other failures are thrown.</summary>
    Task<RewardResult[]?> PurchaseAsync(string productId);
    Task<RewardResult[]?> PurchaseFreeItemAsync(PurchaseItem freeItem);

    /// <summary>Has the store report again what was bought and not handed over.</summary>
    Task RestoreAsync();

    /// <summary>Hands over what was paid for earlier. None when there was nothing.</summary>
    Task<List<RewardResult>?> SendPendingAsync();
}

public static class PurchaseStoreUseCaseFactory
{
    public static IPurchaseStoreUseCase Create() => new PurchaseStoreInteractor();
}
