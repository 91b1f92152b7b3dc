/*
 * Lists the player's items in a popup grid with a close button. InitializeAsync readies the list
 * before filling it from the item use case, and each cell turns its UserItem into reward data for
 * a reward view.
 */
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;
using Kelm.UseCase.Item;
using Vintrel.List;

namespace Kelm.Popup.ItemList;

/// <summary>All items that the player has or had, in one list.</summary>
public sealed class ItemListPopup : DefaultPopupContentBase<ItemListPopup, ItemListPopupViewModel>
{
    readonly ItemListPopupListView _itemListPopupListView = null!;

    public override async Task InitializeAsync(ItemListPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(ItemListPopupStrings.PopupTitle);
        _itemListPopupListView.Initialize(default);
        // The use case's list goes in unfiltered and in its own order, whereas
        // ItemListSceneViewModel drops entries whose Number is 0.
        _itemListPopupListView.SetList([.. UserItemUseCaseFactory.Create().GetList()]);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

[MasterStringHolder]
public static class ItemListPopupStrings
{
    public static readonly MasterString PopupTitle = "アイテム一覧";
}

public sealed class ItemListPopupViewModel;

public sealed class ItemListPopupListView : VerticalGridListManager<ItemListPopupListItemView, UserItem>;

public sealed class ItemListPopupListItemView : ListItemViewBase<UserItem>
{
    readonly RewardInfoView _rewardInfoView = null!;

    public override void UpdateData(UserItem item) => _rewardInfoView.UpdateView(new(item.ToRewardData()));
}
