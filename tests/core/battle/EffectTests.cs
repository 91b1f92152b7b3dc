/*
 * Checks what single effects do to a character: blows, healing, states, buffs, and changes of HP,
 * gauge and tension. Most tests put master rows into a QuietBattle, grant states to one side, and
 * send one effect through Apply, which prepares and evaluates it without a whole action. Hit does
 * the same for blows but draws the dice beforehand, so the expected damage can be computed
 * exactly. The rows must carry matching ids, since states, their effects and the buffs behind them
 * are found through those.
 */
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using static Tests.Battle.StateTests;
using static Tests.Master.MasterRows;

namespace Tests.Battle;

public class EffectTests
{
    /// <summary>
    /// The id of the first buff made by Buffs; the following ones count up from here, so Buff + 1
    /// is the second in the list.
    /// </summary>
    const uint Buff = 50;

    /// <summary>
    /// Makes three rows for each buff, tied together by one id: the state that is granted, its
    /// effect, and the buff this effect points to. In the tests below a Calc of 1 adds the value
    /// and 2 adds it as a percentage; a lower Order is applied first.
    /// </summary>
    static IEnumerable<object> Buffs(params (BattleParameterType Type, uint Calc, int Order, float Multiplier)[] buffs)
    {
        for (var i = 0u; i < buffs.Length; i++)
        {
            var id = Buff + i;
            yield return Row<BattleStateMaster>(new { Id = id, __ViewId__ = 1u });
            yield return Row<BattleStateEffectMaster>(new { Id = id, Index = 1, StateEffectType = 1, TargetId = id, ValueMultiplier = 1 });
            yield return Row<BattleBuffMaster>(new
            {
                Id = id, TargetType = buffs[i].Type, CalcOrder = buffs[i].Order, ValueCalcType = buffs[i].Calc,
                DuplicateCalcType = 1, MinValue = -1000, MaxValue = 1000, ValueMultiplier = buffs[i].Multiplier,
            });
        }
    }

    /// <summary>Level 5 and 100 attack without defence make 102; a draw from 1 to 10 comes on top, a critical hit does half as much again.</summary>
    [Theory]
    [InlineData(102, null)]
    [InlineData(204, BattleSpecialStateType.ReplaceAttribute, (uint)BattleAttribute.Green)]
    [InlineData(51, BattleSpecialStateType.ReplaceAttribute, (uint)BattleAttribute.Blue)]
    [InlineData(122.4f, BattleSpecialStateType.Freeze)]
    [InlineData(153, BattleSpecialStateType.FixDamageFrom, 1, 50)]
    public void DamageFollowsItsFormula(float expected, BattleSpecialStateType? stateOfTarget, uint stateTarget = 0, int stateValue = 0)
    {
        // The state, if there is one, lies on the target. Measured against 102, the replaced
        // attribute doubles or halves the damage, Freeze gives 1.2 times as much, and the fixed
        // value of 50 gives half as much again.
        using var battle = new QuietBattle(stateOfTarget is { } type ? State(1, type, solid: stateValue, targets: stateTarget) : []);
        var (king, enemy) = (battle.Kings[0], battle.Enemies[0]);
        if (stateOfTarget != null) battle.Grant(1, enemy);

        // Many seeds are tried, so that ordinary and critical hits can both come up. HP is
        // refilled each round, as the loss is compared with the damage and the enemy must outlive
        // the series.
        for (var i = 0; i < 50; i++)
        {
            enemy.Status.SetHp(1000);
            var damage = Hit(i, king, enemy, out var addend);
            // The critical factor works before the draw is added, and the fraction is cut off
            // last: 102 × 1.5 + 3.7 = 156.7 gives 156.
            Assert.Equal((int)((damage.IsCritical ? expected * 1.5f : expected) + addend), damage.Value);
            Assert.Equal((1000 - damage.Value, JudgeType.Hit), (enemy.Status.Hp, damage.Judge));
        }
        Assert.Empty(battle.Errors);
    }

    /// <summary>The draws of a hit: whether it hits, whether it is critical, and what comes on top.</summary>
    static BattleDamageData Hit(int seed, BattleCharacterModelBase from, BattleCharacterModelBase to, out float addend)
    {
        // The order and the ranges of these draws have to match those of the calculation. A draw
        // added or moved there shifts the addend here.
        Dice.Seed(seed);
        (_, _, addend) = (Dice.Next(0f, 1f), Dice.Next(0f, 100f), Dice.Next(1f, 10f));
        // Seeding again takes the dice back to the start, so the blow meets the very numbers just
        // drawn.
        Dice.Seed(seed);
        return Assert.IsType<BattleDamageData>(Apply(1, from, to));
    }

    /// <summary>Half of the defence against this kind of attack counts, and only the target's own coefficient for what it receives.</summary>
    [Theory]
    [InlineData(BattleCalcType.Physical, 0, 82)] // 2 + 100 − 40 / 2
    [InlineData(BattleCalcType.Magical, 0, 31)] // 2 + 59 − 60 / 2
    [InlineData(BattleCalcType.Physical, 50, 123)]
    public void EveryAttackMeetsItsOwnDefence(BattleCalcType type, int receivedMore, float expected)
    {
        using var battle = new QuietBattle(
            [.. Buffs((BattleParameterType.ReceiveDamageCoef, 1, 1, 1)), Row<KingMaster>(new { Id = 9 }),
                Row<CardMaster>(new { Id = 9, __KingId__ = 9, CalcType = type, Attribute = BattleAttribute.Red })],
            data =>
            {
                // This King's card decides the kind of attack. His two attack values and the
                // enemy's two defences all differ, so a mixed-up pair would show in the result.
                var king = QuietBattle.King(9);
                king.King!.BattleParameter.MagicAttack = 59;
                data.PlayerUnit.Characters![0] = king;
                (data.Waves[0].Enemies[0].BattleParameter.PhysicDefense, data.Waves[0].Enemies[0].BattleParameter.MagicDefense) = (40, 60);
            });
        var (king, enemy) = (battle.Kings[0], battle.Enemies[0]);
        // The attacker's own coefficient for damage received must not count in his blow. On the
        // enemy a value of 50 turns 82 into 123.
        battle.Grant(Buff, king, value: 70);
        if (receivedMore != 0) battle.Grant(Buff, enemy, value: receivedMore);
        // Seeds are tried until a hit is not critical, which leaves the plain formula and the draw
        // to compare.
        var seed = 0;
        BattleDamageData damage;
        float addend;
        while ((damage = Hit(seed, king, enemy, out addend)).IsCritical) seed++;
        Assert.Equal((int)(expected + addend), damage.Value);
    }

    [Fact]
    public void HealingFollowsTheHpOfTheHealer()
    {
        using var battle = new QuietBattle([.. Buffs((BattleParameterType.GiveRecoverHpOffset, 1, 1, 1), (BattleParameterType.ReceiveRecoverHpOffset, 1, 1, 1),
                (BattleParameterType.GiveRecoverHpCoef, 1, 1, 1)),
            Row<BattleExecuteEffectMaster>(new { Id = 10, EffectType = BattleExecuteEffectType.Recover }),
            Row<BattleActionEffectMaster>(new { Id = 90000200, HitRateValueId = 1, __ExecuteEffectId__ = 10, EffectValueId = 1 })]);
        var (king, enemy) = (battle.Kings[0], battle.Enemies[0]);
        enemy.Status.SetHp(400);
        // The two offsets and the coefficient are split between healer and target, so each has to
        // be read from the right side.
        battle.Grant(Buff, king, value: 20);
        battle.Grant(Buff + 1, enemy, value: 40);
        battle.Grant(Buff + 2, king, value: 50);
        Apply(90000200, king, enemy); // (100 + 20 + 40) × 1.5: of a King's 100 HP, not of an enemy's 1000
        // 400 + 240 is 640, and the draw from 1 to below 10 adds 1 to 9 once the fraction is cut.
        Assert.InRange(enemy.Status.Hp, 641, 649);
    }

    [Fact]
    public void TensionChangesAttackAndSpeedAtOnce()
    {
        using var battle = new QuietBattle();
        var king = battle.Kings[0];
        // The object is fetched once and read again after the change, so it has to show new values
        // without being asked for anew.
        var parameter = king.Status.FinalParameter;
        Assert.Equal((100u, 100u), (parameter.PhysicAttack, parameter.Speed));
        king.Status.Tension.TensionAdd(2);
        Assert.Equal((120u, 110u), (parameter.PhysicAttack, parameter.Speed));
    }

    [Fact]
    public void AStateCanBeMadeToLastLonger()
    {
        // The freezing state leads through definition 5 to classification 7, which the lengthening
        // state names as its target. Without that link the freeze would last its own 1000 ms.
        using var battle = new QuietBattle(
            [.. State(1, BattleSpecialStateType.Freeze, new { Id = 1, __ViewId__ = 1, __DefinitionId__ = 5 }),
            .. State(2, BattleSpecialStateType.FixTakeStateDurationMs, solid: 2000, targets: 7),
            Row<BattleStateDefinitionMaster>(new { DefineId = 5, ClassificationIds = new uint[] { 7 } }),
            Row<BattleActionValuesMaster>(new { TableId = 10, Values = new[] { 1000 } }),
            Row<BattleActionEffectMaster>(new { Id = 90000200, HitRateValueId = 1, EffectValueId = 1, DurationValueId = 10, __StateId__ = 1 })]);
        var enemy = battle.Enemies[0];
        // The lengthening state has to lie on the enemy before the freeze arrives, since the
        // duration is settled as a state is taken.
        battle.Grant(2, enemy);
        Apply(90000200, battle.Kings[0], enemy);
        battle.Pass(2.9f);
        Assert.True(enemy.Status.Freeze.Value); // a second, and two more
        battle.Pass(0.2f);
        Assert.False(enemy.Status.Freeze.Value);
    }

    [Fact]
    public void NotEveryBlowCostsHp()
    {
        // This effect names no hit rate and therefore always misses, while effect 1 hits.
        using var battle = new QuietBattle([.. State(1, BattleSpecialStateType.InvalidateDamage),
            Row<BattleActionEffectMaster>(new { Id = 90000200, __ExecuteEffectId__ = 1, EffectValueId = 1 })]);
        var (king, enemy) = (battle.Kings[0], battle.Enemies[0]);
        Assert.Equal((JudgeType.TensionDamaged, 1), (Judge(1, enemy, king), king.Status.Tension.Value.Value)); // a King loses heart instead
        battle.Grant(1, enemy);
        battle.Grant(1, king);
        // Invalidation protects a King's tension just as it protects an enemy's HP. A blow that
        // misses is judged a miss even if the target would have invalidated it.
        Assert.Equal((JudgeType.Invalidate, JudgeType.Invalidate, JudgeType.Miss),
            (Judge(1, king, enemy), Judge(1, enemy, king), Judge(90000200, king, enemy)));
        Assert.Equal((100, 1000), (king.Status.Hp, enemy.Status.Hp));

        JudgeType Judge(uint effect, BattleCharacterModelBase from, BattleCharacterModelBase to) => ((BattleDamageData)Apply(effect, from, to)!).Judge;
    }

    [Fact]
    public void TheUserActsAsHeWasAndTheLastBlowKills()
    {
        using var battle = new QuietBattle(Buffs((BattleParameterType.PhysicAttack, 1, 1, 1)));
        var (king, enemy) = (battle.Kings[0], battle.Enemies[0]);
        List<string> heard = [];
        battle.Provider.EventManager.Kill.Subscribe(e => heard.Add($"{e.Attacker.BattleCharaId} kills {e.Defeated.BattleCharaId}"));
        battle.Provider.EventManager.Damage.Subscribe(e => heard.Add($"{e.Data.ResultHp} HP"));

        var result = battle.Provider.ActionCalculator
            .CreateActionResult(king, new SkillTests.Skill(new SkillTests.Step(TargetNum: 99, ActionCount: 2)), 1, null)!;
        // The action was created before this strength was granted. The damage is worked out later,
        // in GetResults, but with the attacker's values from the time of creation.
        battle.Grant(Buff, king, value: 900);
        var (first, second) = (result.ActionResults[0].ResultList[0].DataList[0], result.ActionResults[0].ResultList[0].DataList[1]);
        Assert.InRange(Assert.IsType<BattleDamageData>(Assert.Single(first.GetResults())).Value, 103, 163); // the strength came too late
        // The first call carries out the blow and keeps its result. Without that, every further
        // look at it would strike again.
        Assert.Same(first.GetResults(), first.GetResults());
        Assert.Equal(1, enemy.EvaluatingCounter);
        // One HP is left for the second blow, which kills. The extra blow after it still reports 0
        // HP but must not count as another kill.
        enemy.Status.SetHp(1);
        second.GetResults();
        Apply(1, king, enemy);
        // The kill is heard before the damage that caused it. The first entry is the opening blow,
        // whose HP depends on the dice.
        Assert.Equal([$"{king.BattleCharaId} kills {enemy.BattleCharaId}", "0 HP", "0 HP"], heard[1..]);
        Assert.Equal(107, king.Status.SkillGauge.Value); // 100 from the start
        // The total belongs to the context of this action. The blow from Apply has a context of
        // its own and is not included.
        Assert.Equal(((BattleDamageData)first.GetResults()[0]).Value + ((BattleDamageData)second.GetResults()[0]).Value, result.Context!.TotalDamage);
    }

    /// <summary>What effects other than blows do to an enemy with 400 of 1000 HP, a gauge of 80 and a tension of 2.</summary>
    [Theory]
    [InlineData(BattleExecuteEffectType.SolidValueHpAdd, 50, 450)]
    [InlineData(BattleExecuteEffectType.SolidValueHpSub, 50, 350)]
    [InlineData(BattleExecuteEffectType.SolidValueHpSet, 50, 50)]
    [InlineData(BattleExecuteEffectType.MaxHpCoefHpAdd, 50, 900)]
    [InlineData(BattleExecuteEffectType.MaxHpCoefHpSub, 10, 300)]
    [InlineData(BattleExecuteEffectType.MaxHpCoefHpSet, 70, 700)]
    [InlineData(BattleExecuteEffectType.ActiveSkillGaugeAdd, 30, 400, 110)]
    [InlineData(BattleExecuteEffectType.ActiveSkillGaugeSub, 30, 400, 50)]
    [InlineData(BattleExecuteEffectType.ActiveSkillGaugeSet, 30, 400, 30)]
    [InlineData(BattleExecuteEffectType.TensionAdd, 1, 400, 80, 3)]
    [InlineData(BattleExecuteEffectType.TensionSub, 1, 400, 80, 1)]
    [InlineData(BattleExecuteEffectType.TensionSet, 3, 400, 80, 3)]
    public void HpGaugeAndTensionCanBeSetAndMoved(BattleExecuteEffectType type, int value, int hp, float gauge = 80, int tension = 2)
    {
        // The effect takes its amount from value table 10. The solid kinds use it as HP, the
        // MaxHpCoef kinds as a percentage of the maximum: 50 of 1000 HP adds 500 to 400, which
        // makes 900.
        using var battle = new QuietBattle(
        [
            Row<BattleExecuteEffectMaster>(new { Id = 10, EffectType = type, TargetIds = new uint[] { 100 } }),
            Row<BattleActionEffectMaster>(new { Id = 90000200, HitRateValueId = 1, __ExecuteEffectId__ = 10, EffectValueId = 10 }),
            Row<BattleActionValuesMaster>(new { TableId = 10, Values = new[] { value } }),
        ]);
        var enemy = battle.Enemies[0];
        enemy.Status.SetHp(400);
        enemy.Status.SkillGauge.SetValue(80);
        // Tension that is not enabled ignores changes, so the three tension rows would stay at 2
        // without this.
        enemy.Status.Tension.IsEnable = true;
        Apply(90000200, battle.Enemies[1], enemy);
        Assert.Equal((hp, gauge, tension), (enemy.Status.Hp, enemy.Status.SkillGauge.Value, enemy.Status.Tension.Value.Value));
    }

    [Fact]
    public void BuffsApplyInTheirOrderAndRoundTowardsTheDefault()
    {
        using var battle = new QuietBattle(Buffs(
            (BattleParameterType.PhysicAttack, 2, 2, 1), (BattleParameterType.PhysicAttack, 1, 1, 1), (BattleParameterType.GiveDamageCoef, 1, 1, 0.1f)));
        var king = battle.Kings[0];
        var parameter = king.Status.FinalParameter;
        Assert.Equal((100u, 100, 0), (parameter.PhysicAttack, parameter.GiveDamageCoef, parameter.CriticalRateBonus));

        var doubled = battle.Grant(Buff, king, value: 100);
        battle.Grant(Buff + 1, king, value: 30);
        battle.Grant(Buff + 1, king, value: 20);
        Assert.Equal(300u, parameter.PhysicAttack); // (100 + 50) × 2, whichever came first
        // Ending a state takes its share out again, and the parameter is worked out afresh from
        // what remains: 100 + 50.
        doubled.End();
        Assert.Equal(150u, parameter.PhysicAttack);
        // 150 − 500 would be negative. The parameter is unsigned and has to stop at 0 instead of
        // wrapping round to a huge attack.
        battle.Grant(Buff + 1, king, value: -500);
        Assert.Equal(0u, parameter.PhysicAttack);

        // With the multiplier of 0.1 this adds 49.9 to the default of 100, and 149.9 becomes 149.
        // Below, 100 − 49.5 = 50.5 becomes 51. Both move towards 100, so simple truncation would
        // fail the second.
        var coefficient = battle.Grant(Buff + 2, king, value: 499);
        Assert.Equal(149, parameter.GiveDamageCoef);
        coefficient.End();
        battle.Grant(Buff + 2, king, value: -495);
        Assert.Equal(51, parameter.GiveDamageCoef);
    }

    /// <summary>
    /// Sends one effect from one character to another, in a fresh context for a normal attack.
    /// GetResults is what carries it out. The answer is null if there was no result, and more than
    /// one makes it throw.
    /// </summary>
    static BattleActionResultDataBase? Apply(uint effectId, BattleCharacterModelBase from, BattleCharacterModelBase to)
    {
        var context = new BattleSkillContext(from, BattleActionType.NormalAttack, 1, null);
        var effects = BattleCharacterSkillData.CreateActionEffects(context, (int)effectId)!;
        return BattleActionResultCalculator.PreparateAction(context, effects, to)!.GetResults().SingleOrDefault();
    }
}
