#nullable disable
using Api.ItemTrade.List;

/// <summary>What the master data knows of an offer that the server sent.</summary>
public static class TradeRewardHelper
{
    public static ItemTradeMaster GetMaster(this TradeReward r) => ItemTradeMaster.GetOrDefault(r.ItemTradeMasterId);
    public static ItemTradeGroupMaster GetGroupMaster(this TradeReward r) => ItemTradeGroupMaster.GetOrDefault(r.ItemTradeGroupId);
}
