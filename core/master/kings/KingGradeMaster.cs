/*
 * Prices each grade of a King and sets its SubCardsCount. The last row of a King is read as the
 * top grade, so rows have to come out in ascending Grade.
 */
#nullable disable

/// <summary>What a King's grade costs and allows.</summary>
[Master("KingId", "Grade"),
 Link("Item1", typeof(ItemMaster), "__ItemId1__", Optional = true), Link("Item2", typeof(ItemMaster), "__ItemId2__", Optional = true),
 Link("Item3", typeof(ItemMaster), "__ItemId3__", Optional = true), Link("Item4", typeof(ItemMaster), "__ItemId4__", Optional = true)]
public sealed partial class KingGradeMaster(uint KingId, uint Grade, uint __ItemId1__, uint NeedCount1, uint __ItemId2__, uint NeedCount2,
    uint __ItemId3__, uint NeedCount3, uint __ItemId4__, uint NeedCount4, uint NeedMoney, uint SubCardsCount, DateTime StartAt, DateTime EndAt)
{
    public static uint GetMaxGrade(uint kingId) => Table.FindByKingId(kingId).Last.Grade;
    /// <summary>
    /// Copies the rows into a new array at each call; reordering it leaves the table as it was.
    /// </summary>
    public static KingGradeMaster[] GetList(uint kingId) => [.. Table.FindByKingId(kingId)];

    /// <summary>
    /// Covers items only; NeedMoney has to be charged separately.
    /// </summary>
    public List<ConsumeItem> GetNeedItems() =>
        ConsumeItemHelper.ToList((Item1, NeedCount1), (Item2, NeedCount2), (Item3, NeedCount3), (Item4, NeedCount4));
}
