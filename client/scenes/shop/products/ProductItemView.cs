/*
 * Presents products sold for money or given free. ProductItemViewModel derives reward numbers and
 * limits from the server's PurchaseItem, ProductItemHelper finds the price text and decides what
 * may be listed, and ProductItemView puts it on screen. The view also serves the purchase popup
 * and can be filled again. Its Show method and the picture folder are used by ShopItemView too.
 */
using Api.Purchase.List;
using Kelm.Core.AssetLoader;
using Kelm.Core.Property;

namespace Kelm.Scene.Shop;

[MasterStringHolder]
public static class ProductItemViewStrings
{
    public static readonly MasterString FreeItemPrice = "無料";
    public static readonly MasterString ItemPrice = "¥{0:#,##0}";
    public static readonly MasterString PurchaseRemainCount = "あと{0}回購入可能";
    public static readonly MasterString PurchaseExtraLimitCount = "あと{0}回増量";
    public static readonly MasterString PaymentCurrencyCount = "有償{0:#,##0}個";
    /// <summary>
    /// Paid crystals first, free ones second; chosen over PaymentCurrencyCount when free ones come
    /// along.
    /// </summary>
    public static readonly MasterString CurrencyCount = "有償{0:#,##0}個\n+\n<color=#da2963>無償{1:#,##0}個";
    public static readonly MasterString DaysRemain = "{0}日後購入可能";
    public static readonly MasterString NoRemainPurchaseCount = "購入回数上限に達しました";
    public static readonly MasterString MonthlyLimitCount = "毎月{0}回購入可能";
}

/// <summary>
/// Both methods follow the same three cases. A price of 0 is free and always listed; with purchases
/// enabled the store's own price text counts; otherwise Price is shown in yen. A product whose
/// store text is missing or empty would have a blank price, so IsVisibleItem keeps it out of the
/// tab's list.
/// </summary>
public static class ProductItemHelper
{
    public const string PictureFolder = "ShopImage/";

    /// <summary>As the store writes it in the player's country.</summary>
    public static string GetPriceValue(PurchaseItem item) =>
        item.Price == 0 ? ProductItemViewStrings.FreeItemPrice
        : EnvProperties.IsEnablePurchase ? ShopHelper.Instance.GetStoreProduct(item.ProductId)?.LocalizedPriceString ?? ""
        : ProductItemViewStrings.ItemPrice.Format(item.Price);

    /// <summary>What the store doesn't know can't be bought.</summary>
    public static bool IsVisibleItem(PurchaseItem product) =>
        product.Price == 0 || !EnvProperties.IsEnablePurchase || ShopHelper.Instance.GetStoreProduct(product.ProductId) is { LocalizedPriceString.Length: > 0 };
}

public sealed class ProductItemViewModel(PurchaseItem product)
{
    public PurchaseItem Product { get; } = product;

    /// <summary>What comes on top of a purchase.</summary>
    public uint FreeCurrencyRewardNum => NumberOf(Product.ExtraRewardDataList, RewardType.FreeDia);
    /// <summary>
    /// Looks at the main rewards, whereas the free crystals of a purchase come from the extra ones.
    /// </summary>
    public uint PaymentCurrencyRewardNum => NumberOf(Product.RewardDataList, RewardType.PaymentDia);

    /// <summary>What a term pack brings each day.</summary>
    public uint FreeCurrencyTermItemPackRewardNum => NumberOf(Product.TermItemPackRewardDataList, RewardType.FreeDia);
    /// <summary>
    /// A TimesLimit of 0 means no limit. Sold out is therefore this together with CanPurchaseItem
    /// being false, never the latter alone.
    /// </summary>
    public bool IsShowLimitTimes => Product.TimesLimit != 0;
    public bool CanPurchaseItem => Product.TimesRemain != 0;

    public string GetRemainTimesText() =>
        CanPurchaseItem ? ProductItemViewStrings.PurchaseRemainCount.Format(Product.TimesRemain) : ProductItemViewStrings.NoRemainPurchaseCount;

    /// <summary>
    /// Takes the first reward of the type and doesn't add up several: entries of 100 and 50 give
    /// 100. A missing list or type gives 0.
    /// </summary>
    static uint NumberOf(RewardData[]? rewards, RewardType type) => rewards?.FirstOrDefault(reward => reward.RewardType == type)?.RewardNum ?? 0;
}

/// <summary>A product with its price, and how often it can still be bought.</summary>
public sealed class ProductItemView : Component
{
    readonly Image _itemPackImage = null!;
    readonly RichLabel _priceText = null!;
    readonly RichLabel? _currencyText;
    readonly CanvasGroup _descriptionCanvasGroup = null!, _extraLimitTimesCanvasGroup = null!, _limitTimesCanvasGroup = null!;
    readonly CanvasGroup _daysRemainCanvasGroup = null!, _monthlyLimitCanvasGroup = null!;
    readonly RichLabel _descriptionText = null!, _extraLimitTimesText = null!, _limitTimesText = null!, _daysRemainText = null!, _monthlyLimitText = null!;
    readonly SceneObject? _badge, _soldOutView;
    IDisposable? _disposable;

    public Task InitializeAsync(ProductItemViewModel viewModel)
    {
        var product = viewModel.Product;
        var isSoldOut = viewModel is { IsShowLimitTimes: true, CanPurchaseItem: false };
        // Lets go of the former picture before the next is loaded, as the view can be given
        // another product.
        _disposable?.Dispose();
        _disposable = _itemPackImage.AssetLoadAndSetSprite(new(ProductItemHelper.PictureFolder + product.ResourceName));
        _priceText.Text = ProductItemHelper.GetPriceValue(product);
        _currencyText?.Object.IsOn = product.ShopCategoryType == ShopCategoryType.Crystal;
        // With 500 paid and no free crystals one line is shown; with 500 and 50 the free ones
        // follow in colour below a plus.
        _currencyText?.Text = viewModel.FreeCurrencyRewardNum == 0
            ? ProductItemViewStrings.PaymentCurrencyCount.Format(viewModel.PaymentCurrencyRewardNum)
            : ProductItemViewStrings.CurrencyCount.Format(viewModel.PaymentCurrencyRewardNum, viewModel.FreeCurrencyRewardNum);
        Show(_extraLimitTimesCanvasGroup, _extraLimitTimesText, product.ExtraTimesRemain != 0,
            ProductItemViewStrings.PurchaseExtraLimitCount.Format(product.ExtraTimesRemain));
        Show(_limitTimesCanvasGroup, _limitTimesText, viewModel.IsShowLimitTimes, viewModel.GetRemainTimesText());
        // A sold-out product hides its description even if it has one.
        Show(_descriptionCanvasGroup, _descriptionText, !string.IsNullOrEmpty(product.Description) && !isSoldOut, product.Description);
        Show(_daysRemainCanvasGroup, _daysRemainText, product.DaysRemain != 0, ProductItemViewStrings.DaysRemain.Format(product.DaysRemain));
        // Shown by product type, not by whether a limit is set, and with the whole limit rather
        // than what remains.
        Show(_monthlyLimitCanvasGroup, _monthlyLimitText, product.ShopProductType == ShopProductType.MonthlyItemPack,
            ProductItemViewStrings.MonthlyLimitCount.Format(product.TimesLimit));
        _badge?.IsOn = product.IsBadge;
        // Two things cover the product: a used-up limit, or days still to wait. With DaysRemain at
        // 3 it is covered even if purchases remain.
        _soldOutView?.IsOn = isSoldOut || product.DaysRemain != 0;
        return Task.CompletedTask;
    }

    protected override void OnDestroyed() => _disposable?.Dispose();

    /// <summary>
    /// The label is written even when its group is hidden, so callers must always have a text
    /// ready.
    /// </summary>
    internal static void Show(CanvasGroup group, RichLabel label, bool isShown, string text)
    {
        group.Object.IsOn = isShown;
        label.Text = text;
    }
}
