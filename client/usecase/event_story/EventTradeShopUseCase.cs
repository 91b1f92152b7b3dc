/*
 * Lists what an event's shop offers and trades for it on the server. A trade brings two results to
 * store: the rewards gained and the event resource that came back with them. Listing stores
 * nothing.
 */
using Kelm.Repository;
using Kelm.UseCase.Reward;

namespace Kelm.UseCase.Event;

/// <summary>The shop that takes what an event's battles bring.</summary>
public interface IEventTradeShopUseCase
{
    Task<EventTradeShopItemData[]> GetListAsync(uint eventId);
    Task<RewardResultGroup> DoTradeAsync(uint tradeId, uint tradeCount);
}

public static class EventTradeShopUseCaseFactory
{
    public static IEventTradeShopUseCase Create() => new EventTradeShopInteractor();
}

sealed class EventTradeShopInteractor : UseCaseBase, IEventTradeShopUseCase
{
    [Repository] readonly IUserEventResourceRepository _userEventResourceRepository = null!;

    /// <summary>
    /// Hands on the server's items as they came; with nothing kept here, each call is a new
    /// request.
    /// </summary>
    public async Task<EventTradeShopItemData[]> GetListAsync(uint eventId) =>
        (await new Api.Event.TradeShop.List.Request { EventId = eventId }.ConnectAsync()).Items;

    public async Task<RewardResultGroup> DoTradeAsync(uint tradeId, uint tradeCount)
    {
        var response = await new Api.Event.TradeShop.Trade.Request { TradeId = tradeId, TradeCount = tradeCount }.ConnectAsync();
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.TradeResult);
        // The trade result does not cover this part of the answer; without the line the stored
        // event resource would stay as it was before the trade.
        _userEventResourceRepository.Update(response.UserEventResource);
        return response.TradeResult;
    }
}
