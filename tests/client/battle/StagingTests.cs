/*
 * Plays skills, entrances and victories on an opened stage whose fight is paused, and checks that
 * each ends, shows its results once and leaves the scene as it was. Open starts the battle and
 * Meet swaps in the enemies to try. Play then runs one skill frame by frame, with State compared
 * before and after. Counters hooked into the view models record in _shown which results reached a
 * figure. Other tests cover running home, closing up with the party and the places of the gauges.
 */
using System.Reflection;
using Framework.Utility;
using Kelm.DataModel.EditUnit;
using Kelm.Presentation;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Animation;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.Battle.View;
using Kelm.Scene.Battle.ViewModel;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.Icon.AttributeIcon;
using Walking;

namespace Tests;

/// <summary>
/// Plays every skill of every figure. With STAGING_SHEETS=FOLDER it also writes the sheets that the folder lacks, with six moments
/// of each skill, to be looked at side by side.
/// </summary>
public sealed class StagingTests : IDisposable
{
    /// <summary>Seconds of game time. An ultimate lasts nine at most.</summary>
    const float Patience = 20;

    /// <summary>
    /// Null when the variable is not set; then no sheet is written and the screen keeps its size.
    /// </summary>
    static readonly string? s_sheets = Environment.GetEnvironmentVariable("STAGING_SHEETS");

    readonly HomeStage _home = new();
    /// <summary>
    /// How often each ResultId has been shown during the current Play, which clears it at its
    /// start.
    /// </summary>
    readonly Dictionary<int, int> _shown = [];
    BattlePresenter? _battle;
    /// <summary>
    /// Holds the fight still from Open until Dispose, so that nobody acts but the one being tried.
    /// </summary>
    IDisposable? _pause;

    static BattleSceneViewManager Manager => BattleSceneView.Manager!;
    static BattleProvider Provider => (BattleProvider)BattleProviderFactory.Instance!;

    public void Dispose()
    {
        _pause?.Dispose();
        if (_battle != null) PresenterLoader.UnloadModuleSceneAsync(_battle).RunToEnd().Wait();
        // These multipliers are static and would otherwise carry over into other tests.
        BattleDebug.EnemyHpMultiplier = BattleDebug.KingParameterMultiplier = 1;
        _home.Dispose();
    }

    /// <summary>Half of the Kings meet every other wave: first several enemies at once, then a single one.</summary>
    [Theory, InlineData(0), InlineData(1)]
    public void Each_result_of_each_skill_is_seen_once_and_the_stage_is_as_before(int half)
    {
        Open([.. KingMaster.Table.All.Chunk(EditUnitDataModel.MaxEditFrameNum).ElementAt(half).Select(static king => king.DefaultCardId.ToString())]);
        // Index counts after the filter, so wave is the number within this half: for half 1 the
        // waves 1, 3 and 5 come as 0, 1 and 2.
        foreach (var (wave, enemies) in FindWaves().Where((_, i) => i % 2 == half).Index())
        {
            Meet(enemies);
            // Enemies act in each wave, the Kings only in the first two, since their skills stay
            // the same from wave to wave.
            foreach (var actor in Provider.CharaManager.GetCharacterModelList().Where(a => wave < 2 || a is BattleEnemyModel).ToArray())
                foreach (var skill in SkillsOf(actor))
                {
                    // A King's sheet is drawn in the first wave only, for in the second it would
                    // have the same file name.
                    var length = Play(actor, skill, cancelAfter: null, wave == 0 || actor is BattleEnemyModel ? s_sheets : null);
                    // The second run is cancelled at 55% of the time that the first one took: a
                    // skill of 4 s is broken off after 2.2 s.
                    Play(actor, skill, cancelAfter: length * 0.55f, null);
                }
        }
    }

    [Fact]
    public void Whom_a_victory_stops_on_his_way_comes_home_for_the_applause()
    {
        Open(["101"]);
        var king = Manager.GetCharacterViewList(BattleTeam.Player).Last();
        king.Position.PositionOffset = new(120, 0, 0);
        Manager.SceneEffect.PlayBattleResultAnimationAsync(BattleResultType.Win).Forget();
        HomeStage.Run(1);
        Assert.Equal(0, king.Position.PositionOffset.Length(), 0.1f);
    }

    [Fact]
    public void Whoever_is_called_while_the_party_closes_up_follows_it_afterwards()
    {
        Open(["101"]);
        var king = Manager.GetCharacterViewList(BattleTeam.Player).Last();
        var model = (BattleKingModel)king.ViewModel!.Model;
        // The party has moved on by 200 while he still stands at his old place, so the run has a
        // way to go.
        king.Position.PositionMoveOffset = new(-200, 0, 0);
        model.AddActionPlan(king.RunToMovedPositionAsync, interrupt: true, cancelPreAction: false);
        model.StartNextAction();
        HomeStage.Run(0.1f);
        // Stopped in the middle of the run: the next assert makes sure that he is neither at the
        // start nor at the goal.
        model.StopCurrentAction();
        HomeStage.Run(0.1f);
        Assert.InRange(king.Position.PositionOffset.X, -100, -10);
        // The run was planned once, and yet this second start has to bring him the rest of the
        // way.
        model.StartNextAction();
        HomeStage.Run(1);
        Assert.Equal(-200, king.Position.PositionOffset.X, 0.1f);
    }

    /// <summary>What a player reads of an enemy stands free, and before the wings of the stage.</summary>
    [Fact]
    public void No_enemy_of_a_wave_covers_the_gauge_of_another()
    {
        // Width of the strip at the left edge of the screen that the gauges must keep clear of.
        const float wing = 84;
        Open(["101"]);
        // Waves with the same figures in the same order look alike, so one of them is enough.
        // Another order puts the figures in other places and is tried as well.
        foreach (var wave in EveryStageTests.Stages.SelectMany(static stage => stage.GetWaves())
            .Select(static wave => Array.ConvertAll(wave.EnemyIds, EnemyMaster.Get))
            .DistinctBy(static wave => string.Join(' ', wave.Select(static enemy => enemy.BattleCharacterPrefabName))))
        {
            Meet(wave);
            Area[] places = [.. Manager.GetCharacterViewList(BattleTeam.Antagonist)
                .Select(static view => PlaceOf(view.GetAttachment<BattleHpGaugeViewCanvas>()!))];
            // Each pair is compared once: a gauge is held only against those after it in the list.
            Assert.True(places.All(static place => place.X > wing) && places.Index().All(a => places.Skip(a.Index + 1).All(b => !Meets(a.Item, b))),
                string.Join(", ", wave.Select(static enemy => enemy.EnemyName)));
        }

        // Two areas meet when they overlap on both axes. The comparisons are strict, so touching
        // edges are allowed.
        static bool Meets(Area a, Area b) => a.X < b.Max.X && b.X < a.Max.X && a.Y < b.Max.Y && b.Y < a.Max.Y;
    }

    /// <summary>On the screen: the bars, and the sign of the attribute.</summary>
    static Area PlaceOf(BattleHpGaugeViewCanvas gauge)
    {
        Component[] parts = [.. gauge.GetComponentsBelow<RectGaugeView>(), .. gauge.GetComponentsBelow<AttributeIconView>()];
        // The rectangles lie in the world, so their corners go through the camera before they can
        // be compared on the screen.
        Vector2[] corners = [.. parts.SelectMany(static part => new[] { part.Rect.Area.Min, part.Rect.Area.Max }.Select(corner =>
            Manager.FieldCamera.MainCamera.PointToScreen(part.Rect.PointToWorld(new(corner, 0)))!.Value))];
        var min = corners.Aggregate(Vector2.Min);
        // Area takes a corner and a size, not two corners, hence the subtraction.
        return new(min, corners.Aggregate(Vector2.Max) - min);
    }

    /// <summary>One enemy of each figure there is, as many together as find room. The large ones stand alone.</summary>
    static IEnumerable<EnemyMaster[]> FindWaves()
    {
        var waves = new List<EnemyMaster[]>();
        // Sorted by size, so that figures of one size come together. An enemy joins the last wave
        // if there is a location for all their sizes, and otherwise begins a new wave; earlier
        // waves are not tried again.
        foreach (var enemy in EnemyMaster.Table.All.DistinctBy(static enemy => enemy.BattleCharacterPrefabName).OrderBy(SizeOf))
            if (SizeOf(enemy) != BattleEnemySize.Large && waves is [.., var last]
                && BattleEnemyLocationMaster.GetMatchedLocation([.. last.Append(enemy).Select(SizeOf)]).Places != null)
                waves[^1] = [.. last, enemy];
            else waves.Add([enemy]);
        return waves;

        static BattleEnemySize SizeOf(EnemyMaster enemy) => (BattleEnemySize)enemy.EnemyGroup.EnemySize;
    }

    void Open(string[] cards)
    {
        (BattleDebug.EnemyHpMultiplier, BattleDebug.KingParameterMultiplier) = (1000, 10); // nobody falls
        // A fixed size, so that sheets from different runs can be laid side by side.
        if (s_sheets != null) Screen.Resize(890, 500);
        var stage = MainQuestStageMaster.Get(1);
        var opened = PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null,
            x => x.InitializeAsync(stage, true, BattleRunner.CreateStartData(stage, cards), false));
        opened.RunToEnd().Wait();
        _battle = opened.Result!;
        // The fight has to be under way before it is paused.
        HomeStage.Until(static () => Provider.BattleTime.Value > 0);
        _pause = Provider.PauseWithUsing();
        // The pause stops the fight but not the game loop, so whatever still moves comes to rest
        // before the first State is taken.
        HomeStage.Run(5);
    }

    /// <summary>Other enemies than the stage has.</summary>
    static void Meet(EnemyMaster[] others)
    {
        // Works on a copy, because removing a character changes the list that is being walked
        // through.
        foreach (var old in Provider.CharaManager.Enemies.ToArray()) Provider.CharaManager.RemoveCharacter(old);
        var enemies = Array.ConvertAll(others, static enemy => BattleCoreDebugHelper.CreateBattleEnemyModel(enemy, 1, null));
        Provider.ViewModel.UpdateEnemies(enemies);
        foreach (var enemy in enemies) Provider.CharaManager.AddCharacter(enemy);
        // The views of the new enemies load asynchronously, and the callers ask for them right
        // afterwards.
        Provider.ViewModel.WaitForLoading().RunToEnd().Wait();
        HomeStage.Run(1);
    }

    /// <summary>Null stands for the entrance.</summary>
    static IEnumerable<IBattleCharacterSkill?> SkillsOf(BattleCharacterModelBase actor) => actor switch
    {
        BattleKingModel king => OfKing(king.KingId).Concat(UnionSkillKingMaster.Table.All.Where(k => k.KingId == king.KingId)
            .SelectMany(static k => UnionSkillMaster.Get(k.UnionSkillId).Roles)),
        BattleEnemyModel { IsGhostKing: true } ghost => OfKing(ghost.EnemyMaster.GhostKingCardMaster!.King.Id),
        BattleEnemyModel enemy =>
        [
            null,
            .. EnemySkillReferenceMaster.Table.All.Where(r => r.EnemyGroupId == enemy.EnemyMaster.EnemyGroup.GroupId).Select(static r => r.Skill),
            .. enemy.EnemyMaster.EnemyGroup.TriggerSkills.Select(static t => t.Skill),
        ],
        _ => [],
    };

    static IEnumerable<IBattleCharacterSkill> OfKing(uint king)
    {
        // The thousands of a skill id name its King: 101002 / 1000 = 101 in whole numbers.
        var skills = KingSkillMaster.Table.All.Where(s => s.SkillId / 1000 == king);
        // A King with a trigger skill under 1000 plus his id gets that skill and the chaos end
        // too. Single throws unless the table has exactly one of the latter.
        return TriggerSkillMaster.GetOrDefault(1000 + king) is { } tyrant
            ? [.. skills, tyrant, BattleExtraSkillMaster.Table.All.Single(static s => s.ActionType == BattleActionType.ChaosEnd)]
            : skills;
    }

    /// <returns>Seconds that it lasted.</returns>
    float Play(BattleCharacterModelBase actor, IBattleCharacterSkill? skill, float? cancelAfter, string? sheets)
    {
        var before = State();
        _shown.Clear();
        // Done before each play, as Meet may have brought new figures; those already counted are
        // passed over.
        foreach (var view in Manager.GetCharacterViewListAll()) CountResults(view.ViewModelBase);
        using var result = skill == null ? BattleCharacterSkillResult.Empty : Provider.ActionCalculator.CreateActionResult(actor, skill, 5, null);
        // The calculator may have no result for this actor and skill. Then nothing is played, and
        // the length is 0.
        if (result == null) return 0;
        // Copied before playing, because the animation takes the results out of the list; at the
        // end that list has to be empty.
        var due = result.ActionResults.SelectMany(static a => a.ResultList).SelectMany(static r => r.DataList).ToArray();

        using var cancel = new CancellationTokenSource();
        // The empty result of an entrance has no animation type of its own, so Appear is played
        // instead.
        var playing = BattleCharacterAnimationType.Get(result) is { } type
            ? actor.ViewModel!.AnimationAsync(type, result, cancel.Token)
            : actor.ViewModel!.AnimationAsync(BattleCharacterAnimationType.Appear, Unit.Default, cancel.Token);
        // Entrances, extra skills and union roles are named after the figure and the action, the
        // others after their class and SkillId. The id is read by reflection, since the variable
        // has only the interface type.
        var sheet = sheets == null ? "" : Path.Combine(sheets, skill is null or BattleExtraSkillMaster or UnionSkillRoleMaster
            ? $"{Manager.GetCharacterView(actor.ViewModel)!.Object.Name}-{skill?.ActionType.ToString() ?? "Appear"}.png"
            : $"{skill.GetType().Name}-{skill.GetType().GetProperty("SkillId")!.GetValue(skill)}.png");
        // A sheet that exists is not drawn again; to renew it, delete the file.
        var strip = sheets == null || File.Exists(sheet) ? null : new FilmStrip();
        var watching = strip?.WatchAsync(playing);
        var time = 0f;
        // Steps of a sixtieth, up to 1200 of them. The time reached is returned as the length of
        // the skill.
        for (; time < Patience && !playing.IsCompleted; time += 1 / 60f)
        {
            // A comparison with null is false, so without cancelAfter nothing is cancelled. Later
            // frames cancel again, which has no further effect.
            if (time >= cancelAfter) cancel.Cancel();
            GameLoop.Step(1 / 60f);
        }
        var name = $"{actor.DebugInfo} {skill?.DebugInfo ?? "Appear"}";
        Assert.True(playing.IsCompleted, $"{name} does not end");
        // A cancelled task has no Exception and passes; only a real failure is thrown on.
        if (playing.Exception is { } e) throw e;
        strip?.Write(sheet);
        HomeStage.Run(4.5f); // numbers and papers that still fly

        Assert.Empty(result.ActionResults);
        // Only damage and recovery are expected here, the two kinds that the counters listen to.
        var results = due.SelectMany(static d => d.GetResults()).Where(static r => r is BattleDamageData or BattleRecoverData).ToArray();
        // Holds for the cancelled run as well: 0 means that a result was lost with the animation,
        // 2 that it was made up for twice.
        Assert.All(results, r =>
            Assert.True(_shown.GetValueOrDefault(r.ResultId) == 1, $"{name}: a result was shown {_shown.GetValueOrDefault(r.ResultId)} times"));
        // The Hp that the figure shows must have caught up with the Hp that the model has.
        Assert.All(Manager.GetCharacterViewListAll(), v => Assert.Equal(v.ViewModelBase.Status.Hp, v.ViewModelBase.Hp.Value));
        Assert.True(before == State(), $"{name} leaves the stage changed:\n{before}\n{State()}");
        // Comes after the comparison, so that healing cannot hide a change and the next skill
        // begins with healthy figures.
        HealAll();
        return time;
    }

    static void HealAll()
    {
        // Small wounds are left, which saves the wait below: of 1000 Hp, 850 is filled up and 950
        // is not.
        var hurt = Manager.GetCharacterViewListAll().Where(static v => v.ViewModelBase.Status.Hp < v.ViewModelBase.Status.MaxHp * 0.9f).ToArray();
        foreach (var view in hurt) BattleCoreDebugHelper.SetHp(view.ViewModelBase.Model, view.ViewModelBase.Status.MaxHp);
        if (hurt.Length > 0) HomeStage.Run(2);
    }

    /// <summary>Hears of each result on its way to the figure.</summary>
    void CountResults(BattleCharacterViewModelBase viewModel)
    {
        // The private table of registered animations is the only place here to get at the function
        // that the counter must pass on to.
        var known = (Dictionary<object, Delegate>)typeof(BattleCharacterViewModelBase).GetField("_animations",
            BindingFlags.NonPublic | BindingFlags.Instance)!.GetValue(viewModel)!;
        Count(BattleCharacterAnimationType.Damaged);
        Count(BattleCharacterAnimationType.Recovered);

        void Count<T>(BattleCharacterAnimationType.Define<T> type) where T : BattleActionResultDataBase
        {
            // Without a registered function there is nothing to count. If its target is already a
            // counter, wrapping it again would count each result twice.
            if (!known.TryGetValue(type, out var function) || function.Target is Counter<T>) return;
            var counter = new Counter<T>(this, (IBattleCharacterViewModel.AnimationFunc<T>)function);
            // The counter takes the place of the function under the same type, so the view model
            // calls it without knowing.
            viewModel.RegisterAnimationFunc(type, counter.Play);
        }
    }

    /// <summary>
    /// Stands in front of a registered function: it notes the result and then hands data and token
    /// on unchanged, so that the play looks the same as without it.
    /// </summary>
    sealed class Counter<T>(StagingTests test, IBattleCharacterViewModel.AnimationFunc<T> function) where T : BattleActionResultDataBase
    {
        public Task Play(T data, CancellationToken token)
        {
            test._shown[data.ResultId] = test._shown.GetValueOrDefault(data.ResultId) + 1;
            return function(data, token);
        }
    }

    /// <summary>Where everybody stands, on which layer; the camera; the clock; and effects that still hang about.</summary>
    static string State()
    {
        var camera = Manager.FieldCamera;
        var effects = HomeStage.Find<BattlePooledEffectView>();
        // One line for each thing, so that a failed comparison shows at a glance what has stayed
        // behind. Effects are listed only while they are on.
        return string.Join("\n",
        [
            .. Manager.GetCharacterViewListAll().Select(static v => $"{v.Object.Name} {Round(v.Position.Position)} {v.SortingOrder} {v.Object.IsOn}"),
            $"camera {Round(camera.CameraRoot.Position * 100)} {Round(camera.CameraRoot.LocalAngles)} {Round(camera.MainCamera.Transform.LocalPosition * 100)}",
            $"time {TimeScaleController.TimeScale}",
            .. HomeStage.Find<BattleSceneView>().GetComponentsBelow<BattleUltSkillCutInView>().Where(static c => c.IsActive)
                .Select(static c => "cut-in " + c.Object.Name),
            .. effects.Transform.Children.Where(static c => c.Object.IsOn).Select(static c => "effect " + c.Object.Name),
            .. Manager.GetCharacterViewListAll().SelectMany(static v => v.GetComponentsBelow<BattleEffectViewBase>()).Where(static e => e.IsActive)
                .Select(static e => "effect " + e.Object.Name),
        ]);

        // Rounding hides tiny differences after a move. Figures are compared to whole units, while
        // the camera positions are multiplied by 100 first and so keep two decimals: 1.234 becomes
        // 123.
        static Vector3 Round(Vector3 v) => new(MathF.Round(v.X), MathF.Round(v.Y), MathF.Round(v.Z));
    }
}
