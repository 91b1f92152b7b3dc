/*
 * Translates between a parameter's number and the battle values. GetValue reads the one value that
 * the number names, and ToBattleParameter goes the other way, wrapping one value in a full set
 * whose other values are 0. Such a set can be added to others with CompositeBattleParameter.Sum.
 * Both switches must cover the same members.
 */
namespace Kelm.MasterData.Extensions.Dungeon;

public static class DungeonBuffTargetParameterExtensions
{
    /// <summary>
    /// None returns 0 without reading p; for the other members p must not be null.
    /// </summary>
    public static uint GetValue(this DungeonBuffTargetParameter type, IBattleParameter p) => type switch
    {
        DungeonBuffTargetParameter.None => 0,
        DungeonBuffTargetParameter.MaxHp => p.MaxHp,
        DungeonBuffTargetParameter.PhysicAttack => p.PhysicAttack,
        DungeonBuffTargetParameter.PhysicDefense => p.PhysicDefense,
        DungeonBuffTargetParameter.MagicAttack => p.MagicAttack,
        DungeonBuffTargetParameter.MagicDefense => p.MagicDefense,
        DungeonBuffTargetParameter.Speed => p.Speed,
        DungeonBuffTargetParameter.ResistRed => p.ResistRed,
        DungeonBuffTargetParameter.ResistBlue => p.ResistBlue,
        DungeonBuffTargetParameter.ResistYellow => p.ResistYellow,
        DungeonBuffTargetParameter.ResistGreen => p.ResistGreen,
        DungeonBuffTargetParameter.ResistWhite => p.ResistWhite,
        DungeonBuffTargetParameter.ResistBlack => p.ResistBlack,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>
    /// Speed with 30 gives a set with Speed 30 and zeros elsewhere; added to a set with Speed 120
    /// it makes 150 and leaves the rest alone. None drops the value and gives all zeros, not null,
    /// so adding it changes nothing. The properties can only be set at creation, hence a new object
    /// in each case.
    /// </summary>
    public static IBattleParameter ToBattleParameter(this DungeonBuffTargetParameter type, uint value) => type switch
    {
        DungeonBuffTargetParameter.None => new CompositeBattleParameter(),
        DungeonBuffTargetParameter.MaxHp => new CompositeBattleParameter { MaxHp = value },
        DungeonBuffTargetParameter.PhysicAttack => new CompositeBattleParameter { PhysicAttack = value },
        DungeonBuffTargetParameter.PhysicDefense => new CompositeBattleParameter { PhysicDefense = value },
        DungeonBuffTargetParameter.MagicAttack => new CompositeBattleParameter { MagicAttack = value },
        DungeonBuffTargetParameter.MagicDefense => new CompositeBattleParameter { MagicDefense = value },
        DungeonBuffTargetParameter.Speed => new CompositeBattleParameter { Speed = value },
        DungeonBuffTargetParameter.ResistRed => new CompositeBattleParameter { ResistRed = value },
        DungeonBuffTargetParameter.ResistBlue => new CompositeBattleParameter { ResistBlue = value },
        DungeonBuffTargetParameter.ResistYellow => new CompositeBattleParameter { ResistYellow = value },
        DungeonBuffTargetParameter.ResistGreen => new CompositeBattleParameter { ResistGreen = value },
        DungeonBuffTargetParameter.ResistWhite => new CompositeBattleParameter { ResistWhite = value },
        DungeonBuffTargetParameter.ResistBlack => new CompositeBattleParameter { ResistBlack = value },
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
