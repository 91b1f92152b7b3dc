/*
 * Resolves one attack on one target. Execute fixes the order: hit draw, states used up by being
 * attacked, judgement, HP loss, log, kill, events. The subclasses supply CalculateDamage: the
 * default one weighs attack, defence, attribute and critical, the solid one takes a resolved
 * amount. A miss, an invalidated hit and a hit on a King skip it but still reach the log and the
 * events, with 0 damage.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>What every attack goes through. The order of the draws and of the float operations is part of the rules.</summary>
abstract class BattleActionExecutorDamageBase : IBattleActionExecutor
{
    protected readonly record struct DamageParameter(BattleCharacterModelBase Owner, IBattleFinalParameter OwnerParameter, BattleCharacterModelBase Target,
        int EffectValue, BattleCalcType CalcType, BattleAttribute Attribute);

    protected readonly record struct DamageResult(int Damage, BattleAttribute Attribute, BattleAttributeRelation Relation, bool IsCritical);

    protected abstract DamageResult CalculateDamage(in DamageParameter parameter);

    public BattleActionResultDataBase? Execute(in IBattleActionExecutor.ExecuteArgs args)
    {
        var (owner, target, effect) = (args.Owner, args.Target, args.Effect);
        var status = target.Status;
        // Drawn even at a rate of 1, so the rate doesn't change the number of draws.
        var isHit = effect.HitRate >= Dice.Next(0f, 1f);
        // Read before the damage, so that hitting a dead target again is no second kill.
        var wasDead = status.IsDead;
        var judge = JudgeType.Miss;
        var result = default(DamageResult);

        if (isHit)
        {
            // Comes before InvalidateDamage is read, so an attack uses up these states even when
            // its damage is then voided.
            if (effect.CalcType == BattleCalcType.Magical) status.TriggeredConsume(BattleStateConsumeTriggerType.EndangerByMagicalDamage, 1);
            if (effect.CalcType == BattleCalcType.Physical) status.TriggeredConsume(BattleStateConsumeTriggerType.EndangerByPhysicalDamage, 1);

            if (status.InvalidateDamage.Value) judge = JudgeType.Invalidate;
            else if (target is BattleKingModel) judge = JudgeType.TensionDamaged;
            else
            {
                judge = JudgeType.Hit;
                result = CalculateDamage(new(owner, args.OwnerParameter, target, effect.EffectValue, effect.CalcType, effect.Attribute));
                status.Damaged(result.Damage);
                Count(BattleCountingCalculator.DamageValue, owner, target, result.Damage);
            }
        }

        Internal.Logger?.Add(new BattleLog.Damage
        {
            SourceContextId = args.Context.ContextId, TargetCharaId = target.BattleCharaId, EffectValue = effect.EffectValue, CalcType = effect.CalcType,
            Attribute = result.Attribute, AttrRel = result.Relation, IsCritical = result.IsCritical, DamageValue = result.Damage, RestHp = status.Hp,
        });
        if (!wasDead && status.IsDead)
        {
            owner.OnKill(target);
            Internal.EventManager.Kill.Observer?.OnNext((owner, target));
            Count(BattleCountingCalculator.DefeatNum, owner, target, 1);
        }

        var data = new BattleDamageData(args.Context, judge, result.Damage, status.Hp, effect.ActionType, effect.CalcType,
            result.Attribute, result.Relation, result.IsCritical);
        Internal.EventManager.Damage.Observer?.OnNext((owner, target, data));
        owner.OnHitDamage(data);
        target.OnTookDamage(data);
        return data;
    }

    static void Count(BattleCountingCalculator.CounterHolder holder, BattleCharacterModelBase owner, BattleCharacterModelBase target, int value)
    {
        // Ready may give null, and then nothing is counted; otherwise the counter is disposed
        // after Count, on leaving the method.
        using var counter = holder.Ready(owner);
        counter?.Count(target, value);
    }
}

sealed class BattleActionExecutorDamageDefault : BattleActionExecutorDamageBase
{
    protected override DamageResult CalculateDamage(in DamageParameter parameter)
    {
        var (owner, own, target, effectValue, calcType, attribute) = parameter;
        // Returns before the critical and addend draws; the judgement stays Hit, with 0 damage.
        if (calcType == BattleCalcType.None) return default;

        var its = target.Status.FinalParameter;
        // A percentage: bonus and default adding up to 15 make draws below 15 critical.
        var isCritical = Dice.Next(0f, 100f) < (float)((long)own.CriticalRateBonus + BattleConstants.DefaultCriticalRate);
        // Drawn here to keep its place after the critical draw, though it is added last.
        var addend = Dice.Next(1f, 10f);
        var relation = target.GetAttributeRelation(attribute);

        // The mean of defence and resistance, then two percentages: 200 and 100 give 150, and
        // coefficients of 80 and 100 leave 120.
        var defense = (BattleParameterHelper.GetDefenseValue(its, calcType) + BattleParameterHelper.GetResistAttributeValue(its, attribute)) * 0.5f;
        defense = defense * BattleParameterHelper.GetDefCoef(its, calcType) / 100;
        defense = defense * BattleParameterHelper.GetDefCoef(its, attribute) / 100;
        defense = BattleCalculator.WithCoef(defense, (int)own.TargetDefCoef);
        defense = BattleCalculator.WithRate(defense, owner.Status.FixTargetDefense.CalcMultipliedValue(target));

        // Twice the level over five: level 50 gives 20.
        var damage = ((float)own.Level + own.Level) / 5;
        // The effect value is a percentage: 20 + 500 attack - 120 defence = 400, and 150 makes it
        // 600. Defence above attack turns this negative until the final floor of 1.
        damage = (damage + (int)BattleParameterHelper.GetAttackValue(own, calcType) - defense) * effectValue / 100;
        if (isCritical) damage *= ((float)(own.CriticalDamageBonus + (int)BattleConstants.DefaultCriticalDamage) + 100) / 100;
        damage *= relation switch
        {
            BattleAttributeRelation.Weak => BattleConstants.WeakDamageRate,
            BattleAttributeRelation.Resist => BattleConstants.ResistDamageRate,
            _ => BattleConstants.DefaultDamageRate,
        };
        damage = damage + own.GiveDamageOffset + its.ReceiveDamageOffset;
        damage = BattleCalculator.WithCoef(damage, own.GiveDamageCoef);
        damage = BattleCalculator.WithCoef(damage, its.ReceiveDamageCoef);
        if (target.Status.Freeze.Value) damage *= BattleConstants.FreezingDamageBonus;
        damage = BattleCalculator.WithRate(damage, owner.Status.FixDamageTo.CalcMultipliedValue(target));
        damage = BattleCalculator.WithRate(damage, target.Status.FixDamageFrom.CalcMultipliedValue(owner));
        // The addend escapes all the rates. 600 + 3.7 is cut to 603, and -40 + 5 is raised to 1.
        return new((int)MathF.Max(damage + addend, 1), attribute, relation, isCritical);
    }
}

/// <summary>Damage that no defence lessens.</summary>
sealed class BattleActionExecutorDamageSolid(BattleExecuteEffectMaster master, SolidValueResolver resolver) : BattleActionExecutorDamageBase
{
    /// <summary>
    /// Makes no draws of its own; attribute, relation and critical stay at their defaults, and the
    /// floor of 1 doesn't apply.
    /// </summary>
    protected override DamageResult CalculateDamage(in DamageParameter parameter) =>
        new(resolver.Resolve(master, parameter.EffectValue, parameter.Target.Status.FinalParameter), default, default, default);
}
