/*
 * Holds the gifts of the popup: one item per gift, the cell that draws it, and the list that lays
 * the cells out. A tap on a cell sends its item to the list's OnSelect. After a gift is given,
 * UpdateDataList swaps in the new numbers, and the cells must be drawn again to show them.
 */
using Kelm.UIParts.Reward;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Popup.KingGift;

public sealed class KingGiftPopupGiftListViewModel(UserItem[] giftItems)
{
    public KingGiftPopupGiftListItemViewModel[] DataList { get; } = Array.ConvertAll(giftItems, static gift => new KingGiftPopupGiftListItemViewModel(gift));

    /// <summary>The player gives this.</summary>
    public Subject<KingGiftPopupGiftListItemViewModel> OnSelect { get; } = new();

    /// <summary>Gifts that aren't named keep their number.</summary>
    public void UpdateDataList(UserItem[] giftItems)
    {
        // FindLast lets the later entry win when an item is named twice: numbers 4 and then 3
        // leave 3.
        foreach (var gift in DataList)
            if (Array.FindLast(giftItems, item => item.ItemMasterId == gift.UserItem.ItemMasterId) is { } item) gift.UserItem = item;
    }
}

public sealed class KingGiftPopupGiftListItemViewModel(UserItem userItem)
{
    public UserItem UserItem { get; internal set; } = userItem;
    /// <summary>
    /// Read once by item id. UpdateDataList swaps in an item of the same id, so the values still
    /// fit.
    /// </summary>
    public GiftItemValues GiftItemValues { get; } = ItemMaster.Get(userItem.ItemMasterId).GetValues<GiftItemValues>();
    public RewardData RewardData { get; } = userItem.ToRewardData();

    /// <summary>Its picture stands: redrawing it would only make it flicker.</summary>
    public bool IsInit { get; set; }
}

public sealed class KingGiftPopupGiftListView
    : HorizontalGridListManager<KingGiftPopupGiftListItemView, KingGiftPopupGiftListItemViewModel, KingGiftPopupGiftListViewModel>;

public sealed class KingGiftPopupGiftListItemView : ListItemViewAnimation<KingGiftPopupGiftListItemViewModel, KingGiftPopupGiftListViewModel>
{
    readonly RewardIconView _itemInfoView = null!;
    readonly RichLabel _nameText = null!, _effectValueText = null!, _currentCountText = null!;
    readonly SceneObject _noEnough = null!;
    readonly SerialDisposable _disposable = new();

    public override void UpdateData(KingGiftPopupGiftListItemViewModel data)
    {
        var isEnough = data.UserItem.Number != 0;
        _nameText.Text = data.RewardData.GetNameWithoutNum();
        _effectValueText.Text = KingGiftPopupStrings.GiftValuePlus.Format(data.GiftItemValues.GiftValue);
        _currentCountText.Text = KingGiftPopupStrings.HavingItemNumber.Format(data.UserItem.Number);
        _noEnough.IsOn = !isEnough;
        // The serial disposable drops the former subscription, so a cell used for another gift
        // doesn't also send the old one. isEnough is fixed at this call, so a new number counts
        // from the next UpdateData.
        _disposable.Disposable = _itemInfoView.ButtonView!.OnClick().Where(_ => isEnough).Subscribe(_ => Context.OnSelect.OnNext(data));
        if (data.IsInit) return;
        _itemInfoView.UpdateView(data.RewardData);
        data.IsInit = true;
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        base.OnDestroyed();
    }
}
