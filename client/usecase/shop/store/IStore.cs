namespace Kelm.UseCase.Purchase;

/// <summary>The shop of the player's device, which takes the money. It tells the listener what happens.</summary>
public interface IStore
{
    /// <summary>Always the same object for the same product.</summary>
    IReadOnlyCollection<StoreProduct> Products { get; }

    void Initialize(IEnumerable<(string Id, ProductType Type)> products, StoreListener listener);
    void Purchase(StoreProduct product);

    /// <summary>The player has the goods: the store forgets the purchase, and the product can be bought again.</summary>
    void ConfirmPendingPurchase(StoreProduct product);

    /// <summary>Reports once more what was bought and not confirmed.</summary>
    void RestoreTransactions(Action onDone);
}

public enum ProductType
{
    Consumable,
    NonConsumable,
    Subscription,
}

/// <summary>What the store knows of a product. With a receipt it has been paid for and not been handed over.</summary>
public sealed class StoreProduct(string id, ProductType type)
{
    public string Id { get; } = id;
    public ProductType Type { get; } = type;
    public decimal LocalizedPrice { get; init; }

    /// <summary>The price as the player reads it.</summary>
    public string LocalizedPriceString { get; init; } = "";
    public string IsoCurrencyCode { get; init; } = "";
    public string TransactionId { get; set; } = "";

    /// <summary>JSON, whose "Payload" is what the game's server checks.</summary>
    public string? Receipt { get; set; }
}
