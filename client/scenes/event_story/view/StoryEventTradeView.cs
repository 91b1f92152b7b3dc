/*
 * Shows the event's shop: a character with a comment, the player's trade points and the goods.
 * InitializeAsync must come before the page is enabled, since it stores the view model that
 * SetListAsync reads. Each enabling, and each click on the ask-again button, runs SetListAsync,
 * which awaits the goods and hands them sorted to the list view. Each row then follows its own
 * stock and tradability and reports clicks through the shared view model's OnSelect. The reward
 * view at the end is separate from the shop.
 */
using Kelm.Core.AssetLoader;
using Kelm.Popup;
using Kelm.Presentation;
using Kelm.Scene.StoryEvent.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.StoryEvent.View;

/// <summary>The shop of an event, where somebody has a word for every visitor.</summary>
public sealed class StoryEventTradeView : StoryEventViewBase
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly Image _background = null!, _charaImage = null!, _tradeItemIconImage = null!;
    readonly RichLabel _charaCommentText = null!, _endAtText = null!, _tradeItemCountText = null!;
    readonly StoryEventTradeListView _tradeListView = null!;

    /// <summary>Says why the shelves are empty, and asks again.</summary>
    readonly SceneObject _refusedView = null!;
    readonly ButtonView _askAgainButton = null!;
    StoryEventTradeViewModel _viewModel = null!;

    public async Task InitializeAsync(StoryEventTradeViewModel viewModel, StoryEventCommonViewModel commonViewModel)
    {
        _viewModel = viewModel;
        var eventMaster = viewModel.EventMaster;
        await _background.AssetLoadAndSetSpriteAsync(new(eventMaster.TradeBackgroundPath));
        await _charaImage.AssetLoadAndSetSpriteAsync(new(eventMaster.TradeCharaPath));
        await _tradeItemIconImage.AssetLoadAndSetSpriteAsync(commonViewModel.TradeEventResource.Master.SpriteAssetPath);
        _tradeListView.Initialize(viewModel);
        // The shelves start empty and the refusal hidden. Goods arrive only through SetListAsync.
        _tradeListView.SetList([]);
        _refusedView.IsOn = false;
        _askAgainButton.OnClick().Subscribe(_ => SetListAsync()).RegisterTo(DestroyToken);
        _canvasHolder.UpdateOrder(CanvasSortOrder.EventTrade);
        commonViewModel.TradePt.Subscribe(count => _tradeItemCountText.Text = StoryEventStrings.TradeItemCountText.Format(count)).RegisterTo(DestroyToken);
    }

    /// <summary>What is sold out lies at the end.</summary>
    public async Task SetListAsync()
    {
        _charaCommentText.Text = _viewModel.GetRandomCharaComment();
        _endAtText.Text = _viewModel.IsClosed
            ? StoryEventStrings.ExchangeEnded
            : StoryEventStrings.ExchangeEndTime.Format(_viewModel.EventMaster.ReceiveEndAt);
        // Stays null if the awaited list fails, which is how the finally block knows that there is
        // nothing to show.
        StoryEventTradeListItemViewModel[]? items = null;
        try { items = await _viewModel.ItemList; }
        finally { if (this) _refusedView.IsOn = items == null; }
        // False sorts before true, so sold-out goods go last, and each group is ordered by
        // TradeId. If 1 is sold out and 2 and 3 are not, the order is 2, 3, 1. Goods without a
        // stock limit never count as sold out, whatever their stock value.
        _tradeListView.SetList([.. items.OrderBy(static item => item.IsLimitedStock && item.Stock.Value == 0).ThenBy(static item => item.TradeMaster.TradeId)]);
    }

    /// <summary>
    /// The hook can't be awaited, so the load runs on by itself. Each visit brings a new draw of
    /// the comment and a fresh look at the list.
    /// </summary>
    protected override void OnViewEnable() => SetListAsync().Forget();
}

public sealed class StoryEventTradeListView : VerticalGridListManager<StoryEventTradeListItemView, StoryEventTradeListItemViewModel, StoryEventTradeViewModel>;

public sealed class StoryEventTradeListItemView : ListItemViewAnimation<StoryEventTradeListItemViewModel, StoryEventTradeViewModel>
{
    readonly RewardIconView _itemInfoView = null!;
    readonly Image _costIconImage = null!;
    readonly RichLabel _itemNameText = null!, _costNumText = null!, _remainText = null!, _lockMessageText = null!;
    readonly ButtonView _lockedButtonView = null!, _tradeButton = null!;
    readonly SceneObject _soldOut = null!;
    readonly CompositeDisposable _disposable = [];

    public override void UpdateData(StoryEventTradeListItemViewModel data)
    {
        // Ends what the row held for its earlier item: the icon load, the stock and tradability
        // subscriptions and the clicks. Otherwise two items would write into one row.
        _disposable.Clear();
        _itemInfoView.UpdateView(new RewardIconViewModel(data.RewardData, ShowExtraButtonView.None));
        _itemNameText.Text = data.RewardData.GetName();
        _costIconImage.AssetLoadAndSetSprite(data.CostEventResourceMaster.SpriteAssetPath).AddTo(_disposable);
        _costNumText.Text = StoryEventStrings.TradeCostNumText.Format(data.TradeMaster.NeedResourceNum);
        _lockedButtonView.Object.IsOn = data.IsLock;
        if (data.IsLock) _lockMessageText.Text = data.OpenConditionMessage;
        // A change of stock redraws this row at once, but its place in the list changes only with
        // the next SetListAsync.
        data.Stock.Subscribe(stock =>
        {
            _remainText.Text = data.IsLimitedStock ? StoryEventStrings.RestStockNum.Format(stock) : "";
            _soldOut.IsOn = data.IsLimitedStock && stock == 0;
        }).AddTo(_disposable);
        // IsClosed is read whenever CanTrade sends a value, so a closed shop blocks the button
        // even for affordable goods.
        data.CanTrade.Subscribe(canTrade => _tradeButton.Interactable = canTrade && !Context.IsClosed).AddTo(_disposable);
        // A locked item is sent as well, through its own button.
        _tradeButton.OnClick().Merge(_lockedButtonView.OnClick()).Subscribe(_ => Context.OnSelect.OnNext(data)).AddTo(_disposable);
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        base.OnDestroyed();
    }
}

/// <summary>A reward of an event: of all numbers only that of free crystals is told.</summary>
public sealed class StoryEventRewardInfoView : RewardInfoView
{
    public override void UpdateView(RewardInfoViewModel rewardData)
    {
        RewardIconView.UpdateView(new RewardIconViewModel(rewardData.Reward, ShowExtraButtonView.None));
        // Null stands for no number. 50 free crystals show their count, while 1 free crystal or 50
        // of another reward show none.
        ShowNumber(rewardData.RewardNum >= 2 && rewardData.Reward.Type == RewardType.FreeDia ? ItemStrings.Count.Format(rewardData.RewardNum) : null);
        ShowCommonMarks(rewardData);
    }
}
