/*
 * Trades in pieces through the server, books what the player gets for them and updates his items.
 */
using Api.PieceTrade.Trade;
using Kelm.Repository;
using Kelm.UseCase.Reward;

namespace Kelm.UseCase.PieceTrade;

/// <summary>Takes pieces of cards that the player no longer needs.</summary>
public interface IPieceTradeUseCase
{
    Task TradeAsync(ConsumeItem[] consumeItems);
}

public static class PieceTradeUseCaseFactory
{
    public static IPieceTradeUseCase Create() => new PieceTradeInteractor();
}

sealed class PieceTradeInteractor : UseCaseBase, IPieceTradeUseCase
{
    [Repository] readonly IUserItemRepository _userItemRepository = null!;

    public async Task TradeAsync(ConsumeItem[] consumeItems)
    {
        var response = await new Request { ConsumeItemList = consumeItems }.ConnectAsync();
        await RewardResultUseCaseFactory.Create().UpdateRepositoryAsync(response.RewardResult);
        // Written after the rewards, so for the items in this list the server's numbers are the
        // last to be stored. The caller gets no result, only the exception if the request fails.
        _userItemRepository.UpdateRange(response.UserItemList);
    }
}
