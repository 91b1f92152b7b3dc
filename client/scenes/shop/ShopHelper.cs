using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.UseCase.Purchase;
using Kelm.UseCase.UserStatus;

namespace Kelm.Scene.Shop;

/// <summary>The game's one connection to the store.</summary>
public sealed class ShopHelper : SingletonModelBase<ShopHelper>
{
    readonly ReactiveUserStatusModel _userStatus = UserStatusUseCaseFactory.Create().Get();
    readonly IPurchaseStoreUseCase _purchaseStoreUseCase = PurchaseStoreUseCaseFactory.Create();

    public static ShopHelper Instance => GetInstance();

    /// <summary>The player has told his birthday, which decides how much he may spend.</summary>
    public bool IsCheckedAge => _userStatus.IsPurchaseAgeRegistered.Value;

    /// <summary>None when the store can't be reached.</summary>
    public Task<Api.Purchase.List.Response?> InitializeStoreListenerAsync() => _purchaseStoreUseCase.InitStoreListenerAsync();

    public StoreProduct? GetStoreProduct(string productId) => _purchaseStoreUseCase.GetStoreProduct(productId);

    /// <summary>The birthday is written "2000-1-5".</summary>
    public Task<bool> RegisteredAgeAsync(string birthDay) => _purchaseStoreUseCase.RegisteredAgeAsync(birthDay);

    /// <summary>Hands over what was paid for and never arrived, and says so.</summary>
    public async Task SendPendingAsync()
    {
        if (await _purchaseStoreUseCase.SendPendingAsync() is { Count: > 0 }) GlobalUIHelper.ShowCaution(ShopHelperStrings.PendingReceived);
    }
}

[MasterStringHolder]
public static class ShopHelperStrings
{
    public static readonly MasterString PendingReceived = "購入した品物を受け取りました";
}
