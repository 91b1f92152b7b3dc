/*
 * Lists the item trades, exchanges items for rewards, and turns card pieces into a reward. Both
 * exchanges check the request, take the payment and then grant. The list and the item trade share
 * RemainOf, so the number shown and the limit enforced come from one count.
 */
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;

namespace Api.ItemTrade.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new()
        {
            TradeRewards = [.. ItemTradeMaster.Table.All.Select(static trade => new TradeReward
            {
                ItemTradeMasterId = trade.ItemTradeMasterId,
                ItemTradeGroupId = trade.ItemTradeGroupId,
                Priority = trade.Priority,
                Cost = trade.Cost,
                TimesLimit = trade.TimesLimit,
                TimesRemain = RemainOf(trade),
                StartAt = Terms.ToUnixTime(trade.StartAt),
                EndAt = Terms.ToUnixTime(trade.EndAt),
            })],
        };

        internal static uint RemainOf(ItemTradeMaster trade) => Counts.Remain(trade.TimesLimit, CountKind.ItemTrade, trade.ItemTradeMasterId);
    }
}

namespace Api.ItemTrade.Trade
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // An id that is not in the table ends in a refusal the player can read.
            var trade = ItemTradeMaster.Table.All.FirstOrDefault(trade => trade.ItemTradeMasterId == request.ItemTradeMasterId)
                ?? throw Refusal.Because("この交換は終了しました");
            if (request.TradeCount == 0) throw Refusal.Because(Refusal.NothingChosen);
            if (trade.TimesLimit != 0 && List.LocalApi.RemainOf(trade) < request.TradeCount) throw Refusal.Because(Refusal.SoldOut);
            // Cost times count is computed in 64 bits, as the cast comes first.
            Payment.Take(CostType.Item, (ulong)trade.Cost * request.TradeCount, trade.TradeItemId);
            Counts.Add(CountKind.ItemTrade, trade.ItemTradeMasterId, request.TradeCount);
            var reward = trade.ToRewardData();
            // The reward data describes a single trade, so its number is scaled: 10 apiece and
            // three trades make 30.
            reward.RewardNum = reward.RewardNum.Times(request.TradeCount);
            // Item and remainder are read again after payment and counting, so the reply shows
            // what is left now. The item's row must still exist at this point, even if all were
            // spent.
            return new()
            {
                RewardResult = Grant.Of([reward]),
                UserItem = UserItemConverter.Convert(MockDatabaseUserItem.Instance.FindByKey(trade.TradeItemId)!),
                TimesLimit = trade.TimesLimit,
                TimesRemain = List.LocalApi.RemainOf(trade),
            };
        }
    }
}

namespace Api.PieceTrade.Trade
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>What a piece is worth depends on how rare its card is.</summary>
        protected override Response Answer(Request request)
        {
            // Must precede the payment: the code below reads the values of each item as
            // PieceItemValues, which fits only pieces.
            Payment.CheckKind(request.ConsumeItemList, ItemType.Piece);
            var paid = Payment.Take(request.ConsumeItemList);
            // Select is lazy, so this body runs when Grant.Of walks the rewards, after the
            // payment. Each entry leads from the piece to its card, and from the card's rarity to
            // the reward for one piece, which is then multiplied by the number paid.
            var rewards = request.ConsumeItemList.Select(static pieces =>
            {
                var card = CardMaster.Get(ItemMaster.Get(pieces.ItemMasterId).GetValues<PieceItemValues>().TargetCardMasterId);
                var reward = PieceTradeMaster.Get(card.Rarity).ToRewardData();
                reward.RewardNum = reward.RewardNum.Times(pieces.Number);
                return reward;
            });
            return new() { RewardResult = Grant.Of(rewards), UserItemList = [.. paid.Select(UserItemConverter.Convert)] };
        }
    }
}
