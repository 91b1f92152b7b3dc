namespace Kelm.UseCase.Purchase;

/// <summary>
/// Buys in the store and never ends a purchase there by itself: what is paid stays open in the store, through crashes and lost
/// connections, until <see cref="ConfirmPendingPurchase"/> says that the player has the goods.
/// </summary>
public sealed class StoreListener(IStore store)
{
    const double RestoreTimeoutSeconds = 5;

    readonly TaskCompletionSource _initializeCompletionSource = new();
    Dictionary<string, StoreProduct> _pendingProductDictionary = [];
    TaskCompletionSource<StoreProduct>? _purchaseCompletionSource;
    StoreProduct? _purchasingProduct;

    public Task InitializeTask => _initializeCompletionSource.Task;

    /// <summary>Paid for, not handed over, and not being bought now.</summary>
    public StoreProduct[] PendingProducts => [.. _pendingProductDictionary.Values];

    public Task InitializeAsync(IEnumerable<(string Id, ProductType Type)> products)
    {
        store.Initialize(products, this);
        return InitializeTask;
    }

    /// <summary>None before the store is ready.</summary>
    public StoreProduct? GetProduct(string productId) => store.Products.FirstOrDefault(product => product.Id == productId);

    /// <summary>Ends when the product is paid for. Another call takes the place of one that still waits.</summary>
    public async Task<StoreProduct> PurchaseAsync(string productId)
    {
        CancelPurchase();
        var purchase = _purchaseCompletionSource = new();
        await InitializeTask;
        _purchasingProduct = GetProduct(productId)
            ?? throw new IAPPurchaseFailureException(new(productId, ProductType.Consumable), PurchaseFailureReason.ProductUnavailable);
        store.Purchase(_purchasingProduct);
        return await purchase.Task;
    }

    /// <summary>Only ends the waiting. What the store does after all is found at its next start.</summary>
    public void CancelPurchase() => _purchaseCompletionSource?.TrySetCanceled();

    public void ConfirmPendingPurchase(StoreProduct product)
    {
        store.ConfirmPendingPurchase(product);
        if (product == _purchasingProduct) _purchasingProduct = null;
        _pendingProductDictionary.Remove(product.Id);
    }

    public async Task RestoreAsync()
    {
        await InitializeTask;
        var restored = new TaskCompletionSource();
        store.RestoreTransactions(() => restored.TrySetResult());
        await Wait.First(restored.Task, Wait.Seconds(RestoreTimeoutSeconds));
    }

    internal void OnInitialized()
    {
        _pendingProductDictionary = store.Products
            .Where(static product => product is { Type: ProductType.Consumable, Receipt.Length: > 0, TransactionId.Length: > 0 })
            .ToDictionary(static product => product.Id);
        CompleteAsync().Forget();

        async Task CompleteAsync()
        {
            await Wait.Frames(2);
            _initializeCompletionSource.TrySetResult();
        }
    }

    internal void OnInitializeFailed(InitializationFailureReason reason) =>
        _initializeCompletionSource.TrySetException(new IAPInitializationFailureException(reason));

    internal void OnPurchased(StoreProduct product)
    {
        if (product == _purchasingProduct) _purchaseCompletionSource?.TrySetResult(product);
        else if (product.Type == ProductType.Consumable) _pendingProductDictionary[product.Id] = product;
    }

    internal void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason)
    {
        if (product != _purchasingProduct) return;
        _purchasingProduct = null;
        _purchaseCompletionSource?.TrySetException(new IAPPurchaseFailureException(product, reason));
    }

    internal void OnPurchaseDeferred(StoreProduct product)
    {
        if (product != _purchasingProduct) return;
        _purchasingProduct = null;
        FailAsync(_purchaseCompletionSource!).Forget();

        async Task FailAsync(TaskCompletionSource<StoreProduct> purchase)
        {
            await Wait.NextFrame();
            purchase.TrySetException(new DeferredPurchaseSelectedException(product));
        }
    }
}
