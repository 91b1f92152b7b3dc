/*
 * Changes skill gauge, tension or active states of a target. The base decides whether the effect
 * lands and calls Update only on a hit, so the subclasses need no checks for chance or death.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>Effects that change something else than HP. They are shown only when they fail.</summary>
abstract class BattleActionExecutorUpdateValueBase : IBattleActionExecutor
{
    protected abstract void Update(BattleCharacterModelBase target, int value);

    public BattleActionResultDataBase? Execute(in IBattleActionExecutor.ExecuteArgs args)
    {
        var judge = args.Effect.HitRate >= Dice.Next(0f, 1f) ? JudgeType.Hit : JudgeType.Miss;
        // Death outweighs the draw, which has been made all the same.
        if (args.Target.Status.IsDead) judge = JudgeType.Invalidate;
        if (judge != JudgeType.Hit) return new BattleDamageData(args.Context, judge, value: 0, resultHp: 0);
        Update(args.Target, args.Effect.EffectValue);
        return null;
    }
}

sealed class BattleActionExecutorUpdateSkillGauge(UpdateType updateType) : BattleActionExecutorUpdateValueBase
{
    protected override void Update(BattleCharacterModelBase target, int value)
    {
        var gauge = target.Status.SkillGauge;
        // SetValue takes the new total, not the change: 30 with Sub 10 passes 20.
        gauge.SetValue(updateType switch
        {
            UpdateType.Add => gauge.Value + value,
            UpdateType.Sub => gauge.Value - value,
            _ => value,
        });
    }
}

sealed class BattleActionExecutorUpdateTension(UpdateType updateType) : BattleActionExecutorUpdateValueBase
{
    protected override void Update(BattleCharacterModelBase target, int value)
    {
        var tension = target.Status.Tension;
        // TensionAdd takes a difference, so a Set to 50 from 80 becomes -30.
        var change = updateType switch
        {
            UpdateType.Add => value,
            UpdateType.Sub => -value,
            _ => value - tension.Value.Value,
        };
        tension.TensionAdd(change);
        // Carries the change asked for, which is not measured against the tension afterwards.
        Internal.EventManager.TensionChange.Observer?.OnNext((target, change));
    }
}

/// <summary>Ends the states of some classifications.</summary>
sealed class BattleActionExecutorInvalidateState(uint[] targetIds) : BattleActionExecutorUpdateValueBase
{
    protected override void Update(BattleCharacterModelBase target, int value)
    {
        // The effect value plays no part here; a matching state is ended whatever its remaining
        // time.
        foreach (var state in target.Status.GetActiveStateList())
            if (state.StateMaster.HasTargetClassification(targetIds)) state.End();
    }
}

/// <summary>Lengthens or shortens the states of some classifications by a percentage of their full duration.</summary>
sealed class BattleActionExecutorFixStateDuration(uint[] targetIds) : BattleActionExecutorUpdateValueBase
{
    protected override void Update(BattleCharacterModelBase target, int value)
    {
        // The percentage becomes a signed fraction: 25 passes 0.25 and lengthens, -50 passes -0.5
        // and shortens.
        foreach (var state in target.Status.GetActiveStateList())
            if (state.StateMaster.HasTargetClassification(targetIds)) state.TimeExtension(value / 100f);
    }
}
