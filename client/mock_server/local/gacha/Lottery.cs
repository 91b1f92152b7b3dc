using Framework.Utility;

namespace MockServer.Local;

/// <summary>By which of its rates a door gives a card.</summary>
public enum Odds { Usual, Confirmed, Confirmed2, FullGauge }

/// <summary>Holds exactly to the rates that the player can read: first the rarity, then the card.</summary>
static class Lottery
{
    /// <param name="shunned">Whoever stands here most often comes last.</param>
    public static CardMaster Draw(GachaGroupMaster group, Odds odds, IReadOnlyCollection<uint> shunned)
    {
        var rarity = Pick(GachaRarityMaster.Table.FindByLotteryGroupId(group.RarityLotteryGroupId), row => WeightOf(row, group, odds)).Rarity;
        var cards = GachaCardMaster.Table.FindByLotteryGroupId(group.CardLotteryGroupId)
            .Where(row => row.CardMaster.Rarity == rarity && WeightOf(row, odds) != 0)
            .GroupBy(row => shunned.Count(id => id == row.CardMaster.Id)).MinBy(static group => group.Key)!;
        return Pick(cards, row => WeightOf(row, odds)).CardMaster;
    }

    static T Pick<T>(IEnumerable<T> rows, Func<T, uint> weightOf) =>
        rows.Select(row => (row, weightOf(row))).ToArray().RandomWithWeight()!;

    static uint WeightOf(GachaRarityMaster row, GachaGroupMaster group, Odds odds) => odds switch
    {
        Odds.Confirmed => row.ConfirmedWeight,
        Odds.Confirmed2 => row.ConfirmedWeight2,
        Odds.FullGauge => group.GaugeConfirmedRarityList.Contains(row.Rarity) ? row.Weight / (uint)group.GaugeConfirmedRarityList.Length : 0,
        _ => row.Weight,
    };

    static uint WeightOf(GachaCardMaster row, Odds odds) => odds switch
    {
        Odds.Confirmed => row.ConfirmedWeight,
        Odds.Confirmed2 => row.ConfirmedWeight2,
        _ => row.Weight,
    };
}
