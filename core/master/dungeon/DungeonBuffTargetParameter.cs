/*
 * Numbers the parameters that a buff can aim at. A new member needs a case in both switches of
 * DungeonBuffTargetParameterExtensions, which throw on numbers they don't know.
 */
using Vintrel.Helpers;

/// <summary>One of the twelve battle parameters.</summary>
public enum DungeonBuffTargetParameter
{
    [Name("なし")] None = 0,
    [Name("HP")] MaxHp = 1,
    [Name("ATK")] PhysicAttack = 11,
    [Name("DEF")] PhysicDefense = 12,
    [Name("MAT")] MagicAttack = 21,
    [Name("MDF")] MagicDefense = 22,
    [Name("SPD")] Speed = 31,
    [Name("赤耐性")] ResistRed = 51,
    [Name("青耐性")] ResistBlue = 52,
    [Name("黄耐性")] ResistYellow = 53,
    [Name("緑耐性")] ResistGreen = 54,
    [Name("白耐性")] ResistWhite = 55,
    [Name("黒耐性")] ResistBlack = 56,
}
