/*
 * Resets counters or triggers of the target, picked by id. There is no hit draw or death check,
 * and nothing to show.
 */
namespace Kelm.Scene.Battle.Model;

sealed class BattleActionExecutorResetCounter(uint[] targetIds) : IBattleActionExecutor
{
    public BattleActionResultDataBase? Execute(in IBattleActionExecutor.ExecuteArgs args)
    {
        foreach (var id in targetIds) args.Target.Counter.Reset(id);
        return null;
    }
}

sealed class BattleActionExecutorResetTrigger(uint[] targetIds) : IBattleActionExecutor
{
    public BattleActionResultDataBase? Execute(in IBattleActionExecutor.ExecuteArgs args)
    {
        // A target without this trigger is passed over.
        foreach (var id in targetIds) args.Target.GetTriggerModel((TriggerSkillType)id)?.Reset();
        return null;
    }
}
