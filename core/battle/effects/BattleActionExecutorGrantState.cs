/*
 * Grants a state to the target, after its own modifiers have changed the chance and those of both
 * sides the duration.
 */
namespace Kelm.Scene.Battle.Model;

sealed class BattleActionExecutorGrantState : IBattleActionExecutor
{
    /// <summary>Seconds from which on a state counts as lasting for ever: nothing changes its duration.</summary>
    const float Eternal = 9000;

    public BattleActionResultDataBase? Execute(in IBattleActionExecutor.ExecuteArgs args)
    {
        var (taker, granter, effect) = (args.Target.Status, args.Owner.Status, args.Effect);
        var state = effect.GrantState!;
        // A fraction plus a percentage: 0.5 and 20 give 0.7.
        var hitRate = effect.HitRate + taker.FixTakeStateHitRate.CalcSumValue(state) / 100f;
        // The draw comes first, so a dead target uses one up too.
        if (hitRate < Dice.Next(0f, 1f) || taker.IsDead) return BattleDamageData.Miss;

        var duration = effect.StateDuration;
        // 10 seconds with coefficients of 30 and offsets of 500 ms give 10 * 130 / 100 + 0.5 =
        // 13.5.
        if (duration < Eternal)
            duration = duration * (taker.FixTakeStateDurationCoef.CalcSumValue(state) + granter.FixGrantStateDurationCoef.CalcSumValue(state) + 100) / 100
                + (taker.FixTakeStateDurationMs.CalcSumValue(state) + granter.FixGrantStateDurationMs.CalcSumValue(state)) / 1000f;
        taker.GrantBattleState(state, duration, effect.StateStackCount, effect.StateFlag, effect.EffectValue, args.Context);
        return null;
    }
}
