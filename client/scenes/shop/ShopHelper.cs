/*
 * Carries purchases from the shop to the store use case and shows what was received. PurchaseAsync
 * is the main path: age, confirmation, monthly limit, the product's error flag and the store's own
 * check come in that order, and the first that fails ends it with false. After them the price
 * alone decides between the paid and the free route. The user status is shared by the age check,
 * the limit and the notice about the limit. Goods from an earlier, unfinished purchase come
 * through SendPendingAsync and end in the same reward popup.
 */
using Kelm.Core.Reboot;
using Kelm.Core.Utils;
using Kelm.Popup.AgeVerification;
using Kelm.Popup.PurchaseProductConfirm;
using Kelm.Scene.RewardReceived;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Purchase;
using Kelm.UseCase.UserStatus;
using Vintrel.Input;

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

    /// <summary>Hands over what was paid for and never arrived.</summary>
    public async Task SendPendingAsync()
    {
        // A null result and an empty one both pass without a popup.
        if (await _purchaseStoreUseCase.SendPendingAsync() is { Count: > 0 } results) ShowReceived(results);
    }

    /// <summary>The whole way from the tapped product to the received goods. Whatever goes wrong, the player has been told; false then.</summary>
    public async Task<bool> PurchaseAsync(ProductItemViewModel data)
    {
        // The block lasts for the whole method and is released on every way out, exceptions
        // included.
        using var _ = InputBlockController.BlockWithUsing();
        var product = data.Product;
        try
        {
            // Free products skip the question of age.
            if (product.Price != 0 && !await CheckedAgeAsync()) return false;
            if (!await PurchaseProductConfirmPopup.ShowAsync(data)) return false;
            // Left as it was, the flag would make HasPurchaseErrorAsync below show the birthday
            // notice and refuse the sale.
            if (product.PurchaseErrorFlag == PurchaseErrorFlag.BirthDayUnRegistered) product.PurchaseErrorFlag = PurchaseErrorFlag.None; // it is by now
            // A limit of 0 means no limit. Reaching it exactly is allowed: with a limit of 5000
            // and 4500 spent, a price of 500 passes and 501 does not. The sum is made in ulong so
            // that it can't wrap at 32 bits.
            if (_userStatus.MaxMonthPurchased.Value is not 0 and var limit && limit < (ulong)_userStatus.TotalMonthPurchased.Value + product.Price)
            {
                // Not awaited: false goes back while the notice is still open, unlike the notices
                // of HasPurchaseErrorAsync.
                ShowOverPurchasedAsync(product.Price).Forget();
                return false;
            }
            if (await HasPurchaseErrorAsync(product.PurchaseErrorFlag, data)) return false;
            if (product.Price != 0 && !await _purchaseStoreUseCase.CheckProductAsync(product.ProductId)) return false;
            var rewards = product.Price != 0
                ? await _purchaseStoreUseCase.PurchaseAsync(product.ProductId)
                : await _purchaseStoreUseCase.PurchaseFreeItemAsync(product);
            // Null means that nothing was bought. An empty array is still a success and returns
            // true, just without the reward popup.
            if (rewards == null) return false;
            if (rewards.Length > 0) ShowReceived(rewards);
            return true;
        }
        catch (Exception e) when (e is not RebootApplicationException)
        {
            Debug.LogException(e);
            return false;
        }
    }

    /// <summary>Tells the player why the server would not sell it, if so.</summary>
    public async Task<bool> HasPurchaseErrorAsync(PurchaseErrorFlag purchaseErrorFlag, ProductItemViewModel data)
    {
        var isTerms = data.Product.ShopProductType == ShopProductType.TermItemPack;
        // The matching arm already opens its notice here; the await below holds the method until
        // it ends. A flag without an arm gives null, which counts as no error and lets the
        // purchase go on.
        var notice = purchaseErrorFlag switch
        {
            PurchaseErrorFlag.OverPurchased => ShowOverPurchasedAsync(data.Product.Price),
            PurchaseErrorFlag.OverPurchaseCount => CommonPopup.ShowNoticeAsync(isTerms ? ShopStrings.OverTermPurchaseCount : ShopStrings.OverPurchaseCount),
            PurchaseErrorFlag.OverMaxCurrency => CommonPopup.ShowNoticeAsync(ShopStrings.OverMaxCrystal),
            PurchaseErrorFlag.OverEndAt => CommonPopup.ShowNoticeAsync(ShopStrings.OverEndAt),
            PurchaseErrorFlag.BirthDayUnRegistered => CommonPopup.ShowNoticeAsync(ShopStrings.BirthDayUnRegistered),
            _ => null,
        };
        if (notice == null) return false;
        await notice;
        return true;
    }

    /// <summary>Asks for the birthday unless it is known.</summary>
    async Task<bool> CheckedAgeAsync() => IsCheckedAge || await AgeVerificationPopup.ShowAsync(null);

    /// <summary>
    /// The message takes its numbers in this order: the monthly limit, what was spent this month,
    /// the price refused.
    /// </summary>
    Task ShowOverPurchasedAsync(uint price) => CommonPopup.ShowNoticeAsync(
        ShopStrings.OverPurchasedMessage.Format(
            UserStatusStrings.Purchased.Format(_userStatus.MaxMonthPurchased.Value),
            UserStatusStrings.Purchased.Format(_userStatus.TotalMonthPurchased.Value),
            ShopStrings.PriceValue.Format(price)),
        ShopStrings.OverPurchasedTitle);

    /// <summary>
    /// The popup is not awaited, so a purchase reports success while the rewards are still on show.
    /// </summary>
    static void ShowReceived(IEnumerable<RewardResult> rewards) => RewardReceivedPresenter.ShowModuleAsync(new(rewards)).Forget();
}
