/*
 * Checks the choice of items for a level-up: what the experience costs, how much the money can buy
 * and what the automatic and the largest choice take. Open loads the master rows, stores the money
 * and builds the item models, then wraps them in a Choice with two levels that lie room points
 * apart. The rows must be loaded before the models are made, since these know their items only by
 * id. The tests then set counts and read the prices back.
 */
using Kelm.Repository;
using Kelm.Scene.CharaTraining.Model;
using Kelm.UIParts.Campaign;
using Kelm.UIParts.Training;
using Kelm.UseCase;
using Kelm.UseCase.UserStatus;
using Model.Level;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class LevelUpChoiceTests : IDisposable
{
    readonly PlayedDevice _device = new();
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();

    public void Dispose()
    {
        _useCases.Dispose();
        _device.Dispose();
    }

    /// <summary>Items that give 100 each, of which three are chosen.</summary>
    [Theory]
    [InlineData(10, 0, 400, 3000, 3000, 500)]
    [InlineData(10, 50, 400, 3000, 1500, 1000)]
    [InlineData(10, 0, 250, 2500, 2500, 500)] // what goes beyond the highest level is free
    [InlineData(10, 30, 400, 3000, 901, 1666)] // 0.3 is a little more in single precision
    [InlineData(100, 30, 10, 1000, 300, 161)] // 31 for a point, since each is rounded up
    [InlineData(0, 0, 400, 0, 0, uint.MaxValue)]
    public void Experience_has_its_price(uint cost, uint campaign, uint room, uint usual, uint today, uint usable)
    {
        var choice = Open(room, money: 5000, cost, campaign, (100, 3));
        choice.LevelUpItemListViewModel.ItemList[0].SetSelectCount(3);
        // At cost 10, three items cost 300 * 10 = 3000, and 5000 buys 500 points. At 30 per cent,
        // 3000 * 0.3f lies just above 900 and is rounded up to 901, while 1000 * 0.3f is exactly
        // 300. At cost 100 a point costs 31, and 5000 / 31 gives 161. Without a cost there is no
        // limit, hence the largest uint.
        Assert.Equal((usual, today, usable), (choice.NeedMoney, choice.ConsumeMoney, choice.UsableExp));
        // Money is paid as item 10003 and comes last, and it is listed even when the price is 0.
        Assert.Equal([(30101, 3), (10003, today)], choice.GetConsumeUserItems().Select(static item => (item.ItemMasterId, item.Number)));
    }

    [Theory]
    [InlineData(1000, 5000, new uint[] { 0, 2, 4 })]
    [InlineData(1000, 750, new uint[] { 1, 0, 2 })]
    [InlineData(9000, 9000, new uint[] { 1, 3, 5 })]
    [InlineData(1000, 99, new uint[] { 0, 0, 0 })]
    public void The_automatic_choice_keeps_large_items_unless_money_is_short(uint room, uint money, uint[] expected)
    {
        var choice = Open(room, money, cost: 1, campaign: 0, (500, 1), (300, 3), (100, 5));
        // A point costs 1, so money counts like room. For 1000 points it takes 2 * 300 + 4 * 100
        // and spares the 500. With money for 750 it takes 500 + 2 * 100, and with 99 nothing, as
        // the smallest item gives 100.
        choice.SetAutoSelectItem();
        Assert.Equal(expected, choice.LevelUpItemListViewModel.ItemList.Select(static item => item.SelectCount.Value));
    }

    [Fact]
    public void The_most_of_an_item_is_what_the_highest_level_takes()
    {
        var items = Open(room: 1000, money: 0, cost: 1, campaign: 0, (300, 9), (100, 5)).LevelUpItemListViewModel.ItemList;
        items[1].SetSelectCount(2);
        // 200 of 1000 points are chosen, and the other 800 need 800 / 300, rounded up to 3 items.
        // Money is 0 and does not limit this.
        items[0].OnMax.OnNext(default);
        Assert.Equal(3u, items[0].SelectCount.Value);
        // The choice now gives 1100 points, so there is no room for more, and the 2 already chosen
        // stay.
        items[1].OnMax.OnNext(default);
        Assert.Equal(2u, items[1].SelectCount.Value);
    }

    [Theory, InlineData(100, 150), InlineData(3, 5), InlineData(7, 11)]
    public void A_campaign_gives_more_experience(uint usual, uint today)
    {
        Load(Row<CampaignMaster>(new { Id = 1, Category = CampaignCategory.TrainingExp, IncreaseExpValue = 150 }),
            Row<ItemMaster>(new { Id = 30009, ItemType = ItemType.KingExp, Value1 = usual }));
        // The campaign gives 150 per cent, and a half is rounded up: 3 gives 4.5 and so 5, 7 gives
        // 10.5 and so 11.
        Assert.Equal(today, new CharaTrainingLevelUpItemModel(new() { ItemMasterId = 30009 }, new(CampaignCategory.TrainingExp)).GetExp());
    }

    /// <param name="campaign">Per cent of the usual price; 0 is none.</param>
    static Choice Open(uint room, uint money, uint cost, uint campaign, params (uint Exp, uint Number)[] items)
    {
        List<object> rows = [Row<CommonValueMaster>(new { Id = CommonValueType.KingTrainingCost, Value = cost.ToString() })];
        if (campaign > 0)
            rows.Add(Row<CampaignMaster>(new
            {
                Id = 1, Category = CampaignCategory.TrainingMoney, DecreaseConsumeMoneyValue = campaign, TrainingTargets = new[] { TrainingTargetType.LevelUp },
            }));
        rows.Add(Row<ItemMaster>(new { Id = 10003, ItemType = ItemType.Common }));
        for (var i = 0u; i < items.Length; i++) rows.Add(Row<ItemMaster>(new { Id = 30101 + i, ItemType = ItemType.KingExp, Value1 = items[i].Exp }));
        Load(rows);
        new Stored().Items.Update(new() { ItemMasterId = 10003, Number = money });
        // The campaign row above is one for money, so the items keep their plain experience and
        // just the price changes.
        var campaigns = new CampaignModel(CampaignCategory.TrainingExp);
        var models = items.Select((item, i) => new CharaTrainingLevelUpItemModel(new() { ItemMasterId = 30101 + (uint)i, Number = item.Number }, campaigns));
        return new([.. models], room);
    }

    sealed class Stored : UseCaseBase
    {
        /// <summary>
        /// The null only quiets the compiler: Open uses the field right after construction, so the
        /// base class must have filled it by then.
        /// </summary>
        [Repository] public readonly IUserItemRepository Items = null!;
    }

    /// <summary>
    /// Level 1 starts at 0 and level 2, the highest, at room, so experience beyond room raises
    /// nothing.
    /// </summary>
    sealed class Choice(LevelUpItemModel[] items, uint room) : LevelUpViewModelBase(
        new(items), new LevelDataModel(new() { Level = 1 }, level => level == 1 ? 0 : room, exp => exp < room ? 1u : 2, static () => 2), isGradeMax: false,
        CampaignCategory.TrainingMoney, UserStatusUseCaseFactory.Create().Get());
}
