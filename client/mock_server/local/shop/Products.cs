using Kelm.Core;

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

    public uint Number => (uint)Array.IndexOf(Products.All, this) + 1;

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
    static RewardData Currency(RewardType type, uint number) => new() { RewardType = type, RewardNum = number };
}
