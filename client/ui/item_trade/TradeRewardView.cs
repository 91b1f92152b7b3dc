/*
 * Fills one offer from its TradeRewardModel: pictures, name, price and remaining trades. The
 * handles of the pictures are held in one composite, which the next InitializeAsync or the end of
 * the view disposes.
 */
using Kelm.Core.AssetLoader;
using Kelm.UIParts.Reward;

namespace Kelm.UIParts.ItemTrade;

/// <summary>An offer as it lies on the counter: the thing itself, its price, and how often it can still be had.</summary>
public sealed class TradeRewardView : Component
{
    readonly Image _itemImage = null!, _background = null!, _costItemImage = null!;
    readonly RichLabel _itemNameText = null!, _costText = null!, _limitTimesText = null!;
    readonly CanvasGroup _limitTimesCanvasGroup = null!;
    CompositeDisposable _disposables = [];

    public Task InitializeAsync(TradeRewardModel model)
    {
        _disposables.Dispose();
        // A disposed composite would dispose whatever is added to it, so each offer gets a new
        // one.
        _disposables =
        [
            _itemImage.AssetLoadAndSetSprite(new(model.RewardItemIconAssetPath)),
            _background.AssetLoadAndSetSprite(new("ShopImage/shop_iteml_0001")),
            _costItemImage.SetItemIcon(model.CostItemMaster),
        ];
        _itemNameText.Text = model.RewardItemName;
        _costText.Text = model.CostValue;
        _limitTimesCanvasGroup.Object.IsOn = model.IsShowLimitTimes;
        // Written for offers without a limit too, where the group above keeps it unseen.
        _limitTimesText.Text = model.GetRemainTimesText();
        // Nothing was awaited, so the finished task does not promise that the pictures are there.
        return Task.CompletedTask;
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}
