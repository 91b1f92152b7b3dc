/*
 * Names the ways in which starting the store or buying in it can fail, and the exceptions that
 * carry them. StoreListener puts these exceptions into the tasks it hands out, and
 * PurchaseStoreInteractor picks its message by type and Reason.
 */
namespace Kelm.UseCase.Purchase;

public enum InitializationFailureReason
{
    PurchasingUnavailable,
    NoProductsAvailable,
    AppNotKnown,
}

public enum PurchaseFailureReason
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}

public sealed class IAPInitializationFailureException(InitializationFailureReason reason) : Exception(reason.ToString())
{
    public InitializationFailureReason Reason { get; } = reason;
}

/// <summary>
/// For an id that the store doesn't know, Product is a bare one made by the listener, with the id
/// but a price of 0.
/// </summary>
public sealed class IAPPurchaseFailureException(StoreProduct product, PurchaseFailureReason reason) : Exception($"ProductId: {product.Id} Reason: {reason}")
{
    public StoreProduct Product { get; } = product;
    public PurchaseFailureReason Reason { get; } = reason;
}

/// <summary>The buyer pays later, in a shop around the corner for instance.</summary>
public sealed class DeferredPurchaseSelectedException(StoreProduct product) : Exception
{
    public StoreProduct Product { get; } = product;
}
