/*
 * Lists an event's trade offers with what is left of each and whether the player can take it now.
 */
namespace MockServer.Local;

/// <summary>The shops of events.</summary>
static class EventTrades
{
    /// <summary>
    /// A TimesLimit of 0 means without limit, so what remains isn't asked then. The price is held
    /// against CurrentNumber, but IsOpen looks at CumulativeNumber, so spending points doesn't
    /// close an offer again.
    /// </summary>
    public static EventTradeShopItemData[] GetArray(uint eventId) =>
    [
        .. EventTradeMaster.Table.FindByEventId(eventId).Select(static trade => new EventTradeShopItemData
        {
            TradeId = trade.TradeId,
            IsOpen = IsOpen(trade),
            TimesLimit = trade.TimesLimit,
            TimesRemain = RemainOf(trade),
            CanTrade = IsOpen(trade) && (trade.TimesLimit == 0 || RemainOf(trade) != 0)
                && EventResources.Get(trade.EventResourceId).CurrentNumber >= trade.NeedResourceNum,
        }),
    ];

    public static uint RemainOf(EventTradeMaster trade) => Counts.Remain(trade.TimesLimit, CountKind.EventTrade, trade.TradeId);

    /// <summary>Some offers wait for points gathered or a stage cleared.</summary>
    public static bool IsOpen(EventTradeMaster trade) =>
        (trade.RequiredCumulativeNum == 0 || EventResources.Get(trade.RequiredCumulativeEventResourceId).CumulativeNumber >= trade.RequiredCumulativeNum)
        && (trade.RequiredQuestStageId == 0 || Stages.IsWon(QuestStageType.Event, trade.RequiredQuestStageId));
}
