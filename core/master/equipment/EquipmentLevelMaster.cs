#nullable disable
using Model.Level;

/// <summary>The experience that pieces of a rarity need for a level, and the grade that opens it.</summary>
[Master("Rarity", "Level")]
public sealed partial class EquipmentLevelMaster(EquipmentRarity Rarity, uint Level, uint NeedExp, uint NeedGrade, DateTime StartAt, DateTime EndAt)
{
    public static uint GetMaxLevel(EquipmentRarity rarity, uint grade) => Highest(rarity, grade).Level;

    /// <summary>The total experience of a level; of the highest one when the grade doesn't open it.</summary>
    public static uint GetNeedExp(EquipmentRarity rarity, uint grade, uint level) =>
        GetOrDefault(rarity, level) is { } row && grade >= row.NeedGrade ? row.NeedExp : Highest(rarity, grade).NeedExp;

    public static uint GetLevel(EquipmentRarity rarity, uint grade, uint totalExp)
    {
        var rows = Table.FindByRarity(rarity);
        return (rows.Reverse.FirstOrDefault(row => grade >= row.NeedGrade && totalExp >= row.NeedExp) ?? rows.First).Level;
    }

    public static LevelDataModel ToLevelData(LevelAndExp levelAndExp, EquipmentRarity rarity, uint grade) =>
        new(levelAndExp, level => GetNeedExp(rarity, grade, level), exp => GetLevel(rarity, grade, exp), () => GetMaxLevel(rarity, grade));

    static EquipmentLevelMaster Highest(EquipmentRarity rarity, uint grade) => Table.FindByRarity(rarity).Reverse.First(row => grade >= row.NeedGrade);
}
