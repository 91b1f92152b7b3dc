#nullable disable
using Model.Level;

/// <summary>The experience that all Kings need for a level, and the grade that opens it.</summary>
[Master, Index("NeedGrade", "Level")]
public sealed partial class KingLevelMaster(uint Level, uint NeedExp, uint NeedGrade, DateTime StartAt, DateTime EndAt)
{
    public static uint GetMaxLevel(uint grade) => Table.FindByNeedGrade(grade).Last.Level;

    /// <summary>The total experience of a level; of the highest one when the grade doesn't open it.</summary>
    public static uint GetNeedExp(uint grade, uint level) =>
        GetOrDefault(level) is { } row && grade >= row.NeedGrade ? row.NeedExp : Table.FindByNeedGrade(grade).Last.NeedExp;

    public static uint GetLevel(uint grade, uint totalExp) =>
        (Table.AllReverse.FirstOrDefault(row => grade >= row.NeedGrade && totalExp >= row.NeedExp) ?? Table.All.First).Level;

    public static LevelDataModel ToLevelData(LevelAndExp levelAndExp, uint grade) =>
        new(levelAndExp, level => GetNeedExp(grade, level), exp => GetLevel(grade, exp), () => GetMaxLevel(grade));
}

/// <summary>The battle values of a King at a grade and level.</summary>
[Master("Id", "Grade", "Level")]
public sealed partial class KingStatusMaster(uint Id, uint Grade, uint Level, uint Hp, uint PhysicAttack, uint MagicAttack, uint Speed,
    uint PhysicDefense, uint MagicDefense) : IBattleParameter
{
    public uint MaxHp => Hp;
    public uint ResistRed => 0;
    public uint ResistBlue => 0;
    public uint ResistYellow => 0;
    public uint ResistGreen => 0;
    public uint ResistWhite => 0;
    public uint ResistBlack => 0;
}
