/*
 * Lists the shop's items and buys one of them. A purchase sends the item's id with the discounted
 * price, and the answer returns the currency, the rewards and the item's new data in the list's
 * own type, so it can replace the listed entry.
 */
#nullable disable

namespace Api.ShopItem.List
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public ShopItemData[] ShopItems { get; set; }
    }

    /// <summary>
    /// DiscountPrice caps Discount at 100 so that the unsigned subtraction can't wrap, multiplies
    /// as ulong so that a high Price can't overflow, and adds 99 before dividing to round up. Price
    /// 105 with discount 10 gives (105 * 90 + 99) / 100 = 95 where the exact value is 94.5.
    /// </summary>
    [MessagePackObject]
    public sealed class ShopItemData
    {
        [Key(0)] public uint Id { get; set; }
        [Key(1)] public RewardData RewardData { get; set; }
        /// <summary>Before the discount.</summary>
        [Key(2)] public uint Price { get; set; }
        [Key(3)] public CostType CostType { get; set; }
        [Key(4)] public long StartAt { get; set; }
        [Key(5)] public long EndAt { get; set; }
        /// <summary>0 is no limit.</summary>
        [Key(6)] public uint LimitCount { get; set; }
        [Key(7)] public uint RemainCount { get; set; }
        [Key(8)] public ShopItemLimitResetType LimitResetType { get; set; }
        [Key(9)] public uint Priority { get; set; }
        [Key(10)] public ShopCategoryType ShopCategoryType { get; set; }
        /// <summary>Percent.</summary>
        [Key(11)] public uint Discount { get; set; }
        [Key(12)] public long LimitResetAt { get; set; }

        /// <summary>What is paid, rounded up to a whole crystal.</summary>
        [IgnoreMember] public uint DiscountPrice => (uint)(((ulong)Price * (100 - Math.Min(Discount, 100)) + 99) / 100);
    }
}

namespace Api.ShopItem.Purchase
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public uint ShopItemId { get; set; }
        /// <summary>After the discount.</summary>
        [Key(2)] public uint Price { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public UserCurrency UserCurrency { get; set; }
        [Key(2)] public RewardResultGroup ReceivedReward { get; set; }
        [Key(3)] public Api.ShopItem.List.ShopItemData ResultShopItemData { get; set; }
    }
}
