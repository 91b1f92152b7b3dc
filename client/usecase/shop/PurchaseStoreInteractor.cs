/*
 * Prepares purchases: it fetches the product list, starts the store with it, registers the
 * player's age and asks the server whether a product may be bought. InitStoreListenerAsync has to
 * succeed first, because it creates the _storeListener that product lookups and the purchase
 * methods of this class reach through StartedStore. The monthly totals and limits from the server
 * go into the shared UserStatus.
 */
using Api.Purchase.List;
using Kelm.Core.Property;
using Kelm.Core.Reboot;
using Kelm.UIParts.Popup;
using Kelm.UseCase.UserStatus;

namespace Kelm.UseCase.Purchase;

// What comes before a purchase. A failure ends in a plain answer here; only a refused list and a return to the title pass through.
sealed partial class PurchaseStoreInteractor : UseCaseBase, IPurchaseStoreUseCase
{
    /// <summary>
    /// Null until the list has arrived, after a failed start, and in builds where purchasing is
    /// disabled.
    /// </summary>
    StoreListener? _storeListener;

    /// <summary>The store of this device, for what the game's server sells.</summary>
    internal static Func<PurchaseItem[], IStore> CreateStore { get; set; } = static items => new SimulatedStore(items);

    static ReactiveUserStatusModel UserStatus => ReactiveUserStatusModel.Instance;

    StoreListener StartedStore => _storeListener ?? throw new InvalidOperationException("The store was not started.");

    public async Task<Response?> InitStoreListenerAsync()
    {
        try
        {
            var response = await new Request().ConnectAsync();
            // The totals are set before the store is touched, so they are up to date even if the
            // store can't be started.
            UserStatus.InternalUpdateTotalMonthPurchased(response.TotalMonthPurchased);
            UserStatus.InternalUpdateMaxMonthPurchased(response.MaxMonthPurchased);
            if (!EnvProperties.IsEnablePurchase) return response;

            _storeListener = new(CreateStore(response.PurchaseItems));
            // Free items are kept from the store: SimulatedStore has no price for them and would
            // fail on the lookup.
            var paid = response.PurchaseItems.Where(static item => item.Price != 0);
            await _storeListener.InitializeAsync(paid.Select(static item => (item.ProductId, ProductType.Consumable)));
            return response;
        }
        catch (Exception e) when (e is not (OperationCanceledException or RebootApplicationException))
        {
            // Forgetting the half-started listener lets SendPendingAsync try the whole start
            // again.
            _storeListener = null;
            if (e is not IAPInitializationFailureException { Reason: InitializationFailureReason.PurchasingUnavailable }) Log.Exception(e);
            return null;
        }
    }

    public StoreProduct? GetStoreProduct(string productId)
    {
        // StartedStore is read inside the try, so a store that wasn't started also gives null.
        try { return StartedStore.GetProduct(productId); }
        catch (Exception e) when (e is not RebootApplicationException)
        {
            Log.Exception(e);
            return null;
        }
    }

    public async Task<bool> RegisteredAgeAsync(string birthDay)
    {
        try
        {
            var response = await new Api.Purchase.Register.Request { Birthday = birthDay }.ConnectAsync();
            UserStatus.InternalUpdatePurchaseAgeRegistered(true);
            UserStatus.InternalUpdateMaxMonthPurchased(response.MaxMonthPurchased);
            return true;
        }
        catch (Exception e) when (e is not RebootApplicationException)
        {
            CommonPopup.ShowError(PurchaseStrings.FailedAgeRegister);
            Log.Exception(e);
            return false;
        }
    }

    public async Task<bool> CheckProductAsync(string productId)
    {
        // False can mean a refusal or a failed request; only the failure shows an error here.
        try { return (await new Api.Purchase.Check.Request { ProductId = productId }.ConnectAsync()).CanPurchase; }
        catch (Exception e) when (e is not RebootApplicationException)
        {
            CommonPopup.ShowError(PurchaseStrings.FailedCheckProduct);
            Log.Exception(e);
            return false;
        }
    }
}
