/*
 * Shows a carousel of shop stalls, where a cell displays the label, the icon of the item paid
 * there, a badge and whether it is selected. UpdateContent binds a cell to a stall and releases
 * what the cell held before.
 */
using Kelm.UIParts.Carousel;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.ItemShop;

/// <summary>The signs of the stalls.</summary>
public sealed class ItemShopCarouselView : SelectableCarouselViewBase<ItemShopTradeRewardListViewModel>;

/// <summary>One of them, with what is paid there.</summary>
public sealed class ItemShopCarouselItemView : SelectableCarouselCell<ItemShopTradeRewardListViewModel>
{
    readonly RichLabel _label = null!;
    readonly Image _icon = null!;
    readonly SceneObject _unSelectView = null!, _selectView = null!, _badgeView = null!;
    CompositeDisposable _disposables = [];

    public override void UpdateContent(ItemShopTradeRewardListViewModel viewModel)
    {
        // The cell may have shown another stall, whose selection would otherwise go on switching
        // these views.
        _disposables.Dispose();
        // A new collection is needed, as a disposed one would dispose at once whatever is added to
        // it. DataList must hold at least one offer, which supplies the icon.
        _disposables = [_icon.SetItemIcon(viewModel.DataList[0].CostItemMaster)];
        _label.Text = viewModel.Label;
        _badgeView.IsOn = viewModel.IsBadge;
        viewModel.IsSelected.Subscribe(isSelected =>
        {
            _selectView.IsOn = isSelected;
            _unSelectView.IsOn = !isSelected;
        }).AddTo(_disposables);
    }

    protected override void OnDestroyed()
    {
        _disposables.Dispose();
        base.OnDestroyed();
    }
}
