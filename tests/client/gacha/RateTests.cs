/*
 * Checks the rates told to the player, first against sums done by hand and then against the
 * server's own lottery. The first test loads a small master of its own through Load, Weight and
 * Card. The second fetches the server's rules and draws from each group many times, for each tab
 * of rates that the group has. A rate comes from two weights: that of the rarity, and that of the
 * card within it.
 */
using Kelm.Popup.GachaInfoPopup;
using MockServer.Local;
using static Tests.Master.MasterRows;
using RateType = Kelm.Popup.GachaInfoPopup.GachaRateViewModel.Type;

namespace Tests;

/// <summary>What the player is told about his chances.</summary>
public sealed class RateTests : IDisposable
{
    readonly ServedDevice _device = new();

    public void Dispose() => _device.Dispose();

    static GachaGroupMaster Load(params object[] more)
    {
        var group = Row<GachaGroupMaster>(new
        {
            GachaGroupId = 1, RarityLotteryGroupId = 1, CardLotteryGroupId = 1, GaugeConfirmedRarityList = new[] { CardRarity.SSR },
        });
        // Weight gives one row and Card an array of two, so arrays are opened up here and single
        // rows wrapped. The full name is needed because this class's own Load hides the imported
        // one.
        Tests.Master.MasterRows.Load([group, .. more.SelectMany(static rows => rows as object[] ?? [rows])]);
        return group;
    }

    static GachaRarityMaster Weight(uint id, CardRarity rarity, uint weight) =>
        Row<GachaRarityMaster>(new { Id = id, LotteryGroupId = 1, Rarity = rarity, Weight = weight });

    /// <summary>
    /// The same id links the card to its place in the lottery. Without an end the card stays in it
    /// for good.
    /// </summary>
    static object[] Card(uint id, CardRarity rarity, uint weight, DateTime? end = null) =>
    [
        Row<CardMaster>(new { Id = id, Rarity = rarity }),
        Row<GachaCardMaster>(new { Id = id, LotteryGroupId = 1, __CardMasterId__ = id, Weight = weight, EndAt = end ?? DateTime.MaxValue }),
    ];

    [Fact]
    public void A_rarity_shares_its_rate_among_its_cards_by_their_weights()
    {
        // The rarity weights add up to 100. SSR's 3% is split 1 to 2 into 1% and 2%, as card 3
        // with its weight of 9 has ended. SR's 17% gives 8.5% to each of two cards. Card 6 has no
        // weight and card 7's rarity has none, so neither is listed.
        var group = Load(Weight(1, CardRarity.SSR, 3), Weight(2, CardRarity.SR, 17), Weight(3, CardRarity.R, 80),
            Card(1, CardRarity.SSR, 1), Card(2, CardRarity.SSR, 2), Card(3, CardRarity.SSR, 9, end: new(2020, 1, 1)),
            Card(4, CardRarity.SR, 5), Card(5, CardRarity.SR, 5), Card(6, CardRarity.R, 0), Card(7, CardRarity.N, 1));
        Assert.Equal([(2, "2.000"), (1, "1.000"), (4, "8.500"), (5, "8.500")], Read(RateType.Weight));
        // With a full gauge SSR is the only rarity left, so its two cards share the whole: one
        // third and two thirds.
        Assert.Equal([(2, "66.667"), (1, "33.333")], Read(RateType.GaugeCount));
        Assert.Equal([CardRarity.SSR], new GachaRateViewModel(group, RateType.GaugeCount).Rarities.Keys);

        IEnumerable<(int, string)> Read(RateType type) =>
            new GachaRateViewModel(group, type).Cards.Select(static card => ((int)card.CardMaster.Id, $"{card.Rate * 100:F3}"));
    }

    /// <summary>With a hundred thousand cards a rate can miss its mark by chance, but hardly ever by five times its usual spread.</summary>
    [Fact]
    public void The_server_draws_by_exactly_the_rates_that_are_shown()
    {
        const int Count = 100_000;
        _device.FetchRules();
        foreach (var group in GachaGroupMaster.Table.All)
            foreach (var (type, odds) in Tabs(group))
            {
                var rates = new GachaRateViewModel(group, type).Cards.ToDictionary(static card => card.CardMaster.Id, static card => (double)card.Rate);
                Assert.Equal(1, rates.Values.Sum(), 5);
                var drawn = Enumerable.Range(0, Count).Select(_ => Lottery.Draw(group, odds, []).Id).CountBy(static id => id).ToDictionary();
                // A card that isn't on the list must not be drawn even once.
                Assert.Empty(drawn.Keys.Except(rates.Keys));
                foreach (var (card, rate) in rates)
                {
                    var (times, wanted) = (drawn.GetValueOrDefault(card), rate * Count);
                    // The square root of the expected count serves as its usual spread. At a rate
                    // of 1%, 1000 cards are expected and the spread is about 32, so a miss of up
                    // to 158 passes.
                    Assert.True(Math.Abs(times - wanted) < 5 * Math.Sqrt(wanted), $"{group.Name}, {type}: {card} came {times} times");
                }
            }

        // Pairs each tab of the popup with the odds the server uses for it. Tabs that a group
        // doesn't have are left out; a new kind of rate has to be added here to be compared.
        static IEnumerable<(RateType, Odds)> Tabs(GachaGroupMaster group)
        {
            yield return (RateType.Weight, Odds.Usual);
            if (group.ConfirmedTabName.Length > 0) yield return (RateType.ConfirmedWeight, Odds.Confirmed);
            if (group.ConfirmedTabName2.Length > 0) yield return (RateType.ConfirmedWeight2, Odds.Confirmed2);
            if (group.GaugeCount > 0) yield return (RateType.GaugeCount, Odds.FullGauge);
        }
    }
}
