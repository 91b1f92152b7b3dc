using Kelm.MasterData.Extensions;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;

namespace Tests;

/// <summary>The game's own skills do in battle what their descriptions say, where several rows have to work together.</summary>
public sealed class BattleRowsTests : IDisposable
{
    UnseenBattle _battle = null!;

    static BattleRowsTests() => GameRules.Load();

    BattleProvider Provider => (BattleProvider)_battle.Provider;
    BattleCharacterModelBase Guardian => Provider.CharaManager.Guardians[0];
    BattleEnemyModel Enemy => Provider.CharaManager.Enemies[0];

    public void Dispose() => _battle?.Dispose();

    BattleKingModel King(uint id) => Provider.GetKingByKingId(id)!;

    /// <summary>An enemy whom nobody can fell, until the condition holds.</summary>
    void Fight(uint enemy, string cards, Func<bool> until, uint level = 1)
    {
        GameLoop.Start();
        Dice.Seed(1);
        var data = BattleCoreDebugHelper.CreateBattleEnemyData(EnemyMaster.Get(enemy), level, new() { MaxHp = 100_000_000 });
        _battle = new(new()
        {
            TimeLimitSec = 1000,
            Waves = [new() { FieldId = 1, Enemies = [data] }],
            PlayerUnit = BattleUnits.OfLevel(20, cards.Split(',')),
        });
        _battle.Start();
        _battle.Run(until: until);
    }

    void Run(float seconds)
    {
        var end = Provider.BattleTime.Value + seconds;
        _battle.Run(until: () => Provider.BattleTime.Value >= end);
    }

    void LowerTension(BattleKingModel king) => BattleActionResultCalculator.ExecuteAction(
        Provider, king, king, BattleActionEffectMaster.Get(BattleConstants.BattleActionEffectMasterIdTensionDown));

    [Fact]
    public void In_the_worst_mood_a_King_turns_tyrant_for_a_while_and_comes_to_himself_in_a_normal_one()
    {
        Fight(1, "401", () => Provider.BattleTime.Value > 1);
        var king = King(4);
        var attack = king.Status.FinalParameter.MagicAttack;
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
        Fight(1, "201", () => Guardian.Status.GetActiveStateCount(BattleStateMaster.Get(1005)) == 2);
        var hits = new List<bool>();
        Provider.EventManager.Damage.Subscribe(hit =>
        {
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
        BattleActionResultCalculator.ExecuteExtraSkill(Provider, Enemy, EnemySkillMaster.Get(31));
        _battle.Run(until: () => weakened.Count > 0);
        Assert.Equal([Guardian], weakened);
    }

    [Fact]
    public void The_motley_one_changes_his_colour_every_ten_seconds()
    {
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
        Guardian.Status.GrantBattleState(BattleStateMaster.Get(3), 100, 1, default, 10, new(Guardian, BattleActionType.Passive, 1, null));
        _battle.Run(until: () => Enemy.LastActionType == BattleActionType.ExtraMotion1);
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
            values.Add(new BattleActionValueCalculator(king).GetEffectValue(-1001, 1, null, null));
            using var counter = BattleCountingCalculator.DefeatNum.Ready(king);
            counter!.Count(Enemy, 1);
        }
        Assert.Equal([350, 385, 420, 455, 490, 525, 525], values);
    }
}
