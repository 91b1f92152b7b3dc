namespace Kelm.Scene.Battle.Model;

/// <summary>Applies effects, also those that belong to no character's action.</summary>
public static class BattleActionResultCalculator
{
    /// <summary>Null when the effects were applied at once.</summary>
    public static BattleActionResultDataEvaluator? PreparateAction(
        BattleSkillContext context, BattleCharacterSkillData.IActionEffects effects, BattleCharacterModelBase target)
    {
        if (!effects.IsImmediate) return new(context, effects, target);
        InvokeImmediateEffect(context, effects, target);
        return null;
    }

    /// <summary>Applies one effect to one character now.</summary>
    public static void ExecuteAction(
        BattleProvider provider, BattleCharacterModelBase owner, BattleCharacterModelBase target, BattleActionEffectMaster effectMaster)
    {
        var context = new BattleSkillContext(owner, BattleActionType.ExtraImmediate, 0, null);
        var effects = BattleCharacterSkillData.CreateActionEffects(context, (int)effectMaster.Id);
        if (effects == null || PreparateAction(context, effects, target) is not { } evaluator) return;
        var result = new BattleActionResultPerTarget(target);
        result.DataList.Add(evaluator);
        provider.ViewModel.ShowActionEffects(result);
    }

    /// <summary>Uses a skill beside the character's own action, or queues it when it needs an action.</summary>
    public static void ExecuteExtraSkill(BattleProvider provider, BattleCharacterModelBase owner, IBattleCharacterSkill extraSkill)
    {
        if (extraSkill.ActionType == BattleActionType.ExtraImmediate)
            provider.ActionCalculator.CreateActionResult(owner, extraSkill, BattleConstants.DefaultExtraSkillLevel, null)?.ShowAll();
        else
            owner.AddExtraSkillPlan(extraSkill);
    }

    static void InvokeImmediateEffect(BattleSkillContext context, BattleCharacterSkillData.IActionEffects effects, BattleCharacterModelBase target)
    {
        foreach (var effect in effects.MakeEffectParams(target))
            if (effect.Executor?.Execute(new(context, target, effect, null)) is { } data)
                context.Provider.ViewModel.ShowActionEffects(target.ViewModel, data);
    }
}
