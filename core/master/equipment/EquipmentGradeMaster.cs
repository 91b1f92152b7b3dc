#nullable disable
using Model.Item;

/// <summary>What a grade costs for pieces of a rarity, and how many options it opens.</summary>
[Master("Rarity", "Grade")]
public sealed partial class EquipmentGradeMaster(EquipmentRarity Rarity, uint Grade, uint __ItemId1__, uint NeedCount1, uint __ItemId2__,
    uint NeedCount2, uint __ItemId3__, uint NeedCount3, uint __ItemId4__, uint NeedCount4, uint NeedMoney, uint OptionLotteryNum, DateTime StartAt,
    DateTime EndAt)
{
    public static uint GetMaxGrade(EquipmentRarity rarity) => Table.FindByRarity(rarity).Last.Grade;
    public static uint GetMaxOptionNum(EquipmentRarity rarity) => Table.FindByRarity(rarity).Last.OptionLotteryNum;
}
