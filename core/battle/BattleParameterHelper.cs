namespace Kelm.Battle.Parameter;

public static partial class BattleParameterHelper
{
    /// <summary>How strong a King with a card is, as one number for the player. Card and levels may be missing.</summary>
    public static uint GetTotalBattleValue(IBattleParameter parameter, ICardSkillLevels? skillLevels, CardMaster? card, uint grade)
    {
        var total = GetHpValue(parameter) + parameter.PhysicAttack + parameter.MagicAttack + parameter.PhysicDefense + parameter.MagicDefense
            + parameter.Speed + 10 * grade;
        if (card?.GetPassiveSkill1() != null) total += 10;
        if (card?.GetPassiveSkill2() != null) total += 50;
        if (skillLevels == null) return total;
        if (card?.HasUltimateSkill() == true) total += 80 * skillLevels.UltimateVelorinSkillLevel;
        return total
            + 10 * skillLevels.ActiveSkillLevel
            + 10 * skillLevels.AutoSkill1Level
            + 20 * skillLevels.AutoSkill2Level
            + 200 * skillLevels.UltimateSacredSkillLevel
            + 200 * skillLevels.UltimateTyrantSkillLevel;
    }

    /// <summary>What the player's own level and the shield add to the strength of a unit.</summary>
    public static uint GetUserTotalBattleValue(IBattleParameter parameter) =>
        GetHpValue(parameter) + parameter.PhysicDefense + parameter.MagicDefense;

    static uint GetHpValue(IBattleParameter parameter) => (uint)MathF.Floor(parameter.MaxHp * 0.1f);
}
