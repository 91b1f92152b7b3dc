using System.Text.Json;

namespace Kelm.UseCase.Purchase;

/// <summary>
/// Where there is no store, this one takes its place: it is always open and takes no money. What was bought and not handed over
/// is kept on the device, as a real store would keep it.
/// </summary>
public sealed class SimulatedStore(IEnumerable<Api.Purchase.List.PurchaseItem> priceList) : IStore
{
    const string PurchasesKey = "SimulatedStore";

    // What is free never comes to the store, and may be without an id of its own.
    readonly Dictionary<string, uint> _prices =
        priceList.Where(static item => item.Price != 0).ToDictionary(static item => item.ProductId, static item => item.Price);
    readonly Dictionary<string, string> _transactionIds = LoadPurchases();
    readonly List<StoreProduct> _products = [];
    StoreListener _listener = null!;

    public IReadOnlyCollection<StoreProduct> Products => _products;

    public void Initialize(IEnumerable<(string Id, ProductType Type)> products, StoreListener listener)
    {
        _listener = listener;
        foreach (var (id, type) in products)
        {
            var price = _prices[id];
            var product = new StoreProduct(id, type) { LocalizedPrice = price, LocalizedPriceString = $"¥{price:#,##0}", IsoCurrencyCode = "JPY" };
            if (_transactionIds.ContainsKey(id)) WriteReceipt(product);
            _products.Add(product);
        }
        listener.OnInitialized();
    }

    /// <summary>What is paid for already isn't paid for again.</summary>
    public void Purchase(StoreProduct product)
    {
        if (_transactionIds.TryAdd(product.Id, Guid.NewGuid().ToString("N"))) SavePurchases();
        WriteReceipt(product);
        _listener.OnPurchased(product);
    }

    public void ConfirmPendingPurchase(StoreProduct product)
    {
        _transactionIds.Remove(product.Id);
        SavePurchases();
        (product.TransactionId, product.Receipt) = ("", null);
    }

    public void RestoreTransactions(Action onDone)
    {
        foreach (var product in _products.Where(static product => product.Receipt != null)) _listener.OnPurchased(product);
        onDone();
    }

    void WriteReceipt(StoreProduct product)
    {
        product.TransactionId = _transactionIds[product.Id];
        var payload = $"{product.Id}/{product.TransactionId}";
        product.Receipt = JsonSerializer.Serialize(new { Store = nameof(SimulatedStore), TransactionID = product.TransactionId, Payload = payload });
    }

    static Dictionary<string, string> LoadPurchases() =>
        Preferences.GetText(PurchasesKey) is { Length: > 0 } text ? JsonSerializer.Deserialize<Dictionary<string, string>>(text)! : [];

    void SavePurchases()
    {
        Preferences.Set(PurchasesKey, JsonSerializer.Serialize(_transactionIds));
        Preferences.FlushIfPossible(); // on a full disk the server refuses the receipt, and tells why
    }
}
