/*
 * Lists fixed crystal offers and turns each into the data that the client shows, with the
 * remaining number read from Counts.
 */
using Kelm.Core.Utils;

namespace MockServer.Local;

/// <summary>Something that the shop sells for crystals.</summary>
sealed record Offer(uint Id, CostType CostType, uint Price, uint ItemId, uint Number, uint LimitCount, ShopItemLimitResetType ResetType)
{
    /// <summary>
    /// Ids start at 1 and must not exceed the number of rows, because Priority subtracts them from
    /// it: 3 - 1 = 2 for the first offer, 0 for the third.
    /// </summary>
    public static readonly Offer[] All =
    [
        new(1, CostType.FreeDia, 50, 30002, 5, 3, ShopItemLimitResetType.Daily),
        new(2, CostType.FreeDia, 120, 70002, 5, 5, ShopItemLimitResetType.Weekly),
        new(3, CostType.PaymentDia, 300, (uint)Kelm.Core.ItemId.GachaTicket, 5, 2, ShopItemLimitResetType.Monthly),
    ];

    public RewardData Reward => new() { RewardType = RewardType.Item, RewardId = ItemId, RewardNum = Number };

    public uint Remain => Counts.Remain(LimitCount, CountKind.ShopItem, Id, Period);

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
    /// Casts by number, so both enums must keep equal values for equal spans.
    /// </summary>
    Period Period => (Period)ResetType;

    public void CountBought() => Counts.Add(CountKind.ShopItem, Id, 1, Period);
}
