using Api.ItemTrade.List;
using Kelm.UIParts.ItemTrade;

namespace Kelm.Scene.ItemShop;

/// <summary>A trade that the player has agreed to: the offer, and how many times.</summary>
public sealed class ItemShopTradeModel(TradeReward tradeReward, uint selectedCount)
{
    public TradeRewardModel TradeRewardModel { get; } = new(tradeReward);
    public uint SelectedCount { get; } = selectedCount;
}
