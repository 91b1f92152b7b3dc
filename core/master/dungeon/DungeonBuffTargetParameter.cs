
/// <summary>One of the twelve battle parameters.</summary>
public enum DungeonBuffTargetParameter
{
    None = 0,
    MaxHp = 1,
    PhysicAttack = 11,
    PhysicDefense = 12,
    MagicAttack = 21,
    MagicDefense = 22,
    Speed = 31,
    ResistRed = 51,
    ResistBlue = 52,
    ResistYellow = 53,
    ResistGreen = 54,
    ResistWhite = 55,
    ResistBlack = 56,
}
