/*
 * Runs the exchange, the piece trade, the draw and the shop against rules that each test brings,
 * and compares what the player holds before and after. The trading tests begin with LogIn, which
 * loads the rows and then logs in, so that the use cases made afterwards find both rules and
 * holdings. Held then reads the counts. The last test goes without a login and fills the item
 * repository itself through Stored.
 */
using Kelm.Repository;
using Kelm.UseCase;
using Kelm.UseCase.ExchangeTrade;
using Kelm.UseCase.Gacha;
using Kelm.UseCase.Item;
using Kelm.UseCase.Login;
using Kelm.UseCase.PieceTrade;
using Kelm.UseCase.Reward;
using Kelm.UseCase.ShopItem;
using static Tests.Master.MasterRows;
using static Tests.PopupStage;

namespace Tests;

/// <summary>What crystals and items buy.</summary>
public sealed class TradeTests : IDisposable
{
    readonly PlayedDevice _device = new();

    public void Dispose() => _device.Dispose();

    /// <summary>
    /// The rules are loaded before the login runs, so a test must hand over all its extra rows in
    /// this one call.
    /// </summary>
    static void LogIn(params IEnumerable<object> more)
    {
        Rules.Load(more);
        GameLoop.Run(UserLoginUseCaseFactory.Create().LoginAsync());
    }

    /// <summary>
    /// Currencies are asked for without an id, hence the default of 0. A type for which the factory
    /// gives null fails the test here.
    /// </summary>
    static uint Held(RewardType type, uint id = 0) => RewardStateUseCaseFactory.Create(type, id)!.GetHavingNum();

    [Fact]
    public void Items_are_exchanged_tab_by_tab_and_what_does_not_fit_goes_to_the_present_box()
    {
        // Trade 3 points to group 9, which has no group row among these. Item 50 may be held 25
        // times at most, which the overflow below relies on.
        LogIn(
        [
            Row<ItemTradeGroupMaster>(new { ItemTradeGroupId = 1, ItemTradeViewType = ItemTradeViewType.Gold }),
            Row<ItemTradeGroupMaster>(new { ItemTradeGroupId = 2, ItemTradeViewType = ItemTradeViewType.Paint }),
            Row<ItemTradeMaster>(new { ItemTradeMasterId = 1, ItemTradeGroupId = 1, Cost = 5, TradeItemId = Rules.Thread, RewardType = RewardType.Item,
                RewardId = Rules.Medal, RewardNum = 2 }),
            Row<ItemTradeMaster>(new { ItemTradeMasterId = 2, ItemTradeGroupId = 2, Cost = 1, TradeItemId = Rules.Thread,
                RewardType = RewardType.Item, RewardId = 50, RewardNum = 9 }),
            Row<ItemTradeMaster>(new { ItemTradeMasterId = 3, ItemTradeGroupId = 9 }),
            Row<PieceTradeMaster>(new { CardRarity = CardRarity.SSR, RewardType = RewardType.Item, RewardId = Rules.Gift, RewardNum = 3 }),
            Row<ItemMaster>(new { Id = 50, MaxNum = 25 }),
        ]);
        var trade = ExchangeTradeUseCaseFactory.Create();
        Api.ItemTrade.List.TradeReward[] Offers(ItemTradeViewType tab) => [.. Finish(trade.GetListAsync(tab))];
        // Without a tab all three trades are listed, even the one of group 9. A tab with no trades
        // gives an empty list.
        Assert.Equal((3, 1, 0), (Offers(ItemTradeViewType.None).Length, Offers(ItemTradeViewType.Gold).Length, Offers(ItemTradeViewType.Card).Length));
        // The 2 is how often to trade: 2 × 5 threads are paid and 2 × 2 medals come in, so 20
        // medals become 24.
        Finish(trade.TradeAsync(Offers(ItemTradeViewType.Gold)[0], 2));
        Assert.Equal((10u, 24u), (Held(RewardType.Item, Rules.Thread), Held(RewardType.Item, Rules.Medal)));

        // The player has 20 of item 50, and 9 more would make 29, over the limit of 25. Nothing is
        // split: the count stays at 20, yet the thread is paid, 10 to 9.
        var overflow = trade.TradeAsync(Offers(ItemTradeViewType.Paint)[0], 1);
        Settle();
        Assert.Contains<string>(RewardUseCaseStrings.ReceiveOverMaxMessage, Texts);
        // The trade stays pending until its message is closed, so the tap has to come before
        // Finish.
        Assert.False(overflow.IsCompleted);
        Tap("閉じる");
        Finish(overflow);
        Assert.Equal((9u, 20u), (Held(RewardType.Item, Rules.Thread), Held(RewardType.Item, 50)));

        // Four pieces at 3 gifts each: pieces go from 20 to 16, gifts from 20 to 32.
        GameLoop.Run(PieceTradeUseCaseFactory.Create().TradeAsync([new() { ItemMasterId = Rules.Piece, Number = 4 }]));
        Assert.Equal((16u, 32u), (Held(RewardType.Item, Rules.Piece), Held(RewardType.Item, Rules.Gift)));
    }

    [Fact]
    public void Crystals_buy_items_and_draws()
    {
        // One rarity and one card are all there is to draw, so every one of the three draws must
        // bring card 102 and luck plays no part.
        LogIn(Row<GachaGroupMaster>(new { GachaGroupId = 1 }),
            Row<GachaMaster>(new { GachaId = 1, __GachaGroupId__ = 1, CostType = CostType.PaymentDia, Cost = 300, LotteryCount = 3 }),
            Row<GachaRarityMaster>(new { Id = 1, Rarity = CardRarity.R, Weight = 1 }),
            Row<GachaCardMaster>(new { Id = 1, __CardMasterId__ = 102, Weight = 1 }));
        var changes = 0;
        using var _ = RewardStateUseCaseFactory.Create(RewardType.Card, 102)!.OnUpdate().Subscribe(_ => changes++);
        var before = Held(RewardType.PaymentDia);
        // The cost of 300 pays for all three draws together. Three results of the same card still
        // leave one card held and raise one change.
        Assert.Equal(3, Finish(GachaUseCaseFactory.Create().ExecuteGachaAsync(GachaMaster.Get(1))).GachaResult.RewardResults.Length);
        Assert.Equal((before - 300, 1u, 1), (Held(RewardType.PaymentDia), Held(RewardType.Card, 102), changes));

        var shop = ShopItemUserCaseFactory.Create();
        // Price and number are read from the offer itself, so the sums hold whatever the shop
        // asks.
        var offer = Finish(shop.GetShopListAsync()).ShopItems.First(item => item.RewardData.RewardId == 20002);
        var (crystals, tickets) = (Held(RewardType.FreeDia), Held(RewardType.Item, 20002));
        Finish(shop.PurchaseAsync(offer.Id, offer.Price));
        Assert.Equal((crystals - offer.Price, tickets + offer.RewardData.RewardNum), (Held(RewardType.FreeDia), Held(RewardType.Item, 20002)));
    }

    [Fact]
    public void An_item_that_is_used_up_is_no_longer_held()
    {
        var stored = new Stored();
        // Item 1 has a row but no number, so it stands at 0.
        stored.Items.UpdateRange([new() { ItemMasterId = 1 }, new() { ItemMasterId = 2, Number = 3 }]);
        var items = UserItemUseCaseFactory.Create();
        // For a list one held item is enough, here item 2; an empty list counts as not held.
        Assert.Equal((false, true, false),
            (items.HasItem(1), items.HasItem([Row<ItemMaster>(new { Id = 1 }), Row<ItemMaster>(new { Id = 2 })]), items.HasItem([])));
        // Ids given twice count twice and unknown ones as nothing: 0 + 3 + 3 + 0 = 6.
        Assert.Equal((6u, 0u), (items.GetNumberSum([1, 2, 2, 9]), items.GetNumber(null)));
    }

    /// <summary>
    /// Deriving from UseCaseBase gets the marked field filled on construction; the null is only
    /// there for the compiler.
    /// </summary>
    sealed class Stored : UseCaseBase
    {
        [Repository] public readonly IUserItemRepository Items = null!;
    }
}
