/*
 * Heals one target. Execute makes the hit draw, has the subclass calculate the amount, applies it,
 * then logs and announces it. The default kind scales with the healer's maximum HP and both sides'
 * modifiers; the solid kind only resolves the effect value.
 */
namespace Kelm.Scene.Battle.Model;

abstract class BattleActionExecutorRecoverBase : IBattleActionExecutor
{
    protected abstract int Calculate(IBattleFinalParameter ownerParameter, IBattleFinalParameter targetParameter, BattleCharacterSkillData.EffectParams effect);

    public BattleActionResultDataBase? Execute(in IBattleActionExecutor.ExecuteArgs args)
    {
        var (owner, target, context) = (args.Owner, args.Target, args.Context);
        // The dead can't be healed; they get a miss, after the draw.
        if (args.Effect.HitRate < Dice.Next(0f, 1f) || target.Status.IsDead) return BattleDamageData.Miss;

        var amount = Calculate(args.OwnerParameter, target.Status.FinalParameter, args.Effect);
        target.Status.Recover(amount);
        // RecoverValue is the amount handed to Recover, not the measured gain in HP; RestHp is
        // read afterwards.
        Internal.Logger?.Add(new BattleLog.Recover
        {
            SourceContextId = context.ContextId, TargetCharaId = target.BattleCharaId,
            EffectValue = args.Effect.EffectValue, RecoverValue = amount, RestHp = target.Status.Hp,
        });
        var data = new BattleRecoverData(context, amount, target.Status.Hp);
        owner.OnRecovered(data);
        Internal.EventManager.RecoverHp.Observer?.OnNext((owner, target, data));
        return data;
    }
}

/// <summary>A share of the healer's maximum HP.</summary>
sealed class BattleActionExecutorRecoverDefault : BattleActionExecutorRecoverBase
{
    protected override int Calculate(IBattleFinalParameter ownerParameter, IBattleFinalParameter targetParameter, BattleCharacterSkillData.EffectParams effect)
    {
        // The effect value is a percentage: 20 of 5000 gives 1000. The product is taken as long,
        // since it may outgrow an int.
        var value = (float)((long)effect.EffectValue * ownerParameter.MaxHp) / 100;
        value = value + ownerParameter.GiveRecoverHpOffset + targetParameter.ReceiveRecoverHpOffset;
        value = BattleCalculator.WithCoef(value, ownerParameter.GiveRecoverHpCoef);
        value = BattleCalculator.WithCoef(value, targetParameter.ReceiveRecoverHpCoef);
        // Floored before the draw is added, so modifiers that push the value to -50 still leave
        // the drawn amount.
        return Math.Max(0, (int)value) + Dice.Next(1, 10);
    }
}

sealed class BattleActionExecutorRecoverSolid(BattleExecuteEffectMaster master, SolidValueResolver resolver) : BattleActionExecutorRecoverBase
{
    protected override int Calculate(
        IBattleFinalParameter ownerParameter, IBattleFinalParameter targetParameter, BattleCharacterSkillData.EffectParams effect) =>
        resolver.Resolve(master, effect.EffectValue, targetParameter);
}
