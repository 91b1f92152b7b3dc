/*
 * Lists what the mock shop sells, products priced in money and offers priced in crystals, as fixed
 * tables with their rewards. Each entry asks Counts how many purchases are left in its period and
 * adds one there through CountBought; taking the price and giving the rewards is left to the
 * caller. Products are counted by their place in the table and offers by their Id, so neither may
 * shift once purchases have been counted.
 */
using Kelm.Core;
using Kelm.Core.Utils;

namespace MockServer.Local;

/// <summary>What the shop sells for money. Nothing costs any: the store on this machine is a simulated one.</summary>
sealed record Product(string Id, ShopCategoryType Category, uint Price, string Picture, string Description, params RewardData[] Rewards)
{
    public uint TimesLimit { get; init; }
    /// <summary>After which the limit begins anew.</summary>
    public Period Period { get; init; }

    public bool IsFree => Price == 0;

    /// <summary>Without a limit there is always one more.</summary>
    public uint Remain => TimesLimit == 0 ? 1 : Counts.Remain(TimesLimit, CountKind.Product, Number, Period);

    /// <summary>
    /// Counted from 1. Records compare by their values, so a copy altered by a with expression
    /// isn't found, and unchecked its -1 becomes number 0.
    /// </summary>
    public uint Number => (uint)Array.IndexOf(Products.All, this) + 1;

    /// <summary>
    /// Doesn't look at the limit itself, so the caller has to ask Remain first.
    /// </summary>
    public void CountBought() => Counts.Add(CountKind.Product, Number, 1, Period);
}

static class Products
{
    /// <summary>New ones go to the end: purchases are counted by place.</summary>
    public static readonly Product[] All =
    [
        new("kelm.pack.daily", ShopCategoryType.ItemPack, 0, "pack_daily", "毎日ひとつ、無料でもらえます", Item((uint)ItemId.Money, 1000)) { TimesLimit = 1, Period = Period.Day },
        new("kelm.pack.start", ShopCategoryType.ItemPack, 480, "pack_start", "はじめたばかりの王様たちに", Currency(RewardType.PaymentDia, 300), Item((uint)ItemId.GachaTicket, 10)) { TimesLimit = 1 },
        new("kelm.crystal.1", ShopCategoryType.Crystal, 120, "crystal_1", "", Currency(RewardType.PaymentDia, 100)),
        new("kelm.crystal.2", ShopCategoryType.Crystal, 1200, "crystal_2", "", Currency(RewardType.PaymentDia, 1000), Currency(RewardType.FreeDia, 200)),
        new("kelm.crystal.3", ShopCategoryType.Crystal, 4900, "crystal_3", "", Currency(RewardType.PaymentDia, 4000), Currency(RewardType.FreeDia, 1600)),
    ];

    static RewardData Item(uint id, uint number) => new() { RewardType = RewardType.Item, RewardId = id, RewardNum = number };
    /// <summary>
    /// RewardId is left out, as the type alone tells which currency is meant.
    /// </summary>
    static RewardData Currency(RewardType type, uint number) => new() { RewardType = type, RewardNum = number };
}

/// <summary>Something that the shop sells for crystals.</summary>
sealed record Offer(uint Id, CostType CostType, uint Price, uint ItemId, uint Number, uint LimitCount, ShopItemLimitResetType ResetType)
{
    public static readonly Offer[] All =
    [
        new(1, CostType.FreeDia, 50, 30002, 5, 3, ShopItemLimitResetType.Daily),
        new(2, CostType.FreeDia, 120, 70002, 5, 5, ShopItemLimitResetType.Weekly),
        new(3, CostType.PaymentDia, 300, (uint)Kelm.Core.ItemId.GachaTicket, 5, 2, ShopItemLimitResetType.Monthly),
    ];

    /// <summary>
    /// Number is what one purchase gives, and Price is for all of it: the first offer gives 5
    /// pieces for 50 crystals.
    /// </summary>
    public RewardData Reward => new() { RewardType = RewardType.Item, RewardId = ItemId, RewardNum = Number };

    public uint Remain => Counts.Remain(LimitCount, CountKind.ShopItem, Id, Period);

    /// <summary>
    /// Built anew at each read, so the remaining count and the reset time fit the moment. Priority
    /// falls as Id rises: of three offers the first gets 2 and the last 0. An Id above the number
    /// of offers would go below zero and wrap, so Ids have to stay within it.
    /// </summary>
    public Api.ShopItem.List.ShopItemData Data => new()
    {
        Id = Id,
        RewardData = Reward,
        Price = Price,
        CostType = CostType,
        EndAt = TimeUtility.ToUnixTime(new(2999, 12, 31)),
        LimitCount = LimitCount,
        RemainCount = Remain,
        LimitResetType = ResetType,
        LimitResetAt = TimeUtility.ToUnixTime(Counts.EndOf(Period)),
        Priority = (uint)All.Length - Id,
        ShopCategoryType = ShopCategoryType.Item,
    };

    /// <summary>
    /// Converts by number, so both enums must keep equal values for equal spans; a change to one
    /// needs the same in the other.
    /// </summary>
    Period Period => (Period)ResetType;

    public void CountBought() => Counts.Add(CountKind.ShopItem, Id, 1, Period);
}
