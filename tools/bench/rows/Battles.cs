/*
 * Fights battles without a picture, on master tables made up in memory, and tells how fast they go
 * and what garbage they leave. The rows differ only in which number of BattleLoad.Fight they take
 * and whether the battle keeps a log. Fight builds the database from Tables, starts a battle from
 * Data, gives everybody two states and lets WeighFrame look at the garbage after every frame. Data
 * and Tables are bound together by their ids: whatever Data or a row of a table refers to needs a
 * row in Tables. The database and the dice belong to the whole process and are set anew for each
 * battle.
 */
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Shared.Master;
using Model.Battle;
using Model.Card;

namespace Bench;

/// <summary>How much battle is fought in a second, beside a player who watches it.</summary>
sealed class FightBattle : IBenchRow
{
    public string Name => "seconds of battle in a second";
    public Figure Measure() => BattleLoad.MeasureSpeed(isLogging: false);
}

sealed class FightBattleWithLog : IBenchRow
{
    public string Name => "seconds of battle in a second, with log";
    public Figure Measure() => BattleLoad.MeasureSpeed(isLogging: true);
}

/// <summary>What a battle leaves to the garbage collector in a frame.</summary>
sealed class BattleGarbage : IBenchRow
{
    public string Name => "garbage of a battle frame";
    /// <summary>
    /// An average over all frames of one battle, busy ones included, whereas QuietBattleGarbage
    /// takes the worst of the quiet ones.
    /// </summary>
    public Figure Measure() => Figure.Limit(BattleLoad.Fight(isLogging: true).Garbage, 1000, "B");
}

sealed class QuietBattleGarbage : IBenchRow
{
    public string Name => "garbage of a battle frame without actions";
    public Figure Measure() => Figure.Limit(BattleLoad.Fight(isLogging: true).QuietGarbage, 0, "B");
}

/// <summary>Ten minutes of four Kings against five enemies who don't fall. Everybody has a trigger and two states that run out.</summary>
static class BattleLoad
{
    /// <summary>
    /// So much health for the shield and the enemies that ten minutes of blows of this strength
    /// don't use it up, while it still fits in a uint.
    /// </summary>
    const uint Endless = 1_000_000_000;
    /// <summary>
    /// Kings sets both the unit in Data and the rows in Tables, so the two stay in step. The
    /// enemies all share one row.
    /// </summary>
    const int Kings = 4, Enemies = 5;

    /// <summary>The median of five battles. Whichever is measured first must not pay for the compiler: both kinds are warm by then.</summary>
    public static Figure MeasureSpeed(bool isLogging)
    {
        // Even turns keep a log and odd ones don't, ten battles of each.
        for (var i = 0; i < 20; i++) Fight(isLogging: i % 2 == 0);
        var speeds = Enumerable.Range(0, 5).Select(_ => Fight(isLogging).Speed).Order().ToArray();
        // The peer is the one second that a watching player needs for a second of battle. To reach
        // 10,000, the 600 seconds of a battle may take 0.06 seconds of work.
        return new(speeds[2], 1, 10_000, "s", IsAtLeast: true);
    }

    /// <returns>Seconds of battle for each second of work, bytes for each frame, and bytes of the costliest frame in which nobody acts.</returns>
    public static (double Speed, double Garbage, long QuietGarbage) Fight(bool isLogging)
    {
        GameLoop.Start();
        Dice.Seed(1);
        // Cleared before the new tables come in, so that nothing kept from earlier ones is read in
        // their place.
        MasterConfig.ClearCacheAll();
        MasterDatabase.BuildMemoryDatabase(MasterBinary.Write(Tables()));

        using var battle = new UnseenBattle(Data(isLogging));
        var provider = (BattleProvider)battle.Provider;
        provider.UserInputState.AutoMode.Set(BattleAutoModeType.AllAuto);
        // The characters are asked for only after the start, and the states are granted before the
        // first weighed frame.
        battle.Start();
        foreach (var chara in provider.GetCharacterModelList())
            for (var state = 1u; state <= 2; state++)
                chara.Status.GrantBattleState(BattleStateMaster.Get(state), 200 * state, 1, default, 10, new(chara, BattleActionType.Passive, 1, null));

        // wasBusy begins as true, so the first frame can't count as a quiet one.
        var (plans, wasBusy, quietGarbage) = (0, true, 0L);
        var garbage = GC.GetAllocatedBytesForCurrentThread();
        // Handed to Run as its condition to stop, but used only to look in after each frame. It
        // returns false every time, so the battle goes on to its own end.
        bool WeighFrame()
        {
            // Read before anything else. What the checks below allocate falls between this reading
            // and the new one at the end, and so is charged to no frame.
            var spent = GC.GetAllocatedBytesForCurrentThread() - garbage;
            // A frame is busy before the clock has begun, when an action has been planned since
            // the last look, or while somebody is still acting.
            var isBusy = provider.BattleTime.Value == 0 || provider.LastActionOrder != plans || IsAnybodyActing(provider.GetCharacterModelList());
            // The frame before must have been quiet too, as the first one after an action may
            // still be clearing up. Busy, quiet, quiet with 900, 80 and 0 bytes tells 0, not 80.
            if (!isBusy && !wasBusy) quietGarbage = Math.Max(quietGarbage, spent);
            (plans, wasBusy, garbage) = (provider.LastActionOrder, isBusy, GC.GetAllocatedBytesForCurrentThread());
            return false;
        }

        // A copy of the first reading is needed because WeighFrame moves garbage forward with
        // every frame.
        var (firstFrame, before) = (Time.Frame, garbage);
        // Milliseconds made into seconds, so that the division below gives seconds of battle for a
        // second of work.
        var worked = ThreadTime.Of(() => battle.Run(until: WeighFrame)) / 1000;
        // Without the cast it would be whole division: 1500 bytes in 1000 frames would tell 1
        // instead of 1.5.
        return (provider.BattleTime.Value / worked, (double)(garbage - before) / (Time.Frame - firstFrame), quietGarbage);
    }

    /// <summary>
    /// Stops at the first who acts; an empty list means nobody does.
    /// </summary>
    static bool IsAnybodyActing(IReadOnlyList<BattleCharacterModelBase> characters)
    {
        for (var i = 0; i < characters.Count; i++)
            if (characters[i].IsActionPlaying()) return true;
        return false;
    }

    /// <summary>
    /// The time limit is what ends the battle, since nobody falls and WeighFrame doesn't stop it.
    /// Field 1, enemy 1 and the Kings and cards 1 to 4 all have their rows in Tables.
    /// </summary>
    static BattleStartData Data(bool isLogging) => new()
    {
        TimeLimitSec = 600,
        IsNeedsLogging = isLogging,
        Waves =
        [
            new()
            {
                FieldId = 1,
                Enemies = [.. Enumerable.Range(1, Enemies).Select(_ => new BattleEnemyData { EnemyId = 1, Level = 1, BattleParameter = Strength(Endless) })],
            },
        ],
        PlayerUnit = new()
        {
            Shield = new() { BattleParameter = Strength(Endless) },
            Characters = [.. Enumerable.Range(1, Kings).Select(id => new BattleStartData.BattleUnitChara
            {
                King = new() { KingMasterId = (uint)id, LevelAndExp = new() { Level = 10 }, BattleParameter = Strength(100) },
                MainCard = new(new UserCard { CardMasterId = (uint)id, UltimateVelorinSkillLevel = 1, ActiveSkillLevel = 1 }),
            })],
        },
    };

    /// <summary>
    /// Everybody is equally strong and quick. Only health differs: a billion for the shield and the
    /// enemies, 100 for a King.
    /// </summary>
    static BattleParameter Strength(uint hp) => new() { MaxHp = hp, PhysicAttack = 200, PhysicDefense = 50, Speed = 150 };

    /// <summary>
    /// One array for each table, and the type of its elements tells which table it is. That is why
    /// the sequences end in ToArray. References between tables go by id.
    /// </summary>
    static IEnumerable<Array> Tables()
    {
        yield return new (int Id, string Value)[]
        {
            (80001, "0"), (80002, "100"), (80003, "0"), (80011, "0"), (80012, "2"), (80013, "4"), (80021, "1"), (80031, "1"),
            (80041, "3"), (80042, "1"), (80043, "100"), (80101, "0"), (80102, "0"),
        }.Select(row => new CommonValueMaster(Id: (uint)row.Id, Value: row.Value)).ToArray();

        uint[] kings = [.. Enumerable.Range(1, Kings).Select(id => (uint)id)];
        // Valid from the earliest date to the latest, so the result doesn't depend on the day the
        // bench is run.
        yield return Array.ConvertAll(kings, id => new KingMaster(Id: id, "", "", "", "", Gender: 0, "", "", "", "", "", "", "", "", "", Maker: 0,
            StartAt: default, EndAt: DateTime.MaxValue, SingerStartAt: default, DefaultCardId: id, ""));
        // A card has the id of its King, which is also that King's default card, and the id cast
        // to an attribute gives each King a different one.
        yield return Array.ConvertAll(kings, id => new CardMaster(Id: id, "", __KingId__: id, CardRarity.N, BattleCalcType.Physical, (BattleAttribute)id,
            "", 0, "", 0, "", 0, "", CardDress.None, 0, 0, StartAt: default, EndAt: DateTime.MaxValue, "", false));
        yield return new[] { new KingActionPatternMaster(PatternId: 1, LoopStartIndex: 0, ActionIds: [0]) };
        yield return Array.ConvertAll(kings, id => new KingTriggerSkillRefMaster(KingId: id, TriggerSkillType.General1, __SkillId__: 1));
        // Two rows for each card, eight in all: the active skill is skill 1 and the ultimate is
        // skill 2.
        yield return kings.SelectMany(id => new[]
        {
            new CardSkillReferenceMaster(Id: id, SkillIndex: (uint)KingActionIndex.ActiveSkill, __SkillId__: 1),
            new CardSkillReferenceMaster(Id: id, SkillIndex: (uint)KingActionIndex.UltimateVelorin, __SkillId__: 2),
        }).ToArray();
        yield return new[]
        {
            new KingSkillMaster(SkillId: 1, "", "", BattleActionType.ActiveSkill1, ""),
            new KingSkillMaster(SkillId: 2, "", "", BattleActionType.UltimateVelorin, ""),
        };
        // Skill 1 strikes one target with a count of 3. Skill 2 may take 99 targets, more than
        // there are enemies, so the number leaves none of them out.
        yield return new[]
        {
            new KingSkillActionMaster(SkillId: 1, Index: 1, Hierarchy: 0, TargetFilterId: 1, TargetNum: 1, [], [], EffectId: 1, ActionCount: 3),
            new KingSkillActionMaster(SkillId: 2, Index: 1, Hierarchy: 0, TargetFilterId: 1, TargetNum: 99, [], [], EffectId: 1, ActionCount: 1),
        };

        yield return new[] { new EnemyGroupMaster(GroupId: 1, "", EnemySize: 1, ActionPatternGroupId: 1, TriggerSkillGroupId: 1) };
        // The range of levels has to include 1, the level that Data gives the enemies.
        yield return new[] { new EnemyActionPatternMaster(PatternId: 1, ActionPatternGroupId: 1,
            TargetLevelFrom: 1, TargetLevelTo: 99, LoopStartIndex: 0, ActionIds: [0], SkillLevel: 1) };
        yield return new[] { new EnemyTriggerSkillRefMaster(TriggerSkillGroupId: 1, TriggerSkillType.General1, __SkillId__: 1,
            TargetLevelFrom: 1, TargetLevelTo: 99, OverrideSkillLevel: 0) };
        yield return new[] { new EnemyMaster(EnemyId: 1, __EnemyGroupId__: 1, BattleCalcType.Physical, BattleAttribute.Red, "", "", "", "", 0, 0) };
        yield return new[] { new QuestFieldMaster(FieldId: 1, "", 0, "", "", "", "") };

        // After ten blows of its own, everybody strikes once more.
        yield return new[] { new TriggerSkillMaster(SkillId: 1, "", BattleActionType.ExtraMotion1, ActivateCount: 10, CoolTimeSec: 5, "", "") };
        yield return new[] { new TriggerSkillActionMaster(SkillId: 1, Index: 1, Hierarchy: 0,
            TargetFilterId: 1, TargetNum: 1, [], [], EffectId: 1, ActionCount: 1) };
        // Adds 1 for each count with a probability of 100, so no luck is involved and the tenth
        // reaches the ActivateCount of 10 above.
        yield return new[]
        {
            new TriggerSkillConditionMaster(SkillId: 1, Index: 1, TriggerSkillCountType.Damage, [], CountAdd: 1, ActivateCount: 0,
                SourceCategory: (uint)TriggerSkillCharaCategory.Own, TargetCategory: 0, TriggerSkillAdditionalCondition.None, 0, CountProbability: 100),
        };

        yield return new[] { new BattleExtraSkillMaster(SkillId: 100001, "", BattleActionType.NormalAttack) };
        yield return new[] { new BattleExtraSkillActionMaster(SkillId: 100001, Index: 1, Hierarchy: 0,
            TargetFilterId: 1, TargetNum: 1, [], [], EffectId: 1, ActionCount: 1) };
        yield return new[] { new BattleActionFilterMaster(Id: 1, Index: 1, BattleFilterTargetTeam.OpponentTeam, 0, 0, 0, 0, 0) };
        yield return new[]
        {
            new BattleExecuteEffectMaster(Id: 1, BattleExecuteEffectType.Attack, []),
            new BattleExecuteEffectMaster(Id: 2, BattleExecuteEffectType.TensionAdd, []),
            new BattleExecuteEffectMaster(Id: 3, BattleExecuteEffectType.TensionSub, []),
        };
        // Here the ids meet. Row 1 leads to effect 1, an attack, with value table 1, which holds
        // 100; 90000004 leads to state 1, and the last two to tension up and down, each with value
        // table 2, which holds 1. All four take their hit rate from table 1.
        yield return new[]
        {
            new BattleActionEffectMaster(Id: 1, Immediate: 0, HitRateValueId: 1, __ExecuteEffectId__: 1, __StateId__: 0, StateFlag: 0,
                DurationValueId: 0, EffectValueId: 1),
            new BattleActionEffectMaster(Id: 90000004, Immediate: 0, HitRateValueId: 1, __ExecuteEffectId__: 0, __StateId__: 1, StateFlag: 0,
                DurationValueId: 2, EffectValueId: 2),
            new BattleActionEffectMaster(Id: 90000101, Immediate: 0, HitRateValueId: 1, __ExecuteEffectId__: 2, __StateId__: 0, StateFlag: 0,
                DurationValueId: 0, EffectValueId: 2),
            new BattleActionEffectMaster(Id: 90000111, Immediate: 0, HitRateValueId: 1, __ExecuteEffectId__: 3, __StateId__: 0, StateFlag: 0,
                DurationValueId: 0, EffectValueId: 2),
        };
        yield return new[] { new BattleActionValuesMaster(TableId: 1, RefCount: 0, [100]), new BattleActionValuesMaster(TableId: 2, RefCount: 0, [1]) };

        yield return new[] { new BattleEffectViewMaster(Id: 1, Tendency: 1, "", "", "") };
        yield return new[]
        {
            new BattleStateMaster(Id: 1, 0, __ViewId__: 1, 0, MaxStacks: 0, 0, 0, 0, 0, BattleStateOverlappingType.Normal),
            new BattleStateMaster(Id: 2, 0, __ViewId__: 1, 0, MaxStacks: 0, 0, 0, 0, 0, BattleStateOverlappingType.Normal),
        };
        // Targets 1 and 2 are the ids of the two buffs below, so state 1 touches the attack and
        // state 2 the speed.
        yield return new[]
        {
            new BattleStateEffectMaster(Id: 1, Index: 1, StateEffectType: 1, TargetId: 1, ValueMultiplier: 1, SolidValue: 0),
            new BattleStateEffectMaster(Id: 2, Index: 1, StateEffectType: 1, TargetId: 2, ValueMultiplier: 1, SolidValue: 0),
        };
        yield return new[]
        {
            new BattleBuffMaster(Id: 1, BattleParameterType.PhysicAttack, CalcOrder: 1, ValueCalcType: 2, DuplicateCalcType: 1,
                MinValue: 0, MaxValue: 100, ValueMultiplier: 1),
            new BattleBuffMaster(Id: 2, BattleParameterType.Speed, CalcOrder: 1, ValueCalcType: 2, DuplicateCalcType: 1,
                MinValue: 0, MaxValue: 100, ValueMultiplier: 1),
        };
        // Five rows, for tension 0 to 4, alike in all but their number, so a change of tension
        // doesn't change the values used.
        yield return Enumerable.Range(0, 5)
            .Select(tension => new BattleTensionEffectMaster(Tension: (uint)tension, 1, 1, 1, 1, QuirkyBehaviorRate: 0, 1)).ToArray();
    }
}
