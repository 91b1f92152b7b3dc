/*
 * Checks the life of battle states: how they start, stack, run out and end, and what they do to
 * HP, parameters and attributes meanwhile. Each test loads the state rows it needs into a
 * QuietBattle, grants states through it and moves the clock by hand, so the order of grants and
 * steps decides the outcome. State builds the linked rows for a special state, while tests about
 * buffs write theirs out. Expected values rest on the battle's defaults: enemies with 1000 HP,
 * kings with 100 HP and 100 attack.
 */
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Model;
using static Tests.Master.MasterRows;

namespace Tests.Battle;

public class StateTests
{
    /// <summary>
    /// The id links the rows: the state has one effect, and effect type 2 leads to the special
    /// state of the same number. Given columns replace the whole first row, so they must repeat Id
    /// and __ViewId__.
    /// </summary>
    internal static IEnumerable<object> State(int id, BattleSpecialStateType type, object? columns = null, int solid = 0, params uint[] targets)
    {
        yield return Row<BattleStateMaster>(columns ?? new { Id = id, __ViewId__ = 1 });
        yield return Row<BattleStateEffectMaster>(new { Id = id, Index = 1, StateEffectType = 2, TargetId = id, SolidValue = solid, ValueMultiplier = 1 });
        yield return Row<BattleSpecialStateMaster>(new { Id = id, StateType = type, TargetIds = targets });
    }

    [Fact]
    public void StatesRunOutWithTheClockAndCountWhileTheyLast()
    {
        using var battle = new QuietBattle([.. State(1, BattleSpecialStateType.Freeze), .. State(2, BattleSpecialStateType.Provocation)]);
        var king = battle.Kings[0];
        List<string> heard = [];
        // Subscribed before the first grant, so that the starts are heard as well. GrantId numbers
        // the grants in order, whatever the state.
        king.Status.OnUpdateState.Subscribe(update => heard.Add($"{update.Type} {update.State.GrantId}"));

        var first = battle.Grant(1, king, duration: 2);
        battle.Grant(1, king, duration: 4);
        Assert.Equal((true, 2), (king.Status.Freeze.Value, king.Status.GetActiveStateCount(first.StateMaster)));

        battle.Pass(2);
        Assert.True(first.IsActive); // the end itself still belongs to the state
        // At 2.1 seconds the first state is over, but the second lasts until 4, so the king stays
        // frozen.
        battle.Pass(0.1f);
        Assert.Equal((false, true), (first.IsActive, king.Status.Freeze.Value));

        // Whoever is frozen can't provoke, and does so again when the ice is gone.
        battle.Grant(2, king);
        Assert.False(king.Status.Provocation.Value);
        // The release holds only inside the using. It lifts the effect without ending the state,
        // so no event for it appears in the list below.
        using (king.Status.Freeze.TempRelease()) Assert.Equal((false, true), (king.Status.Freeze.Value, king.Status.Provocation.Value));
        Assert.True(king.Status.Freeze.Value);
        // The clock now stands at 4.1, past the second freeze, while provocation was granted at
        // 2.1 for the default 10 seconds.
        battle.Pass(2);
        Assert.Equal((false, true), (king.Status.Freeze.Value, king.Status.Provocation.Value));
        Assert.Equal(["Start 1", "Start 2", "End 1", "Start 3", "End 2"], heard);
    }

    [Fact]
    public void TooManyStacksUseUpTheOldest()
    {
        using var battle = new QuietBattle(State(1, BattleSpecialStateType.AttackTargetCountAdd, new { Id = 1, __ViewId__ = 1, MaxStacks = 3 }, solid: 5));
        var king = battle.Kings[0];
        var (first, second) = (battle.Grant(1, king, count: 2), battle.Grant(1, king, count: 2));
        // Two grants of 2 make 4, one above the maximum of 3, so the older one loses 1.
        Assert.Equal((1, 2, 3), (first.RestCount, second.RestCount, king.Status.GetActiveStateCount(first.StateMaster)));
        // The value of 5 counts once for each active state, not for each stack: two states give
        // 10, though three stacks are left.
        Assert.Equal(10, king.Status.AttackTargetCountAdd.Value);

        // The oldest is used up first: its last stack goes, then one of the second's two.
        king.Status.ConsumeStateCount(first.StateMaster, 2);
        Assert.Equal((false, 1, 5), (first.IsActive, second.RestCount, king.Status.AttackTargetCountAdd.Value));
    }

    [Fact]
    public void TheSameSkillOnlyGivesAStateItsTimeBack()
    {
        using var battle = new QuietBattle(State(1, BattleSpecialStateType.Freeze,
            new { Id = 1, __ViewId__ = 1, OverlappingType = BattleStateOverlappingType.TimeOverwriteOnSameSkill }));
        var king = battle.Kings[0];
        var skill = BattleExtraSkillMaster.Get(100001);
        var first = battle.Grant(1, king, duration: 5, skill: skill);
        battle.Pass(3);
        Assert.Same(first, battle.Grant(1, king, duration: 99, count: 9, skill: skill));
        // The renewed end is the present 3 plus the first duration of 5. The new duration of 99
        // and the count of 9 are both ignored.
        Assert.Equal((8f, 1), (first.EndTime, first.RestCount));
        Assert.NotSame(first, battle.Grant(1, king, skill: new CompositeSkill(BattleActionType.ActiveSkill1)));
    }

    [Fact]
    public void ANewWaveEndsWhatIsNotToBeKept()
    {
        using var battle = new QuietBattle([.. State(1, BattleSpecialStateType.Freeze), .. State(2, BattleSpecialStateType.TyrantMode)]);
        var king = battle.Kings[0];
        // Endless time alone does not carry a state over to the next wave; only the flag does, as
        // the second state shows.
        battle.Grant(1, king, BattleConstants.TimeAsEternal);
        var kept = battle.Grant(2, king, BattleConstants.TimeAsEternal, flag: BattleStateFlag.KeepOnWaveChange);
        king.Status.OnWaveChange();
        Assert.Equal([kept], king.Status.GetActiveStateList());
        Assert.Equal((false, true), (king.Status.Freeze.Value, king.Status.TyrantMode.Value));
    }

    [Fact]
    public void AStateWithoutTimeLastsAsLongAsTheActionThatGaveIt()
    {
        using var battle = new QuietBattle(State(1, BattleSpecialStateType.InvalidateDamage));
        var (king, other) = (battle.Kings[0], battle.Kings[1]);
        var action = new TaskCompletionSource();
        // The plan stays unfinished until the test completes the source, so the king is in the
        // middle of an action while the states are granted.
        king.AddActionPlan(_ => action.Task, interrupt: false, cancelPreAction: false);
        king.StartNextAction();
        var (own, given) = (battle.Grant(1, king, duration: 0), battle.Grant(1, other, duration: 0, from: king));
        battle.Pass(1);
        // Both states come from the acting king, but only the one he bears himself lasts; the
        // other king's is gone after the first step.
        Assert.Equal((true, false), (own.IsActive, given.IsActive));

        action.SetResult();
        // Gives the loop a turn to take in the finished action without moving time, before the
        // clock goes on.
        GameLoop.Step(0);
        battle.Pass(1);
        Assert.False(own.IsActive);
    }

    [Fact]
    public void AHigherMaximumBringsItsHpAlong()
    {
        using var battle = new QuietBattle([
            Row<BattleStateMaster>(new { Id = 1, __ViewId__ = 1 }),
            Row<BattleStateEffectMaster>(new { Id = 1, Index = 1, StateEffectType = 1, TargetId = 1, SolidValue = 200 }),
            Row<BattleBuffMaster>(new
            {
                Id = 1, TargetType = BattleParameterType.MaxHp, ValueCalcType = 1, DuplicateCalcType = 1, MaxValue = 9999, ValueMultiplier = 1f,
            })]);
        var status = battle.Enemies[0].Status;
        var growth = 0;
        status.OnExceptionalHpChange.Subscribe(hp => growth += hp);
        status.SetHp(500);
        battle.Grant(1, battle.Enemies[0], duration: 1);
        // HP rises by the same 200 as the maximum, from 500 to 700. The growth is exactly 200, so
        // the earlier SetHp was not reported.
        Assert.Equal((700, 1200, 200), (status.Hp, status.MaxHp, growth));
        battle.Pass(2);
        // When the buff ends only the maximum falls, as 700 still fits under 1000. Recover then
        // returns the 300 really gained, not the 999 asked for.
        Assert.Equal((700, 1000), (status.Hp, status.MaxHp));
        Assert.Equal(300, status.Recover(999));
    }

    [Fact]
    public void AStateThatEndsWhileItStartsLeavesNoBuffBehind()
    {
        using var battle = new QuietBattle([
            .. State(1, BattleSpecialStateType.Provocation),
            Row<BattleStateMaster>(new { Id = 2, __ViewId__ = 1 }),
            Row<BattleStateEffectMaster>(new { Id = 2, Index = 1, StateEffectType = 1, TargetId = 1, SolidValue = 50 }),
            Row<BattleBuffMaster>(new
            {
                Id = 1, TargetType = BattleParameterType.PhysicAttack, ValueCalcType = 1, DuplicateCalcType = 1, MaxValue = 9999, ValueMultiplier = 1f,
            })]);
        var status = battle.Kings[0].Status;
        var overdue = battle.Grant(1, battle.Kings[0]);
        battle.Pass(1);
        overdue.TimeExtension(-1); // noticed when the next state starts

        var meanwhile = 0u;
        // Runs inside the second grant, when the overdue state ends. The buff already counts by
        // then, hence 150; the handler ends all active states, the new one among them, so the
        // attack must be back at 100 once the grant returns.
        status.OnUpdateState.Where(update => update.State == overdue).Subscribe(_ =>
        {
            meanwhile = status.FinalParameter.PhysicAttack;
            foreach (var state in status.GetActiveStateList()) state.End();
        });
        battle.Grant(2, battle.Kings[0]);
        Assert.Equal((150u, 100u), (meanwhile, status.FinalParameter.PhysicAttack));
    }

    [Fact]
    public void DeathIsHeardOnceAndWithEveryHpAfterIt()
    {
        using var battle = new QuietBattle();
        var status = battle.Enemies[0].Status;
        List<int> heard = [];
        status.OnDead.Subscribe(_ => heard.Add(status.Hp));
        status.Damaged(1);
        status.Damaged(5000);
        status.Damaged(1);
        status.Recover(10);
        // The first loss leaves 999 HP and is no death. The huge one stops at 0 and is heard, the
        // next changes nothing, and the recovery to 10 is heard again.
        Assert.Equal([0, 10], heard);
    }

    [Fact]
    public void OnlyTheStrongestWoundBleedsAndOnFullSeconds()
    {
        using var battle = new QuietBattle(State(1, BattleSpecialStateType.DotDamage));
        var (enemy, king) = (battle.Enemies[0], battle.Kings[0]);
        // Starting at a fraction tells seconds since the grant from whole seconds of the clock.
        // The steps reach 13.3, 14.2 and 15.1; counted from 12.4 that is 0, 1 and 2 full seconds,
        // whereas the clock would already have passed 13 at the first.
        battle.Pass(12.4f);
        battle.Grant(1, enemy, duration: 100, from: king);
        battle.Grant(1, enemy, duration: 100, from: battle.Enemies[1]); // no attack, no wound
        battle.Grant(1, king, duration: 100, from: enemy);
        var damage = BattleCalculator.DotDamageValue(king, enemy);
        List<int> losses = [];
        for (var i = 0; i < 3; i++)
        {
            battle.Pass(0.9f);
            losses.Add(enemy.Status.MaxHp - enemy.Status.Hp);
        }
        Assert.Equal([0, damage, damage * 2], losses);
        // The damage is credited to the king who gave the wound. He loses nothing himself, since
        // his own wound comes from an enemy without attack.
        Assert.Equal((damage * 2, king.Status.MaxHp), (king.Report.TotalHitDamageValue, king.Status.Hp));
    }

    [Fact]
    public void HoldersAddUpWhatConcernsTheOneWhoIsAskedAbout()
    {
        using var battle = new QuietBattle([
            .. State(1, BattleSpecialStateType.FixDamageTo, targets: 1), .. State(2, BattleSpecialStateType.FixDamageTo, targets: 2),
            .. State(3, BattleSpecialStateType.FixTensionDownProbability), .. State(4, BattleSpecialStateType.ReplaceAttribute, targets: 2),
            .. State(5, BattleSpecialStateType.ReplaceAttribute, targets: 4), .. State(6, BattleSpecialStateType.ReplaceSkill, targets: [1, 100001])]);
        var (king, enemy) = (battle.Kings[0], battle.Enemies[0]);
        battle.Grant(1, king, value: 20);
        battle.Grant(1, king, value: 50);
        battle.Grant(2, king, value: 900);
        // Values are percentages that multiply: 1.2 × 1.5 − 1 = 0.8. The 900 is left out, because
        // that state's target does not cover the enemy; for the other king it alone counts and
        // gives 9.
        Assert.Equal(0.8f, king.Status.FixDamageTo.CalcMultipliedValue(enemy), 4);
        Assert.Equal(9f, king.Status.FixDamageTo.CalcMultipliedValue(battle.Kings[1]), 4);

        var half = battle.Grant(3, king, value: -50);
        Assert.Equal(-0.5f, king.Status.FixTensionDownProbability.Value);
        half.End();
        Assert.Equal(0, king.Status.FixTensionDownProbability.Value);

        List<BattleAttribute> attributes = [];
        // The latest replacement wins. When it ends the earlier one shows again, and after that
        // the king's own red.
        var (blue, green) = (battle.Grant(4, king), battle.Grant(5, king));
        attributes.Add(king.Attribute);
        green.End();
        attributes.Add(king.Attribute);
        blue.End();
        attributes.Add(king.Attribute);
        Assert.Equal([BattleAttribute.Green, BattleAttribute.Blue, BattleAttribute.Red], attributes);

        battle.Grant(6, king);
        // The target pair 1 and 100001 puts skill 100001 in place of the normal attack; an action
        // type without a replacement gives null.
        Assert.Equal(100001u, king.Status.ReplaceSkill.GetSkill(BattleActionType.NormalAttack)?.SkillId);
        Assert.Null(king.Status.ReplaceSkill.GetSkill(BattleActionType.AutoSkill1));
    }
}
