/*
 * Translates an enemy's action into the slot of a King's card, so that an enemy with a ghost
 * King's card can use that card's skills. EnemyMaster.GetSkill hands the result straight to the
 * card, -1 included. Names do not line up one to one: SkillAttack3 becomes ActiveSkill, not a
 * third auto skill.
 */
namespace Kelm.Core.MasterDataExtensions.Battle;

public static class GhostKingHelper
{
    /// <summary>The card slot that a ghost King uses for an enemy's action, or -1.</summary>
    public static KingActionIndex ToKingActionIndex(EnemyActionIndex index) => index switch
    {
        EnemyActionIndex.NormalAttack => KingActionIndex.NormalAttack,
        EnemyActionIndex.SkillAttack1 => KingActionIndex.AutoSkill1,
        EnemyActionIndex.SkillAttack2 => KingActionIndex.AutoSkill2,
        EnemyActionIndex.SkillAttack3 => KingActionIndex.ActiveSkill,
        EnemyActionIndex.Special1 => KingActionIndex.UltimateVelorin,
        EnemyActionIndex.Special2 => KingActionIndex.UltimateSacred,
        EnemyActionIndex.Special3 => KingActionIndex.UltimateTyrant,
        _ => (KingActionIndex)(-1),
    };
}
