/// <summary>
/// Numbers an equipment's rarity, slot, options and activation conditions; rarity differs from
/// CardRarity, where 3 is SR and not SSR.
/// </summary>
public enum EquipmentRarity { None = 0, R = 1, SR = 2, SSR = 3 }

public enum EquipmentSlot { None = 0, Slot1 = 1, Slot2 = 2, Slot3 = 3, Slot4 = 4 }

public enum EquipmentOptionType
{
    None = 0,
    /// <summary>
    /// Each Coef entry is its Add entry plus 1000: ResistRedAdd is 1011, ResistRedCoef 2011.
    /// TriggerSkill and ConditionalState stand outside this pairing.
    /// </summary>
    MaxHpAdd = 1001, PhysicAttackAdd = 1002, PhysicDefenseAdd = 1003, MagicAttackAdd = 1004, MagicDefenseAdd = 1005, SpeedAdd = 1006,
    ResistRedAdd = 1011, ResistBlueAdd = 1012, ResistYellowAdd = 1013, ResistGreenAdd = 1014, ResistWhiteAdd = 1015, ResistBlackAdd = 1016,
    MaxHpCoef = 2001, PhysicAttackCoef = 2002, PhysicDefenseCoef = 2003, MagicAttackCoef = 2004, MagicDefenseCoef = 2005, SpeedCoef = 2006,
    ResistRedCoef = 2011, ResistBlueCoef = 2012, ResistYellowCoef = 2013, ResistGreenCoef = 2014, ResistWhiteCoef = 2015, ResistBlackCoef = 2016,
    TriggerSkill = 3001,
    ConditionalState = 4001,
}

public enum EquipmentActivateConditionType { None = 0, TargetMaker = 1, TargetAttribute = 2, TargetGender = 3, TargetCalcType = 4, TargetKing = 5 }
