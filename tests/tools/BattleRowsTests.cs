/*
 * Runs whole battles without a screen and watches the game's own skills, states and traits at
 * work. Fight builds the start data, lets a test change it, starts the battle and runs it until a
 * condition holds; the test then subscribes to events or acts on characters directly, and runs on.
 * Provider, Guardian, Enemy and King read from the battle that Fight left in _battle, so they can
 * be used only after it. Cards are named by number, and a King's first card is his id followed by
 * 01.
 */
using Kelm.DataModel;
using Kelm.MasterData.Extensions;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;

namespace Tests;

/// <summary>The game's own skills do in battle what their descriptions say, where several rows have to work together.</summary>
public sealed class BattleRowsTests : IDisposable
{
    /// <summary>
    /// Null until Fight has built it, which is why Dispose asks first: a test may fail before that.
    /// </summary>
    UnseenBattle _battle = null!;

    /// <summary>
    /// Loads the rows before any test here looks one up.
    /// </summary>
    static BattleRowsTests() => GameRules.Load();

    BattleProvider Provider => (BattleProvider)_battle.Provider;
    BattleCharacterModelBase Guardian => Provider.CharaManager.Guardians[0];
    BattleEnemyModel Enemy => Provider.CharaManager.Enemies[0];

    public void Dispose() => _battle?.Dispose();

    BattleKingModel King(uint id) => Provider.GetKingByKingId(id)!;

    /// <summary>An enemy whom nobody can fell, until the condition holds.</summary>
    void Fight(uint enemy, string cards, Func<bool> until, Action<BattleStartData>? change = null, BattleAutoModeType skills = BattleAutoModeType.None)
    {
        GameLoop.Start();
        // With a fixed seed the same rolls come in each run, so exact counts can be expected.
        Dice.Seed(1);
        var data = new BattleStartData
        {
            TimeLimitSec = 1000,
            Waves = [new() { FieldId = 1, Enemies = [BattleCoreDebugHelper.CreateBattleEnemyData(EnemyMaster.Get(enemy), 1, new() { MaxHp = 100_000_000 })] }],
            PlayerUnit = BattleUnits.OfLevel(20, cards.Split(',')),
        };
        // Comes after the defaults and before the battle is built from them, so a test can replace
        // waves, units or limits.
        change?.Invoke(data);
        _battle = new(data);
        _battle.Provider.UserInputState.AutoMode.Set(skills);
        _battle.Start();
        _battle.Run(until: until);
    }

    void Run(float seconds)
    {
        // Counted in the battle's own time from now on. The battle stops at the first check at or
        // after the end, so a little more may have passed.
        var end = Provider.BattleTime.Value + seconds;
        _battle.Run(until: () => Provider.BattleTime.Value >= end);
    }

    /// <summary>
    /// The King is both the one who acts and the one who is hit.
    /// </summary>
    void LowerTension(BattleKingModel king) => BattleActionResultCalculator.ExecuteAction(
        Provider, king, king, BattleActionEffectMaster.Get(BattleConstants.BattleActionEffectMasterIdTensionDown));

    [Fact]
    public void In_the_worst_mood_a_King_turns_tyrant_for_a_while_and_comes_to_himself_in_a_normal_one()
    {
        Fight(1, "401", () => Provider.BattleTime.Value > 1);
        var king = King(4);
        var attack = king.Status.FinalParameter.MagicAttack;
        // Two steps down from the mood he starts in bring him to the worst. The attack was read
        // before, as the value to compare with.
        LowerTension(king);
        LowerTension(king);
        _battle.Run(until: () => king.Status.TyrantMode.Value);
        Assert.True(king.Status.IgnoreGambit.Value);
        Assert.InRange(king.Status.FinalParameter.MagicAttack, attack * 1.6, attack * 2);
        Run(16);
        Assert.Equal((false, (int)Tension.Normal), (king.Status.TyrantMode.Value, king.Status.Tension.Value.Value));
    }

    [Fact]
    public void The_blue_Kings_helm_turns_two_physical_blows_aside_and_no_third()
    {
        // The fight runs until the guardian holds the state twice, once for each blow that it
        // turns aside.
        Fight(1, "201", () => Guardian.Status.GetActiveStateCount(BattleStateMaster.Get(1005)) == 2);
        var hits = new List<bool>();
        Provider.EventManager.Damage.Subscribe(hit =>
        {
            // Blows on others are passed over; true stands for one that was turned aside.
            if (hit.Target == Guardian) hits.Add(hit.Data.Judge == JudgeType.Invalidate);
        });
        _battle.Run(until: () => hits.Count == 3);
        Assert.Equal([true, true, false], hits);
    }

    [Fact]
    public void While_the_green_King_holds_his_branch_the_guardian_takes_what_was_meant_for_Kings()
    {
        Fight(3, "301,501", () => Guardian.Status.WholeBarrier.Value);
        var weakened = new List<IBattleCharacterModel>();
        Provider.EventManager.GrantState.Subscribe(grant =>
        {
            if (grant.State.Id == 2) weakened.Add(grant.Receiver);
        });
        // The enemy's skill is carried out at once, as soon as the barrier stands, so the test
        // needn't wait for his own turn to use it.
        BattleActionResultCalculator.ExecuteExtraSkill(Provider, Enemy, EnemySkillMaster.Get(31));
        _battle.Run(until: () => weakened.Count > 0);
        Assert.Equal([Guardian], weakened);
    }

    [Fact]
    public void The_motley_one_changes_his_colour_every_ten_seconds()
    {
        // The first look comes just after second 1 and the others ten seconds apart, about a
        // second after each change. After three colours the round begins again.
        Fight(5, "501", () => Provider.BattleTime.Value > 1);
        var colours = new List<BattleAttribute> { Enemy.Attribute };
        for (var i = 0; i < 4; i++)
        {
            Run(10);
            colours.Add(Enemy.Attribute);
        }
        Assert.Equal([BattleAttribute.Yellow, BattleAttribute.Blue, BattleAttribute.Black, BattleAttribute.Yellow, BattleAttribute.Blue], colours);
    }

    [Theory]
    [InlineData(6, 15, "GuardianFrozen")]
    [InlineData(8, 25, "HelpGone")]
    public void A_bosss_special_skill_does_what_the_fight_is_about(uint boss, float seconds, string deed)
    {
        Fight(boss, "301", () => Provider.BattleTime.Value >= seconds - 1);
        // Granted about a second before the boss acts, so there is something to take away. State 3
        // must go only with HelpGone and stay with GuardianFrozen.
        Guardian.Status.GrantBattleState(BattleStateMaster.Get(3), 100, 1, default, 10, new(Guardian, BattleActionType.Passive, 1, null));
        _battle.Run(until: () => Enemy.LastActionType == BattleActionType.ExtraMotion1);
        // The motion has only begun when LastActionType changes; its effect needs a moment more.
        Run(0.1f);
        Assert.Equal(deed == "GuardianFrozen", Guardian.Status.Freeze.Value);
        Assert.Equal(deed == "HelpGone" ? 0 : 1, Guardian.Status.GetActiveStateCount(BattleStateMaster.Get(3)));
        Assert.Equal(1, Guardian.Status.GetActiveStateCount(BattleStateMaster.Get(1001))); // what a passive skill brings can't be taken
    }

    [Fact]
    public void The_ember_Kings_ultimate_skill_grows_with_each_enemy_that_he_has_felled()
    {
        Fight(1, "701", () => Provider.BattleTime.Value > 1);
        var king = King(7);
        var values = new List<int>();
        for (var felled = 0; felled <= 6; felled++)
        {
            // Read before the enemy is counted, so the first value is that of none felled. Each
            // one adds 35, a tenth of 350, up to five: 350 + 5 * 35 = 525, and the sixth changes
            // nothing.
            values.Add(new BattleActionValueCalculator(king).GetEffectValue(-1001, 1, null, null));
            using var counter = BattleCountingCalculator.DefeatNum.Ready(king);
            counter!.Count(Enemy, 1);
        }
        Assert.Equal([350, 385, 420, 455, 490, 525, 525], values);
    }

    static UserEquipmentDataModel Wear(uint trait) =>
        new(new() { EquipmentMasterId = 13, Grade = 1, LevelAndExp = new() { Level = 1 }, OptionId1 = trait });

    [Fact]
    public void Traits_of_equipment_heal_after_three_active_skills_and_strengthen_when_it_gets_tight()
    {
        Fight(1, "101,501", () => Provider.BattleTime.Value > 1, data => data.PlayerUnit.Characters![0]!.Equipments = [Wear(301), Wear(302)],
            BattleAutoModeType.AllAuto);
        var king = King(1);
        var attack = king.Status.FinalParameter.PhysicAttack;
        // Below half of his health the trait works, and at MaxHp / 2 + 1 it has to be gone again
        // without a trace. The 1 keeps the value above half although the division rounds down.
        Guardian.Status.SetHp(Guardian.Status.MaxHp * 49 / 100);
        Assert.InRange(king.Status.FinalParameter.PhysicAttack, attack * 1.2, attack * 1.3); // the circle's share is added, not multiplied
        Guardian.Status.SetHp(Guardian.Status.MaxHp / 2 + 1);
        Assert.Equal(attack, king.Status.FinalParameter.PhysicAttack);

        var skills = 0;
        var healedAfter = 0;
        Provider.EventManager.KingSkill.Subscribe(use => skills += use.Skill.ActionType.IsActiveSkill() ? 1 : 0);
        // Keeps the count at the first healing. One that is heard before any active skill leaves
        // 0, and the battle runs on.
        Provider.EventManager.RecoverHp.Subscribe(_ => healedAfter = healedAfter == 0 ? skills : healedAfter);
        _battle.Run(until: () => healedAfter > 0);
        Assert.InRange(healedAfter, 2, 3); // heard before or after the third was counted here
    }

    [Fact]
    public void Quirks_show_when_spirits_are_high_and_no_more_than_are_allowed()
    {
        Fight(1, "101,201,301,401", () => Provider.BattleTime.Value > 1, data =>
        {
            // Takes all quirks of the four Kings, each with its own limit, while three are allowed
            // altogether.
            data.QuirkyList = [.. KingQuirkyMaster.Table.All.Where(quirk => quirk.KingId <= 4)
                .Select(quirk => new BattleStartData.BattleQuirky { KingQuirky = new() { KingQuirkyMasterId = quirk.Id }, Limits = quirk.MaxCount })];
            data.QuirkyTotalCountLimit = 3;
        });
        for (var i = 0; i < 100; i++)
            foreach (var king in Provider.CharaManager.Kings.ToArray())
                BattleActionResultCalculator.ExecuteAction(Provider, king, king,
                    BattleActionEffectMaster.Get(BattleConstants.BattleActionEffectMasterIdTensionUp));
        // After a hundred rounds of rising spirits exactly three quirks have shown, once each.
        Assert.Equal([1u, 1, 1], Provider.QuirkyManager.GetInvokeCounts().Values);
    }

    /// <summary>
    /// Followers lists who may join, the starter among them where it can be either; deeds is how
    /// many uses of the skill by others are heard.
    /// </summary>
    [Theory]
    [InlineData(1, "101,501", "501", 1)]
    [InlineData(2, "201,701,801", "201,701,801", 2)]
    [InlineData(3, "101,301,401,601", "101,301,401,601", 1)]
    public void In_a_union_skill_the_others_join_in(uint unionSkill, string cards, string followers, int deeds)
    {
        Fight(1, cards, () => Provider.BattleTime.Value > 1);
        Assert.Contains(UnionSkillMasterHelper.GetMatchList(Provider.CharaManager.Kings.Select(king => king.KingId)),
            skill => skill.UnionSkillId == unionSkill);
        var starter = Provider.CharaManager.Kings[0];
        // He must be set on the union skill and have a full gauge before he is told to use it, and
        // the listener must be there too.
        starter.ForceSelectUnionSkill = true;
        starter.Status.SkillGauge.SetValue(BattleConstants.MaxSkillGauge);
        var joined = new List<BattleKingModel>();
        Provider.EventManager.KingSkill.Subscribe(use =>
        {
            if (use.Skill is UnionSkillRoleMaster) joined.Add((BattleKingModel)use.King);
        });
        Provider.UserInputState.SetActiveSkillReady(starter);
        Run(1);
        Assert.Equal(deeds, joined.Count);
        Assert.DoesNotContain(starter, joined);
        // King 5 becomes 501, the number of his card in the list.
        Assert.All(joined, king => Assert.Contains($"{king.KingId}01", followers));
    }

    [Theory]
    [InlineData("HPの少ない敵から", 1)]
    [InlineData("最大HPの高い敵から", 2)]
    [InlineData("SPDの高い敵から", 0)]
    public void What_the_player_tells_a_King_decides_whom_he_hits(string rule, int enemy)
    {
        IBattleCharacterModel? hit = null;
        var gambit = GambitMaster.Table.All.First(row => row.Name == rule);
        // The condition holds at the first check, so the listener below is in place before a King
        // strikes.
        Fight(1, "501", static () => true, data =>
        {
            // The rules must pick different enemies: the second has the least health, the third
            // the highest maximum and the first the greatest speed.
            data.Waves[0].Enemies =
                [.. new (uint Hp, uint Speed)[] { (60_000, 300), (50_000, 100), (70_000, 200) }
                    .Select(static enemy =>
                        BattleCoreDebugHelper.CreateBattleEnemyData(EnemyMaster.Get(1), 1, new() { MaxHp = enemy.Hp, Speed = enemy.Speed }))];
            data.PlayerUnit.Characters![0]!.Gambits =
                [new() { ActionIndex = KingActionIndex.NormalAttack, Team = BattleFilterTargetTeam.OpponentTeam, GambitId = gambit.Id }];
        });
        Provider.EventManager.Damage.Subscribe(damage =>
        {
            // Only normal attacks on enemies count, and only the first of them is kept.
            if (damage.Data.ActionType == BattleActionType.NormalAttack && Provider.CharaManager.Enemies.Contains(damage.Target)) hit ??= damage.Target;
        });
        _battle.Run(until: () => hit != null);
        Assert.Equal(enemy, Provider.CharaManager.Enemies.ToList().FindIndex(other => other == hit));
    }
}
