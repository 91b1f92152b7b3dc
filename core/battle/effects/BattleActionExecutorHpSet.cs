/*
 * Brings HP to a wanted value by handing the difference to a solid damage or recovery, which makes
 * the hit draw, the log entry and the events.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>Damages or heals by what lacks to the wanted HP.</summary>
sealed class BattleActionExecutorHpSet(BattleExecuteEffectMaster master, SolidValueResolver resolver) : IBattleActionExecutor
{
    /// <summary>
    /// Raw, because the difference is already in HP.
    /// </summary>
    readonly BattleActionExecutorDamageSolid _solidDamage = new(master, SolidValueResolver.Raw);
    readonly BattleActionExecutorRecoverSolid _solidRecover = new(master, SolidValueResolver.Raw);

    public BattleActionResultDataBase? Execute(in IBattleActionExecutor.ExecuteArgs args)
    {
        var status = args.Target.Status;
        var diff = resolver.Resolve(master, args.Effect.EffectValue, status.FinalParameter) - status.Hp;
        // Wanted 100 at 300 HP: -200 becomes 200 damage. No difference counts as a recovery of 0.
        args.Effect.OverrideEffectValue(Math.Abs(diff));
        return diff < 0 ? _solidDamage.Execute(args) : _solidRecover.Execute(args);
    }
}
