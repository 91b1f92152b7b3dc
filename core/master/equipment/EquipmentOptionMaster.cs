/*
 * Turns an option row into one of three effects, chosen by OptionType: a trigger skill, a
 * conditional state, or a battle parameter with a single stat filled in. Value changes its meaning
 * with the type: an id for skills and states, a flat amount for the Add types, a percentage for
 * the Coef types. IsMatchCondition is a separate test that the other methods don't call, so a
 * caller has to ask it before applying a card-bound option.
 */
#nullable disable

using static EquipmentOptionType;

/// <summary>Something extra that a piece of equipment gives, some of it only to certain cards.</summary>
[Master]
public sealed partial class EquipmentOptionMaster(uint Id, string EffectDescription, EquipmentRarity Rarity, EquipmentOptionType OptionType, uint Value,
    EquipmentActivateConditionType ConditionType, uint ConditionId, string ConditionDescription, EquipmentSlot FixedSlot)
{
    string _description;

    /// <summary>
    /// Joined on the first read and kept in _description. Null texts count as empty in the
    /// concatenation, so the result is never null.
    /// </summary>
    public string Description => _description ??= ConditionDescription + EffectDescription;

    /// <summary>
    /// A card without a King yields null on the right-hand side, and null equals no ConditionId,
    /// not even 0, so the King-based conditions fail instead of throwing. None is decided without
    /// reading the card.
    /// </summary>
    public bool IsMatchCondition(CardMaster unitMainCard) => ConditionType switch
    {
        EquipmentActivateConditionType.None => true,
        EquipmentActivateConditionType.TargetMaker => ConditionId == (uint?)unitMainCard.King?.Maker,
        EquipmentActivateConditionType.TargetAttribute => ConditionId == (uint)unitMainCard.Attribute,
        EquipmentActivateConditionType.TargetGender => ConditionId == unitMainCard.King?.Gender,
        EquipmentActivateConditionType.TargetCalcType => ConditionId == (uint)unitMainCard.CalcType,
        EquipmentActivateConditionType.TargetKing => ConditionId == unitMainCard.King?.Id,
        _ => false,
    };

    /// <summary>
    /// The type is checked first because Value is a skill id only for this type; for others the
    /// same number would look up an unrelated skill.
    /// </summary>
    public EquipmentSkillMaster GetSkill() => OptionType == EquipmentOptionType.TriggerSkill ? EquipmentSkillMaster.Get(Value) : null;

    public EquipmentConditionalStateMaster GetConditionalState() =>
        OptionType == EquipmentOptionType.ConditionalState ? EquipmentConditionalStateMaster.Get(Value) : null;

    /// <summary>The battle value that the option adds, or null when it is a skill or a state.</summary>
    public IBattleParameter CalcBattleParameter(IBattleParameter mainCardParameter)
    {
        // The Add and Coef types of a stat share an arm because Amount tells them apart. Each arm
        // sets one stat and leaves the others at their defaults.
        return OptionType switch
        {
            MaxHpAdd or MaxHpCoef => new CompositeBattleParameter { MaxHp = Amount(p => p.MaxHp) },
            PhysicAttackAdd or PhysicAttackCoef => new CompositeBattleParameter { PhysicAttack = Amount(p => p.PhysicAttack) },
            PhysicDefenseAdd or PhysicDefenseCoef => new CompositeBattleParameter { PhysicDefense = Amount(p => p.PhysicDefense) },
            MagicAttackAdd or MagicAttackCoef => new CompositeBattleParameter { MagicAttack = Amount(p => p.MagicAttack) },
            MagicDefenseAdd or MagicDefenseCoef => new CompositeBattleParameter { MagicDefense = Amount(p => p.MagicDefense) },
            SpeedAdd or SpeedCoef => new CompositeBattleParameter { Speed = Amount(p => p.Speed) },
            ResistRedAdd or ResistRedCoef => new CompositeBattleParameter { ResistRed = Amount(p => p.ResistRed) },
            ResistBlueAdd or ResistBlueCoef => new CompositeBattleParameter { ResistBlue = Amount(p => p.ResistBlue) },
            ResistYellowAdd or ResistYellowCoef => new CompositeBattleParameter { ResistYellow = Amount(p => p.ResistYellow) },
            ResistGreenAdd or ResistGreenCoef => new CompositeBattleParameter { ResistGreen = Amount(p => p.ResistGreen) },
            ResistWhiteAdd or ResistWhiteCoef => new CompositeBattleParameter { ResistWhite = Amount(p => p.ResistWhite) },
            ResistBlackAdd or ResistBlackCoef => new CompositeBattleParameter { ResistBlack = Amount(p => p.ResistBlack) },
            _ => null,
        };

        // Depends on the declaration order of EquipmentOptionType: every Add type must come before
        // MaxHpCoef and every Coef type at or after it. Flat amounts never read mainCardParameter.
        // Percentages multiply first and drop the fraction: Value 15 on a stat of 1234 gives 18510
        // / 100 = 185. The product wraps at 32 bits, so the percentage holds only while it stays
        // below 4,294,967,296.
        uint Amount(Func<IBattleParameter, uint> ofMainCard) =>
            OptionType < MaxHpCoef ? Value : unchecked(Value * ofMainCard(mainCardParameter)) / 100;
    }
}
