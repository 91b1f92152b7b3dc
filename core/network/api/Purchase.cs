/*
 * Covers buying for money: the product list, the birthday registration that yields a monthly cap,
 * the check of one product and the handing in of the store's receipt. A purchase takes a ProductId
 * from the list, asks Check about it, pays in the store and then sends the receipt for the
 * rewards. Products priced 0 skip the store.
 */
#nullable disable

namespace Api.Purchase.List
{
    [MessagePackObject] public sealed class Request : Kelm.Network.Request<Request, Response>;

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public PurchaseItem[] PurchaseItems { get; set; }
        /// <summary>
        /// Compare with MaxMonthPurchased only after testing that for 0, which means no cap; a
        /// plain "total &gt;= cap" would otherwise hold even for a total of 0.
        /// </summary>
        [Key(2)] public uint TotalMonthPurchased { get; set; }
        /// <summary>In yen; 0 is no cap.</summary>
        [Key(3)] public uint MaxMonthPurchased { get; set; }
    }

    /// <summary>
    /// An element of the list and not a message, so it has no network base type and its keys start
    /// at 0. IsBadge is worked out from Price and CanPurchase and kept off the wire: 0 and true
    /// give true, 0 and false or 120 and true give false.
    /// </summary>
    [MessagePackObject]
    public sealed class PurchaseItem
    {
        [Key(0)] public string ProductId { get; set; }
        [Key(1)] public bool CanPurchase { get; set; }
        /// <summary>In yen; 0 is taken without the store.</summary>
        [Key(2)] public uint Price { get; set; }
        [Key(3)] public ShopProductType ShopProductType { get; set; }
        /// <summary>0 is no limit.</summary>
        [Key(4)] public uint TimesLimit { get; set; }
        /// <summary>
        /// Read it together with TimesLimit: where that is 0 there is no limit, so a 0 here doesn't
        /// mean sold out.
        /// </summary>
        [Key(5)] public uint TimesRemain { get; set; }
        [Key(6)] public string ResourceName { get; set; }
        [Key(7)] public RewardData[] RewardDataList { get; set; }
        [Key(8)] public PurchaseErrorFlag PurchaseErrorFlag { get; set; }
        [Key(9)] public long StartAt { get; set; }
        [Key(10)] public long EndAt { get; set; }
        [Key(11)] public uint Priority { get; set; }
        [Key(12)] public ShopCategoryType ShopCategoryType { get; set; }
        [Key(13)] public string Description { get; set; }
        [Key(14)] public SpecifiedCommercialType SpecifiedCommercialType { get; set; }
        [Key(15)] public uint ExtraTimesLimit { get; set; }
        [Key(16)] public uint ExtraTimesRemain { get; set; }
        [Key(17)] public RewardData[] ExtraRewardDataList { get; set; }
        /// <summary>
        /// Has the name and type of the id that Api.Shop.FreeReward.Receive sends.
        /// </summary>
        [Key(18)] public uint FreeRewardItemId { get; set; }
        [Key(19)] public RewardData[] TermItemPackRewardDataList { get; set; }
        [Key(20)] public uint DaysRemain { get; set; }
        [Key(21)] public uint DailyBonusCount { get; set; }

        /// <summary>It costs nothing and can be taken.</summary>
        [IgnoreMember] public bool IsBadge => Price is 0 && CanPurchase;
    }
}

namespace Api.Purchase.Register
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>"year-month-day" without leading zeros.</summary>
        [Key(1)] public string Birthday { get; set; }
    }

    /// <summary>
    /// The list answer has the same field, so a cap remembered from there has to be replaced by
    /// this one.
    /// </summary>
    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        /// <summary>In yen; 0 is no cap.</summary>
        [Key(1)] public uint MaxMonthPurchased { get; set; }
    }
}

namespace Api.Purchase.Check
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        [Key(1)] public string ProductId { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public bool CanPurchase { get; set; }
        [Key(2)] public PurchaseErrorFlag PurchaseErrorFlag { get; set; }
    }
}

namespace Api.Purchase.Receipt
{
    [MessagePackObject]
    public sealed class Request : Kelm.Network.Request<Request, Response>
    {
        /// <summary>The payload part of the store's receipt.</summary>
        [Key(1)] public string Receipt { get; set; }
    }

    [MessagePackObject]
    public sealed class Response : Kelm.Network.Response
    {
        [Key(1)] public ShopResponseType ResponseType { get; set; }
        [Key(2)] public RewardResultGroup ReceivedReward { get; set; }
        [Key(3)] public bool IsFirstPurchase { get; set; }
    }
}
