#nullable disable

/// <summary>Something extra that a piece of equipment gives, some of it only to certain cards.</summary>
[Master]
public sealed partial class EquipmentOptionMaster(uint Id, string EffectDescription, EquipmentRarity Rarity, EquipmentOptionType OptionType, uint Value,
    EquipmentActivateConditionType ConditionType, uint ConditionId, string ConditionDescription, EquipmentSlot FixedSlot)
{
    string _description;

    public string Description => _description ??= ConditionDescription + EffectDescription;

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

    public EquipmentSkillMaster GetSkill() => OptionType == EquipmentOptionType.TriggerSkill ? EquipmentSkillMaster.Get(Value) : null;

    public EquipmentConditionalStateMaster GetConditionalState() =>
        OptionType == EquipmentOptionType.ConditionalState ? EquipmentConditionalStateMaster.Get(Value) : null;

    /// <summary>The battle value that the option adds, or null when it is a skill or a state.</summary>
    public IBattleParameter CalcBattleParameter(IBattleParameter mainCardParameter)
    {
        return OptionType switch
        {
            EquipmentOptionType.MaxHpAdd or EquipmentOptionType.MaxHpCoef => new CompositeBattleParameter { MaxHp = Amount(p => p.MaxHp) },
            EquipmentOptionType.PhysicAttackAdd or EquipmentOptionType.PhysicAttackCoef => new CompositeBattleParameter { PhysicAttack = Amount(p => p.PhysicAttack) },
            EquipmentOptionType.PhysicDefenseAdd or EquipmentOptionType.PhysicDefenseCoef => new CompositeBattleParameter { PhysicDefense = Amount(p => p.PhysicDefense) },
            EquipmentOptionType.MagicAttackAdd or EquipmentOptionType.MagicAttackCoef => new CompositeBattleParameter { MagicAttack = Amount(p => p.MagicAttack) },
            EquipmentOptionType.MagicDefenseAdd or EquipmentOptionType.MagicDefenseCoef => new CompositeBattleParameter { MagicDefense = Amount(p => p.MagicDefense) },
            EquipmentOptionType.SpeedAdd or EquipmentOptionType.SpeedCoef => new CompositeBattleParameter { Speed = Amount(p => p.Speed) },
            EquipmentOptionType.ResistRedAdd or EquipmentOptionType.ResistRedCoef => new CompositeBattleParameter { ResistRed = Amount(p => p.ResistRed) },
            EquipmentOptionType.ResistBlueAdd or EquipmentOptionType.ResistBlueCoef => new CompositeBattleParameter { ResistBlue = Amount(p => p.ResistBlue) },
            EquipmentOptionType.ResistYellowAdd or EquipmentOptionType.ResistYellowCoef => new CompositeBattleParameter { ResistYellow = Amount(p => p.ResistYellow) },
            EquipmentOptionType.ResistGreenAdd or EquipmentOptionType.ResistGreenCoef => new CompositeBattleParameter { ResistGreen = Amount(p => p.ResistGreen) },
            EquipmentOptionType.ResistWhiteAdd or EquipmentOptionType.ResistWhiteCoef => new CompositeBattleParameter { ResistWhite = Amount(p => p.ResistWhite) },
            EquipmentOptionType.ResistBlackAdd or EquipmentOptionType.ResistBlackCoef => new CompositeBattleParameter { ResistBlack = Amount(p => p.ResistBlack) },
            _ => null,
        };

        uint Amount(Func<IBattleParameter, uint> ofMainCard) =>
            OptionType < EquipmentOptionType.MaxHpCoef ? Value : unchecked(Value * ofMainCard(mainCardParameter)) / 100;
    }
}
