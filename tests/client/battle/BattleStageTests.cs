/*
 * Covers the battle's field: where the teams stand, how the camera frames them, how the scenery
 * moves, which hp are shown, and what remains when a battle is left. Tests of the camera use
 * ShowField, which loads the scene without starting a battle, while those that need real
 * characters go through Open. Both return something to dispose, and only then is the shared state,
 * such as BattleSceneView.Manager, given up. Several tests also change the static Screen or Time,
 * on which the views depend.
 */
using Framework.Utility;
using Kelm.Core.UI;
using Kelm.Core.UI.Popup;
using Kelm.Presentation;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Animation;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.Battle.Timeline;
using Kelm.Scene.Battle.View;
using Kelm.Scene.Battle.ViewModel;
using Vintrel.Input;

namespace Tests;

public sealed class BattleStageTests
{
    /// <summary>
    /// Up to the shape of 1334 by 750 the distance stays at 400. At 2340 by 1080 the screen is
    /// about 1.218 times as wide for its height, which would make 487.26, and the expected 443.63
    /// is halfway between the two.
    /// </summary>
    [Theory]
    [InlineData(1334, 750, 400)]
    [InlineData(1024, 768, 400)]
    [InlineData(2340, 1080, 443.63f)]
    public void The_sides_stand_farther_apart_on_a_wide_screen(int width, int height, float x) =>
        Assert.Equal(x, BattleLocationTeam.CalcPosition(new(400, 5, 6), new(width, height)).X, 0.01f);

    [Fact]
    public void The_camera_frames_what_it_is_told_and_comes_back()
    {
        GameLoop.Start();
        using var manager = ShowField(out var view);
        var camera = view.FieldCamera;
        var home = camera.CameraRoot.Position;
        Assert.Equal(14, home.Length(), 0.01f);
        // Where the middle of the field appears before any focus. A focused point has to land on
        // this same spot of the screen later on.
        var origin = camera.MainCamera.PointToScreen(Vector3.Zero)!.Value;
        Assert.InRange(origin.Y, 195, 210); // 550 from the top

        var point = new Vector3(300, 0, 50);
        camera.FocusTo(point, 1.5f, 0.5f);
        Time.Scale = 0; // slow motion must not hold the camera
        // Forty frames last about 0.67 seconds, longer than the 0.5 given for the movement, so the
        // camera has arrived.
        for (var i = 0; i < 40; i++) GameLoop.Step(1 / 60f);
        Time.Scale = 1;
        var world = BattleSceneView.Manager!.LocalToWorld(point);
        // A zoom of 1.5 means that the camera stands at the old distance divided by 1.5, measured
        // from the point in focus.
        Assert.Equal(Vector3.Distance(home, world) / 1.5f, Vector3.Distance(camera.CameraRoot.Position, world), 0.01f);
        Assert.True(Vector2.Distance(origin, camera.MainCamera.PointToScreen(world)!.Value) < 1);

        // Releasing a focus that nobody has must finish at once, or whoever waits for the camera
        // would wait for nothing.
        view.SetFocus(null, null); // nobody was in focus
        Assert.True(camera.WaitFocusFinished().IsCompleted);
        camera.ResetCameraPosition();
        Assert.Equal(home, camera.CameraRoot.Position);

        camera.ResizeCameraFieldOfView(new(1024, 768));
        Assert.Equal(39.34f, camera.MainCamera.FieldOfView, 0.01f);
        // Rotations that overlap add up, 10 - 4 = 6 degrees. When both scopes have closed, nothing
        // of them may remain.
        using (var one = camera.Rotation.CreateScope(10))
        using (var other = camera.Rotation.CreateScope(-4)) Assert.Equal(new(0, 0, 6), camera.CameraRoot.LocalAngles);
        Assert.Equal(Vector3.Zero, camera.CameraRoot.LocalAngles);
    }

    /// <summary>A King who turns tyrant is seen whole, wherever he stands.</summary>
    [Theory]
    [InlineData(1334, 750, 132, 150)]
    [InlineData(1750, 750, 466, -105)]
    [InlineData(1024, 768, 466, -105)]
    public void The_camera_looks_as_far_beside_somebody_as_the_screen_is_wide(int width, int height, float x, float z)
    {
        GameLoop.Start();
        using var manager = ShowField(out var view);
        // Comes after ShowField, which sets the screen to 1334 by 750 itself.
        Screen.Resize(width, height);
        view.FieldCamera.ResizeCameraFieldOfView(new(width, height));
        var king = BattleSceneView.Manager!.GetTeamPosition(BattleTeam.Player)!;
        king.Transform.LocalPosition = new(x, 105, z);
        // The last argument is a share of the screen's width, counted from the middle: 0.5 + 0.3
        // puts the king at 0.8, about pixel 1067 of 1334. The zoom of 1.8 must be the same as in
        // SetFocus, since the sideways distance is worked out for it.
        var side = view.FieldCamera.CalcFocusSide(king, 1.8f, 0.3f);
        view.SetFocus(king, new(new(-side, 0, 0), 0, 1.8f));
        GameLoop.Step(1 / 60f);
        Assert.Equal(0.8f, view.FieldCamera.MainCamera.PointToScreen(BattleSceneView.Manager.LocalToWorld(king.GetCenter()))!.Value.X / width, 0.02f);
    }

    [Fact]
    public void The_party_closes_up_as_far_though_the_window_is_widened_on_the_way()
    {
        GameLoop.Start();
        var king = new SceneObject("King");
        var collider = king.AddComponent<BoxCollider>();
        // With home at 400 and an offset of -200 the run is headed for 200.
        var position = new BattleCharacterPosition(king.Transform, new(400, 0, 0), true, collider) { PositionMoveOffset = new(-200, 0, 0) };
        var run = position.RunToPositionMoveToAsync(default);
        HomeStage.Run(0.2f);
        // Home moves while the king is still under way, so the run has to end at 451 - 200 = 251
        // and not at the goal it set out for.
        position.UpdateHomePosition(new(451, 0, 0));
        HomeStage.Run(0.5f);
        Assert.Equal((true, new Vector3(251, 0, 0)), (run.IsCompleted, position.Position));
    }

    /// <summary>Time stands still until he has chosen, and stories stand where popups do.</summary>
    [Fact]
    public void A_player_is_asked_for_a_song_while_a_story_leads_the_battle()
    {
        GameLoop.Start();
        PopupCreator.CreateParent = new SceneObject("Popups").Transform;
        // An empty object under the popups' parent is enough for a story here, and it is in place
        // before the question appears.
        _ = new SceneObject("Story", PopupCreator.CreateParent);
        var question = Template.Load("Battle/CutIn/Choice")!.Clone();
        question.IsOn = true;
        HomeStage.Run(0.5f);
        Assert.Equal(-20, question.Transform.Find("Choices")!.LocalPosition.Y);
    }

    [Fact]
    public void The_scenery_moves_one_step_a_wave_and_never_quite_arrives()
    {
        GameLoop.Start();
        var settings = SceneFiles.Read("test.xml",
            "<Object World='true'><BattleFieldBackgroundPrefab>"
            + "<_defaultSettings _rootEnd='300 0 0'><_backImage _scaleTo='2'/></_defaultSettings></BattleFieldBackgroundPrefab></Object>");
        Assert.Single(settings);
        var found = (BattleFieldBackgroundSettings)typeof(BattleFieldBackgroundPrefab)
            .GetField("_defaultSettings", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance)!.GetValue(settings[0]
            .GetComponent<BattleFieldBackgroundPrefab>())!;
        // Each of three waves is worth a third of the way, 100 of 300. Waves 0 and 1 both stand at
        // the start and wave 3 at 200, so the end is never reached.
        Assert.Equal([0, 0, 100, 200], Enumerable.Range(0, 4).Select(wave => found.GetRootPosition(wave, 3).X));
        // The same rule for the size: in wave 2 of 2, half the way from 1 to 2 is done, which
        // gives 1.5.
        Assert.Equal(1.5f, found.BackImageSettings.GetScale(2, 2));
    }

    [Fact]
    public void Every_field_has_its_scenery_behind_the_stage_s_own_camera()
    {
        using var home = new HomeStage();
        using var battle = Open(out _);
        var background = HomeStage.Find<BattleFieldBackgroundView>();
        // One view is taken through all the fields in turn, so anything that a field leaves behind
        // would show up in the checks of the next.
        foreach (var field in QuestFieldMaster.Table.All)
        {
            background.UpdateViewAsync(field, 1, 3).RunToEnd().Wait();
            var seen = background.GetComponentsBelow<RawImage>().Where(static image => image.Object.IsActive && image.Texture != null).ToArray();
            Assert.True(seen.Length >= 3, field.Name);
            Assert.Single(background.GetComponentsBelow<BattleStageFrame>(), static wings => wings.IsActive); // else they hide people on a wide screen
            // A picture must lie in the field itself or be drawn by the field's camera. On any
            // other canvas it would not follow the camera's movements.
            Assert.All(seen, image =>
                Assert.True(image.GetComponentInParents<Canvas>() is { } canvas
                && (canvas.IsInField || canvas.Camera == HomeStage.Find<BattleFieldCamera>().MainCamera)));
        }
    }

    [Fact]
    public void Shown_hp_follow_what_is_seen_and_never_go_back_to_an_older_result()
    {
        using var home = new HomeStage();
        using var battle = Open(out var presenter);
        var enemy = presenter.GetViewModel().CharacterViewModelManager.Enemies[0];
        var full = enemy.Hp.Value;
        // By the rules the first hit leaves 20 less than full and the second 50 less, but they are
        // shown in the opposite order.
        var (first, second) = (Hit(20, full - 20), Hit(30, full - 50));
        enemy.OnDamage(second);
        // Only the 30 of the hit that was seen are taken off, so from 1000 the player sees 970.
        // The first hit then leads to 950 and not up to the 980 that it carries as its own result.
        Assert.Equal(full - 30, enemy.Hp.Value);
        enemy.OnDamage(first);
        Assert.Equal(full - 50, enemy.Hp.Value);
        // A recovery of 9999 stops at full health.
        enemy.OnRecovery(new(null, 9999, full));
        Assert.Equal(full, enemy.Hp.Value);
        enemy.OnDamage(Hit(99999, 0));
        Assert.Equal((0, false), (enemy.Hp.Value, enemy.IsDead)); // the rules know nothing of this

        static BattleDamageData Hit(int value, int hp) => new(null, JudgeType.Hit, value, hp);
    }

    /// <summary>
    /// The first name has no case of its own in the switch: the battle is simply left as soon as
    /// its clock has started.
    /// </summary>
    public static TheoryData<string> Moments() => ["the camera comes back", "an ultimate", "a cut-in", "the next wave", "slow motion", "a pause"];

    [Theory, MemberData(nameof(Moments))]
    public void A_battle_that_is_left_at_any_moment_leaves_the_game_as_it_was(string moment)
    {
        using var home = new HomeStage();
        // The block ends by unloading the battle while the stage around it lives on, so the checks
        // below see the game without a battle.
        using (Open(out var presenter))
        {
            var battle = presenter.GetViewModel();
            // Triple speed is set so that the return to a time scale of 1 is something the
            // unloading has to achieve.
            battle.SetBattleSpeed(3);
            HomeStage.Until(static () => BattleProviderFactory.Instance!.ProgressManager.BattleTime.Value > 0);
            var king = (BattleKingModel)battle.CharacterViewModelManager.Kings[0].Model;
            switch (moment)
            {
                case "an ultimate":
                    BattleCoreDebugHelper.UseSkillAsync(king,
                        KingSkillMaster.Table.All.First(s => s.SkillId / 1000 == king.KingId && s.ActionType == BattleActionType.UltimateVelorin)).Forget();
                    HomeStage.Run(1.5f);
                    break;
                case "a cut-in":
                    BattleSceneView.Manager!.SceneEffect.ActiveSkillCutInAsync(king.ViewModel!, king.MainCardMaster.GetActiveSkill()!, CancellationToken.None)
                        .Forget();
                    HomeStage.Run(0.1f);
                    Assert.True(BattleSceneView.Manager.SceneEffect.IsPlayingAnyCutIn());
                    break;
                case "the next wave":
                    battle.ExitWaveAsync(null).Forget();
                    HomeStage.Run(0.3f);
                    Assert.True(IsBlurred());
                    break;
                case "slow motion":
                    BattleSceneView.Manager!.GetGuardianView()!.ViewModelBase.Status.Freeze.ToggleCount(true);
                    // The slow motion of 0.3 is multiplied by the battle speed of 3.
                    Assert.Equal(0.9f, TimeScaleController.TimeScale, 0.01f);
                    break;
                case "a pause":
                    presenter.PauseAsync().Forget();
                    // Waits until the pause has fully arrived, with time at 0 and input free
                    // again, so that a block on input found afterwards can't stem from its
                    // opening.
                    HomeStage.Until(static () => TimeScaleController.TimeScale == 0 && !InputBlockController.IsBlocking);
                    break;
            }
        }
        HomeStage.Run(0.2f);
        var blursForPopup = moment == "a pause"; // which is still open
        Assert.Equal((1, false, blursForPopup, null), (TimeScaleController.TimeScale, InputBlockController.IsBlocking, IsBlurred(), BattleSceneView.Manager));
        Assert.Null(BattleProviderFactory.Instance);
        Assert.False(GlobalModulesPresenter.Instance!.CameraManager.HasAnyExtraCamera);

        // Blur is a pass on a camera, so it counts as soon as any camera has a pass that is
        // wanted.
        static bool IsBlurred() => Camera.All.Any(static camera => camera.Passes.Any(static pass => pass.IsWanted));
    }

    static IDisposable Open(out BattlePresenter presenter)
    {
        var stage = MainQuestStageMaster.Get(1);
        var opened = PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null,
            x => x.InitializeAsync(stage, true, BattleRunner.CreateStartData(stage), false));
        opened.RunToEnd().Wait();
        var module = presenter = opened.Result!;
        return Disposable.Create(() => PresenterLoader.UnloadModuleSceneAsync(module).RunToEnd().Wait());
    }

    /// <summary>The field of the battle's scene without a battle.</summary>
    static IDisposable ShowField(out BattleFieldView view)
    {
        Screen.Resize(1334, 750);
        Scenes.Create("Empty"); // or the scene's starter would open the game
        Scenes.LoadAsync("Battle").RunToEnd().Wait();
        view = HomeStage.Find<BattleFieldView>();
        // Fills BattleSceneView.Manager, through which the tests convert positions and find the
        // teams. The caller owns the manager returned and has to dispose of it.
        var manager = BattleSceneView.SetupBattleSceneViewManager(HomeStage.Find<BattlePooledEffectView>(), HomeStage.Find<BattleSceneEffectView>(), view,
            HomeStage.Find<BattleLocations>(), HomeStage.Find<BattleTimelineBindings>());
        view.FieldCamera.Initialize(isPlaying: false);
        return manager;
    }
}
