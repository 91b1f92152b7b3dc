/*
 * Runs the shop: it lists products and offers, registers the birthday that sets the monthly limit,
 * and handles receipts, free rewards and purchases for crystals. Rows come from SaleTable.Current,
 * while purchases are kept in Counts, so what remains and why something can't be bought are worked
 * out anew at each reading. The selling handlers check first, then count the purchase, and give
 * the rewards last.
 */
using System.Globalization;
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;

namespace Api.Purchase.List
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var products = SaleTable.Current.Products;
            // Priority falls with the place in the table: of five products the first gets 5 and
            // the last 1.
            return new()
            {
                PurchaseItems = [.. products.Select((product, place) => ToItem(product, products.Length - place))],
                TotalMonthPurchased = Spending.ThisMonth,
                MaxMonthPurchased = Spending.Limit,
            };
        }

        /// <summary>
        /// EndAt is the last second of the period, one before Counts.EndOf, or a date in 2999 when
        /// the product has no period. A product without a limit has TimesLimit 0 but TimesRemain 1.
        /// FreeRewardItemId is 0 for whatever costs money; for the rest it is the number that the
        /// free reward request sends back.
        /// </summary>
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
            // An id that is not in the table counts as a sale that has ended. For a known one,
            // ProductRow.Error names only the first obstacle, and being sold out comes before age,
            // limit and purse.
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
            // Single digits are enough for month and day, as in 2001-2-3. Text that doesn't parse
            // and days in the future are refused alike.
            if (!DateTime.TryParseExact(request.Birthday, "yyyy-M-d", CultureInfo.InvariantCulture, DateTimeStyles.None, out var birthday)
                || birthday > TimeUtility.Now)
                throw Refusal.Because("誕生日が正しくありません");
            // Nobody grows out of a limit by telling another age.
            if (Player.Row.IsPurchaseAgeRegistered && Terms.ToUnixTime(birthday) < Player.Row.PurchaseBirthday)
                throw Refusal.Because("誕生日はすでに登録されています");
            // Once a birthday is registered, only the same or a later one gets this far, so the
            // age can be corrected downwards but not upwards.
            Player.Change(row => (row.IsPurchaseAgeRegistered, row.PurchaseBirthday) = (true, Terms.ToUnixTime(birthday)));
            // Limit reads the row that was just changed, so it has to come after the change. 0
            // means no limit.
            return new() { MaxMonthPurchased = Spending.Limit };
        }
    }
}

namespace Api.Purchase.Receipt
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        /// <summary>
        /// A receipt is "product/transaction". One that goes beyond the limit closes the purchase and brings nothing. One that was
        /// used before brings nothing new: the player was only never told what he got.
        /// </summary>
        protected override Response Answer(Request request)
        {
            // Read before the receipt is stored below; afterwards the list is never empty.
            var isFirst = Player.Row.Receipts.Length == 0;
            // The slash belongs to the comparison: without it a receipt "kelm.crystal.10/7" would
            // also match the product "kelm.crystal.1".
            if (SaleTable.Current.Products.FirstOrDefault(product => request.Receipt.StartsWith(product.Id + "/", StringComparison.Ordinal)) is not { } product)
                return new() { ResponseType = ShopResponseType.Invalid };
            // Must come before the check of Error: a product with a limit of one is sold out by
            // its own purchase, and its repeated receipt would be called invalid.
            if (Player.Row.Receipts.Contains(request.Receipt))
                return new() { ResponseType = ShopResponseType.Success, ReceivedReward = Tell(product.LastRewards) };
            if (product.Error != PurchaseErrorFlag.None) return new() { ResponseType = ShopResponseType.Invalid };
            Player.Change(row => row.Receipts = [.. row.Receipts, request.Receipt]);
            // Has to come before Give, because LastRewards works out the bonus from the count
            // already raised. With FirstTimes 1 the first purchase raises it to 1 and still brings
            // FirstBonus; the second raises it to 2 and brings Bonus alone.
            product.CountBought();
            Spending.Note(product.Price);
            Missions.Note(new(MissionConditionType.ShopCount));
            return new() { ResponseType = ShopResponseType.Success, ReceivedReward = Give(product), IsFirstPurchase = isFirst };
        }

        /// <summary>AP goes to the present box: it would be wasted on a player who is rested.</summary>
        static RewardResultGroup Give(ProductRow product)
        {
            var kinds = product.LastRewards.ToLookup(static reward => reward.RewardType == RewardType.Stamina);
            foreach (var reward in kinds[true]) Presents.Put(reward, product.Title);
            var given = Grant.Of(kinds[false]);
            // The stamina was only put into the present box, so Grant.Of knows nothing of it. It
            // is added here so that the answer names it too.
            given.RewardResults = [.. given.RewardResults, .. kinds[true].Select(static reward => new RewardResult { Reward = reward })];
            return given;
        }

        /// <summary>What was given, and all that the player has of it now.</summary>
        static RewardResultGroup Tell(RewardData[] rewards)
        {
            // Grants nothing: it only reports the rewards with the user's row and the item rows as
            // they are stored now.
            var result = new MockLogicReward.ResultBuilder();
            result.Add(MockLogicUserStatus.Row);
            foreach (var reward in rewards)
            {
                result.Add(new RewardResult { Reward = reward });
                if (reward.RewardType == RewardType.Item && MockDatabaseUserItem.Instance.FindByKey(reward.RewardId) is { } item) result.Add(item);
            }
            return result.ToResultGroup();
        }
    }
}

namespace Api.Shop.FreeReward.Receive
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // IsFree is part of the search, so the number of a product that costs money finds
            // nothing here.
            var product = SaleTable.Current.Products.FirstOrDefault(product => product.IsFree && product.Number == request.FreeRewardItemId);
            // The pattern also fails on null, so an unknown number is refused as sold out.
            if (product is not { IsSoldOut: false }) throw Refusal.Because(Refusal.SoldOut);
            product.CountBought();
            Missions.Note(new(MissionConditionType.ShopCount));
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
            // RemainCount matters only with a limit, since a LimitCount of 0 means there is none.
            if (offer.Data is { LimitCount: not 0, RemainCount: 0 }) throw Refusal.Because(Refusal.SoldOut);
            // The price the client sends must be the one valid now. After this check request.Price
            // can be taken as the payment.
            if (offer.Data.DiscountPrice != request.Price) throw Refusal.Because(Refusal.OtherPrice);
            Payment.Take(offer.CostType, request.Price);
            offer.CountBought();
            Missions.Note(new(MissionConditionType.ShopCount));
            // Initializers run in the order written, so the currency is read after payment and
            // grant. Data is built anew at each reading and shows the count after this purchase.
            return new()
            {
                ReceivedReward = Grant.Of([offer.Data.RewardData]), UserCurrency = MockLogicUserStatus.GetUserCurrency(), ResultShopItemData = offer.Data,
            };
        }
    }
}
