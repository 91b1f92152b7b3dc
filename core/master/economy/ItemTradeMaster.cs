#nullable disable

/// <summary>An offer of the exchange shop: so many items for a reward.</summary>
[Master, Index("ItemTradeGroupId")]
public sealed partial class ItemTradeMaster(uint ItemTradeMasterId, uint ItemTradeGroupId, uint __UnUsed1__, uint Priority, uint Cost,
    uint TimesLimit, DateTime StartAt, DateTime EndAt, uint TradeItemId, RewardType RewardType, uint RewardId,
    uint RewardNum) : IRewardMaster
{
    /// <summary>The items that the offers of a group take now.</summary>
    public static IEnumerable<uint> GetTradeItemIds(uint itemTradeGroupId) =>
        Table.FindByItemTradeGroupId(itemTradeGroupId).Select(trade => trade.TradeItemId).Distinct();
}

[Master, Needs(typeof(ItemTradeMaster), "ItemTradeGroupId", "ItemTradeGroupId")]
public sealed partial class ItemTradeGroupMaster(uint ItemTradeGroupId, ItemTradeViewType ItemTradeViewType, uint __UnUsed1__,
    DateTime StartAt, DateTime EndAt, uint TradeLimitCount, uint Priority);

/// <summary>The tabs of the exchange shop.</summary>
public enum ItemTradeViewType
{
    None = 0,
    Crown = 1,
    Card = 2,
    Gold = 3,
    Bottle = 4,
    Paint = 5,
}

public static class ItemTradeMasterHelper
{
    /// <summary>The reward as an item, whatever kind it is said to be; null when there is no such item.</summary>
    public static ItemMaster GetRewardItemMaster(this ItemTradeMaster r) => ItemMaster.GetOrDefault(r.RewardId);
    public static ItemMaster GetCostItemMaster(this ItemTradeMaster r) => ItemMaster.GetOrDefault(r.TradeItemId);
    public static ItemTradeGroupMaster GetGroupMaster(this ItemTradeMaster r) => ItemTradeGroupMaster.GetOrDefault(r.ItemTradeGroupId);
}
