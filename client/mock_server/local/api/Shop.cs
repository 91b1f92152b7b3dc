/*
 * Runs the shop: products bought with a receipt or taken for free, offers paid for with the
 * player's own means, and trades of items and card pieces. What has a limit is checked first, then
 * paid, counted and granted, and the response is built last so that it shows what remains.
 * Purchases of products and offers and the gacha also note mission progress. The free products
 * share the list of the paid ones and are told apart by IsFree.
 */
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Purchase.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { PurchaseItems = [.. Products.All.Select(ToItem)] };

        /// <summary>
        /// Select passes the index as place. Priority falls along the list, so the order of
        /// Products.All is kept: of ten products the first gets 10 and the last 1. The end date is
        /// the same far-off day for all. A free product carries its number as FreeRewardItemId, by
        /// which FreeReward.Receive finds it again; the others carry 0.
        /// </summary>
        static PurchaseItem ToItem(Product product, int place) => new()
        {
            ProductId = product.Id,
            CanPurchase = product.Remain != 0,
            Price = product.Price,
            ShopProductType = product.Category == ShopCategoryType.Crystal ? ShopProductType.Crystal : ShopProductType.ItemPack,
            TimesLimit = product.TimesLimit,
            TimesRemain = product.Remain,
            ResourceName = product.Picture,
            RewardDataList = product.Rewards,
            PurchaseErrorFlag = product.Remain != 0 ? PurchaseErrorFlag.None : PurchaseErrorFlag.OverPurchaseCount,
            EndAt = TimeUtility.ToUnixTime(new(2999, 12, 31)),
            Priority = (uint)(Products.All.Length - place),
            ShopCategoryType = product.Category,
            Description = product.Description,
            SpecifiedCommercialType = SpecifiedCommercialType.SpecifiedCommercial,
            ExtraRewardDataList = [],
            FreeRewardItemId = product.IsFree ? product.Number : 0,
            TermItemPackRewardDataList = [],
        };
    }
}

namespace Api.Purchase.Check
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// An unknown product gets the same answer as one that is sold out.
        /// </summary>
        protected override Response Answer(Request request) => Products.All.Any(product => product.Id == request.ProductId && product.Remain != 0)
            ? new() { CanPurchase = true }
            : new() { PurchaseErrorFlag = PurchaseErrorFlag.OverPurchaseCount };
    }
}

namespace Api.Purchase.Register
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            Player.Change(static row => row.IsPurchaseAgeRegistered = true);
            return new();
        }
    }
}

namespace Api.Purchase.Receipt
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>A receipt is "product/transaction". One that was used before closes the purchase and brings nothing.</summary>
        protected override Response Answer(Request request)
        {
            // Must be read before the receipt is added below, since after that the list is never
            // empty.
            var isFirst = Player.Row.Receipts.Length == 0;
            // The slash belongs to the comparison: without it a product "pack1" would also match a
            // receipt "pack10/7". A receipt that names no known product is answered as invalid
            // too.
            if (Products.All.FirstOrDefault(product => request.Receipt.StartsWith(product.Id + "/", StringComparison.Ordinal)) is not { } product || Player.Row.Receipts.Contains(request.Receipt))
                return new() { ResponseType = ShopResponseType.Invalid };
            // The whole receipt text is kept, so another transaction of the same product still
            // counts as a new purchase.
            Player.Change(row => row.Receipts = [.. row.Receipts, request.Receipt]);
            product.CountBought();
            Missions.Note(new(MissionConditionType.ShopCount));
            return new() { ResponseType = ShopResponseType.Success, ReceivedReward = Grant.Of(product.Rewards), IsFirstPurchase = isFirst };
        }
    }
}

namespace Api.Shop.FreeReward.Receive
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var product = Products.All.FirstOrDefault(product => product.IsFree && product.Number == request.FreeRewardItemId);
            // The pattern also fails on null, so an unknown number is refused in the same way as a
            // product with nothing left.
            if (product is not { Remain: > 0 }) throw Refusal.Because(Refusal.SoldOut);
            product.CountBought();
            // The rewards are put among the presents and not granted directly, which is why the
            // response is empty.
            foreach (var reward in product.Rewards) Presents.Put(reward, "ショップの無料アイテムです");
            return new();
        }
    }
}

namespace Api.ShopItem.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { ShopItems = [.. Offer.All.Select(static offer => offer.Data)] };
    }
}

namespace Api.ShopItem.Purchase
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // First throws when no offer has this id. A sold-out offer is refused before the
            // payment, so the refusal costs nothing.
            var offer = Offer.All.First(offer => offer.Id == request.ShopItemId);
            if (offer.Remain == 0) throw Refusal.Because(Refusal.SoldOut);
            Payment.Take(offer.CostType, offer.Price);
            offer.CountBought();
            Missions.Note(new(MissionConditionType.ShopCount));
            // The initialisers run in the order written: the reward is granted before the currency
            // is read, so currency won here is in the figure, and the offer's data is read after
            // the purchase was counted.
            return new() { ReceivedReward = Grant.Of([offer.Reward]), UserCurrency = MockLogicUserStatus.GetUserCurrency(), ResultShopItemData = offer.Data };
        }
    }
}

namespace Api.Gacha.Execute
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        /// <summary>
        /// Counts results, not requests: one request that brings ten rewards adds 10. The response
        /// must therefore be filled already.
        /// </summary>
        public override void Complete(Request request, Response response) =>
            Missions.Note(new(MissionConditionType.GachaCount, (uint)response.GachaResult.RewardResults.Length) { GachaGroupId = GachaMaster.Get(request.GachaId).__GachaGroupId__ });
    }
}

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
                StartAt = TimeUtility.ToUnixTime(trade.StartAt),
                EndAt = TimeUtility.ToUnixTime(trade.EndAt),
            })],
        };

        /// <summary>
        /// Trade uses this as well, once to check and once to report, so both always agree with the
        /// list.
        /// </summary>
        internal static uint RemainOf(ItemTradeMaster trade) => Counts.Remain(trade.TimesLimit, CountKind.ItemTrade, trade.ItemTradeMasterId);
    }
}

namespace Api.ItemTrade.Trade
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var trade = ItemTradeMaster.Get(request.ItemTradeMasterId);
            // A limit of 0 means no limit, so what remains is not asked then. A request for 3 with
            // 2 left is refused as a whole, not cut down to 2.
            if (trade.TimesLimit != 0 && List.LocalApi.RemainOf(trade) < request.TradeCount) throw Refusal.Because(Refusal.SoldOut);
            // The cast widens the product before it is taken: a cost of 100,000 times 50,000 is
            // 5,000,000,000, more than a uint holds.
            Payment.Take(CostType.Item, (ulong)trade.Cost * request.TradeCount, trade.TradeItemId);
            // Has to come before the response is built, whose TimesRemain is worked out from this
            // count.
            Counts.Add(CountKind.ItemTrade, trade.ItemTradeMasterId, request.TradeCount);
            var reward = trade.ToRewardData();
            // The master gives the reward for one trade: 10 of something traded three times
            // becomes 30.
            reward.RewardNum *= request.TradeCount;
            // The paid item is read from its table after the payment and the grant, so its number
            // is the final one. The row is expected to be there still, even when all of it was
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
            var paid = Payment.Take(request.ConsumeItemList);
            // Each entry is valued by itself: piece item to card, card to rarity, rarity to
            // reward. Five pieces of a card whose rarity brings 2 for each give 10.
            var rewards = request.ConsumeItemList.Select(static pieces =>
            {
                var card = CardMaster.Get(ItemMaster.Get(pieces.ItemMasterId).GetValues<PieceItemValues>().TargetCardMasterId);
                var reward = PieceTradeMaster.Get(card.Rarity).ToRewardData();
                reward.RewardNum *= pieces.Number;
                return reward;
            });
            return new() { RewardResult = Grant.Of(rewards), UserItemList = [.. paid.Select(UserItemConverter.Convert)] };
        }
    }
}
