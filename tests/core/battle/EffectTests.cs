using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using static Tests.Battle.StateTests;
using static Tests.Master.MasterRows;

namespace Tests.Battle;

public class EffectTests
{
    const uint Buff = 50;

    static IEnumerable<object> Buffs(params (BattleParameterType Type, uint Calc, int Order, float Multiplier)[] buffs)
    {
        for (var i = 0u; i < buffs.Length; i++)
        {
            var id = Buff + i;
            yield return Row<BattleStateMaster>(new { Id = id, __ViewId__ = 1u });
            yield return Row<BattleStateEffectMaster>(new { Id = id, Index = 1, StateEffectType = 1, TargetId = id, ValueMultiplier = 1 });
            yield return Row<BattleBuffMaster>(new { Id = id, TargetType = buffs[i].Type, CalcOrder = buffs[i].Order, ValueCalcType = buffs[i].Calc, DuplicateCalcType = 1, MinValue = -1000, MaxValue = 1000, ValueMultiplier = buffs[i].Multiplier });
        }
    }

    /// <summary>Level 5 and 100 attack without defence make 102; 1 to 10 come on top, a critical hit does half as much again.</summary>
    [Theory]
    [InlineData(102, null)]
    [InlineData(204, BattleSpecialStateType.ReplaceAttribute, (uint)BattleAttribute.Green)]
    [InlineData(51, BattleSpecialStateType.ReplaceAttribute, (uint)BattleAttribute.Blue)]
    [InlineData(122.4f, BattleSpecialStateType.Freeze)]
    [InlineData(153, BattleSpecialStateType.FixDamageFrom, 1, 50)]
    public void DamageFollowsItsFormula(float expected, BattleSpecialStateType? stateOfTarget, uint stateTarget = 0, int stateValue = 0)
    {
        using var battle = new QuietBattle(stateOfTarget is { } type ? State(1, type, solid: stateValue, targets: stateTarget) : []);
        var (king, enemy) = (battle.Kings[0], battle.Enemies[0]);
        if (stateOfTarget != null) battle.Grant(1, enemy);

        for (var i = 0; i < 50; i++)
        {
            enemy.Status.SetHp(1000);
            var damage = Assert.IsType<BattleDamageData>(Apply(1, king, enemy));
            var value = damage.IsCritical ? expected * 1.5f : expected;
            Assert.InRange(damage.Value, (int)value + 1, (int)value + 10);
            Assert.Equal((1000 - damage.Value, JudgeType.Hit), (enemy.Status.Hp, damage.Judge));
        }
        Assert.Empty(battle.Errors);
    }

    [Fact]
    public void NotEveryBlowCostsHp()
    {
        using var battle = new QuietBattle([.. State(1, BattleSpecialStateType.InvalidateDamage), Row<BattleActionEffectMaster>(new { Id = 90000200, __ExecuteEffectId__ = 1, EffectValueId = 1 })]);
        var (king, enemy) = (battle.Kings[0], battle.Enemies[0]);
        Assert.Equal((JudgeType.TensionDamaged, 1), (Judge(1, enemy, king), king.Status.Tension.Value.Value)); // a King loses heart instead
        battle.Grant(1, enemy);
        battle.Grant(1, king);
        Assert.Equal((JudgeType.Invalidate, JudgeType.Invalidate, JudgeType.Miss), (Judge(1, king, enemy), Judge(1, enemy, king), Judge(90000200, king, enemy)));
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

        var result = battle.Provider.ActionCalculator.CreateActionResult(king, new SkillTests.Skill(new SkillTests.Step(TargetNum: 99, ActionCount: 2)), 1, null)!;
        battle.Grant(Buff, king, value: 900);
        var (first, second) = (result.ActionResults[0].ResultList[0].DataList[0], result.ActionResults[0].ResultList[0].DataList[1]);
        Assert.InRange(Assert.IsType<BattleDamageData>(Assert.Single(first.GetResults())).Value, 103, 163); // the strength came too late
        Assert.Same(first.GetResults(), first.GetResults());
        Assert.Equal(1, enemy.EvaluatingCounter);
        enemy.Status.SetHp(1);
        second.GetResults();
        Apply(1, king, enemy);
        Assert.Equal([$"{king.BattleCharaId} kills {enemy.BattleCharaId}", "0 HP", "0 HP"], heard[1..]);
        Assert.Equal(((BattleDamageData)first.GetResults()[0]).Value + ((BattleDamageData)second.GetResults()[0]).Value, result.Context!.TotalDamage);
    }

    /// <summary>What effects other than blows do to an enemy with 400 of 1000 HP.</summary>
    [Theory]
    [InlineData(BattleExecuteEffectType.SolidValueHpAdd, 50, 450)]
    [InlineData(BattleExecuteEffectType.SolidValueHpSub, 50, 350)]
    [InlineData(BattleExecuteEffectType.SolidValueHpSet, 50, 50)]
    [InlineData(BattleExecuteEffectType.MaxHpCoefHpAdd, 50, 900)]
    [InlineData(BattleExecuteEffectType.MaxHpCoefHpSub, 10, 300)]
    [InlineData(BattleExecuteEffectType.MaxHpCoefHpSet, 70, 700)]
    public void HpCanBeSetAndMoved(BattleExecuteEffectType type, int value, int hp)
    {
        using var battle = new QuietBattle(
        [
            Row<BattleExecuteEffectMaster>(new { Id = 10, EffectType = type, TargetIds = new uint[] { 100 } }),
            Row<BattleActionEffectMaster>(new { Id = 90000200, HitRateValueId = 1, __ExecuteEffectId__ = 10, EffectValueId = 10 }),
            Row<BattleActionValuesMaster>(new { TableId = 10, Values = new[] { value } }),
        ]);
        var enemy = battle.Enemies[0];
        enemy.Status.SetHp(400);
        Apply(90000200, battle.Enemies[1], enemy);
        Assert.Equal(hp, enemy.Status.Hp);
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
        doubled.End();
        Assert.Equal(150u, parameter.PhysicAttack);
        battle.Grant(Buff + 1, king, value: -500);
        Assert.Equal(0u, parameter.PhysicAttack);

        var coefficient = battle.Grant(Buff + 2, king, value: 499);
        Assert.Equal(149, parameter.GiveDamageCoef);
        coefficient.End();
        battle.Grant(Buff + 2, king, value: -495);
        Assert.Equal(51, parameter.GiveDamageCoef);
    }

    static BattleActionResultDataBase? Apply(uint effectId, BattleCharacterModelBase from, BattleCharacterModelBase to)
    {
        var context = new BattleSkillContext(from, BattleActionType.NormalAttack, 1, null);
        var effects = BattleCharacterSkillData.CreateActionEffects(context, (int)effectId)!;
        return BattleActionResultCalculator.PreparateAction(context, effects, to)!.GetResults().SingleOrDefault();
    }
}
