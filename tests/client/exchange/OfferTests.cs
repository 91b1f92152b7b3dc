/*
 * Checks the parts that show an offer's price, its remaining time and how often it can be taken.
 * Some tests load real templates and look at which objects are on and what their labels say, while
 * others read view models alone. Each test loads its own rows before it builds anything that looks
 * them up. The device's clock decides when an offer ends, and a short run of the game lets the
 * views see it.
 */
using Kelm.Core.Utils;
using Kelm.DataModel.ExchangeTradeInfo;
using Kelm.Popup.EventTradeCountSelect;
using Kelm.Popup.ExchangeTradeHelp;
using Kelm.Repository;
using Kelm.Scene.StoryEvent.ViewModel;
using Kelm.UIParts.ExchangeTradeCard;
using Kelm.UIParts.ExchangeTradeInfo;
using Kelm.UseCase;
using Kelm.UseCase.Event;
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>What something costs, how long and how often it can be had.</summary>
public sealed class OfferTests : IDisposable
{
    const uint Crown = 900, Coin = 901, Tokens = 2;

    readonly PlayedDevice _device = new();

    public void Dispose() => _device.Dispose();

    [Fact]
    public void The_strip_counts_each_thing_that_pays()
    {
        // Coin pays for two trades and Crown for one, so the strip must merge what repeats. Group
        // 2 has no trades, for the empty strip.
        Rules.Load(
            Row<ItemMaster>(new { Id = Crown, ResourceName = "coin" }), Row<ItemMaster>(new { Id = Coin, ResourceName = "coin" }),
            Row<ItemTradeGroupMaster>(new { ItemTradeGroupId = 1 }), Row<ItemTradeGroupMaster>(new { ItemTradeGroupId = 2 }),
            Row<ItemTradeMaster>(new { ItemTradeMasterId = 1, ItemTradeGroupId = 1, TradeItemId = Coin }),
            Row<ItemTradeMaster>(new { ItemTradeMasterId = 2, ItemTradeGroupId = 1, TradeItemId = Crown }),
            Row<ItemTradeMaster>(new { ItemTradeMasterId = 3, ItemTradeGroupId = 1, TradeItemId = Coin }));
        using var strip = new ExchangeTradeViewModel(isShowExchange: true, 1, ExchangeTradeHelpPopupMode.CrownTrade, TipsViewSide.Left);
        // Each currency stands once, and Crown leads although the first trade asks for Coin.
        Assert.Equal([Crown, Coin], strip.InfoViewModels.Select(static info => info.CostItemMaster.Id));
        // The strip already exists when the coins arrive, so its counts must follow the store and
        // not be a snapshot.
        new Stored().Items.Update(new() { ItemMasterId = Coin, Number = 12 });
        Assert.Equal([0u, 12], strip.InfoViewModels.Select(static info => info.TradingItems.Value));

        var view = Template.Load("UI/ExchangeTradeView")!.Clone().GetComponent<ExchangeTradeView>()!;
        Assert.Equal("Infos LeftHelpButton 2", Show(strip));
        // The same view is used again, so the two infos of the first strip must be gone and the
        // help button switched off.
        Assert.Equal("Infos 0", Show(new(isShowExchange: true, 2, ExchangeTradeHelpPopupMode.CrownTrade, TipsViewSide.Left)));

        // Gives the sorted names of the direct children that are on, then the number of infos
        // below. Sorting keeps the text free of the order in the template.
        string Show(ExchangeTradeViewModel model)
        {
            view.UpdateView(model);
            var parts = view.Transform.Children.Where(static part => part.Object.IsOn).Select(static part => part.Object.Name).Order();
            return $"{string.Join(' ', parts)} {view.Object.GetComponentsBelow<ExchangeTradeInfoView>().Count()}";
        }
    }

    [Theory]
    [InlineData(366 * 86400, null)] // more than a year is not worth telling
    [InlineData(365 * 86400 + 7200, "あと365日")]
    [InlineData(86399, "あと23時間")]
    [InlineData(30, "あと0分")]
    [InlineData(0, "あと0分")]
    public void An_offer_says_how_long_it_runs_and_goes(int seconds, string? told)
    {
        Rules.Load(Row<ItemMaster>(new { Id = Crown }), Row<ItemTradeMaster>(new { ItemTradeMasterId = 1, RewardType = RewardType.Card, RewardId = 101 }));
        var tile = Template.Load("exchange/CardItem")!.Clone();
        var (panel, remain) = (tile.GetComponentsBelow<ExchangeTradeCardView>().Single(), tile.GetComponentsBelow<RemainingPeriodView>().Single());
        // The end is fixed once from the present clock, and the later steps count from it.
        var end = TimeUtility.UnixTimeNow + seconds;
        var offer = new ExchangeTradeCardDataModel(new() { ItemTradeMasterId = 1, EndAt = end }, ItemMaster.Get(Crown));
        panel.HideOnEndTime(offer);
        remain.UpdateView(offer);
        // Only the largest unit is told and the rest is dropped: 365 days and two hours read as
        // 365 days, 86,399 seconds as 23 hours and 30 seconds as 0 minutes. At 0 seconds the panel
        // is still on.
        Assert.Equal((true, told), (panel.Object.IsOn, remain.Object.IsOn ? remain.Object.GetComponentsBelow<RichLabel>().Single().Text : null));
        // The clock goes one second past the end, and a few frames must run before the panel can
        // react.
        _device.Clock.Set(TimeUtility.FromUnixTimeToLocalTime(end + 1));
        StartedGame.Run(0.1f);
        Assert.False(panel.Object.IsOn);
        // An offer that ends later doesn't bring the panel back once it has been hidden.
        panel.HideOnEndTime(new(new() { ItemTradeMasterId = 1, EndAt = end + 99 }, ItemMaster.Get(Crown)));
        Assert.False(panel.Object.IsOn); // for good
        tile.Destroy();
    }

    [Theory]
    [InlineData(1050, 100, 0, 3, 10)]
    [InlineData(1050, 100, 5, 3, 3)]
    [InlineData(99, 100, 0, 3, 0)]
    [InlineData(1050, 100, 5, 0, 0)]
    [InlineData(ulong.MaxValue, 1, 0, 0, uint.MaxValue)]
    [InlineData(0, 0, 5, 3, 3)]
    public void An_offer_is_taken_as_often_as_purse_and_stock_allow(ulong held, uint cost, uint limit, uint stock, uint most)
    {
        var offer = MakeOffer(held, cost, limit, stock);
        // The count is the smaller of held / cost and stock: 1050 / 100 gives 10, and a stock of 3
        // makes it 3. With limit 0 the stock isn't asked, at cost 0 the stock alone decides, and a
        // larger quotient is cut to uint.MaxValue. The minimum and the first choice are 1, or 0 if
        // nothing can be had.
        Assert.Equal((most, Math.Min(1, most), Math.Min(1, most)), (offer.MaxCount, offer.MinCount, offer.Count.Value));
    }

    /// <summary>
    /// Loads the resource's row before the models are made, and opens the trade, so that only
    /// purse, cost and stock decide the count.
    /// </summary>
    static EventTradeCountSelectPopupViewModel MakeOffer(ulong held, uint cost, uint limit, uint stock)
    {
        Rules.Load(Row<EventResourceMaster>(new { Id = Tokens }));
        var trade = Row<EventTradeMaster>(new { EventResourceId = Tokens, NeedResourceNum = cost, TimesLimit = limit, RewardId = Rules.Medal });
        return new(new() { EventResourceMasterId = Tokens, CurrentNumber = held },
            new(trade, new() { IsOpen = true, TimesRemain = stock }, ReactiveUserEventResourceModel.GetOrDefault(Tokens)));
    }

    /// <summary>
    /// Reaches the item repository through the field's attribute, so the test can change what is
    /// held behind the strip's back.
    /// </summary>
    sealed class Stored : UseCaseBase
    {
        [Repository] public readonly IUserItemRepository Items = null!;
    }
}
