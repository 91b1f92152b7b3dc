/*
 * Offers a character's current values for reading only; BattleActionResultDataEvaluator holds a
 * snapshot of them, so that effects applied later still use the values from its construction.
 */
namespace Kelm.Battle.Parameter;

/// <summary>What a character's values are now, with buffs and tension. Coefficients and rates are percentages, offsets are added.</summary>
public interface IBattleFinalParameter : IBattleParameter
{
    uint Level { get; }
    int CriticalRateBonus { get; }
    int CriticalDamageBonus { get; }
    int HitRateBonus { get; }
    uint DefCoefAttributeRed { get; }
    uint DefCoefAttributeBlue { get; }
    uint DefCoefAttributeYellow { get; }
    uint DefCoefAttributeGreen { get; }
    uint DefCoefAttributeWhite { get; }
    uint DefCoefAttributeBlack { get; }
    uint DefCoefForPhysic { get; }
    uint DefCoefForMagic { get; }
    uint TargetDefCoef { get; }
    /// <summary>
    /// The give and receive values are signed and can fall below zero, unlike the unsigned defence
    /// coefficients above and gauge rates below.
    /// </summary>
    int ReceiveDamageOffset { get; }
    int GiveDamageOffset { get; }
    int ReceiveDamageCoef { get; }
    int GiveDamageCoef { get; }
    int ReceiveRecoverHpOffset { get; }
    int GiveRecoverHpOffset { get; }
    int ReceiveRecoverHpCoef { get; }
    int GiveRecoverHpCoef { get; }
    uint ActiveGaugeRate { get; }
    uint UltGaugeRate { get; }
}
