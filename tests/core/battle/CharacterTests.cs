/*
 * Checks how characters queue, cut and finish their actions, and the models around them: requests
 * for skills, ultimates, tension, the guardian, continued battles, union skills, counters and
 * rules. Most tests build a QuietBattle from a few master rows and changed start data, let a
 * character act through StartNextAction or DoActionAsync, and compare what the battle recorded in
 * Played, Levels and Errors. Time moves when a test steps or runs the GameLoop, so an action that
 * waits stays open until then. Each QuietBattle is disposed at the end of its scope, which matters
 * where a test makes two in a row.
 */
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Core.BattleRule;
using Kelm.Scene.Battle.Model;
using static Tests.Master.MasterRows;

namespace Tests.Battle;

public class CharacterTests
{
    /// <summary>
    /// The task returned is already complete, so a plan is over as soon as it starts and the list
    /// shows the order of starting.
    /// </summary>
    static IBattleCharacterModel.ActionDelegate Says(List<string> heard, string word) => _ =>
    {
        heard.Add(word);
        return Task.CompletedTask;
    };

    /// <summary>
    /// The digit in each word is the order of adding. Interrupts are taken from the newest back (5,
    /// then 4), before the plain plans, which go from the oldest on (1, 2, 3), no matter which King
    /// holds them.
    /// </summary>
    [Fact]
    public void InterruptsGoFirstAndTheLatestOfThemFirst()
    {
        using var battle = new QuietBattle();
        var (a, b) = (battle.Kings[0], battle.Kings[1]);
        List<string> heard = [];
        a.AddActionPlan(Says(heard, "a1"), false, false);
        b.AddActionPlan(Says(heard, "b2"), false, false);
        a.AddActionPlan(Says(heard, "a3"), false, false);
        a.AddActionPlan(Says(heard, "a!4"), true, false);
        b.AddActionPlan(Says(heard, "b!5"), true, false);
        while (battle.Provider.CharaManager.GetNextActionChara() is { } next) next.StartNextAction();
        Assert.Equal(["b!5", "a!4", "a1", "b2", "a3"], heard);
    }

    [Fact]
    public void OnlyAPlanThatMayCutTheRunningActionDoesSo()
    {
        using var battle = new QuietBattle();
        var king = battle.Kings[0];
        CancellationToken running = default;
        // This plan never ends by itself. It hands out its token, so the test can see later
        // whether it was cancelled.
        king.AddActionPlan(token =>
        {
            running = token;
            return Wait.Until(() => false, token);
        }, false, false);
        king.StartNextAction();
        List<string> heard = [];
        king.AddActionPlan(Says(heard, "waits"), false, false);
        // While an action runs that no waiting plan may cut, the King reports the largest order
        // there is and so comes last in any choice of who acts next.
        Assert.Equal(int.MaxValue, king.GetNextActionOrder());
        king.AddActionPlan(Says(heard, "cuts"), false, true);
        Assert.Equal(2, king.GetNextActionOrder());
        // The right to cut ends the running action but does not jump the queue: the plan added
        // earlier is still heard first, and the cutting one needs the second call.
        king.StartNextAction();
        king.StartNextAction();
        Assert.Equal((true, false), (running.IsCancellationRequested, king.IsActionPlaying()));
        Assert.Equal(["waits", "cuts"], heard);
        // An action that was cancelled does not count as a failure.
        Assert.Empty(battle.Errors);
    }

    [Fact]
    public void AnActionThatFailsIsReportedAndOver()
    {
        using var battle = new QuietBattle();
        var king = battle.Kings[0];
        // The plan throws before it returns a task. StartNextAction must catch that as well, or
        // the exception would reach this test and the King would stay busy.
        king.AddActionPlan(_ => throw new InvalidOperationException("oh"), false, false);
        king.StartNextAction();
        Assert.False(king.IsActionPlaying());
        Assert.Equal("InvalidOperationException: oh", Assert.Single(battle.Errors));
    }

    /// <summary>
    /// Walks the pattern 0, 0, 1, 2 with a loop start of 2, counted from zero. Seven turns give 0,
    /// 0, 1, 2 and then 1, 2, 1. An id of 0 stands for the normal attack, the others are looked up
    /// as SkillIndex in the enemy's group.
    /// </summary>
    [Fact]
    public void APatternIsPlayedOnceAndThenLoops()
    {
        using var battle = new QuietBattle([Row<EnemyGroupMaster>(new { GroupId = 5, ActionPatternGroupId = 5 }),
            Row<EnemyActionPatternMaster>(new { PatternId = 5, ActionPatternGroupId = 5, TargetLevelTo = 9,
                LoopStartIndex = 2, ActionIds = new uint[] { 0, 0, 1, 2 } }),
            Row<EnemyMaster>(new { EnemyId = 5, __EnemyGroupId__ = 5 }),
            .. new[] { 1, 2 }.Select(i => Row<EnemySkillReferenceMaster>(new { EnemyGroupId = 5, SkillIndex = i, __SkillId__ = i })),
            .. new[] { 1, 2 }.Select(i => Row<EnemySkillMaster>(new { SkillId = i, ActionType = BattleActionType.AutoSkill1 + i - 1 }))],
            data => data.Waves[0].Enemies = [QuietBattle.Enemy(5)]);
        var enemy = battle.Enemies[0];
        // Each update is long enough for the enemy to plan its next action, which StartNextAction
        // then plays, so one round of the loop is one entry of the pattern.
        for (var i = 0; i < 7; i++)
        {
            enemy.Update(3.01f);
            enemy.StartNextAction();
        }
        const BattleActionType N = BattleActionType.NormalAttack, A = BattleActionType.AutoSkill1, B = BattleActionType.AutoSkill2;
        Assert.Equal([N, N, A, B, A, B, A], battle.Played.Select(played => played.Type));
    }

    [Fact]
    public void EachSkillOfAKingHasItsOwnLevel()
    {
        // Both skills get the same kind of action row, so the levels recorded can differ through
        // the card alone: 3 for the first automatic skill and 4 for the second.
        using var battle = new QuietBattle(
            [.. new[] { 1, 2 }.Select(i => Row<CardSkillReferenceMaster>(new { Id = 1, SkillIndex = i, __SkillId__ = i })),
            .. new[] { 1, 2 }.Select(i => Row<KingSkillMaster>(new { SkillId = i, ActionType = BattleActionType.AutoSkill1 + i - 1 })),
            .. new[] { 1, 2 }.Select(i =>
                Row<KingSkillActionMaster>(new { SkillId = i, Index = 1, TargetFilterId = 1, TargetNum = 1, EffectId = 1, ActionCount = 1 }))],
            data => data.PlayerUnit.Characters![0]!.MainCard =
                new(new UserCard { CardMasterId = 1, BattleParameter = new(), AutoSkill1Level = 3, AutoSkill2Level = 4 }));
        // Each action is run to its end before the next begins, so the levels arrive in the order
        // of the skills.
        foreach (var skill in new[] { KingActionIndex.AutoSkill1, KingActionIndex.AutoSkill2 }) GameLoop.Run(battle.Kings[0].DoActionAsync(skill, default));
        Assert.Equal([3u, 4u], battle.Levels);
    }

    [Fact]
    public void AnEnemysSpecialActionWaitsAndThenPlaysAlone()
    {
        using var battle = new QuietBattle([Row<EnemySkillReferenceMaster>(new { EnemyGroupId = 1, SkillIndex = 10, __SkillId__ = 1 }),
            Row<EnemySkillMaster>(new { SkillId = 1, ActionType = BattleActionType.ExtraMotion1 })]);
        // Keeps the King's action open until the test calls SetResult, which gives the special
        // action something to wait for.
        var action = new TaskCompletionSource();
        battle.Kings[0].AddActionPlan(_ => action.Task, false, false);
        battle.Kings[0].StartNextAction();
        var special = battle.Enemies[0].DoActionAsync(EnemyActionIndex.Special1, default);
        GameLoop.Step(0);
        // The battle is already paused, so nobody new can begin, yet the special action has not
        // been played while the King is still busy.
        Assert.Equal((true, 0), (battle.Provider.IsPausing(), battle.Played.Count));
        action.SetResult();
        GameLoop.Run(special);
        // The pause must be gone with the end of the special action, or the battle would stand
        // still for good.
        Assert.Equal((false, 1), (battle.Provider.IsPausing(), battle.Played.Count));
    }

    /// <summary>
    /// Follows the places of waiting requests as they are reported to each King. Active skills
    /// queue from place 1, an ultimate is reported as 0, and −1 means that no request stands any
    /// more.
    /// </summary>
    [Fact]
    public void AKingServesHisRequestInTheirOrder()
    {
        using var battle = new QuietBattle();
        var input = battle.Provider.UserInputState;
        var (a, b) = (battle.Kings[0], battle.Kings[1]);
        List<string> places = [];
        input.GetActiveSkillReadyObservable(a).Subscribe(place => places.Add($"a{place}"));
        input.GetActiveSkillReadyObservable(b).Subscribe(place => places.Add($"b{place}"));
        input.GetUltSkillReadyObservable(a).Subscribe(place => places.Add($"A{place}"));
        input.SetActiveSkillReady(a);
        // Asking twice neither adds a second entry nor reports the place again, so b still gets
        // place 2.
        input.SetActiveSkillReady(a);
        input.SetActiveSkillReady(b);
        input.SetUltSkillReady(b);
        // The ultimate has already been asked for by b, and this adds no entry of its own: once b
        // has left, the queue is empty. The observer of a still hears of the standing request as
        // 0.
        input.SetUltSkillReady(a);
        Assert.Equal(["a1", "b2", "A0"], places);

        // The request of a stands in front, so b can't be served yet.
        Assert.False(input.TryInvoke(b, out _));
        places.Clear();
        // With a full gauge the request at the front can be served as the King starts his next
        // action. It then leaves the queue, and b moves up from 2 to 1.
        a.Status.SkillGauge.SetValue(1000);
        a.StartNextAction();
        Assert.Equal(["a-1", "b1", "A0"], places);
        Assert.Equal((0f, BattleActionType.NormalAttack), (a.Status.SkillGauge.Value, a.LastActionType)); // his card has no active skill

        // Nobody could serve the requests of a King who has left.
        places.Clear();
        battle.Provider.CharaManager.RemoveCharacter(b);
        Assert.Equal(["b-1", "A-1"], places);
        Assert.False(input.HasAnyQueue());
        Assert.Empty(battle.Errors);
    }

    /// <summary>
    /// A level of 0 leaves an ultimate out. With all three levels set, the default form starts with
    /// Sacred and the tyrant form with Tyrant, each with a length of 2. The last row shows that
    /// First can be null while Length is 1: a Tyrant ultimate alone gives a King in default form
    /// nothing to start with.
    /// </summary>
    [Theory]
    [InlineData(CardImageMode.Default, 1, 1, 1, KingActionIndex.UltimateSacred, 2)]
    [InlineData(CardImageMode.Tyrant, 1, 1, 1, KingActionIndex.UltimateTyrant, 2)]
    [InlineData(CardImageMode.Default, 1, 0, 0, KingActionIndex.UltimateVelorin, 1)]
    [InlineData(CardImageMode.Default, 0, 0, 1, null, 1)]
    public void TheFormOfAKingDecidesHisFirstUltimate(CardImageMode mode, uint velorin, uint sacred, uint tyrant, KingActionIndex? first, int length)
    {
        // The three skill indexes lead to the same skill row, so the levels and the form alone
        // decide the outcome.
        Load([Row<CardMaster>(new { Id = 1 }), Row<KingSkillMaster>(new { SkillId = 1 }),
            .. new[] { 4, 5, 6 }.Select(i => Row<CardSkillReferenceMaster>(new { Id = 1, SkillIndex = i, __SkillId__ = 1 }))]);
        var levels = new UserCard { UltimateVelorinSkillLevel = velorin, UltimateSacredSkillLevel = sacred, UltimateTyrantSkillLevel = tyrant };
        var skills = new BattleKingModel.UltimateSkills(CardMaster.Get(1).GetEnableUltimateSkills(levels), mode);
        Assert.Equal((first, length), (skills.First?.ActionIndex, skills.Length));
    }

    [Fact]
    public void TensionMovesWithinItsLimitsAndStandsStillInATyrant()
    {
        var tyrant = new BattleCharacterStateToggle();
        var tension = new BattleCharacterValueTension(Tension.Normal, tyrant);
        // Tension that is not enabled ignores the change: it stays at 2, the normal value, and the
        // parameter comes back unchanged.
        tension.TensionAdd(1);
        Assert.Equal((2, 100f), (tension.Value.Value, tension.CalculateParameterBuff(BattleParameterType.PhysicAttack, 100)));

        tension.IsEnable = true;
        // The changes run one after the other on the same object: 2 + 5 is held at 4, 4 − 9 at 0,
        // and 0 + 1 gives 1.
        int[] values = [.. new[] { 5, -9, 1 }.Select(add =>
        {
            tension.TensionAdd(add);
            return tension.Value.Value;
        })];
        Assert.Equal([4, 0, 1], values);

        int[] Buffed() => [.. new[] { BattleParameterType.MagicAttack, BattleParameterType.Speed, BattleParameterType.MaxHp }
            .Select(type => (int)MathF.Round(tension.CalculateParameterBuff(type, 100)))];
        // At tension 1 attack falls to 90 of 100, while speed and maximum HP keep their value.
        Assert.Equal([90, 100, 100], Buffed());
        // In a tyrant the stored tension no longer counts and no longer moves. The buffs are those
        // of tension 4, while the value stays at 1, ready for the time after.
        tyrant.ToggleCount(true);
        tension.TensionAdd(1);
        Assert.Equal([120, 110, 100], Buffed());
        Assert.Equal(1, tension.Value.Value);
    }

    /// <summary>
    /// The guardian's HP is the shield's maximum times the parts per million, cut to a whole number
    /// and never below 1: 12345 × 0.5 = 6172.5 gives 6172, and a zero on either side gives 1.
    /// </summary>
    [Theory]
    [InlineData(12345u, 500000u, 6172)]
    [InlineData(12345u, 0u, 1)]
    [InlineData(12345u, 1000000u, 12345)]
    [InlineData(0u, 1000000u, 1)]
    public void TheGuardianCarriesTheLifeOfTheUnit(uint maxHp, uint ppm, int hp)
    {
        using var battle = new QuietBattle(change: data =>
        {
            // The empty place is skipped, so one King is left. His own maximum HP is zero, so the
            // guardian's HP can't come from him.
            data.PlayerUnit.Characters = [null, QuietBattle.King(2)];
            data.PlayerUnit.Characters[1]!.King!.BattleParameter.MaxHp = 0;
            data.PlayerUnit.Shield.BattleParameter.MaxHp = maxHp;
            data.PlayerUnit.InitHpPpm = ppm;
        });
        var guardian = battle.Provider.UnitModel.Guardian!;
        Assert.Equal((hp, 2u), (guardian.Status.Hp, Assert.Single(battle.Kings).KingId));

        Assert.False(battle.Provider.IsActionPending());
        // Losing the last HP holds back further actions at once. The result follows from
        // OnDeadAsync, which has to be run to its end before GetResult tells of the defeat.
        guardian.Status.SetHp(0);
        Assert.True(battle.Provider.IsActionPending());
        GameLoop.Run(guardian.Interrupt.OnDeadAsync!());
        Assert.Equal(BattleResultType.GameOver, battle.Provider.ProgressManager.GetResult());
    }

    [Fact]
    public void ALostBattleGoesOnWhereItStood()
    {
        static void TwoWaves(BattleStartData data) => data.Waves =
            [new() { FieldId = 1, Enemies = [QuietBattle.Enemy(1)] }, new() { FieldId = 1, Enemies = [QuietBattle.Enemy(1), QuietBattle.Enemy(2)] }];

        BattleContinueModel snapshot;
        using (var lost = new QuietBattle(change: TwoWaves))
        {
            var waves = lost.Provider.WaveManager;
            // The first wave must be left before the next is made ready; from then on Enemies
            // holds the two of the second wave.
            GameLoop.Run(waves.CurrentWave!.ExitAsync(default, false));
            GameLoop.Run(waves.ToNextWave()!.ReadyAsync(default));
            lost.Enemies[1].Status.SetHp(77);
            lost.Kings[0].Status.Tension.TensionAdd(2);
            // No battle is passed in, so the snapshot reads the one living now and has to be taken
            // before the using block ends.
            snapshot = new(stageMaster: null);
        }
        using var battle = new QuietBattle(change: data =>
        {
            TwoWaves(data);
            data.ContinueModel = snapshot;
        });
        var (provider, king) = (battle.Provider, battle.Kings[0]);
        // The new battle counts one continue and starts with full gauges. The tension raised
        // before is not carried over: it is back at 2.
        Assert.Equal((1u, 100f), (provider.SceneModel.ContinueCount, provider.UltGaugeValue.Value));
        Assert.Equal((1000f, 2), (king.Status.SkillGauge.Value, king.Status.Tension.Value.Value));
        // The wave already won is still there but marked as cleared and to be skipped, so the test
        // moves on to the second, where the wounded enemy has its 77 HP and the other is whole.
        Assert.Equal((true, true), (provider.WaveManager.CurrentWave!.IsSkipWave, provider.WaveManager.CurrentWave.IsCleared));
        GameLoop.Run(provider.WaveManager.ToNextWave()!.ReadyAsync(default));
        Assert.Equal([1000, 77], battle.Enemies.Select(enemy => enemy.Status.Hp));
    }

    /// <summary>
    /// Waves are counted from 1 and enemies within a wave from 0, so the boss is found in wave 2 at
    /// index 1. The wave before it counts as cleared and has no statuses to restore.
    /// </summary>
    [Fact]
    public void AStrongBossKeepsItsWoundsAndGauges()
    {
        var response = new Api.Quest.Battle.Start.Response
        {
            Waves = [new() { Enemies = [QuietBattle.Enemy(1)] }, new() { Enemies = [QuietBattle.Enemy(1), QuietBattle.Enemy(9)] }],
            EventStrongBossInfo = new() { BossBattleEnemyData = QuietBattle.Enemy(9), BossStatusInfo = new() { BossRemainHp = 5, BossWeaknessGauge = 3 } },
        };
        var snapshot = BattleContinueModel.Create(response)!;
        var boss = Assert.Single(snapshot.GetEnemyContinueStatuses(2));
        Assert.Equal((1, 5, 3u), (boss.Index, boss.Hp, boss.TriggerCount[TriggerSkillType.BossWeakness]));
        Assert.Equal((true, false, 0), (snapshot.IsClearedWave(1), snapshot.IsClearedWave(2), snapshot.GetEnemyContinueStatuses(1).Length));
        // Without the boss information there is nothing to continue from, and Create answers with
        // null.
        response.EventStrongBossInfo = null;
        Assert.Null(BattleContinueModel.Create(response));
    }

    [Fact]
    public void KingsOfAUnionSkillShareItsRoles()
    {
        // Each role has room for one King, and King 3 may take just role 1. King 2 therefore has
        // to take role 2, although role 1 would suit him too; otherwise King 3 would be left
        // without a place.
        using var battle = new QuietBattle([Row<UnionSkillMaster>(new { UnionSkillId = 1, HappenRate = 1f }),
            Row<UnionSkillRoleMaster>(new { UnionSkillId = 1, UnionSkillRole = 1, Quota = 1, ActiveQuota = 1, ActionType = BattleActionType.AutoSkill1 }),
            Row<UnionSkillRoleMaster>(new { UnionSkillId = 1, UnionSkillRole = 2, Quota = 1, ActiveQuota = 1, ActionType = BattleActionType.AutoSkill2 }),
            Row<UnionSkillKingMaster>(new { UnionSkillId = 1, KingId = 1, EnableRoles = new uint[] { 1, 2 } }),
            Row<UnionSkillKingMaster>(new { UnionSkillId = 1, KingId = 2, EnableRoles = new uint[] { 1, 2 } }),
            Row<UnionSkillKingMaster>(new { UnionSkillId = 1, KingId = 3, EnableRoles = new uint[] { 1 } })]);
        var skill = new BattleUnionSkillModel(UnionSkillMaster.Get(1), battle.Kings);
        Assert.True(battle.Kings[0].HasUnionSkill);
        Assert.True(skill.CheckExecutable());

        var use = skill.Ready(battle.Kings[0]);
        Assert.Equal([1u, 2, 3], use.GetMember().Select(king => king.KingId));
        use.Start();
        Assert.True(battle.Kings[1].IsUnionSkillFollower);
        // The followers' actions need steps of the loop to come up, but no time. The King who
        // leads is missing from Played, since Start sets the others in motion; sorting keeps the
        // order of their actions out of the comparison.
        GameLoop.Step(0);
        GameLoop.Step(0);
        Assert.Equal([(2, BattleActionType.AutoSkill2), (3, BattleActionType.AutoSkill1)],
            battle.Played.Select(played => (played.Character.BattleCharaId, played.Type)).Order());
        Assert.Empty(battle.Errors);

        // One member in tyrant mode is enough to make the skill unavailable.
        battle.Kings[2].Status.TyrantMode.ToggleCount(true);
        Assert.False(skill.CheckExecutable());
    }

    /// <summary>
    /// One counter adds up and is held at 5 (3 + 4 + 2 = 9), the other keeps the greatest value, 4,
    /// and its limit of 0 means no limit. Consuming has no floor, so 5 − 7 leaves −2. Reset goes by
    /// the counter's id and leaves the other alone.
    /// </summary>
    [Fact]
    public void CountersAddUpOrKeepTheMost()
    {
        var counter = new BattleValueCounter();
        var (capped, most) = (new BattleCounterMaster(1, 5, 0), new BattleCounterMaster(2, 0, 1));
        foreach (var value in new[] { 3, 4, 2 })
        {
            counter.Count(capped, value);
            counter.Count(most, value);
        }
        Assert.Equal((5, 4), (counter.Get(capped), counter.Get(most)));
        counter.Consume(capped, 7);
        counter.Reset(2);
        Assert.Equal((-2, 0), (counter.Get(capped), counter.Get(most)));
    }

    [Fact]
    public void EveryKindOfBattleHasItsRule()
    {
        BattleRuleBase[] rules = [BattleRuleType.Normal.Create(), BattleRuleType.WithoutGuardian.Create(), BattleRuleType.Tutorial.Create()];
        Assert.Equal([(false, false), (true, true), (false, false)], rules.Select(rule => (rule.IsExcludeGuardian, rule.IsSkipBattleStart)));
        // A type without a rule has to fail here with its number in the message, instead of
        // starting a battle under some default.
        Assert.Equal("BattleRule not supported.2", Assert.Throws<NotSupportedException>(() => ((BattleRuleType)2).Create()).Message);
    }
}
