/*
 * Shows the offers of one stall as a grid and passes on what the player taps. InitializeAsync
 * gives the stall's view model to the grid and fills it from DataList. Each cell sends its tapped
 * offer into OnSelect of that shared view model, so whoever listens there hears all cells through
 * one subject. EnableView shows the grid when its own stall is chosen and hides it otherwise.
 */
using Kelm.Popup;
using Kelm.Presentation.UIParts.Button;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.ItemTrade;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.ItemShop;

/// <summary>What lies on the shelves of a stall.</summary>
public sealed class ItemShopTradeRewardListView : VerticalGridListManager<ItemShopTradeRewardListItemView, TradeRewardModel, ItemShopTradeRewardListViewModel>
{
    public Task InitializeAsync(ItemShopTradeRewardListViewModel viewModel)
    {
        Initialize(viewModel);
        // FindIndex gives -1 when the wanted offer is no longer in the list. Math.Max below turns
        // that into 0, so the list then begins at its first offer.
        var first = viewModel.InitData is { } offer ? Array.FindIndex(viewModel.DataList, one => one.Data.ItemTradeMasterId == offer.ItemTradeMasterId) : 0;
        SetList(viewModel.DataList, Math.Max(0, first));
        return Task.CompletedTask;
    }

    public void EnableView(ItemTradeViewType type) => Object.IsOn = type == Context.ViewType;
}

/// <summary>A tap asks for the thing, a long hold tells more of it.</summary>
public sealed class ItemShopTradeRewardListItemView : ListItemViewAnimation<TradeRewardModel, ItemShopTradeRewardListViewModel>
{
    readonly ButtonView _buttonView = null!;
    readonly TradeRewardView _tradeRewardView = null!;
    CompositeDisposable _disposables = [];

    public override void UpdateData(TradeRewardModel data)
    {
        // A cell can be given new data. Without this, a tap would also send the offer that the
        // cell showed before.
        _disposables.Dispose();
        _disposables =
        [
            _buttonView.OnClick(SE.Select).Subscribe(_ => Context.OnSelect.OnNext(data)),
            LongHoldInfoSetter.SetLongHoldItemInfo(_buttonView, data.TradeMaster.ToRewardData(), ShowExtraButtonView.None),
        ];
        _tradeRewardView.InitializeAsync(data).Forget();
    }

    protected override void OnDestroyed()
    {
        _disposables.Dispose();
        base.OnDestroyed();
    }
}
