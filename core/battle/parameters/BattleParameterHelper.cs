/*
 * Works on finished battle values: adds them up to strength numbers, picks the one that fits a
 * calc type or an attribute, and freezes a whole set. The pickers are lookups that give 0 for
 * whatever they do not list. They read through the interfaces, so from a BattleFinalParameter they
 * get the buffed numbers of the moment, and from the result of Snapshot those of the time it was
 * made.
 */
namespace Kelm.Battle.Parameter;

public static class BattleParameterHelper
{
    /// <summary>How strong a King with a card is, as one number for the player. Card and levels may be missing.</summary>
    public static uint GetTotalBattleValue(IBattleParameter parameter, ICardSkillLevels? skillLevels, CardMaster? card, uint grade)
    {
        // With 1234 HP, attacks of 100 and 50, defenses of 80 and 40, speed 10 and grade 3 this is
        // 123 + 100 + 50 + 80 + 40 + 10 + 30 = 433. A card with both passive skills brings it to
        // 493.
        var total = GetHpValue(parameter) + parameter.PhysicAttack + parameter.MagicAttack + parameter.PhysicDefense + parameter.MagicDefense
            + parameter.Speed + 10 * grade;
        // Without a card the call yields null, so nothing is added.
        if (card?.GetPassiveSkill1() != null) total += 10;
        if (card?.GetPassiveSkill2() != null) total += 50;
        // The passive skills above count even when the levels are missing; everything below needs
        // them.
        if (skillLevels == null) return total;
        // The one level that depends on the card: it counts if the card has an ultimate skill, and
        // a missing card counts as having none.
        if (card?.HasUltimateSkill() == true) total += 80 * skillLevels.UltimateVelorinSkillLevel;
        // These levels are added with or without a card. Going on from 493, an ultimate skill of
        // level 2 adds 160, and levels 3, 2 and 1 for the active and the two auto skills add 30 +
        // 20 + 20, which makes 723.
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

    public static uint GetAttackValue(IBattleParameter parameter, BattleCalcType calcType) => calcType switch
    {
        BattleCalcType.Physical => parameter.PhysicAttack,
        BattleCalcType.Magical => parameter.MagicAttack,
        _ => 0,
    };

    /// <summary>
    /// Pairs with GetAttackValue: the same calc type picks the attack and the defense that belong
    /// together.
    /// </summary>
    public static uint GetDefenseValue(IBattleParameter parameter, BattleCalcType calcType) => calcType switch
    {
        BattleCalcType.Physical => parameter.PhysicDefense,
        BattleCalcType.Magical => parameter.MagicDefense,
        _ => 0,
    };

    /// <summary>
    /// Needs a final set, because plain ones lack the coefficients. Another calc type gives 0 and
    /// not the 100 that the getters have as default.
    /// </summary>
    public static uint GetDefCoef(IBattleFinalParameter parameter, BattleCalcType calcType) => calcType switch
    {
        BattleCalcType.Physical => parameter.DefCoefForPhysic,
        BattleCalcType.Magical => parameter.DefCoefForMagic,
        _ => 0,
    };

    /// <summary>
    /// The type of the second argument chooses between this and the overload above. None and
    /// Undefined end in the last arm and give 0.
    /// </summary>
    public static uint GetDefCoef(IBattleFinalParameter parameter, BattleAttribute attribute) => attribute switch
    {
        BattleAttribute.Red => parameter.DefCoefAttributeRed,
        BattleAttribute.Blue => parameter.DefCoefAttributeBlue,
        BattleAttribute.Yellow => parameter.DefCoefAttributeYellow,
        BattleAttribute.Green => parameter.DefCoefAttributeGreen,
        BattleAttribute.White => parameter.DefCoefAttributeWhite,
        BattleAttribute.Black => parameter.DefCoefAttributeBlack,
        _ => 0,
    };

    /// <summary>
    /// Resistances are base values, so a plain set is enough here, unlike for the coefficients
    /// above.
    /// </summary>
    public static uint GetResistAttributeValue(IBattleParameter parameter, BattleAttribute attribute) => attribute switch
    {
        BattleAttribute.Red => parameter.ResistRed,
        BattleAttribute.Blue => parameter.ResistBlue,
        BattleAttribute.Yellow => parameter.ResistYellow,
        BattleAttribute.Green => parameter.ResistGreen,
        BattleAttribute.White => parameter.ResistWhite,
        BattleAttribute.Black => parameter.ResistBlack,
        _ => 0,
    };

    /// <summary>The values as they are at this moment.</summary>
    public static IBattleFinalParameter Snapshot(IBattleFinalParameter parameter) => new SnapshotData(parameter);

    /// <summary>
    /// A tenth of the HP, rounded down: 1005 gives 100, and 9 gives 0.
    /// </summary>
    static uint GetHpValue(IBattleParameter parameter) => (uint)MathF.Floor(parameter.MaxHp * 0.1f);

    /// <summary>
    /// The initializers read each value once, while the object is built. Written with =&gt;
    /// instead, the properties would keep the source and follow its later changes. From a
    /// BattleFinalParameter these reads also calculate whatever its cells do not hold yet. A value
    /// added to IBattleFinalParameter needs its own line here, with an initializer.
    /// </summary>
    sealed class SnapshotData(IBattleFinalParameter p) : IBattleFinalParameter
    {
        public uint Level { get; } = p.Level;
        public uint MaxHp { get; } = p.MaxHp;
        public uint PhysicAttack { get; } = p.PhysicAttack;
        public uint PhysicDefense { get; } = p.PhysicDefense;
        public uint MagicAttack { get; } = p.MagicAttack;
        public uint MagicDefense { get; } = p.MagicDefense;
        public uint Speed { get; } = p.Speed;
        public uint ResistRed { get; } = p.ResistRed;
        public uint ResistBlue { get; } = p.ResistBlue;
        public uint ResistYellow { get; } = p.ResistYellow;
        public uint ResistGreen { get; } = p.ResistGreen;
        public uint ResistWhite { get; } = p.ResistWhite;
        public uint ResistBlack { get; } = p.ResistBlack;
        public int CriticalRateBonus { get; } = p.CriticalRateBonus;
        public int CriticalDamageBonus { get; } = p.CriticalDamageBonus;
        public int HitRateBonus { get; } = p.HitRateBonus;
        public uint DefCoefAttributeRed { get; } = p.DefCoefAttributeRed;
        public uint DefCoefAttributeBlue { get; } = p.DefCoefAttributeBlue;
        public uint DefCoefAttributeYellow { get; } = p.DefCoefAttributeYellow;
        public uint DefCoefAttributeGreen { get; } = p.DefCoefAttributeGreen;
        public uint DefCoefAttributeWhite { get; } = p.DefCoefAttributeWhite;
        public uint DefCoefAttributeBlack { get; } = p.DefCoefAttributeBlack;
        public uint DefCoefForPhysic { get; } = p.DefCoefForPhysic;
        public uint DefCoefForMagic { get; } = p.DefCoefForMagic;
        public uint TargetDefCoef { get; } = p.TargetDefCoef;
        public int ReceiveDamageOffset { get; } = p.ReceiveDamageOffset;
        public int GiveDamageOffset { get; } = p.GiveDamageOffset;
        public int ReceiveDamageCoef { get; } = p.ReceiveDamageCoef;
        public int GiveDamageCoef { get; } = p.GiveDamageCoef;
        public int ReceiveRecoverHpOffset { get; } = p.ReceiveRecoverHpOffset;
        public int GiveRecoverHpOffset { get; } = p.GiveRecoverHpOffset;
        public int ReceiveRecoverHpCoef { get; } = p.ReceiveRecoverHpCoef;
        public int GiveRecoverHpCoef { get; } = p.GiveRecoverHpCoef;
        public uint ActiveGaugeRate { get; } = p.ActiveGaugeRate;
        public uint UltGaugeRate { get; } = p.UltGaugeRate;
    }
}
