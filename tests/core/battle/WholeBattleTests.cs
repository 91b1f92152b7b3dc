/*
 * Plays whole battles without a screen and checks how they end and what they log. Each Case gives
 * the numbers that Data turns into start data, while Rows supplies the master rows, which must be
 * loaded before Fight builds the battle. Fight seeds the dice, runs to the end or to the moment of
 * retiring, and returns the result with its unpacked log. EndsAsItMust compares both with the
 * case, then fights again with the same seed to show that the log repeats byte for byte.
 */
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Core.BattleRule;
using Kelm.Scene.Battle.Model;
using MessagePack;
using static Tests.Master.MasterRows;

namespace Tests.Battle;

/// <summary>Battles of one King against one enemy, from start data to result.</summary>
public class WholeBattleTests
{
    /// <summary>
    /// Far more HP than the King can take off before the battle ends another way.
    /// </summary>
    const uint Endless = 1_000_000_000;

    /// <summary>
    /// The defaults describe a battle that the King wins: an enemy with 1000 HP and no attack, one
    /// wave and no retreat.
    /// </summary>
    public sealed record Case(string Name, BattleResultType Result)
    {
        public uint EnemyHp { get; init; } = 1000;
        public uint EnemyAttack { get; init; }
        public uint Limit { get; init; } = 180;
        public BattleRuleType Rule { get; init; } = BattleRuleType.WithoutGuardian;
        public int Waves { get; init; } = 1;
        /// <summary>
        /// The default is never reached, so Run goes on until the battle ends by itself.
        /// </summary>
        public float RetireAt { get; init; } = float.MaxValue;
        public bool HasBrokenSkill { get; init; }
        public (float From, float To) ClearTime { get; init; } = (0, 1000);
        /// <summary>
        /// Replaces the record's list of all its values, so that the test runner shows each case by
        /// its short name.
        /// </summary>
        public override string ToString() => Name;
    }

    public static TheoryData<Case> Cases =>
    [
        new("win", BattleResultType.Win) { ClearTime = (27.5f, 33.6f) },
        new("time", BattleResultType.Timeout) { EnemyHp = Endless, Limit = 30, ClearTime = (30, 30) },
        // There is no row for the shield of this guardian.
        new("lost", BattleResultType.GameOver) { EnemyHp = Endless, EnemyAttack = 998, Rule = BattleRuleType.Normal },
        new("retire", BattleResultType.Retire) { RetireAt = 5, ClearTime = (5, 6) },
        new("waves", BattleResultType.Win) { Waves = 2, ClearTime = (55, 70) },
        // The second step of the attack fails after the first has prepared its hit.
        new("broken skill", BattleResultType.Timeout) { HasBrokenSkill = true, Limit = 30, ClearTime = (30, 30) },
    ];

    [Theory, MemberData(nameof(Cases))]
    public void EndsAsItMust(Case test)
    {
        Load(Rows(test.HasBrokenSkill));
        var (result, log) = Fight(test, seed: 1);
        var king = result.UnitModel!.KingModels[0];

        Assert.Equal(test.Result == BattleResultType.Win, result.IsWin);
        Assert.InRange(result.ClearTime, test.ClearTime.From, test.ClearTime.To);
        // Holds for the lost battle too: it ends with the King still at full HP, so his fall is
        // not what loses it.
        Assert.Equal(100, king.Status.Hp);
        Assert.Equal(test.Result == BattleResultType.Win ? 0 : 1, result.RestEnemies!.Length);

        // Damage entries do not name the King here; they are tied to him through the context ids
        // of the skills he used. Their sum must match what his report added up during the battle.
        var uses = log.SkillLogs.Where(skill => skill.OwnerId == king.BattleCharaId).Select(skill => skill.SkillContextId).ToHashSet();
        var hits = log.DamageLogs.Where(damage => uses.Contains(damage.SourceContextId)).ToArray();
        Assert.Equal(hits.Sum(hit => hit.DamageValue), king.Report.TotalHitDamageValue);
        if (test.Name == "win") Assert.InRange(hits.Length, 10, 12);
        // Equal to its own sorted, distinct copy means that a list rises strictly. Each log is
        // checked by itself, not against the others.
        foreach (var ids in (IEnumerable<int>[])[log.SkillLogs.Select(x => x.LoggingId), log.DamageLogs.Select(x => x.LoggingId),
            log.ActionEffectLogs.Select(x => x.LoggingId)])
            Assert.Equal(ids.Distinct().Order(), ids);

        // Fails if chance comes from anywhere but the seeded dice, or if the first fight leaves
        // something behind that changes the second.
        Assert.Equal(result.BattleLog, Fight(test, seed: 1).Result.BattleLog);
    }

    static (BattleResultData Result, BattleLog.PackData Log) Fight(Case test, int seed)
    {
        var errors = new List<LogEntry>();
        void Hear(LogEntry entry) => errors.Add(entry);
        GameLoop.Start();
        Dice.Seed(seed);
        // The event is static and outlives the battle, so the finally block must take the listener
        // off even when an assertion throws.
        Log.Written += Hear;
        try
        {
            using var battle = new UnseenBattle(Data(test));
            battle.Start();
            var manager = battle.Provider.CharaManager;
            // Taken before the battle runs, because a later wave replaces the enemies. Single also
            // demands that a wave puts just one on the field.
            var firstEnemy = manager.Enemies.Single();
            battle.Run(until: () => battle.Provider.ProgressManager.BattleTime.Value >= test.RetireAt);
            // No end yet means that Run stopped at RetireAt. The second Run lets the retreat play
            // out.
            if (battle.EndCount == 0)
            {
                battle.Provider.Retire();
                battle.Run();
            }
            // Ten more frames after the end show that it is not announced twice: EndCount must
            // still be 1.
            for (var i = 0; i < 10; i++) GameLoop.Step(1 / 60f);

            Assert.Equal((test.Result, 1), (battle.Result, battle.EndCount));
            Assert.Equal(test.HasBrokenSkill, errors.Count > 0);
            if (test.Waves > 1) Assert.DoesNotContain(firstEnemy, manager.Enemies);
            var result = battle.Provider.GetBattleResultData();
            // The log is packed with LZ4 block compression, and reading it needs the same setting.
            return (result, MessagePackSerializer.Deserialize<BattleLog.PackData>(result.BattleLog,
                MessagePackSerializer.DefaultOptions.WithCompression(MessagePackCompression.Lz4Block)));
        }
        finally
        {
            Log.Written -= Hear;
        }
    }

    static BattleStartData Data(Case test) => new()
    {
        TimeLimitSec = test.Limit,
        BattleRule = test.Rule,
        IsNeedsLogging = true,
        Waves = [.. Enumerable.Range(1, test.Waves).Select(_ => new BattleStageWaveData
        {
            FieldId = 1,
            Enemies = [new() { EnemyId = 1, Level = 1, BattleParameter = new() { MaxHp = test.EnemyHp, PhysicAttack = test.EnemyAttack } }],
        })],
        PlayerUnit = new()
        {
            Shield = new() { BattleParameter = new() },
            Characters =
            [
                new()
                {
                    King = new() { KingMasterId = 1, LevelAndExp = new() { Level = 5 },
                        BattleParameter = new() { MaxHp = 100, PhysicAttack = 98, Speed = 100 } },
                    MainCard = new(new UserCard { CardMasterId = 1 }),
                },
            ],
        },
    };

    static IEnumerable<object> Rows(bool hasBrokenSkill)
    {
        // The usual rows come first; the broken skill only adds a second action, Index 2, to skill
        // 100001.
        foreach (var row in QuietBattle.Rows()) yield return row;
        if (hasBrokenSkill)
            yield return Row<BattleExtraSkillActionMaster>(new
            {
                SkillId = 100001, Index = 2, TargetFilterId = 1, TargetNum = 1, EffectId = 1, ActionCount = 1, SetFlags = new uint[] { 5 },
            });
    }
}
