/*
 * Matches a buff's target with the type of row behind a character. Null and other rows match
 * neither group; an undefined target throws.
 */
namespace Kelm.MasterData.Extensions.Dungeon;

public static class DungeonBuffAttachTargetExtensions
{
    public static bool IsTarget(this DungeonBuffAttachTarget type, IBattleCharacterMaster? target) => type switch
    {
        DungeonBuffAttachTarget.None => false,
        DungeonBuffAttachTarget.Guardian => target is ShieldMaster,
        DungeonBuffAttachTarget.Kings => target is CardMaster,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };
}
