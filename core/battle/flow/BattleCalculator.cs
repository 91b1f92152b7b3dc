/*
 * Turns a character's parameters and the tuning values of the running battle into waiting times,
 * gauge gains and the amounts of effects over time. No result is stored; the formulas read
 * Internal.Provider.Context when called, so a battle must be set up first. The two effect formulas
 * build a base amount, pass it through the giver's and then the receiver's factors, and round only
 * at the end.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>The formulas of waiting, gauges and effects over time.</summary>
public static class BattleCalculator
{
    static BattleContext Context => Internal.Provider.Context;

    /// <summary>Seconds between two actions. Only speed above a base shortens them.</summary>
    public static float ActionWaitTime(BattleCharacterModelBase chara)
    {
        var context = Context;
        var numerator = context.WaitTimeReductionNumerator;
        // Speed up to the numerator takes nothing off; above it the share taken grows towards 1.
        // With a numerator of 100, speed 200 takes off 1 - 100/200, half of the largest reduction.
        return context.WaitTimeBase - context.WaitTimeReductionMax * (1 - numerator / MathF.Max(numerator, chara.Status.FinalParameter.Speed));
    }

    public static float SkillGaugeAddOnAction(BattleCharacterModelBase chara) =>
        Context.SkillGaugePerAction * chara.Status.FinalParameter.ActiveGaugeRate / 100;

    public static float SkillGaugeAddOnKill(BattleCharacterModelBase chara) =>
        Context.SkillGaugePerKill * chara.Status.FinalParameter.ActiveGaugeRate / 100;

    public static float UltGaugeAddOnAction(BattleCharacterModelBase chara) =>
        Dice.Next(Context.UltGaugePerActionFrom, Context.UltGaugePerActionTo) * chara.Status.FinalParameter.UltGaugeRate / 100;

    public static int DotDamageValue(BattleCharacterModelBase actionOwner, IBattleCharacterModel target)
    {
        var (own, its) = (actionOwner.Status, target.Status);
        var amount = (actionOwner.Level * 2f / 5 + BattleParameterHelper.GetAttackValue(own.FinalParameter, actionOwner.CalcType)) * Context.DotDamageCoef;
        amount = WithCoef(amount, own.FinalParameter.GiveDamageCoef);
        amount = WithCoef(amount, its.FinalParameter.ReceiveDamageCoef);
        amount = WithRate(amount, own.FixDamageTo.CalcMultipliedValue(target));
        amount = WithRate(amount, its.FixDamageFrom.CalcMultipliedValue(actionOwner));
        // Rounds halves to the even number, so 2.5 becomes 2 and 3.5 becomes 4; a value beyond the
        // range of int throws.
        return Convert.ToInt32(amount);
    }

    /// <summary>Follows the HP of whoever granted the state, not of whoever recovers.</summary>
    public static int DotRecoverValue(BattleCharacterModelBase actionOwner, IBattleCharacterModel target)
    {
        var parameter = actionOwner.Status.FinalParameter;
        var amount = (Dice.Next(1f, 10f) + actionOwner.Level * 2f / 5 + parameter.MaxHp) * Context.DotRecoverCoef;
        amount = WithCoef(amount, parameter.GiveRecoverHpCoef);
        amount = WithCoef(amount, target.Status.FinalParameter.ReceiveRecoverHpCoef);
        return Convert.ToInt32(amount);
    }

    // A factor of exactly 1 is left out: multiplying could change the last digit.
    internal static float WithCoef(float value, int percent) => percent == 100 ? value : value * percent / 100;
    /// <summary>
    /// The rate is the part that is added: 0.5 turns 200 into 300, for which WithCoef would need
    /// 150.
    /// </summary>
    internal static float WithRate(float value, float rate) => rate == 0 ? value : value + value * rate;
}
