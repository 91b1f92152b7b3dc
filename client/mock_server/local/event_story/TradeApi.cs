/*
 * Lists an event's trades and carries out one of them. A trade passes its checks before the event
 * resource is taken, the count raised and the reward granted, so those refusals leave the resource
 * and the count untouched.
 */
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Event.TradeShop.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { Items = EventTrades.GetArray(request.EventId) };
    }
}

namespace Api.Event.TradeShop.Trade
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var trade = EventTradeMaster.Get(request.TradeId);
            Events.CheckReceiveTerm(trade.EventId);
            if (request.TradeCount == 0) throw Refusal.Because(Refusal.NothingChosen);
            // A TimesLimit of 0 means no limit, so the remainder is compared only for other
            // values.
            if (!EventTrades.IsOpen(trade) || (trade.TimesLimit != 0 && EventTrades.RemainOf(trade) < request.TradeCount))
                throw Refusal.Because(Refusal.SoldOut);
            // The cast comes before the multiplication, so the price is worked out in 64 bits.
            var resource = EventResources.Take(trade.EventResourceId, (ulong)trade.NeedResourceNum * request.TradeCount);
            Counts.Add(CountKind.EventTrade, trade.TradeId, request.TradeCount);
            var reward = trade.ToRewardData();
            reward.RewardNum = reward.RewardNum.Times(request.TradeCount);
            return new() { TradeResult = Grant.Of([reward]), UserEventResource = resource };
        }
    }
}
