/*
 * Tries the effects of a battle in a real, opened stage: numbers, damage sums, settings written as
 * text, throws, effect trees and camera clips. The constructor opens the first main stage and
 * waits for an enemy to have a view, and Dispose unloads it again. Some tests calculate with a
 * helper alone, others let game time run with HomeStage and look at the scene. Assets are read
 * from XML inside the test, so that a case needs no file of its own.
 */
using System.Xml.Linq;
using Kelm.Presentation;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Animation;
using Kelm.Scene.Battle.Animation.EffectTree;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.Battle.Timeline;
using Kelm.Scene.Battle.View;
using Kelm.Scene.Battle.ViewModel;

namespace Tests;

public sealed class EffectTests : IDisposable
{
    readonly HomeStage _home = new();
    readonly BattlePresenter _battle;

    public EffectTests()
    {
        // Opens the battle as the game does, then waits, since the presenter is ready before the
        // enemies have their views.
        var stage = MainQuestStageMaster.Get(1);
        var opened = PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null,
            x => x.InitializeAsync(stage, true, BattleRunner.CreateStartData(stage), false));
        opened.RunToEnd().Wait();
        _battle = opened.Result!;
        HomeStage.Until(() => Characters.Enemies.Count > 0 && Manager.GetCharacterView(Characters.Enemies[0]) != null);
    }

    public void Dispose()
    {
        // The battle is unloaded first, while the stage that it runs in still exists.
        PresenterLoader.UnloadModuleSceneAsync(_battle).RunToEnd().Wait();
        _home.Dispose();
    }

    static BattleSceneViewManager Manager => BattleSceneView.Manager!;
    BattleCharacterViewModelManager Characters => _battle.GetViewModel().CharacterViewModelManager;
    BattleCharacterView King => Manager.GetCharacterView(Characters.Kings[0])!;
    /// <summary>
    /// Each access makes a new view model, so a test that has to dispose of it keeps it in a local
    /// first.
    /// </summary>
    BattleActionViewModel Action => new("test", BattleCharacterSkillResult.Empty, King.GetComponent<BattleActionTreeAnimator>()!, King.Position.Position);

    /// <summary>
    /// Fields such as _effects or _offset are filled by name from attributes and child elements,
    /// private ones too.
    /// </summary>
    static T Read<T>(string xml) where T : class => (T)new FieldReader(new("test")).ReadEntry(typeof(T), XElement.Parse(xml), null)!;

    [Fact]
    public void Numbers_at_one_place_climb_above_each_other_until_the_first_is_gone()
    {
        var places = new BattleEffectPositionManager();
        var center = new Vector3(100, 50, 0);
        Assert.Equal((center, 0), places.Calculate(center));
        // 49 away still counts as the same place: the number takes the x of the first, 100 and not
        // 149, and moves up by one slot.
        var (second, slot) = places.Calculate(center + new Vector3(49, 0, 0));
        Assert.Equal(1, slot);
        // One slot is 50 long and tilted by 20 degrees: 50 × cos 20° = 46.98 upwards and 50 × sin
        // 20° = 17.1 in depth.
        Assert.Equal(new Vector3(100, 96.98f, 17.1f), second, (a, b) => Vector3.Distance(a, b) < 0.01f);
        Assert.Equal(2, places.Calculate(center).Slot);
        // 51 away is a place of its own, so the count begins again at 0.
        Assert.Equal(0, places.Calculate(center + new Vector3(51, 0, 0)).Slot);
        HomeStage.Run(1.3f);
        // One unit aside shows that the old place is gone: were it still known, x would come back
        // as 100 and the slot would not be 0.
        Assert.Equal((center + Vector3.UnitX, 0), places.Calculate(center + Vector3.UnitX));
    }

    [Fact]
    public void The_sum_of_a_skill_stands_alone_and_never_over_the_next_wave()
    {
        HomeStage.Until(() => _battle.GetViewModel().BattleTime.Value > 0);
        HitTwice(10);
        // The later skill replaces the sum of the earlier one, so 2 × 100 = 200 is left and no 20
        // beside it.
        HitTwice(100);
        HomeStage.Run(1.3f);
        Assert.Equal(["200"], Sums());
        HomeStage.Run(2);
        HitTwice(1000);
        // The wave ends right after the hits, before their sum has come up, so 2000 must not
        // appear at all.
        Manager.SceneEffect.WaveExitAsync(null, 1).Forget();
        HomeStage.Run(1.3f);
        Assert.Empty(Sums());

        void HitTwice(int value)
        {
            var skill = new BattleSkillContext(Characters.Kings[0].KingModel, BattleActionType.ActiveSkill1, 1, null);
            skill.SetFlag(BattleSkillContext.Flag.WholeTargetAttack);
            for (var i = 0; i < 2; i++)
                Manager.PooledEffect.AddTotalDamageData(new(skill, JudgeType.Hit, value, 1), Manager.GetCharacterView(Characters.Enemies[0])!);
        }

        // A sum consists of several labels; the caption is filtered out, so that the number alone
        // is compared.
        static IEnumerable<string> Sums() => Scenes.GetComponents<BattleTotalDamageEffectView>()
            .SelectMany(static view => view.GetComponentsBelow<RichLabel>()).Select(static label => label.Text).Where(static text => text != "あわせて");
    }

    [Fact]
    public void The_same_effect_is_shown_once_at_a_place_and_time()
    {
        var shown = new BattleEffectDuplicateChecker();
        shown.Register(Vector3.Zero);
        Assert.True(shown.IsDuplicate(new(9, 0, 0)));
        // The limit itself is outside: 9 away is a duplicate, 10 away is not.
        Assert.False(shown.IsDuplicate(new(10, 0, 0)));
        // The memory is short: after a quarter of a second the same spot may show the effect
        // again.
        HomeStage.Run(0.25f);
        Assert.False(shown.IsDuplicate(Vector3.Zero));
    }

    [Fact]
    public void Settings_are_written_as_one_text()
    {
        Assert.Equal(new Vector3(1, 2, 3), IBattleViewEffectPositionOffset.Parse("1 2 3").GetOffset());
        Assert.Equal(100, IBattleViewEffectPositionOffset.Parse("Around 100 90").GetOffset().Length(), 0.01f);
        // Both points are the same here, so the half second comes from the 30 alone and not from a
        // distance.
        Assert.Equal((0.5f, Ease.OutQuad), IBattleViewEffectMoveToSpeed.Parse("30 OutQuad") is var speed
            ? (speed.CalcDuration(default, default), speed.EaseType) : default);
        // With a speed the distance counts: 1000 / 500 = 2 seconds.
        Assert.Equal(2, IBattleViewEffectMoveToSpeed.Parse("WithSpeed 500").CalcDuration(default, new(1000, 0, 0)));
        // He faces left: before him is to the left.
        Assert.Equal(King.Position.Position + new Vector3(-80, 0, 0), IBattleViewEffectSpawnPoint.Parse("Own Ground 80 0 0").GetFieldPosition(Action, null));
        // An unknown word, an offset with two numbers instead of three and a team without a place
        // must all fail while parsing, not later in a fight.
        foreach (var wrong in (string[])["Nobody", "Own Middle", "Own Ground 1 2", "Team"])
            Assert.ThrowsAny<FormatException>(() => IBattleViewEffectSpawnPoint.Parse(wrong));
    }

    [Fact]
    public void A_throw_rises_and_lands_whichever_way_it_goes()
    {
        foreach (var to in (Vector3[])[new(300, 0, 0), new(-300, 0, 0)])
        {
            var path = IBattleViewEffectTargetMoveRoute.Parse("20").CreateFunc(Action, Vector3.Zero, to)!;
            Assert.Equal((Vector3.Zero, to), (path(0), path(1)));
            Assert.InRange(path(0.5f).Y, 20, 40); // 300 × tan 20° / 4, as the camera sees it
        }
        // Start and target are the same: the halfway point must be that point too, not a NaN from
        // a distance of zero.
        Assert.Equal(Vector3.One, IBattleViewEffectTargetMoveRoute.Parse("20").CreateFunc(Action, Vector3.One, Vector3.One)!(0.5f));
    }

    [Fact]
    public void A_tree_with_a_slip_ends_and_gives_back_what_it_has_shown()
    {
        _home.Allow("EffectTreeの設定が外れています");
        _home.Allow("繰り返しの回数が多すぎます");
        using var action = Action;
        // Nothing inside the first loop turns the flag on, so it has to end through the limit on
        // repetitions, whose message is allowed above.
        var tree = Read<DataAsset>("""
            <BattleEffectTree _effectDefine="Battle/Kagari/Lantern"><_effects>
              <UntilFlagOn><_effects><HideStateEffect/></_effects></UntilFlagOn><FlagOn/><UntilFlagOn/>
            </_effects></BattleEffectTree>
            """);
        Play(tree);
        // Reflection reaches the private array to put a hole into it. If the field is renamed,
        // this fails when the test runs, not when it compiles.
        var effects = (IBattleViewEffect?[])typeof(BattleEffectTree).GetField("_effects",
            System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!.GetValue(tree)!;
        effects[1] = null;
        Play(tree);

        void Play(DataAsset played)
        {
            ((BattleEffectTree)played).PlayAsync(action, null, null, null, 1, default).RunToEnd().Wait();
            // The pool may keep the lantern as a child, but after two seconds it has to be
            // switched off.
            HomeStage.Run(2);
            Assert.DoesNotContain(HomeStage.Find<BattlePooledEffectView>().Transform.Children, static c => c.Object is { Name: "Lantern", IsOn: true });
        }
    }

    [Fact]
    public void Clips_that_blend_share_the_camera_and_give_it_back()
    {
        var camera = Manager.FieldCamera;
        HomeStage.Run(8); // the opening has ended
        var home = camera.CameraRoot.Position;
        // Both clips cover the same second, so they blend half and half: the offsets 200 and -200
        // cancel out, and the rotations 10 and 0 give 5.
        var timeline = Read<DataAsset>("""
            <Timeline><Tracks><BattleTimelineCameraTrack><Clips>
              <BattleTimelineCameraClip Length="1"><_behaviour _offset="200 0 0" _rotationAngle="10"/></BattleTimelineCameraClip>
              <BattleTimelineCameraClip Length="1"><_behaviour _offset="-200 0 0"/></BattleTimelineCameraClip>
            </Clips></BattleTimelineCameraTrack></Tracks></Timeline>
            """);
        var player = new SceneObject("Show", Manager.FieldTransform).AddComponent<TimelinePlayer>();
        player.Timeline = (Engine.Timeline)timeline;
        // BattleTimelineParameter.Current carries the owner while this scope is open, so binding
        // and playing happen inside it; the last assert checks that it is empty afterwards.
        using (BattleTimelineParameter.Create(Action, BattleActionTimelineType.UltSkillVelorin, default))
        {
            Manager.TimelineBindings.Bind(player, null, BattleActionTimelineType.UltSkillVelorin, isFlipMode: false);
            player.Play();
            HomeStage.Run(0.5f);
            Assert.True(Vector3.Distance(home, camera.CameraRoot.Position) < 0.2f);
            Assert.Equal(5, camera.CameraRoot.LocalAngles.Z, 0.01f);
            // 1.5 s have now passed, longer than either clip, so the camera must be back where it
            // was.
            HomeStage.Run(1);
        }
        Assert.Equal((home, 0), (camera.CameraRoot.Position, camera.CameraRoot.LocalAngles.Z));
        Assert.Null(BattleTimelineParameter.Current.OwnerView);
    }
}
