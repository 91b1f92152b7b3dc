using Kelm.Core;
using MockServer.Local;

namespace Tests;

/// <summary>All shops and stalls together, with the game's own rows. Draws are left to luck.</summary>
public sealed class TradeCircleTests : IDisposable
{
    readonly ServedDevice _device = new();

    public TradeCircleTests() => _device.FetchRules();

    public void Dispose() => _device.Dispose();

    [Fact]
    public void Nobody_gains_by_trading_in_a_circle()
    {
        var trades = Trades().ToArray();
        Assert.Contains(trades, static trade => trade.Bought == (RewardType.Item, (uint)ItemId.Money)); // else there would be no circle to look for

        // Whoever begins with one of each thing has most of all after as many rounds as there are things, unless a circle makes more and more.
        var most = trades.SelectMany(static trade => new[] { trade.Paid, trade.Bought }).Distinct().ToDictionary(static thing => thing, static _ => 1.0);
        for (var round = 0; round < most.Count; round++)
            foreach (var (paid, bought, rate) in trades) most[bought] = Math.Max(most[bought], most[paid] * rate);
        Assert.DoesNotContain(trades, trade => most[trade.Paid] * trade.Rate > most[trade.Bought] * 1.000001);
    }

    /// <summary>What is paid, what it brings, and how much of that for one.</summary>
    static IEnumerable<((RewardType, uint) Paid, (RewardType, uint) Bought, double Rate)> Trades() =>
    [
        .. ItemTradeMaster.Table.All.Select(static trade => ((RewardType.Item, trade.TradeItemId), ThingOf(trade), (double)trade.RewardNum / trade.Cost)),
        .. EventTradeMaster.Table.All.Select(static trade =>
            ((RewardType.EventResource, trade.EventResourceId), ThingOf(trade), (double)trade.RewardNum / trade.NeedResourceNum)),
        .. CardMaster.Table.All.Select(static card => (Card: card, Bottles: PieceTradeMaster.Get(card.Rarity)))
            .Select(static trade => ((RewardType.Item, trade.Card.PieceItem.Id), ThingOf(trade.Bottles), (double)trade.Bottles.RewardNum)),
        .. Resources.Load<SaleTable>("Shop/Sale")!.Offers
            .Select(static offer => ((RewardType.FreeDia, 0u), (RewardType.Item, offer.ItemId), (double)offer.Number / offer.Price)),
    ];

    /// <summary>Of a card that the player has already he gets a piece.</summary>
    static (RewardType, uint) ThingOf(IRewardMaster reward) =>
        reward.RewardType == RewardType.Card ? (RewardType.Item, CardMaster.Get(reward.RewardId).PieceItem.Id) : (reward.RewardType, reward.RewardId);
}
