#nullable disable

using Api.Purchase.List;
using Api.ShopItem.List;
using Kelm.Core.Utils;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>What the shop sells: <c>content/master/shop/Sale.xml</c>.</summary>
public sealed class SaleTable : DataAsset
{
    /// <summary>From the youngest players on.</summary>
    public SpendingLimitRow[] Limits { get; set; } = [];
    public ProductRow[] Products { get; set; } = [];
    public OfferRow[] Offers { get; set; } = [];

    internal static SaleTable Current => Resources.Load<SaleTable>("Shop/Sale") ?? new();
}

/// <summary>What players under an age may spend in a month.</summary>
public sealed class SpendingLimitRow
{
    public int Under { get; set; }
    public uint Yen { get; set; }
}

/// <summary>Something for money, or for nothing.</summary>
public sealed class ProductRow
{
    public uint Number { get; set; }
    public string Id { get; set; }
    public ShopCategoryType Category { get; set; }
    public ShopProductType Kind { get; set; }
    public uint Price { get; set; }
    public string Picture { get; set; }

    /// <summary>Stands on parcels that come from the shop.</summary>
    public string Title { get; set; } = "";
    public string Description { get; set; } = "";
    public SpecifiedCommercialType Legal { get; set; }
    public RewardData[] Rewards { get; set; } = [];

    /// <summary>Free crystals on top, and how many more the first purchases bring.</summary>
    public uint Bonus { get; set; }
    public uint FirstBonus { get; set; }
    public uint FirstTimes { get; set; }

    /// <summary>0 is no limit. It begins anew after the period.</summary>
    public uint TimesLimit { get; set; }
    public Period Period { get; set; }

    /// <summary>These come again on so many of the next days.</summary>
    public uint DailyBonusCount { get; set; }
    public RewardData[] DailyRewards { get; set; } = [];

    public bool IsFree => Price == 0;
    public bool IsSoldOut => Remain == 0 || DaysRemain != 0;

    /// <summary>What the next purchase brings on top.</summary>
    public RewardData[] Extras => ExtrasOf(Bought + 1);

    /// <summary>What the last purchase has brought.</summary>
    public RewardData[] LastRewards => [.. Rewards, .. ExtrasOf(Bought)];

    /// <summary>Without a limit there is always one more.</summary>
    public uint Remain => TimesLimit == 0 ? 1 : Counts.Remain(TimesLimit, CountKind.Product, Number, Period);
    public uint FirstRemain => FirstTimes - Math.Min(FirstTimes, Bought);
    public uint DaysRemain => Counts.Get(CountKind.DailyPackRest, Number);

    uint Bought => Counts.Get(CountKind.Product, Number, Period);

    /// <summary>Why it can't be bought now.</summary>
    public PurchaseErrorFlag Error =>
        IsSoldOut ? PurchaseErrorFlag.OverPurchaseCount
        : IsFree ? PurchaseErrorFlag.None
        : !Player.Row.IsPurchaseAgeRegistered ? PurchaseErrorFlag.BirthDayUnRegistered
        : !Spending.Allows(Price) ? PurchaseErrorFlag.OverPurchased
        : !FitsPurse ? PurchaseErrorFlag.OverMaxCurrency
        : PurchaseErrorFlag.None;

    /// <summary>More crystals than can be counted would be lost.</summary>
    bool FitsPurse
    {
        get
        {
            var purse = MockLogicUserStatus.GetUserCurrency();
            var more = Rewards.Concat(Extras).ToLookup(static reward => reward.RewardType, static reward => reward.RewardNum);
            return Fits(purse.PaymentCurrency, RewardType.PaymentDia) && Fits(purse.FreeCurrency, RewardType.FreeDia);

            bool Fits(uint held, RewardType type) => uint.MaxValue - held >= more[type].Total(static number => number);
        }
    }

    public void CountBought()
    {
        Counts.Add(CountKind.Product, Number, 1, Period);
        if (DailyBonusCount != 0) Counts.Set(CountKind.DailyPackRest, Number, DailyBonusCount);
    }

    RewardData[] ExtrasOf(uint purchase) =>
        (purchase > FirstTimes ? Bonus : Bonus + FirstBonus) is not 0 and var number ? [new() { RewardType = RewardType.FreeDia, RewardNum = number }] : [];

    /// <summary>One parcel for each day since the last one, whether the player came or not.</summary>
    public void SendDaily()
    {
        var days = Math.Min(DaysRemain, Counts.DaysSince(CountKind.DailyPackRest, Number));
        if (days == 0) return;
        Counts.Set(CountKind.DailyPackRest, Number, DaysRemain - days);
        for (var i = 0; i < days; i++)
            foreach (var reward in DailyRewards) Presents.Put(reward, Title);
    }
}

/// <summary>Something for crystals.</summary>
public sealed class OfferRow
{
    public uint Id { get; set; }
    public CostType CostType { get; set; }
    public uint Price { get; set; }
    public uint Discount { get; set; }
    public uint ItemId { get; set; }
    public uint Number { get; set; }

    /// <summary>0 is no limit.</summary>
    public uint LimitCount { get; set; }
    public ShopItemLimitResetType ResetType { get; set; }

    Period Period => (Period)ResetType;

    public ShopItemData Data => new()
    {
        Id = Id,
        RewardData = new() { RewardType = RewardType.Item, RewardId = ItemId, RewardNum = Number },
        Price = Price,
        CostType = CostType,
        EndAt = TimeUtility.ToUnixTime(new(2999, 12, 31)),
        LimitCount = LimitCount,
        RemainCount = Counts.Remain(LimitCount, CountKind.ShopItem, Id, Period),
        LimitResetType = ResetType,
        Priority = (uint)(SaleTable.Current.Offers.Length - Array.IndexOf(SaleTable.Current.Offers, this)),
        ShopCategoryType = ShopCategoryType.Item,
        Discount = Discount,
        LimitResetAt = Period == Period.None ? 0 : TimeUtility.ToUnixTime(Counts.EndOf(Period)),
    };

    public void CountBought() => Counts.Add(CountKind.ShopItem, Id, 1, Period);
}
