/*
 * Asks how many times the player wants to take one offer of the event's shop. The view model works
 * out the range from what the player holds, the price and the stock, and InitializeAsync ties the
 * buttons to its Count, whose changes redraw the cost, the reward and the button states. When the
 * popup closes, HandleResultAsync turns the button that closed it into a result; nothing is paid
 * here.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.UI.Popup;
using Kelm.Scene.StoryEvent.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Reward;

namespace Kelm.Popup.EventTradeCountSelect;

[MasterStringHolder]
public static class EventTradeCountSelectPopupStrings
{
    public static readonly MasterString PopupTitle = "交換数選択";
    public static readonly MasterString CurrentNumber = "/ {0:#,##0}";
    public static readonly MasterString ButtonTextExchange = "交換する";
    public static readonly MasterString TradeItemGetText = "×{0:#,##0}";
    public static readonly MasterString TradeCountText = "{0:#,##0}";
    public static readonly MasterString ResourceConsumeCountText = "{0:#,##0}";
}

/// <summary>How often an offer of an event's shop is taken at once. The caller trades.</summary>
public sealed class EventTradeCountSelectPopup
    : DefaultPopupContentBase<EventTradeCountSelectPopup, EventTradeCountSelectPopupViewModel, EventTradeCountSelectPopupResult>
{
    /// <summary>
    /// Has to differ from ButtonTaskIdDefault, by which HandleResultAsync tells a plain close from
    /// a trade.
    /// </summary>
    public const int TradeTaskId = 1;

    readonly ButtonView _minusButton = null!, _plusButton = null!, _minButton = null!, _maxButton = null!;
    readonly RichLabel _tradeCountText = null!, _eventResourceConsumeCount = null!, _eventResourceHaveCount = null!, _tradeItemGetText = null!;
    readonly Image _eventResourceIconImage = null!;
    readonly RewardIconView _tradeItemRewardIcon = null!;
    [Live] EventTradeCountSelectPopupViewModel _viewModel = null!;

    public override async Task InitializeAsync(EventTradeCountSelectPopupViewModel viewModel)
    {
        _viewModel = viewModel;
        PopupFrame.SetTitle(EventTradeCountSelectPopupStrings.PopupTitle);
        await _eventResourceIconImage.AssetLoadAndSetSpriteAsync(viewModel.ConsumeEventResourceMaster.SpriteAssetPath);
        _eventResourceHaveCount.Text = EventTradeCountSelectPopupStrings.CurrentNumber.Format(viewModel.ConsumeUserEventResource.CurrentNumber);
        _tradeItemRewardIcon.UpdateView(viewModel.EventTradeMaster.ToRewardData());

        var count = viewModel.Count;
        count.ChooseWith(_minusButton, _plusButton, viewModel.MinCount, viewModel.MaxCount, DestroyToken);
        _minButton.OnClick().Subscribe(_ => count.Set(viewModel.MinCount)).RegisterTo(DestroyToken);
        _maxButton.OnClick().Subscribe(_ => count.Set(viewModel.MaxCount)).RegisterTo(DestroyToken);

        await AddButtonAsync(PopupButtonData.Cancel);
        var trade = await AddButtonAsync(PopupButtonData.Decision(EventTradeCountSelectPopupStrings.ButtonTextExchange), TradeTaskId);
        // Subscribed last because it needs the trade button, which exists only after the await
        // above. For a count of 3, a price of 50 and a reward of 2 it shows 150 and ×6.
        count.Subscribe(value =>
        {
            var offer = viewModel.EventTradeMaster;
            _tradeCountText.Text = EventTradeCountSelectPopupStrings.TradeCountText.Format(value);
            _eventResourceConsumeCount.Text = EventTradeCountSelectPopupStrings.ResourceConsumeCountText.Format(value * offer.NeedResourceNum);
            _tradeItemGetText.Text = EventTradeCountSelectPopupStrings.TradeItemGetText.Format(value * offer.RewardNum);
            // When both limits are equal, as with a single one left, this button and the next are
            // both off.
            _minButton.Interactable = viewModel.MinCount < value;
            _maxButton.Interactable = value < viewModel.MaxCount;
            trade.ButtonView.Interactable = value != 0;
        }).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// The default result has IsTrade false and a count of 0. For any other id the count is clamped
    /// once more, so the caller gets one within the limits.
    /// </summary>
    public override Task<EventTradeCountSelectPopupResult> HandleResultAsync(int closeTaskId) => Task.FromResult(closeTaskId == ButtonTaskIdDefault
        ? default
        : new EventTradeCountSelectPopupResult(true, Math.Clamp(_viewModel.Count.Value, _viewModel.MinCount, _viewModel.MaxCount)));
}

public readonly record struct EventTradeCountSelectPopupResult(bool IsTrade, uint TradeCount);

public sealed class EventTradeCountSelectPopupViewModel
{
    public EventTradeCountSelectPopupViewModel(UserEventResource consumeUserEventResource, StoryEventTradeListItemViewModel viewModel)
    {
        ConsumeUserEventResource = consumeUserEventResource;
        ConsumeEventResourceMaster = EventResourceMaster.Get(consumeUserEventResource.EventResourceMasterId);
        EventTradeMaster = viewModel.TradeMaster;
        var cost = EventTradeMaster.NeedResourceNum;
        // A free offer isn't limited by what is held, and dividing by its price would throw. The
        // quotient is capped before the cast, so that a very large holding can't wrap round to a
        // small count. Holding 250 at a price of 100 gives 2.
        var affordable = cost == 0 ? uint.MaxValue : (uint)Math.Min(consumeUserEventResource.CurrentNumber / cost, uint.MaxValue);
        // A stock of 1 would cut that 2 down to 1; an offer without limit ignores its stock.
        MaxCount = viewModel.IsLimitedStock ? Math.Min(affordable, viewModel.Stock.Value) : affordable;
        // Follows MaxCount, so the range is never upside down: 5 gives 1, 0 gives 0.
        MinCount = Math.Min(1, MaxCount);
        Count = new(MinCount);
    }

    /// <summary>What pays, as the player holds it.</summary>
    public UserEventResource ConsumeUserEventResource { get; }
    public EventResourceMaster ConsumeEventResourceMaster { get; }
    public EventTradeMaster EventTradeMaster { get; }

    /// <summary>As often as the player can pay, and as the stock allows.</summary>
    public uint MaxCount { get; }

    /// <summary>1, or 0 where nothing can be traded.</summary>
    public uint MinCount { get; }
    public ReactiveValue<uint> Count { get; }
}
