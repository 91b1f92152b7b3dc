/*
 * Joins a trade offer with the card it gives, looked up once at construction through the offer's
 * trade entry and that entry's reward id. The static factory wraps a list of offers and sorts
 * them; offers of equal priority keep their incoming order.
 */
using Api.ItemTrade.List;

namespace Kelm.DataModel.ExchangeTradeInfo;

/// <summary>A card that the player can get for an item.</summary>
public class ExchangeTradeCardDataModel(TradeReward tradeReward, ItemMaster requireItemMaster)
{
    public TradeReward TradeReward => tradeReward;
    public ItemMaster RequireItemMaster => requireItemMaster;

    /// <summary>Null when the offer is no card.</summary>
    public CardMaster? CardMaster { get; } =
        ItemTradeMaster.GetOrDefault(tradeReward.ItemTradeMasterId) is { } trade ? CardMaster.GetOrDefault(trade.RewardId) : null;

    public uint Priority => tradeReward.Priority;
    public uint Cost => tradeReward.Cost;
    public uint TimesLimit => tradeReward.TimesLimit;
    public long EndAt => tradeReward.EndAt;
    /// <summary>
    /// Starts from the offer and is then kept apart: an update here leaves TradeReward.TimesRemain
    /// as it was.
    /// </summary>
    public uint TimesRemain { get; private set; } = tradeReward.TimesRemain;

    /// <summary>
    /// Throws a NullReferenceException when CardMaster is null, so check that first; KingId does
    /// the same.
    /// </summary>
    public CardRarity Rarity => CardMaster!.Rarity;
    public uint KingId => CardMaster!.King.Id;

    /// <summary>The most important offers first.</summary>
    public static ExchangeTradeCardDataModel[] GetExchangeTradeCardsDataModels(IEnumerable<TradeReward> tradeRewards, ItemMaster requireItemMaster) =>
        [.. tradeRewards.Select(x => new ExchangeTradeCardDataModel(x, requireItemMaster)).OrderByDescending(static x => x.Priority)];

    public void UpdateTimesRemain(uint timesRemain) => TimesRemain = timesRemain;
}
