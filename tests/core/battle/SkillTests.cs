/*
 * Checks how the action calculator turns a skill's steps into targets, hits and values, before any
 * of it is applied. Step and Skill are bare skills made in the test, so no master rows are needed
 * for them; their filter and effect ids point to rows from QuietBattle. The tests build a result
 * and count its groups, targets and evaluators, or ask a skill context for a value directly. The
 * static Use helpers reach the calculator through the global provider, so a QuietBattle must have
 * been set up first.
 */
using Kelm.Scene.Battle.Model;
using static Tests.Battle.StateTests;
using static Tests.Master.MasterRows;

namespace Tests.Battle;

public class SkillTests
{
    /// <summary>
    /// Ids of filter rows in QuietBattle: 1 picks the opposing team, 3 is the special target that
    /// stands for the user himself.
    /// </summary>
    const int Opponents = 1, Own = 3;

    /// <summary>Master rows 10 and up hold the states that turn targets.</summary>
    static readonly object[] s_rows =
    [
        .. State(11, BattleSpecialStateType.Provocation), .. State(12, BattleSpecialStateType.WholeBarrier),
        .. State(13, BattleSpecialStateType.AttackToGuardian), .. State(14, BattleSpecialStateType.AttackTargetToWhole),
        .. State(15, BattleSpecialStateType.ReplaceAttribute, targets: (uint)BattleAttribute.Green), .. State(16, BattleSpecialStateType.IgnoreGambit),
    ];

    /// <summary>
    /// The defaults make one hit on one opponent, so a case names only what differs. A TargetNum of
    /// 0 sets no limit and hits both enemies, as does 99.
    /// </summary>
    public sealed record Step(int Filter = Opponents, uint TargetNum = 1, int Hierarchy = 0, int EffectId = 1, uint ActionCount = 1,
        uint[]? CondFlags = null, uint[]? SetFlags = null)
        : IBattleCharacterAction
    {
        int IBattleCharacterAction.TargetFilterId => Filter;
        uint[] IBattleCharacterAction.CondFlags => CondFlags!;
        uint[] IBattleCharacterAction.SetFlags => SetFlags!;
    }

    internal sealed record Skill(params Step[] Steps) : IBattleCharacterSkill
    {
        public string SkillName => "";
        public string Description => "";
        public BattleActionType ActionType { get; init; } = BattleActionType.NormalAttack;
        public IEnumerable<IBattleCharacterAction> GetActions() => Steps;
    }

    /// <summary>Hits on each target of a group, the fewest first; groups are parted by a bar.</summary>
    public static TheoryData<string?, Step[]> Steps => new()
    {
        { "1", [new()] },
        { "3 3", [new(TargetNum: 0, ActionCount: 3)] },
        { "1 2", [new(TargetNum: 99), new(Hierarchy: 1)] }, // one of those who were hit
        { "2 2", [new(TargetNum: 99), new(Hierarchy: 1), new(Hierarchy: -1)] }, // one of them, then the rest
        { "1|1", [new(), new(TargetNum: 99, Hierarchy: 99)] }, // again whoever was hit before
        { "1|1", [new(SetFlags: [2]), new(CondFlags: [2])] },
        { "1", [new(CondFlags: [2]), new(SetFlags: [2])] },
        { null, [new(CondFlags: [2]), new(Hierarchy: 1)] },
        { "", [] },
        { null, [new(), new(CondFlags: [5])] }, // there is no flag 5: the whole use is lost
    };

    [Theory, MemberData(nameof(Steps))]
    public void StepsBuildOnOneAnother(string? hits, Step[] steps)
    {
        using var battle = new QuietBattle();
        // Disposed before the battle, as using declarations end in reverse order. It may be null,
        // which using allows.
        using var result = battle.Provider.ActionCalculator.CreateActionResult(battle.Kings[0], new Skill(steps), 1, null);

        // The evaluators per target are the hits. They are sorted within a group, because which
        // enemy a step picks is left to chance.
        Assert.Equal(hits, result == null
            ? null
            : string.Join("|", result.ActionResults.Select(group => string.Join(" ", group.ResultList.Select(target => target.DataList.Count).Order()))));
        // Each planned hit is counted on its target as pending, and a use that yields null must
        // leave no count behind.
        Assert.Equal(result?.ActionResults.Sum(group => group.ResultList.Sum(target => target.DataList.Count)) ?? 0,
            battle.Enemies.Sum(enemy => enemy.EvaluatingCounter));
        battle.Enemies.ForEach(enemy => Assert.Equal(1000, enemy.Status.Hp)); // nothing happens before it is shown
    }

    [Fact]
    public void SomeStatesTurnTheTargets()
    {
        using var battle = new QuietBattle(s_rows);
        var (enemy, provoker, barrier) = (battle.Enemies[0], battle.Kings[1], battle.Kings[2]);
        battle.Grant(11, provoker);
        // Repeated ten times, since a single random pick could land on the provoker by luck.
        Assert.All(Enumerable.Range(0, 10), _ => Assert.Equal([provoker], Targets(enemy, 1)));
        Assert.Equal(4, Targets(enemy, 99).Length); // the guardian is one of them

        battle.Grant(12, barrier);
        // With this state on the attacker, the guardian steps in beside the provoker. Once
        // provocation is switched off below, the owner of the barrier takes the provoker's place.
        battle.Grant(13, enemy);
        Assert.Equal([provoker, battle.Provider.UnitModel.Guardian!], Targets(enemy, 99)); // he takes the place of the barrier
        provoker.Status.Provocation.ToggleCount(false);
        Assert.Equal([barrier, battle.Provider.UnitModel.Guardian!], Targets(enemy, 99));
        // The barrier's owner is noted for the attack on many targets, but not for the one on a
        // single target.
        Assert.Equal((barrier, null), (Use(enemy, 99)!.SpecialActionWholeBarrierOwner, Use(enemy, 1)!.SpecialActionWholeBarrierOwner));

        battle.Grant(14, battle.Kings[0]);
        // The step asks for one target, yet the state widens the attack to both enemies.
        Assert.Equal(2, Targets(battle.Kings[0], 1).Length);
        // Only attacks are turned.
        Assert.Equal([battle.Kings[0]],
            Use(battle.Kings[0], new Step(Own, EffectId: 90000101))!.ActionResults.Single().ResultList.Select(target => target.TargetModel));

        // The guardian is sorted to the end, as false comes before true, so the expected lists can
        // name him last.
        IBattleCharacterModel[] Targets(BattleCharacterModelBase actor, uint count) =>
            [.. Use(actor, count)!.ActionResults.Single().ResultList.Select(target => target.TargetModel)
                .OrderBy(target => target.CharacterType == BattleCharacterType.Guardian)];
    }

    [Theory]
    [InlineData(GambitTargetParamType.CurrentHp, false, false, 0)]
    [InlineData(GambitTargetParamType.CurrentHp, true, false, 1)]
    [InlineData(GambitTargetParamType.CurrentHpRate, true, false, 1)]
    [InlineData(GambitTargetParamType.CurrentHpRate, true, true, 0)] // hurt less, but weak against red
    public void AGambitChoosesAmongSeveral(GambitTargetParamType param, bool isReverse, bool isPriorWeak, int chosen)
    {
        using var battle = new QuietBattle([.. s_rows,
            Row<GambitMaster>(new { Id = 1, Type = GambitType.Param, TargetParamType = param, IsReverse = isReverse, IsPriorWeakAttribute = isPriorWeak })]);
        var king = battle.Kings[0];
        // Enemy 0 becomes green and keeps 1000 HP, while enemy 1 stays red and drops to 900. The
        // plain order prefers the higher HP and the reversed one the lower, but the priority for
        // weakness goes before both and picks enemy 0.
        battle.Grant(15, battle.Enemies[0]);
        battle.Enemies[1].Status.Damaged(100);
        var gambits = new Dictionary<BattleFilterTargetTeam, ISearchTargetStrategy?>
        {
            [BattleFilterTargetTeam.OpponentTeam] = BattleGambitTypeExtension.CreateSearchStrategy(king, 1),
        };

        Assert.All(Enumerable.Range(0, 10), _ => Assert.Equal(battle.Enemies[chosen], Hit()));
        battle.Grant(16, king);
        // With the gambit ignored the choice is random again, so among thirty tries the other
        // enemy, index 1 - chosen, has to turn up.
        Assert.Contains(battle.Enemies[1 - chosen], Enumerable.Range(0, 30).Select(_ => Hit()));

        IBattleCharacterModel Hit() =>
            battle.Provider.ActionCalculator
                .CreateActionResult(king, new Skill(new Step()), 1, gambits)!.ActionResults.Single().ResultList.Single().TargetModel;
    }

    [Fact]
    public void WhatIsUsedUpCountsForTheWholeUse()
    {
        using var battle = new QuietBattle(
        [
            Row<BattleStateMaster>(new { Id = 1, __ViewId__ = 1 }),
            Row<BattleRefValueMaster>(new { RefId = 1, ValueType = BattleRefValueType.StateCount, ValueId = 1 }),
            Row<BattleActionValueRefMaster>(new { ReferenceId = 1, RefTargetType = 1, __RefValueId__ = 1, RefMax = 3, ConsumeType = 1,
                ValueMultiplier = 1.5f, ValueOffset = 10 }),
            Row<BattleActionValueRefMaster>(new { ReferenceId = 2, RefTargetType = 1, __RefValueId__ = 1, RelayValueId = 7, ValueMultiplier = 1f }),
            Row<BattleActionValuesMaster>(new { TableId = 7, RefCount = 0, Values = new[] { 70 } }),
            Row<BattleActionValuesMaster>(new { TableId = 7, RefCount = 5, Values = new[] { 75, 76 } }),
        ]);
        var king = battle.Kings[0];
        battle.Grant(1, king, count: 5);
        // Id -2 means reference 2, which relays the state count of 5 to the row of table 7 with
        // RefCount 5. Level 0 gives its first value, and levels past the end keep to the last.
        // This has to come before the count is used up.
        Assert.Equal((75, 76, 76), (Value(-2, 0), Value(-2, 2), Value(-2, 9)));

        var use = new BattleSkillContext(king, BattleActionType.NormalAttack, 1, null);
        // The count of 5 is capped at 3, giving 14.5 and so 14. The second call shares the context
        // and gets the same value without using up more, which leaves 2 of the 5.
        Assert.Equal((14, 14), (Value(-1, 1, use), Value(-1, 1, use))); // 10 + 3 × 1.5, rounded down
        Assert.Equal(2, king.Status.GetActiveStateCount(BattleStateMaster.Get(1)));
        // The 2 that are left give 10 + 2 × 1.5 = 13.
        Assert.Equal(13, Value(-1, 1)); // another use finds what is left
        Assert.Throws<KeyNotFoundException>(() => Value(99, 1));

        // Without a context each call makes its own and so counts as a new use; only a shared
        // context remembers what was used up.
        int Value(int id, uint level, BattleSkillContext? context = null) =>
            (context ??= new(king, BattleActionType.NormalAttack, level, null)).ValueCalculator.GetEffectValue(id, level, null, context);
    }

    static BattleCharacterSkillResult? Use(BattleCharacterModelBase actor, uint targets) => Use(actor, new Step(TargetNum: targets));
    static BattleCharacterSkillResult? Use(BattleCharacterModelBase actor, Step step) =>
        Kelm.Scene.Battle.Internal.Provider.ActionCalculator.CreateActionResult(actor, new Skill(step), 1, null);
}
