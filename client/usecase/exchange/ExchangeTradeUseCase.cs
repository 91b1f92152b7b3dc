/*
 * Lists the exchange offers and trades for them, on the server or, with the Mock methods, by other
 * means. A real trade sends the offer's master id and a count, then stores the rewards and the
 * changed item. The Mock methods are not part of the interface, so they are reached only through
 * the class itself.
 */
using Api.ItemTrade.List;
using Kelm.Core.Utils;
using Kelm.Repository;
using Kelm.UseCase.Reward;

namespace Kelm.UseCase.ExchangeTrade;

/// <summary>The exchange shop: items for other items and for cards.</summary>
public interface IExchangeTradeUseCase
{
    /// <summary>The offers of one tab. None is all tabs.</summary>
    Task<IEnumerable<TradeReward>> GetListAsync(ItemTradeViewType type);
    Task<Api.ItemTrade.Trade.Response> TradeAsync(TradeReward tradeReward, uint tradeCount);
}

public static class ExchangeTradeUseCaseFactory
{
    public static IExchangeTradeUseCase Create() => new ExchangeTradeInteractor();
}

sealed class ExchangeTradeInteractor : UseCaseBase, IExchangeTradeUseCase
{
    [Repository] readonly IUserItemRepository _userItemRepository = null!;

    public async Task<IEnumerable<TradeReward>> GetListAsync(ItemTradeViewType type)
    {
        // The request takes no tab: the server sends all offers, and the tab is picked out here.
        // An offer whose group is not in the master data matches no tab and is seen only with
        // None. The filter is lazy and runs when the caller goes through the result.
        var offers = (await new Request().ConnectAsync()).TradeRewards;
        return type == ItemTradeViewType.None
            ? offers
            : offers.Where(offer => ItemTradeGroupMaster.GetOrDefault(offer.ItemTradeGroupId)?.ItemTradeViewType == type);
    }

    public async Task<Api.ItemTrade.Trade.Response> TradeAsync(TradeReward tradeReward, uint tradeCount)
    {
        var response = await new Api.ItemTrade.Trade.Request { ItemTradeMasterId = tradeReward.ItemTradeMasterId, TradeCount = tradeCount }.ConnectAsync();
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.RewardResult);
        // The reward result and this item are separate parts of the answer; both have to be
        // stored.
        _userItemRepository.Update(response.UserItem);
        return response;
    }

    /// <summary>For developers whose server has no exchange shop.</summary>
    public Task<Response> MockGetListAsync() => Task.FromResult(new Response
    {
        TradeRewards = [.. ItemTradeMaster.Table.All.Select(static trade => new TradeReward
        {
            ItemTradeMasterId = trade.ItemTradeMasterId,
            ItemTradeGroupId = trade.ItemTradeGroupId,
            Priority = trade.Priority,
            Cost = trade.Cost,
            TimesLimit = trade.TimesLimit,
            TimesRemain = 10,
            StartAt = TimeUtility.ToUnixTime(trade.StartAt),
            EndAt = TimeUtility.ToUnixTime(trade.EndAt),
        })],
    });

    /// <summary>The same for a trade, which then costs nothing.</summary>
    public async Task<Api.ItemTrade.Trade.Response> MockTradeAsync(TradeReward tradeReward, uint tradeCount)
    {
        // The reward comes from the master data, not from the offer that was passed in.
        var trade = ItemTradeMaster.Get(tradeReward.ItemTradeMasterId);
        var response = await new Api.Debug.SendReward.Request
        {
            GainRewards = [new() { RewardType = trade.RewardType, RewardId = trade.RewardId, RewardNum = tradeCount }],
        }.ConnectAsync();
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.Result);
        // No server counts these trades, so the rest is worked out from the offer: 10 remaining
        // and 3 traded leave 7.
        return new() { RewardResult = response.Result, TimesLimit = tradeReward.TimesLimit, TimesRemain = tradeReward.TimesRemain - tradeCount };
    }
}
