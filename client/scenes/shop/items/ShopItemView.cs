/*
 * Draws one crystal item, both in the shop's list and in the confirmation popup. InitializeAsync
 * may run again for another item: it releases the former pictures and sets the texts and switches
 * anew from ShopItemViewModal.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.Scene.Shop.Item;

/// <summary>An item on its tray, with its price in crystals.</summary>
public sealed class ShopItemView : Component
{
    const string Tray = ProductItemHelper.PictureFolder + "shop_iteml_0001";

    readonly Image _background = null!, _rewardIcon = null!;
    readonly RichLabel _rewardNumText = null!, _priceText = null!, _itemNameText = null!;
    readonly CanvasGroup _limitTimesCanvasGroup = null!, _remainTimesCanvasGroup = null!, _limitResetAtCanvasGroup = null!;
    readonly RichLabel _limitTimesText = null!, _remainTimesText = null!, _limitResetAtText = null!;
    readonly SceneObject _discountParent = null!;
    readonly RichLabel _discountText = null!;
    /// <summary>
    /// Optional parts: where a layout lacks one, its assignment is skipped.
    /// </summary>
    readonly SceneObject? _freeIcon, _paidIcon, _soldOutView;
    /// <summary>
    /// Replaced as a whole on each InitializeAsync, hence not readonly.
    /// </summary>
    CompositeDisposable _disposable = [];

    public Task InitializeAsync(ShopItemViewModal item)
    {
        var data = item.ShopItemData;
        _disposable.Dispose();
        _disposable = [_background.AssetLoadAndSetSprite(new(Tray)), _rewardIcon.AssetLoadAndSetSprite(new(AssetPathReward.GetIconPath(data.RewardData)))];
        _rewardNumText.Text = ShopStrings.RewardNumText.Format(data.RewardData.RewardNum);
        _priceText.Text = (data.CostType == CostType.PaymentDia ? ShopStrings.PaymentItemPrice : ShopStrings.ItemPrice).Format(item.GetDiscountPrice());
        _freeIcon?.IsOn = data.CostType != CostType.PaymentDia;
        _paidIcon?.IsOn = data.CostType == CostType.PaymentDia;
        _itemNameText.Text = ItemMaster.Get(data.RewardData.RewardId).Name;
        // At 0 the sign is hidden, though its text is still written.
        _discountParent.IsOn = data.Discount != 0;
        _discountText.Text = ShopStrings.Discount.Format(data.Discount);

        var limit = item.GetLimitTimesText();
        // Needs both a period and a limit. A daily item with limit 3 and 1 left shows 3 here and 1
        // in the line below; one without a period shows only the remaining count.
        ProductItemView.Show(_limitTimesCanvasGroup, _limitTimesText, limit != null && item.IsShowLimitTimes, limit ?? "");
        ProductItemView.Show(_remainTimesCanvasGroup, _remainTimesText, item.IsShowLimitTimes, item.GetRemainTimesText());
        ProductItemView.Show(_limitResetAtCanvasGroup, _limitResetAtText, item.IsShowLimitResetAt, item.GetLimitResetAtText());
        // Both conditions are needed, since a remaining count of 0 means nothing for an item
        // without a limit.
        _soldOutView?.IsOn = item is { IsShowLimitTimes: true, CanPurchaseItem: false };
        return Task.CompletedTask;
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
