using System.Globalization;
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Purchase.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var products = SaleTable.Current.Products;
            return new()
            {
                PurchaseItems = [.. products.Select((product, place) => ToItem(product, products.Length - place))],
                TotalMonthPurchased = Spending.ThisMonth,
                MaxMonthPurchased = Spending.Limit,
            };
        }

        static PurchaseItem ToItem(ProductRow product, int priority) => new()
        {
            ProductId = product.Id,
            CanPurchase = !product.IsSoldOut,
            Price = product.Price,
            ShopProductType = product.Kind,
            TimesLimit = product.TimesLimit,
            TimesRemain = product.Remain,
            ResourceName = product.Picture,
            RewardDataList = product.Rewards,
            PurchaseErrorFlag = product.Error,
            StartAt = TimeUtility.ToUnixTime(Counts.StartOf(product.Period)),
            EndAt = product.Period == Period.None ? TimeUtility.ToUnixTime(new(2999, 12, 31)) : TimeUtility.ToUnixTime(Counts.EndOf(product.Period)) - 1,
            Priority = (uint)priority,
            ShopCategoryType = product.Category,
            Description = product.Description,
            SpecifiedCommercialType = product.Legal,
            ExtraTimesLimit = product.FirstTimes,
            ExtraTimesRemain = product.FirstRemain,
            ExtraRewardDataList = product.Extras,
            FreeRewardItemId = product.IsFree ? product.Number : 0,
            TermItemPackRewardDataList = product.DailyRewards,
            DaysRemain = product.DaysRemain,
            DailyBonusCount = product.DailyBonusCount,
        };
    }
}

namespace Api.Purchase.Check
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var error = SaleTable.Current.Products.FirstOrDefault(product => product.Id == request.ProductId)?.Error ?? PurchaseErrorFlag.OverEndAt;
            return new() { CanPurchase = error == PurchaseErrorFlag.None, PurchaseErrorFlag = error };
        }
    }
}

namespace Api.Purchase.Register
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            if (!DateTime.TryParseExact(request.Birthday, "yyyy-M-d", CultureInfo.InvariantCulture, DateTimeStyles.None, out var birthday) || birthday > TimeUtility.Now)
                throw Refusal.Because("誕生日が正しくありません");
            Player.Change(row => (row.IsPurchaseAgeRegistered, row.PurchaseBirthday) = (true, Terms.ToUnixTime(birthday)));
            return new() { MaxMonthPurchased = Spending.Limit };
        }
    }
}

namespace Api.Purchase.Receipt
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// A receipt is "product/transaction". One that was used before, or goes beyond the limit, closes the purchase and brings nothing.
        /// What was paid for arrives, whatever the player may spend by now.
        /// </summary>
        protected override Response Answer(Request request)
        {
            var isFirst = Player.Row.Receipts.Length == 0;
            var product = SaleTable.Current.Products.FirstOrDefault(product => request.Receipt.StartsWith(product.Id + "/", StringComparison.Ordinal));
            if (product is not { IsSoldOut: false } || Player.Row.Receipts.Contains(request.Receipt)) return new() { ResponseType = ShopResponseType.Invalid };
            Player.Change(row => row.Receipts = [.. row.Receipts, request.Receipt]);
            var rewards = product.Rewards.Concat(product.Extras).ToLookup(static reward => reward.RewardType == RewardType.Stamina);
            product.CountBought();
            Spending.Note(product.Price);
            Missions.Note(new(MissionConditionType.ShopCount));
            return new() { ResponseType = ShopResponseType.Success, ReceivedReward = Hand(rewards[false], rewards[true], product.Title), IsFirstPurchase = isFirst };
        }

        /// <summary>AP would be lost on a rested player: it waits in the present box until he wants it.</summary>
        static RewardResultGroup Hand(IEnumerable<RewardData> atOnce, IEnumerable<RewardData> toBox, string title)
        {
            var group = Grant.Of(atOnce);
            foreach (var reward in toBox)
            {
                Presents.Put(reward, title);
                group.RewardResults = [.. group.RewardResults, new() { Reward = reward }];
            }
            return group;
        }
    }
}

namespace Api.Shop.FreeReward.Receive
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var product = SaleTable.Current.Products.FirstOrDefault(product => product.IsFree && product.Number == request.FreeRewardItemId);
            if (product is not { IsSoldOut: false }) throw Refusal.Because(Refusal.SoldOut);
            product.CountBought();
            foreach (var reward in product.Rewards) Presents.Put(reward, product.Title);
            return new();
        }
    }
}

namespace Api.ShopItem.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) => new() { ShopItems = [.. SaleTable.Current.Offers.Select(static offer => offer.Data)] };
    }
}

namespace Api.ShopItem.Purchase
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var offer = SaleTable.Current.Offers.First(offer => offer.Id == request.ShopItemId);
            if (offer.Data is { LimitCount: not 0, RemainCount: 0 }) throw Refusal.Because(Refusal.SoldOut);
            if (offer.Data.DiscountPrice != request.Price) throw Refusal.Because(Refusal.OtherPrice);
            Payment.Take(offer.CostType, request.Price);
            offer.CountBought();
            Missions.Note(new(MissionConditionType.ShopCount));
            return new() { ReceivedReward = Grant.Of([offer.Data.RewardData]), UserCurrency = MockLogicUserStatus.GetUserCurrency(), ResultShopItemData = offer.Data };
        }
    }
}
