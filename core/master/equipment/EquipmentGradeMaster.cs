/*
 * Prices each grade of an equipment rarity and tells how many options it opens. A rarity's rows
 * form a ladder in which the last row stands for the top grade, so they have to come out in
 * ascending Grade.
 */
#nullable disable

/// <summary>What a grade costs for pieces of a rarity, and how many options it opens.</summary>
[Master("Rarity", "Grade"),
 Link("Item1", typeof(ItemMaster), "__ItemId1__", Optional = true), Link("Item2", typeof(ItemMaster), "__ItemId2__", Optional = true),
 Link("Item3", typeof(ItemMaster), "__ItemId3__", Optional = true), Link("Item4", typeof(ItemMaster), "__ItemId4__", Optional = true)]
public sealed partial class EquipmentGradeMaster(EquipmentRarity Rarity, uint Grade, uint __ItemId1__, uint NeedCount1, uint __ItemId2__,
    uint NeedCount2, uint __ItemId3__, uint NeedCount3, uint __ItemId4__, uint NeedCount4, uint NeedMoney, uint OptionLotteryNum, DateTime StartAt,
    DateTime EndAt)
{
    public static uint GetMaxGrade(EquipmentRarity rarity) => Table.FindByRarity(rarity).Last.Grade;
    /// <summary>
    /// Read from the top grade's row rather than searched for, so it is the maximum only while
    /// OptionLotteryNum doesn't fall as grades rise.
    /// </summary>
    public static uint GetMaxOptionNum(EquipmentRarity rarity) => Table.FindByRarity(rarity).Last.OptionLotteryNum;

    /// <summary>
    /// NeedMoney is not in this list, so a caller has to charge it separately.
    /// </summary>
    public List<ConsumeItem> GetNeedItems() =>
        ConsumeItemHelper.ToList((Item1, NeedCount1), (Item2, NeedCount2), (Item3, NeedCount3), (Item4, NeedCount4));
}
