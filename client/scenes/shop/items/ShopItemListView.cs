/*
 * Lists the items sold for crystals and reports taps on them. ShopItemListViewModal wraps and
 * sorts the server's data, and ShopItemListView hands it to the grid both as rows and as context.
 * A tapped row sends its item to OnSelect of that context, where the scene listens.
 */
using Api.ShopItem.List;
using Kelm.Core.Utils;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.Shop.Item;

/// <summary>What is sold for crystals. What is gone for good comes last.</summary>
public sealed class ShopItemListViewModal(ShopItemData[] items)
{
    /// <summary>
    /// False sorts before true, so used-up items without a reset go last, and Priority orders both
    /// groups downwards. A sold-out daily item keeps its place, since it can be bought again.
    /// </summary>
    public ShopItemViewModal[] ShopItemDataList { get; } =
    [
        .. items.Select(static item => new ShopItemViewModal(item))
            .OrderBy(static item => item is { IsShowLimitTimes: true, CanPurchaseItem: false, ShopItemData.LimitResetType: ShopItemLimitResetType.None })
            .ThenByDescending(static item => item.ShopItemData.Priority),
    ];

    /// <summary>An item was tapped.</summary>
    public Subject<ShopItemViewModal> OnSelect { get; } = new();
}

/// <summary>
/// A LimitCount of 0 means no limit, so CanPurchaseItem counts only together with IsShowLimitTimes.
/// </summary>
public sealed class ShopItemViewModal(ShopItemData data)
{
    public ShopItemData ShopItemData { get; } = data;
    public bool IsShowLimitTimes => ShopItemData.LimitCount != 0;
    public bool CanPurchaseItem => ShopItemData.RemainCount != 0;
    public bool IsShowLimitResetAt => ShopItemData.LimitResetAt > 0;

    /// <summary>How often it can be bought in its period; none for what has no period.</summary>
    public string? GetLimitTimesText() => (ShopItemData.LimitResetType switch
    {
        ShopItemLimitResetType.Daily => ShopStrings.PurchaseDailyLimitCount,
        ShopItemLimitResetType.Weekly => ShopStrings.PurchaseWeeklyLimitCount,
        ShopItemLimitResetType.Monthly => ShopStrings.PurchaseMonthlyLimitCount,
        _ => null,
    })?.Format(ShopItemData.LimitCount);

    public string GetRemainTimesText() =>
        CanPurchaseItem ? ShopStrings.PurchaseOnlyLimitCount.Format(ShopItemData.RemainCount) : ShopStrings.NoRemainPurchaseItemCount;

    /// <summary>
    /// Worked out at the call and not updated afterwards. Meaningful only while IsShowLimitResetAt
    /// is true.
    /// </summary>
    public string GetLimitResetAtText() =>
        ShopStrings.PurchaseRemain.Format(TimeUtility.ToString(TimeUtility.FromUnixTimeToLocalTime(ShopItemData.LimitResetAt) - TimeUtility.Now));

    public uint GetDiscountPrice() => ShopItemData.DiscountPrice;
}

public sealed class ShopItemListView : VerticalGridListManager<ShopItemListItemView, ShopItemViewModal, ShopItemListViewModal>
{
    public Task InitializeAsync(ShopItemListViewModal list)
    {
        Initialize(list);
        SetList(list.ShopItemDataList);
        return Task.CompletedTask;
    }

    public void EnableView(bool enable) => Object.IsOn = enable;
}

public sealed class ShopItemListItemView : ListItemViewAnimation<ShopItemViewModal, ShopItemListViewModal>
{
    readonly ButtonView? _buttonView;
    readonly ShopItemView _shopItemView = null!;
    IDisposable? _disposable;

    public override void UpdateData(ShopItemViewModal item)
    {
        // Rows are refilled with other items; the old subscription would still report the former
        // one.
        _disposable?.Dispose();
        _shopItemView.InitializeAsync(item).Forget();
        // A row without a button simply has no subscription.
        _disposable = _buttonView?.OnClick(SE.Select).Subscribe(_ => Context.OnSelect.OnNext(item));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _disposable?.Dispose();
    }
}
