/// <summary>
/// Numbers the battle values that can be changed, the special states beyond plain values, and how
/// states overlap.
/// </summary>
public enum BattleParameterType
{
    None = 0,
    MaxHp = 1,
    PhysicAttack = 11, PhysicDefense = 12,
    MagicAttack = 21, MagicDefense = 22,
    Speed = 31,
    CriticalRateBonus = 41, CriticalDamageBonus = 42, HitRateBonus = 43,
    /// <summary>
    /// The last digit is the number in BattleAttribute: Red is 1 and 51, Black is 6 and 56. None
    /// (99) and Multi (100) have no entry here.
    /// </summary>
    ResistRed = 51, ResistBlue = 52, ResistYellow = 53, ResistGreen = 54, ResistWhite = 55, ResistBlack = 56,
    ActiveGaugeRate = 61, UltGaugeRate = 62,
    /// <summary>
    /// Same order again, from 70: Blue is 2 and 72. The entries 77 and 78 go by kind of attack
    /// instead.
    /// </summary>
    DefCoefAttributeRed = 71, DefCoefAttributeBlue = 72, DefCoefAttributeYellow = 73,
    DefCoefAttributeGreen = 74, DefCoefAttributeWhite = 75, DefCoefAttributeBlack = 76,
    DefCoefForPhysic = 77, DefCoefForMagic = 78,
    TargetDefCoef = 81,
    /// <summary>
    /// Odd numbers are for the receiver, even ones for the giver, through to 98.
    /// </summary>
    ReceiveDamageOffset = 91, GiveDamageOffset = 92, ReceiveDamageCoef = 93, GiveDamageCoef = 94,
    ReceiveRecoverHpOffset = 95, GiveRecoverHpOffset = 96, ReceiveRecoverHpCoef = 97, GiveRecoverHpCoef = 98,
}

public enum BattleSpecialStateType
{
    None = 0,
    DotDamage = 101, DotRecover = 102, Freeze = 103,
    FixBuffStateValue = 111,
    /// <summary>
    /// Duration entries for taking and granting a state lie 10 apart: 122 and 132, 123 and 133. The
    /// hit rate at 121 has no granting partner.
    /// </summary>
    FixTakeStateHitRate = 121, FixTakeStateDurationCoef = 122, FixTakeStateDurationMs = 123,
    FixGrantStateDurationCoef = 132, FixGrantStateDurationMs = 133,
    AttackTargetToWhole = 201, AttackToGuardian = 202, AttackTargetCountAdd = 203,
    AdditionalAction = 211,
    ReplaceSkill = 301, InvalidateTrigger = 302, ReplaceAttribute = 303, ReplaceActionPattern = 304,
    FixTriggerCount = 311,
    FixTensionDownProbability = 321,
    FixDamageTo = 401, FixDamageFrom = 402, FixTargetDefense = 403,
    WholeBarrier = 901, KingsMagicCircle = 902, Provocation = 903, SacredField = 904, TyrantMode = 905, IgnoreGambit = 906, InvalidateDamage = 907,
}

public enum BattleStateOverlappingType { Normal = 0, TimeOverwriteOnSameSkill = 1 }
