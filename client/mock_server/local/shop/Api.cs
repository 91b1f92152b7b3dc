using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Purchase.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { PurchaseItems = [.. Products.All.Select(ToItem)] };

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
        /// <summary>A receipt is "product/transaction". One that was used before, or goes beyond the limit, closes the purchase and brings nothing.</summary>
        protected override Response Answer(Request request)
        {
            var isFirst = Player.Row.Receipts.Length == 0;
            if (Products.All.FirstOrDefault(product => request.Receipt.StartsWith(product.Id + "/", StringComparison.Ordinal)) is not { } product
                || product.Remain == 0 || Player.Row.Receipts.Contains(request.Receipt))
                return new() { ResponseType = ShopResponseType.Invalid };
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
            if (product is not { Remain: > 0 }) throw Refusal.Because(Refusal.SoldOut);
            product.CountBought();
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
            var offer = Offer.All.First(offer => offer.Id == request.ShopItemId);
            if (offer.Remain == 0) throw Refusal.Because(Refusal.SoldOut);
            Payment.Take(offer.CostType, offer.Price);
            offer.CountBought();
            Missions.Note(new(MissionConditionType.ShopCount));
            return new() { ReceivedReward = Grant.Of([offer.Reward]), UserCurrency = MockLogicUserStatus.GetUserCurrency(), ResultShopItemData = offer.Data };
        }
    }
}
