/*
 * Checks how the figures in a battle move and wait, what becomes of an attack whose staging is
 * missing or fails, and how icons of states are shown. The constructor opens a battle, waits for
 * the first enemy's figure and stops time, so that a test alone decides what happens; Dispose sets
 * time going again before it unloads the battle. The tests change the state behind a character and
 * then read the name of the motion that its skeleton is playing.
 */
using System.Xml.Linq;
using Kelm.Presentation;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Animation;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.Battle.View;
using Kelm.Scene.Battle.ViewModel;

namespace Tests;

public sealed class BattleFigureTests : IDisposable
{
    readonly HomeStage _home = new();
    readonly BattlePresenter _battle;

    public BattleFigureTests()
    {
        var stage = MainQuestStageMaster.Get(1);
        var opened = PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null,
            x => x.InitializeAsync(stage, true, BattleRunner.CreateStartData(stage), false));
        opened.RunToEnd().Wait();
        _battle = opened.Result!;
        // Enemies and their figures appear some time after the battle has opened, and ViewOf
        // relies on the figure being there.
        HomeStage.Until(() => Characters.Enemies.Count > 0 && BattleSceneView.Manager!.GetCharacterView(Characters.Enemies[0]) != null);
        Time.Scale = 0; // nobody else acts
    }

    public void Dispose()
    {
        // Time.Scale is static and would stay at 0 for whatever runs next.
        Time.Scale = 1;
        PresenterLoader.UnloadModuleSceneAsync(_battle).RunToEnd().Wait();
        _home.Dispose();
    }

    BattleCharacterViewModelManager Characters => _battle.GetViewModel().CharacterViewModelManager;

    static BattleCharacterView ViewOf(IBattleCharacterViewModel viewModel) => BattleSceneView.Manager!.GetCharacterView(viewModel)!;
    static SkeletonAnimation FigureOf(IBattleCharacterViewModel viewModel) =>
        ViewOf(viewModel).GetComponent<BattleSkeletonAnimationTableBase>()!.SkeletonAnimation;

    /// <summary>What the figure waits with after its next action.</summary>
    static string IdleOf(IBattleCharacterViewModel viewModel)
    {
        // Running in between makes the return to idle a new start, at which the waiting motion is
        // chosen from the present state.
        ViewOf(viewModel).StartAnimation(BattleAnimationType.Run);
        ViewOf(viewModel).StartAnimation(BattleAnimationType.Idle);
        return FigureOf(viewModel).Current()!.Motion.Name;
    }

    /// <summary>
    /// The hp given is what should be left, and the damage is worked out from what is shown now:
    /// with 1000 shown and 301 wanted, the hit is worth 699.
    /// </summary>
    static BattleDamageData Hit(BattleCharacterViewModelBase target, int hp) => new(null, JudgeType.Hit, target.Hp.Value - hp, hp);

    [Fact]
    public void A_figure_waits_as_its_hp_its_tension_and_its_tyrant_mode_want_it()
    {
        var king = Characters.Kings[0];
        Assert.Equal("00_idle", IdleOf(king));
        // Normal comes last, so that tension is back at its plain idle before the tyrant mode is
        // tried.
        foreach (var (tension, idle) in ((Tension, string)[])[(Tension.PlusPlus, "80_idle_great"), (Tension.MinusMinus, "83_idle_terrible"),
            (Tension.Normal, "00_idle")])
        {
            king.Status.Tension.SetInitValue(tension);
            Assert.Equal(idle, IdleOf(king));
        }
        king.Status.TyrantMode.ToggleCount(true);
        Assert.Equal("06_tyrant_idle", IdleOf(king));
        // The motion changes at once, but the skin is only looked at after some frames have run.
        HomeStage.Run(0.1f);
        Assert.Equal("tyrant", FigureOf(king).Skin!.Name);

        var enemy = Characters.Enemies[0];
        // The limit is 30 % of full health: for 1000 hp, 301 still gives the usual idle and 299
        // the dying one.
        var limit = (int)(enemy.Status.MaxHp * 0.3f);
        enemy.OnDamage(Hit(enemy, limit + 1));
        Assert.Equal("00_idle", IdleOf(enemy));
        enemy.OnDamage(Hit(enemy, limit - 1));
        Assert.Equal("80_dying", IdleOf(enemy));
    }

    [Fact]
    public void Every_result_is_seen_once_whatever_the_staging_does()
    {
        _home.Allow("Error on ActionTree");
        _home.Allow("as a test wants it");
        var king = Characters.Kings[0];
        var actions = ViewOf(king).GetComponent<BattleCharaActions>()!;
        // Four stagings in turn: none at all, an empty one, one that consumes all effects itself,
        // and one that throws. The outcome of the attack has to be the same for all of them.
        foreach (var tree in (string?[])[null, "<BattleActionTree/>", "<BattleActionTree><_actions><ConsumeAllEffect/></_actions></BattleActionTree>",
            "<BattleActionTree><_actions><FailingAction/></_actions></BattleActionTree>"])
        {
            // The field is private, so it is set by reflection and found by its name in a string,
            // which has to follow any renaming.
            typeof(BattleCharaActions).GetField("_normalAttack", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!
                .SetValue(actions, tree == null ? null : new FieldReader(new("tree")).ReadEntry(typeof(DataAsset), XElement.Parse(tree), null));
            // Damage adds up over the four passes, so the sum is taken afresh each time. At least
            // one point has to be lost in every pass.
            var before = Characters.Enemies.Sum(static e => e.Status.Hp);
            ViewOf(king).Position.PositionOffset = new(5, 0, 0);
            Attack(king);
            Assert.InRange(Characters.Enemies.Sum(static e => e.Status.Hp), 0, before - 1);
            // Status holds the hp by the rules and Hp what the player sees. They agree only if
            // each result has been shown, and been shown once.
            Assert.All(Characters.Enemies, static e => Assert.Equal(e.Status.Hp, e.Hp.Value));
            // The offset of 5 set before the attack must survive it, and the king must be back in
            // his idle even after a staging that failed.
            Assert.Equal((5, "00_idle"), (ViewOf(king).Position.PositionOffset.X, FigureOf(king).Current()!.Motion.Name));
        }
    }

    /// <summary>
    /// Named by its element in the last of the trees above. It throws straight from the call
    /// instead of returning a failed task, so the player of the tree must cope with that too.
    /// </summary>
    sealed class FailingAction : IBattleViewAction
    {
        public Task PlayAsync(BattleActionViewModel viewModel, CancellationToken ct) => throw new InvalidOperationException("as a test wants it");
    }

    static void Attack(BattleKingViewModel king)
    {
        var provider = (BattleProvider)BattleProviderFactory.Instance!;
        // The skill's id is put together from the king's: king 101 gives 101 * 1000 + 10 = 101010.
        using var result = provider.ActionCalculator.CreateActionResult(king.KingModel, KingSkillMaster.Get(king.KingModel.KingId * 1000 + 10), 1, null)!;
        king.AnimationAsync(BattleCharacterAnimationType.NormalAttack, result, default).RunToEnd().Wait();
        // Results are taken out of the list as they are shown, so anything left here would be a
        // hit that nobody saw.
        Assert.Empty(result.ActionResults);
    }

    [Fact]
    public void A_broken_shield_stuns_the_guardian_in_slow_motion_that_ends_with_him()
    {
        var guardian = Characters.Guardian!;
        var figure = FigureOf(guardian);
        ViewOf(guardian).StartAnimation(BattleAnimationType.Damaged);
        Assert.Equal(("87_guard_start", 0.5f), (figure.Current()!.Motion.Name, figure.Current()!.Next!.Delay));
        // Time has to run at its usual pace before the freeze, or the slow motion of 0.3 could not
        // be told from the standstill set up by the constructor.
        Time.Scale = 1;
        guardian.Status.Freeze.ToggleCount(true);
        Assert.Equal(("82_stun_start", 0.3f), (figure.Current()!.Motion.Name, Time.Scale));
        figure.Advance(1);
        Assert.Equal("81_stun", figure.Current()!.Motion.Name);
        // A hit during the stun has its own motion and leads back to the stun, not to the guard
        // seen at the start.
        ViewOf(guardian).StartAnimation(BattleAnimationType.Damaged);
        Assert.Equal("85_hit_start", figure.Current()!.Motion.Name);
        figure.Advance(2);
        Assert.Equal("81_stun", figure.Current()!.Motion.Name);
        // The slow motion belongs to the figure, so removing the figure in the middle of it must
        // give time its normal speed back.
        ViewOf(guardian).Object.Destroy();
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void States_that_stack_share_an_icon_and_too_many_icons_turn_their_pages()
    {
        var (king, other) = (Characters.Kings[0].KingModel, Characters.Kings[1].KingModel);
        var icons = Template.Load("Battle/Parts/BuffIconList")!.Clone().GetComponent<BattleBuffIconListView>()!;
        icons.Initialize(king.Status, 4);
        // Three grants of one state make one icon with the number 3, while state 1003 adds no icon
        // at all.
        for (var i = 0; i < 3; i++) Grant(1004);
        Grant(1003); // nothing the player should see
        Assert.Equal(["3"], Shown());
        for (uint state = 1; state <= 8; state++) Grant(state);
        Assert.Equal(["3", "", "", ""], Shown());
        var pages = new List<int>();
        for (var i = 0; i < 3; i++)
        {
            HomeStage.Run(3);
            pages.Add(Shown().Count);
        }
        // Five icons on pages of four: a full page, a page with a single icon, and then the full
        // one again.
        Assert.Equal([4, 1, 4], pages);
        // Given another king's status, the same list must drop the first king's icons and stop
        // following him.
        icons.Initialize(other.Status, 4);
        HomeStage.Run(0.1f);
        Assert.Empty(Shown());
        icons.Object.Destroy();

        void Grant(uint state) => king.Status.GrantBattleState(BattleStateMaster.Get(state), 100, 1, default, 10, new(king, BattleActionType.Passive, 1, null));

        List<string> Shown()
        {
            HomeStage.Run(0.1f);
            // Yields one entry for each visible icon: the last character of its number's picture,
            // or an empty text where no number is shown. So "3" means three of a kind, and an
            // empty text a state held once.
            return [.. icons.Transform.Children.Where(static icon => icon.Object.IsOn)
                .Select(static icon => icon.Find("NumberIcon")!.GetComponent<Image>() is { Object.IsOn: true } number ? number.Sprite!.Name[^1..] : "")];
        }
    }
}
