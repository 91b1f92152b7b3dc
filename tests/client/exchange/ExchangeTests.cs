/*
 * Checks the exchange's view models against a small set of trades that are all paid in bottles.
 * Trade makes the rule rows and Offer makes what a server would send for them; the view models
 * join the two by the trade's id. The tests cover the order of tabs and offers, the highest count
 * that can be chosen, and the texts before and after a trade. What the player holds is written
 * through the repository before a popup's view model is made.
 */
using Api.ItemTrade.List;
using Kelm.Popup.CompleteExchangeTradeItem;
using Kelm.Popup.ItemShopTradePaintConfirm;
using Kelm.Popup.ItemShopTradeRewardConfirm;
using Kelm.Repository;
using Kelm.Scene.ItemShop;
using Kelm.UIParts.ItemTrade;
using Kelm.UseCase;
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>What the exchange offers, and how often somebody can take it.</summary>
public sealed class ExchangeTests : IDisposable
{
    const uint Bottle = 150001, Paint = 160001;

    readonly StartedGame _game = new();

    /// <summary>
    /// Every kind of stall but None gets a group, with bottles at priority 9 above the others' 5.
    /// The stamina trade has no item behind it; its name, AP, comes from the RewardTypeMaster row.
    /// </summary>
    public ExchangeTests() => Rules.Load(
    [
        .. Enum.GetValues<ItemTradeViewType>().Where(static type => type != ItemTradeViewType.None)
            .Select(static type => Row<ItemTradeGroupMaster>(new
            {
                ItemTradeGroupId = (uint)type, ItemTradeViewType = type, Priority = type == ItemTradeViewType.Bottle ? 9u : 5u,
            })),
        Trade(1, ItemTradeViewType.Card, RewardType.Card, 201, 1), Trade(2, ItemTradeViewType.Card, RewardType.Card, 101, 1),
        Trade(3, ItemTradeViewType.Bottle, RewardType.Item, Paint, 1), Trade(4, ItemTradeViewType.Bottle, RewardType.Item, Paint, 1200),
        Trade(5, ItemTradeViewType.Bottle, RewardType.Stamina, 0, 50),
        Row<ItemMaster>(new { Id = Bottle, Name = "小瓶", ItemType = ItemType.Bottle }),
        Row<ItemMaster>(new { Id = Paint, Name = "絵具", ItemType = ItemType.Paint }),
        new RewardTypeMaster(1000, "AP", ""),
    ]);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Trade 4 alone has priority 2, which brings it to the front of its stall.
    /// </summary>
    static ItemTradeMaster Trade(uint id, ItemTradeViewType type, RewardType reward, uint rewardId, uint number) => Row<ItemTradeMaster>(new
    {
        ItemTradeMasterId = id, ItemTradeGroupId = (uint)type, Priority = id == 4 ? 2u : 1u,
        TradeItemId = Bottle, RewardType = reward, RewardId = rewardId, RewardNum = number,
    });

    /// <summary>
    /// The cost is 3 bottles throughout. A limit of 0 means unlimited, and then remain isn't asked.
    /// An id without a row, such as 99, falls back to group 4 so that the offer can be made at all.
    /// </summary>
    static TradeReward Offer(uint id, uint limit = 0, uint remain = 0) => new()
    {
        ItemTradeMasterId = id, ItemTradeGroupId = ItemTradeMaster.GetOrDefault(id)?.ItemTradeGroupId ?? 4, Cost = 3, TimesLimit = limit, TimesRemain = remain,
    };

    [Fact]
    public void Stalls_stand_in_their_order_and_offers_that_the_rules_lack_are_left_out()
    {
        var market = new ItemShopSceneViewModel([Offer(1), Offer(3), Offer(99), Offer(4), Offer(5), Offer(2)], ItemTradeViewType.Bottle);
        // Gold and Paint keep their tabs although no offer with a row belongs to them.
        Assert.Equal([ItemTradeViewType.Bottle, ItemTradeViewType.Card, ItemTradeViewType.Gold, ItemTradeViewType.Paint], market.TradeRewardViewModels.Keys);
        var bottles = market.TradeRewardViewModels[ItemTradeViewType.Bottle].DataList;
        Assert.Equal(["絵具×1,200", "絵具", "AP×50"], bottles.Select(static offer => offer.RewardItemName));
        // Card 101 comes first although the offer for 201 was handed over before it.
        Assert.Equal([101u, 201], market.TradeCardListViewModel.FilteredDataList.Value.Select(static card => card.DataModel.MasterId));

        var (bottle, card) = (Offer(3), Offer(1));
        // The second argument is the offer to return to. It reaches only its own stall, and only
        // while that stall is the one in view.
        market.UpdateSceneViewModel([bottle, card], bottle);
        Assert.Equal((bottle, null),
            (market.TradeRewardViewModels[ItemTradeViewType.Bottle].InitData, market.TradeRewardViewModels[ItemTradeViewType.Card].InitData));
        market.UpdateSceneViewModel([bottle, card], card); // that stall is out of sight
        Assert.All(market.TradeRewardViewModels.Values, static tab => Assert.Null(tab.InitData));
    }

    [Theory]
    [InlineData(10, 0, 0, 4, 4)] // one past what can be paid, to show what is lacking
    [InlineData(9, 0, 0, 4, 3)]
    [InlineData(10, 5, 2, 2, 4)]
    [InlineData(2, 0, 0, 1, 1)]
    [InlineData(10, 5, 0, 1, 4)]
    public void The_count_goes_as_far_as_there_are_offers_and_bottles(uint held, uint limit, uint remain, uint most, uint mostPaints)
    {
        new Stored().Items.UpdateRange([new() { ItemMasterId = Bottle, Number = held }]);
        var offer = new TradeRewardModel(Offer(3, limit, remain));
        // Ten bottles pay for three trades, and one more may be chosen, which gives 4. A remaining
        // stock of 2 stops the count at 2, and with 0 left it stays at its first value of 1.
        var reward = new ItemShopTradeRewardConfirmPopupViewModel(offer);
        while (reward.HasRemain && reward.CanIncrease) reward.PlusSelectedCount();
        Assert.Equal((most, limit == 0 || remain > 0), (reward.SelectedCount.Value, reward.HasRemain));

        // This popup ignores the stock and stops at the first count that uses up the bottles: 10 /
        // 3 rounded up is 4, which costs 12 and isn't enough, while 9 gives 3, which is paid
        // exactly.
        var paint = new ItemShopTradePaintConfirmPopupViewModel(offer);
        while (paint.CanPlus) paint.PlusSelectedCount();
        Assert.Equal((mostPaints, held >= mostPaints * 3), (paint.SelectedCount.Value, paint.IsEnough));
    }

    [Fact]
    public void Question_and_thanks_name_all_that_the_trades_bring()
    {
        new Stored().Items.UpdateRange([new() { ItemMasterId = Bottle, Number = 10 }]);
        var reward = new ItemShopTradeRewardConfirmPopupViewModel(new(Offer(4)));
        Assert.Equal("絵具×1,200", reward.RewardItemName);
        reward.PlusSelectedCount();
        // The amount in the name is count times the trade's number, 2 × 1,200. The thanks keep
        // name and amount apart, so the name there has no number.
        Assert.Equal("絵具×2,400", reward.RewardItemName);
        var traded = new CompleteExchangeTradeItemPopupViewModel(new(Offer(4)), 2);
        Assert.Equal(("絵具", 2400u), (traded.RewardItemName, traded.RewardData.RewardNum));
    }

    /// <summary>
    /// A use case that exists only to reach the repository. The attributed field is filled from
    /// outside despite its null!, so it can be made only while the game's use cases are running.
    /// </summary>
    sealed class Stored : UseCaseBase
    {
        [Repository] public readonly IUserItemRepository Items = null!;
    }
}
