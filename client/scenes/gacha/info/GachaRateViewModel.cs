/*
 * Turns lottery weights into the chances of rarities and cards. The constructor first works out
 * the share of each rarity, then divides that share among the cards of the rarity by their own
 * weights. The type selects which weight column counts in both steps.
 */
namespace Kelm.Popup.GachaInfoPopup;

/// <summary>How likely each rarity and each card is, for one kind of draw.</summary>
public sealed class GachaRateViewModel
{
    public GachaRateViewModel(GachaGroupMaster master, Type type)
    {
        TabName = type switch
        {
            Type.Weight => GachaInfoStrings.RateTabName,
            Type.ConfirmedWeight => master.ConfirmedTabName,
            Type.ConfirmedWeight2 => master.ConfirmedTabName2,
            _ => GachaInfoStrings.GaugeCountTabName,
        };
        // Must be set before Cards, because GetCards reads it and the spread runs the query at
        // once.
        Rarities = GetRarityRates(master, type);
        Cards = [.. GetCards(master, type)];
    }

    public enum Type
    {
        Weight = 0,

        /// <summary>The guaranteed cards of a draw.</summary>
        ConfirmedWeight = 1,
        ConfirmedWeight2 = 2,

        /// <summary>The card that fills the gauge.</summary>
        GaugeCount = 3,
    }

    public string TabName { get; }

    /// <summary>Shares of 1.</summary>
    public IReadOnlyDictionary<CardRarity, float> Rarities { get; }

    public GachaRateItemViewModel[] Cards { get; }

    /// <summary>
    /// Weights of 80, 15 and 5 give 0.8, 0.15 and 0.05. Rarities of weight 0 are left out, and
    /// without any rows the result is empty. A rarity may occur once in a group, since ToDictionary
    /// throws on a second.
    /// </summary>
    static Dictionary<CardRarity, float> GetRarityRates(GachaGroupMaster master, Type type)
    {
        (CardRarity Rarity, long Weight)[] rows =
        [
            .. GachaRarityMaster.Table.FindByLotteryGroupId(master.RarityLotteryGroupId)
                .Select(row => (row.Rarity, Weight: GetWeight(row))).Where(static row => row.Weight > 0),
        ];
        // A float, so that the division below keeps its fraction.
        var total = (float)rows.Sum(static row => row.Weight);
        return rows.ToDictionary(static row => row.Rarity, row => row.Weight / total);

        // For the gauge, a rarity outside GaugeConfirmedRarityList gets 0 and so drops out of the
        // result.
        long GetWeight(GachaRarityMaster row) => type switch
        {
            Type.Weight => row.Weight,
            Type.ConfirmedWeight => row.ConfirmedWeight,
            Type.ConfirmedWeight2 => row.ConfirmedWeight2,
            _ => master.GaugeConfirmedRarityList.Contains(row.Rarity) ? row.Weight / master.GaugeConfirmedRarityList.Length : 0,
        };
    }

    /// <summary>The rarest first, of equals the likeliest. A rarity's share is divided among its cards; one without any weight has none to show.</summary>
    IEnumerable<GachaRateItemViewModel> GetCards(GachaGroupMaster master, Type type) =>
        GachaCardMaster.Table.FindByLotteryGroupId(master.CardLotteryGroupId, withEnded: false)
            .Select(row => (Row: row, Weight: GetWeight(row, type)))
            .OrderByDescending(static card => card.Row.CardMaster.Rarity).ThenByDescending(static card => card.Weight)
            .ThenBy(static card => card.Row.__CardMasterId__)
            .GroupBy(static card => card.Row.CardMaster.Rarity)
            .SelectMany(rarity =>
            {
                // The chance for one unit of weight: a share of 0.05 and cards weighing 3 and 1
                // give 0.0125, hence 0.0375 and 0.0125. If the weights add up to 0, the float
                // division yields infinity or NaN rather than an exception, and times 0 it becomes
                // NaN, which the filter for rates above 0 drops. GroupBy keeps the order of the
                // sorting before it.
                var share = Rarities.GetValueOrDefault(rarity.Key) / rarity.Sum(static card => card.Weight);
                return rarity.Select(card => new GachaRateItemViewModel(card.Row, share * card.Weight));
            })
            .Where(static card => card.Rate > 0);

    /// <summary>
    /// The gauge has no column of its own for cards and uses the plain weight.
    /// </summary>
    static float GetWeight(GachaCardMaster row, Type type) => type switch
    {
        Type.ConfirmedWeight => row.ConfirmedWeight,
        Type.ConfirmedWeight2 => row.ConfirmedWeight2,
        _ => row.Weight,
    };
}

public sealed class GachaRateItemViewModel(GachaCardMaster gachaCardMaster, float rate)
{
    public GachaCardMaster GachaCardMaster { get; } = gachaCardMaster;
    public CardMaster CardMaster => GachaCardMaster.CardMaster;
    public bool IsPickUp => GachaCardMaster.IsPickup == 1;

    /// <summary>A share of 1.</summary>
    public float Rate { get; } = rate;
}
