namespace Kelm.MasterData.Extensions;

/// <summary>The twelve battle values of a character, or one of the sources they are added up from.</summary>
public interface IBattleParameter
{
    uint MaxHp { get; }
    uint PhysicAttack { get; }
    uint PhysicDefense { get; }
    uint MagicAttack { get; }
    uint MagicDefense { get; }
    uint Speed { get; }
    uint ResistRed { get; }
    uint ResistBlue { get; }
    uint ResistYellow { get; }
    uint ResistGreen { get; }
    uint ResistWhite { get; }
    uint ResistBlack { get; }
}
