/*
 * Checks when a King's chaos skill trigger fills, acts, rests and tries again, and what changes
 * its count. Trigger and Condition make the master rows for a QuietBattle, which the tests move by
 * hand: Hit publishes damage events and Pass lets time go by. Counts runs its steps in order and
 * reads the trigger's first counter after each, so the expected lists are running totals, not
 * gains. The last test leaves triggers aside and follows a conditional state that comes and goes
 * with an enemy's HP.
 */
using Kelm.Scene.Battle.Model;
using static Tests.Battle.StateTests;
using static Tests.Master.MasterRows;

namespace Tests.Battle;

public class TriggerTests
{
    /// <summary>A trigger of King 1.</summary>
    static IEnumerable<object> Trigger(object condition, int activateCount = 0, float coolTime = 0, BattleActionType type = BattleActionType.ChaosSkill)
    {
        yield return Row<TriggerSkillMaster>(new { SkillId = 1, ActionType = type, ActivateCount = activateCount, CoolTimeSec = coolTime });
        yield return condition;
        yield return Row<KingTriggerSkillRefMaster>(new { KingId = 1, TriggerSkillType = TriggerSkillType.ChaosSkill, __SkillId__ = 1 });
    }

    /// <summary>
    /// Each test sets the needed count in one of two places, activateCount in Trigger or own here,
    /// and leaves the other at 0.
    /// </summary>
    static object Condition(TriggerSkillCountType type, uint[]? ids = null, uint own = 0, uint probability = 100,
        TriggerSkillAdditionalCondition also = 0, uint value = 0) =>
        new TriggerSkillConditionMaster(1, 1, type, ids ?? [], 1, own, 0, 0, also, value, probability);

    /// <summary>How full the trigger is after each step.</summary>
    static uint[] Counts(QuietBattle battle, params IEnumerable<Action> steps)
    {
        var counter = battle.Kings[0].GetTriggerModel(TriggerSkillType.ChaosSkill)!.CounterList[0];
        // The spread runs the lazy Select to its end, so each step is done and read before the
        // next one starts.
        return [.. steps.Select(step =>
        {
            step();
            return counter.ViewValue.Value;
        })];
    }

    /// <summary>
    /// Sends the event straight to the observer as if King 1 had struck. No action is played for
    /// it, which is why battle.Played can later hold the chaos skill alone.
    /// </summary>
    static void Hit(QuietBattle battle, BattleCharacterModelBase target, BattleAttributeRelation relation = BattleAttributeRelation.None) =>
        battle.Provider.EventManager.Damage.Observer!.OnNext((battle.Kings[0], target,
            new(null, JudgeType.Hit, 1, 1, BattleActionType.NormalAttack, BattleCalcType.Physical, BattleAttribute.Red, relation, isCritical: false)));

    [Fact]
    public void AFullTriggerActsAndThenRests()
    {
        using var battle = new QuietBattle(Trigger(Condition(TriggerSkillCountType.Damage), activateCount: 3, coolTime: 10));
        var (king, enemy) = (battle.Kings[0], battle.Enemies[0]);
        Assert.Equal([1u, 2, 3], Counts(battle, [.. Enumerable.Repeat(() => Hit(battle, enemy), 3)]));
        battle.Pass(20);
        king.StartNextAction();
        Assert.Equal([(king, BattleActionType.ChaosSkill)], battle.Played);

        // The trigger fills again while it rests. After 9 of the 10 seconds the King still has
        // nothing to do, which is order int.MaxValue; the tenth second makes the order negative.
        for (var i = 0; i < 3; i++) Hit(battle, enemy);
        battle.Pass(9);
        Assert.Equal(int.MaxValue, king.GetNextActionOrder());
        battle.Pass(1);
        Assert.True(king.GetNextActionOrder() < 0);
        Assert.Empty(battle.Errors);
    }

    [Fact]
    public void ATriggerThatCouldNotActTriesAgainSoon()
    {
        using var battle = new QuietBattle([.. Trigger(Condition(TriggerSkillCountType.Damage), activateCount: 1),
            Row<TriggerSkillActionMaster>(new { SkillId = 1, Index = 1, TargetFilterId = 1 })]); // does nothing to anybody
        var king = battle.Kings[0];
        Hit(battle, battle.Enemies[0]);
        king.StartNextAction();
        Assert.Equal("Trigger Invoke Failed. [Trigger:1:]", Assert.Single(battle.Errors));

        // The cool time is 0 here, so this wait comes from the failure itself: it is not over
        // after 0.25 seconds but is after 0.5. No new hit is needed, so the failed try did not
        // cost the count.
        battle.Pass(0.25f);
        Assert.Equal(int.MaxValue, king.GetNextActionOrder());
        battle.Pass(0.25f);
        Assert.True(king.GetNextActionOrder() < 0);
    }

    [Fact]
    public void TargetsInARowAndNewTargetsCount()
    {
        // Another target starts the count again at 1, not 0, because the hit on it is already the
        // first of a new row.
        using (var battle = new QuietBattle(Trigger(Condition(TriggerSkillCountType.AttackToSameTarget, own: 4))))
        {
            var (a, b) = (battle.Enemies[0], battle.Enemies[1]);
            Assert.Equal([1u, 2, 1, 2, 3], Counts(battle, [.. new[] { a, a, b, b, b }.Select<BattleEnemyModel, Action>(target => () => Hit(battle, target))]));
        }
        // A target counts once, so the second hit on a adds nothing. Reset also forgets who was
        // hit, and a counts anew.
        using (var battle = new QuietBattle(Trigger(Condition(TriggerSkillCountType.AttackToOtherTarget, own: 4))))
        {
            var (a, b) = (battle.Enemies[0], battle.Enemies[1]);
            var reset = battle.Kings[0].GetTriggerModel(TriggerSkillType.ChaosSkill)!.Reset;
            Assert.Equal([1u, 1, 2, 0, 1], Counts(battle, () => Hit(battle, a), () => Hit(battle, a), () => Hit(battle, b), reset, () => Hit(battle, a)));
        }
    }

    [Fact]
    public void TimeCountsInIntervalsAndTheLastRepeats()
    {
        // The intervals are in milliseconds, Pass takes seconds. The clock reads 4.75, 5.25, 7,
        // 7.25, 9 and 9.25 after the steps, and the count rises at 5.25, 7.25 and 9.25; the third
        // rise uses the 2000 again.
        using var battle = new QuietBattle(Trigger(Condition(TriggerSkillCountType.TimeInterval, [5000, 2000], own: 9)));
        Assert.Equal([0u, 1, 1, 2, 2, 3],
            Counts(battle, [.. new[] { 4.75f, 0.5f, 1.75f, 0.25f, 1.75f, 0.25f }.Select<float, Action>(time => () => battle.Pass(time))]));
    }

    [Theory]
    [InlineData(TriggerSkillAdditionalCondition.OwnerHP, 50, 0, 1)]
    [InlineData(TriggerSkillAdditionalCondition.OwnerTensionGe, 3, 0, 0)]
    [InlineData(TriggerSkillAdditionalCondition.OwnerTensionLe, 2, 1, 1)]
    [InlineData(TriggerSkillAdditionalCondition.GuardianHP, 50, 0, 0)]
    public void MoreMayBeAskedOfAnEvent(TriggerSkillAdditionalCondition condition, uint value, uint unhurt, uint hurt)
    {
        using var battle = new QuietBattle(Trigger(Condition(TriggerSkillCountType.DamageWithWeak, own: 1, also: condition, value: value)));
        var king = battle.Kings[0];
        void Weak() => Hit(battle, battle.Enemies[0], BattleAttributeRelation.Weak);
        // The first hit has no weak relation, so it counts in no row, whatever the additional
        // condition says.
        Assert.Equal([0u, unhurt], Counts(battle, () => Hit(battle, battle.Enemies[0]), Weak));
        // The counter goes on from the weak hit above, so hurt is a total. OwnerTensionLe stays at
        // 1 because own is 1 and a full counter does not grow.
        Assert.Equal([hurt], Counts(battle, () =>
        {
            king.Status.SetHp(king.Status.MaxHp / 2);
            Weak();
        }));
    }

    /// <summary>
    /// Under InvalidateTrigger the second hit is lost and the total stays 1. With 150 it is worth
    /// 2.5, cut to 2, which makes 3. The third hit comes after the state has run out and adds 1 in
    /// both rows.
    /// </summary>
    [Theory]
    [InlineData(BattleSpecialStateType.InvalidateTrigger, 0, 1, 2)]
    [InlineData(BattleSpecialStateType.FixTriggerCount, 150, 3, 4)] // one and a half more, rounded down
    public void AStateChangesWhatATriggerCounts(BattleSpecialStateType type, int value, uint meanwhile, uint afterwards)
    {
        using var battle = new QuietBattle([.. Trigger(Condition(TriggerSkillCountType.Damage, own: 9)), .. State(1, type, solid: value, targets: 1)]);
        void Hit1() => Hit(battle, battle.Enemies[0]);
        Assert.Equal([1u, meanwhile, afterwards], Counts(battle, Hit1, () =>
        {
            battle.Grant(1, battle.Kings[0], duration: 1);
            Hit1();
        }, () =>
        {
            battle.Pass(2);
            Hit1();
        }));
    }

    [Fact]
    public void AStateIsKeptWhileItsConditionIsMet()
    {
        using var battle = new QuietBattle([Row<BattleStateMaster>(new { Id = 1, __ViewId__ = 1 }),
            Row<BattleMonitoringConditionMaster>(new { Id = 1, VaueTarget = BattleMonitoringValueTarget.HpRate,
                ValueTo = 50, TargetFilterId = 1, NeedCount = 1 })]);
        var (king, enemy) = (battle.Kings[0], battle.Enemies[0]);
        // Must stay alive through the loop, since it is what adds and removes the states. Declared
        // after the battle, it is disposed before it.
        using var kept = new BattleConditionalStateModel(king, new WhileEnemiesAreHurt());
        List<int> states = [];
        foreach (var hp in new[] { 510, 509, 300, 800, 100, 0 })
        {
            enemy.Status.SetHp(hp);
            states.Add(battle.Kings.Sum(each => each.Status.GetActiveStateList().Count()));
        }
        // The 3 is a sum over the battle's Kings. At 800 the states go away again, and an enemy
        // with 0 HP does not meet the condition although 0 is below 50.
        Assert.Equal([0, 3, 3, 0, 3, 0], states); // 50.9 % is still 50
    }

    sealed class WhileEnemiesAreHurt : IBattleConditionalState
    {
        public BattleMonitoringConditionMaster Condition => BattleMonitoringConditionMaster.Get(1);
        /// <summary>
        /// Differs from filter 1 in the condition's row: the HP watched is an enemy's, while the
        /// states are counted on Kings.
        /// </summary>
        public int TargetFilterId => 2;
        public BattleStateMaster State => BattleStateMaster.Get(1);
        public int EffectValue => 0;
    }
}
