/*
 * Sends the game's requests to the mock server and checks the price of a draw, its limits and the
 * cards it promises. The tests fill the purse or the bag directly through the server's logic, draw
 * through the API, and then read the answer or the present table. Limits and gauge belong to the
 * stored player, so the order of draws within a test matters.
 */
using Kelm.Network;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;
using Vintrel.Network;

namespace Tests;

/// <summary>What a draw costs, how often it is allowed, and what it promises. With the game's own doors.</summary>
public sealed class GachaServerTests : IDisposable
{
    const uint Free = 11, One = 12, Ten = 13, HalfPrice = 14, FirstDays = 22, Star = 31, Tutorial = 991;
    readonly ServedDevice _device = new();

    public GachaServerTests()
    {
        // This has to be set before the login, so that the player made there is the one these
        // tests count on.
        NewPlayer.Make = NewPlayer.MakeOurs;
        _device.FetchRules();
        _device.Ask(new Api.User.Login.Request());
    }

    public void Dispose() => _device.Dispose();

    Api.Gacha.Execute.Response Draw(uint gacha) => _device.Ask(new Api.Gacha.Execute.Request { GachaId = gacha });

    /// <summary>
    /// Other rewards are left out, but the order of the draw is kept; the checks by position depend
    /// on that.
    /// </summary>
    static CardMaster[] CardsOf(Api.Gacha.Execute.Response draw) =>
        [.. draw.GachaResult.RewardResults.Where(static result => result.Reward.RewardType == RewardType.Card)
            .Select(static result => CardMaster.Get(result.Reward.RewardId))];

    /// <summary>
    /// Null means that the offer isn't listed at all, 0 that it is listed but used up.
    /// </summary>
    uint? LeftOf(uint gacha) => _device.Ask(new Api.Gacha.Top.Request()).GachaTopList.FirstOrDefault(top => top.GachaId == gacha)?.TimesLimitRest;

    void Refuse(uint gacha, string why) => Assert.Contains(why, Assert.Throws<RequestException>(() => Draw(gacha)).Message);

    [Fact]
    public void A_draw_is_paid_for_and_brings_a_crown_with_each_card()
    {
        Refuse(Ten, "クリスタルが足りません");
        Refuse(Star, "アイテムが足りません");
        MockLogicUserStatus.AddCurrency(isFree: true, 1200);
        var ten = Draw(Ten);
        // 1200 crystals less 1000 for the ten leave 200.
        Assert.Equal((10, 200u), (CardsOf(ten).Length, ten.UserCurrency.FreeCurrency));
        // The last place of the ten promises at least an SR card.
        Assert.True(CardsOf(ten)[^1].Rarity >= CardRarity.SR);
        Assert.Equal(10u, ten.GachaResult.UserItems.Single(static item => item.ItemMasterId == 100001).Number);

        MockLogicUserItem.AddItemData(ItemMaster.Get(20003), 3);
        var star = Draw(Star);
        // One of the three items pays for the draw, which leaves two.
        Assert.Equal((20003u, 2u), (star.UserItem.ItemMasterId, star.UserItem.Number));
        Assert.True(Assert.Single(CardsOf(star)).Rarity >= CardRarity.ASR);
        // Crowns are not listed beside the cards as rewards; those of the ten were found in
        // UserItems.
        Assert.DoesNotContain(star.GachaResult.RewardResults, static result => result.Reward.RewardId == 100001);
    }

    [Fact]
    public void Crowns_that_find_no_room_wait_in_the_present_box_and_nothing_comes_before_the_cards()
    {
        MockLogicUserStatus.AddCurrency(isFree: true, 1000);
        var crown = ItemMaster.Get(100001);
        // A full stock leaves no room for a single crown, so the ten that come with the draw have
        // to go elsewhere.
        MockLogicUserItem.AddItemData(crown, crown.MaxNum);
        // The flag stays false although crowns did go to the box. They lie there as one present of
        // ten, not as ten presents.
        Assert.False(Draw(Ten).GachaResult.IsExistsPresentAdd);
        Assert.Equal(10u, PresentTable.Instance.All().Single(static present => present.RewardData.RewardId == 100001).RewardData.RewardNum);
    }

    [Fact]
    public void Limits_hold_over_a_restart_and_the_daily_one_ends_at_midnight()
    {
        MockLogicUserStatus.AddCurrency(isFree: true, 9000);
        Draw(Free);
        Draw(HalfPrice);
        _device.Restart();
        Assert.Equal((0u, 0u, 1u), (LeftOf(Free), LeftOf(HalfPrice), LeftOf(FirstDays)));
        Refuse(Free, "上限");
        Refuse(HalfPrice, "上限");
        // Midnight gives back the free draw, while the limit of HalfPrice is not a daily one and
        // stays used up.
        _device.Clock.Set(new(2024, 4, 11, 0, 0, 0));
        Assert.Equal((1u, 0u), (LeftOf(Free), LeftOf(HalfPrice)));
        _device.Clock.Set(new(2024, 4, 13, 12, 0, 1));
        // Past its end the offer is no longer listed, and the refusal names the end ("終了"), not
        // the limit ("上限"), as its draw was never used.
        Assert.Null(LeftOf(FirstDays));
        Refuse(FirstDays, "終了");
    }

    [Fact]
    public void Every_fortieth_card_is_a_top_card_even_in_the_middle_of_ten()
    {
        MockLogicUserStatus.AddCurrency(isFree: true, 1_000_000);
        Draw(Free);
        var cards = Enumerable.Range(0, 40).SelectMany(_ => CardsOf(Draw(Ten))).ToArray();
        // The free draw was the first card, so index 38 holds the fortieth: 1 + 39. That is the
        // ninth card of the fourth ten, so the promise has to be kept within a draw and not just
        // at its edge.
        for (var place = 38; place < cards.Length; place += 40) Assert.True(cards[place].Rarity >= CardRarity.ASR, $"{place}: {cards[place].Rarity}");
        // 1 + 400 cards make ten full rounds of forty, with one card left on the gauge.
        Assert.Equal(1u, _device.Ask(new Api.Gacha.Top.Request()).GachaGroupList[0].CurrentGaugeCount);
    }

    [Fact]
    public void The_first_door_opens_once_and_seven_of_its_ten_are_new_faces()
    {
        Assert.Equal(10, CardsOf(Draw(Tutorial)).Length);
        Refuse(Tutorial, "上限");
        for (var player = 0; player < 100; player++)
        {
            // Asks the lottery directly, because the server would refuse this player a second
            // draw.
            CardMaster[] cards = [.. Draws.Draw(GachaMaster.Get(Tutorial)!)];
            Assert.Equal([.. Enumerable.Repeat(CardRarity.R, 7), CardRarity.SR, CardRarity.SR, CardRarity.SSR], cards.Select(static card => card.Rarity));
            // Except also drops duplicates, so 7 means seven different cards besides the four ids
            // given here.
            Assert.Equal(7, cards.Select(static card => card.Id).Except((uint[])[102, 202, 302, 502]).Count());
        }
    }

    [Theory, InlineData(false, 10), InlineData(true, 0)]
    public void Whoever_was_kept_from_the_first_door_finds_its_ten_cards_in_the_present_box(bool hasDrawn, int cards)
    {
        if (hasDrawn) Draw(Tutorial);
        foreach (var progress in (uint[])[100, 200, 300]) _device.Ask(new Api.Tutorial.Status.Request { Progress = progress });
        Assert.Equal(hasDrawn ? 0u : 1u, LeftOf(Tutorial));
        // Step 400 is reported twice, yet the ten cards may come just once. After these steps the
        // offer is closed even to a player who never drew.
        foreach (var progress in (uint[])[400, 400, 500, 9999]) _device.Ask(new Api.Tutorial.Status.Request { Progress = progress });
        Assert.Equal(cards, PresentTable.Instance.All().Count(static present => present.RewardData.RewardType == RewardType.Card));
        Refuse(Tutorial, "上限");
    }
}
