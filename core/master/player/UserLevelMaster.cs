/*
 * Turns experience into levels and levels into their limits, and lets a level's row serve as
 * battle parameters with health and defence alone. ToLevelData hands the lookups on as functions.
 */
#nullable disable
using Model.Level;

/// <summary>What the player's level needs and gives.</summary>
[Master]
public sealed partial class UserLevelMaster(uint Level, uint NeedExp, uint MaxStamina, uint Hp, uint PhysicDefense, uint MagicDefense,
    DateTime StartAt, DateTime EndAt) : IBattleParameter
{
    public uint MaxHp => Hp;
    public uint PhysicAttack => 0;
    public uint MagicAttack => 0;
    public uint Speed => 0;
    public uint ResistRed => 0;
    public uint ResistBlue => 0;
    public uint ResistYellow => 0;
    public uint ResistGreen => 0;
    public uint ResistWhite => 0;
    public uint ResistBlack => 0;

    public static uint GetMaxLevel() => Table.All.Last.Level;
    /// <summary>
    /// Levels above the highest are cut: with 50 as the highest, 60 gives the need of 50.
    /// </summary>
    public static uint GetNeedExp(uint level) => Started(Math.Min(level, GetMaxLevel())).NeedExp;
    public static uint GetMaxStamina(uint level) => Started(level).MaxStamina;
    /// <summary>
    /// Takes the first row from the top that is paid for: with needs of 0, 100 and 250, 120 gives
    /// the second.
    /// </summary>
    public static uint GetLevel(uint totalExp) => (Table.AllReverse.FirstOrDefault(row => totalExp >= row.NeedExp) ?? Table.All.First).Level;
    public static LevelDataModel ToLevelData(LevelAndExp levelAndExp) => new(levelAndExp, GetNeedExp, GetLevel, GetMaxLevel);

    /// <summary>
    /// Falls back to the nearest lower row when the level has none.
    /// </summary>
    static UserLevelMaster Started(uint level) => Get(level) ?? Table.AllWithEnded.Last(row => row.Level < level);
}
