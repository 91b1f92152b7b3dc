namespace Kelm.Scene.Battle.Model;

/// <summary>Lets one effect of a skill leave a number for the later ones.</summary>
sealed class BattleActionExecutorContextVariable(uint[] targetIds, UpdateType updateType) : IBattleActionExecutor
{
    public BattleActionResultDataBase? Execute(in IBattleActionExecutor.ExecuteArgs args)
    {
        var (context, value) = (args.Context, args.Effect.EffectValue);
        if (args.Effect.HitRate < Dice.Next(0f, 1f)) return null;
        foreach (var key in targetIds)
            context.SetVariable(key, updateType == UpdateType.Add ? context.GetVariable(key) + value : value);
        return null;
    }
}
