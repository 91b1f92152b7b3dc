/*
 * Puts battles on the stage for the rows and holds the rows that measure them: the time of full,
 * ordinary, blurred and first-seen frames, the garbage of an idle battle, and what many battles
 * leave behind. BattleStage opens a battle, brings it to rest, plays it out and waits for tasks,
 * all by stepping the game on the calling thread. A row usually enters through Alone, calls Open
 * and then decides frame by frame whether to draw or to run on unseen. The multipliers, the dice
 * and Window.IsUnseen are shared by all that runs in the process, so the order of these calls
 * matters.
 */
using System.Numerics;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.Battle.View;
using Kelm.Shared.Master;
using Kelm.Presentation;
using SkiaSharp;

namespace Bench;

/// <summary>A battle on the paper stage, over nothing else.</summary>
static class BattleStage
{
    /// <summary>
    /// The length of a step as Run reckons it, 60 to a second.
    /// </summary>
    const float Frame = 1 / 60f;

    static readonly string[] s_kings = ["101", "201", "301", "401"];

    /// <summary>The streaks between two waves are the only pass in a battle.</summary>
    public static bool IsBlurred => ((List<Camera>)Camera.All).Exists(static camera => camera.Passes.Any(static pass => pass.IsWanted));

    /// <param name="isEndless">Four Kings, a guardian and five enemies, who never fall.</param>
    public static BattlePresenter Open(uint stageId, bool isEndless = false)
    {
        // The same seed before every battle, so that one measurement rolls what another has
        // rolled.
        Dice.Seed(1);
        // Set before the data are made. Nothing here sets them back, so they hold for later
        // battles in the same process too.
        if (isEndless) (BattleDebug.EnemyHpMultiplier, BattleDebug.KingParameterMultiplier) = (1000, 10);
        var stage = MainQuestStageMaster.Get(stageId);
        var data = BattleRunner.CreateStartData(stage, s_kings);
        if (isEndless)
        {
            // With this limit and a single wave, neither the clock nor a change of wave comes
            // between the frames that are measured.
            data.TimeLimitSec = 10_000;
            data.Waves = data.Waves[..1];
            data.Waves[0].Enemies =
                [.. new uint[] { 3, 5, 1, 2, 2 }.Select(static id => BattleCoreDebugHelper.CreateBattleEnemyData(EnemyMaster.Get(id), 1, null))];
        }
        var battle = Await(PresenterLoader.GetOrAddModuleAsync<BattlePresenter>(null, x => x.InitializeAsync(stage, true, data, false)))!;
        // Nobody gives commands here, so the Kings have to act by themselves.
        battle.GetViewModel().UserInput.AutoMode.Set(BattleAutoModeType.AllAuto);
        return battle;
    }

    /// <summary>The battle has begun, and nobody does anything but breathe.</summary>
    public static IDisposable Rest()
    {
        while (BattleProviderFactory.Instance is not { ProgressManager.BattleTime.Value: > 0 }) HomeScreen.Step();
        // The pause lasts until the caller disposes of what is returned. The six seconds after it
        // let movements already begun run out, so that only the resting pose is left.
        var rest = BattleCoreDebugHelper.PauseWithUsing();
        Run(6);
        return rest;
    }

    /// <summary>A battle from its opening to its end, and what is left of it put away.</summary>
    public static void PlayWhole()
    {
        var battle = Open(1);
        battle.GetViewModel().SetBattleSpeed(3);
        while (battle.GetViewModel().BattleResult.Value == BattleResultType.Running) HomeScreen.Step();
        // Putting the battle away belongs to the round: what survives this and the second after it
        // is what ManyBattles counts as left.
        Await(PresenterLoader.UnloadModuleSceneAsync(battle));
        Run(1);
    }

    /// <summary>
    /// A part of a frame counts as a whole one: Run(1 / 60f) makes one step and Run(6) makes 360.
    /// Afterwards the window is seen again, whatever it was before, and callers that go on to draw
    /// rely on that.
    /// </summary>
    public static void Run(float seconds)
    {
        Window.IsUnseen = true; // undrawn frames are quick
        for (var i = 0; i < seconds / Frame; i++) HomeScreen.Step();
        Window.IsUnseen = false;
    }

    /// <summary>
    /// Steps the game instead of blocking, because a task that goes on only with the game's frames
    /// would otherwise wait for the very thread that makes them.
    /// </summary>
    public static T Await<T>(Task<T> task)
    {
        Await((Task)task);
        return task.Result;
    }

    public static void Await(Task task)
    {
        while (!task.IsCompleted) HomeScreen.Step();
        // Throws the task's own exception if it has failed, so a load that goes wrong ends the row
        // instead of being measured.
        task.GetAwaiter().GetResult();
    }

    /// <summary>In the empty theatre.</summary>
    public static Figure Alone(Func<Figure> measure) => HomeScreen.AtHome(() =>
    {
        Await(BattleRehearsalPresenter.LoadAsync());
        return measure();
    });
}

/// <summary>Four Kings, the guardian, five enemies, an ultimate, 300 particles and ten numbers; beside the bare drawing of the same picture.</summary>
sealed class FullestBattleFrame : IBenchRow
{
    /// <summary>
    /// Every 40th frame brings numbers and every 4th is drawn. As 40 is a multiple of 4, the frame
    /// in which numbers begin is among those drawn.
    /// </summary>
    const int Particles = 300, BetweenNumbers = 40, Drawn = 4;

    public string Name => "the fullest frame of a battle";

    public Figure Measure() => BattleStage.Alone(static () =>
    {
        BattleStage.Open(1, isEndless: true);
        using var rest = BattleStage.Rest();
        var stage = BattleSceneView.Manager!;
        var figures = stage.GetCharacterViewListAll().Select(static view => view.ViewModel!.Model).ToArray();
        var confetti = new SceneObject("Confetti", stage.FieldTransform);
        // A rate of 300 with a lifetime of 1 keeps about 300 bits in the air once the first second
        // is over, and the loop keeps them coming.
        confetti.AddComponent(new ParticleSystem
        {
            Sprites = [Resources.Load<Sprite>("UI/paper-bit")!], Count = 0, Rate = Particles, Duration = 1, Loop = true, Lifetime = Vector2.One,
            Source = ParticleSource.Box, SourceSize = new(1000, 300), Order = 2000,
        });
        var surface = Surfaces.Rent(HomeScreen.Width, HomeScreen.Height);
        var (ours, bare) = (new List<double>(), new List<double>());
        // Whole division: skill ids from 1000 to 1999 belong to King 1, who is the one to use it
        // below.
        var ultimate = KingSkillMaster.Table.All.First(static skill => skill.SkillId / 1000 == 1 && skill.ActionType == BattleActionType.UltimateVelorin);
        // Not awaited, since the loop below makes the steps it needs; its end is also the end of
        // the measurement.
        var playing = BattleCoreDebugHelper.UseSkillAsync(figures.First(static figure => figure is BattleKingModel { KingId: 1 }), ultimate);
        for (var frame = 0; !playing.IsCompleted; frame++)
        {
            if (frame % BetweenNumbers == 0)
                foreach (var figure in figures) BattleCoreDebugHelper.Damage(figure, 12);
            if (frame % Drawn != 0)
            {
                BattleStage.Run(1 / 60f);
                continue;
            }
            ours.Add(HomeScreen.DrawFrame());
            using var recorder = new SKPictureRecorder();
            Painter.Paint(recorder.BeginRecording(new(0, 0, HomeScreen.Width, HomeScreen.Height)), HomeScreen.Width, HomeScreen.Height);
            using var picture = recorder.EndRecording();
            bare.Add(HomeScreen.Milliseconds(() => surface.Canvas.DrawPicture(picture)));
        }
        return new(HomeScreen.Slowest([.. ours]), HomeScreen.Slowest([.. bare]), 1.5, "ms");
    });
}

/// <summary>Of three times 100 frames the quickest hundred counts, and 19 of 20 of them are quicker than what is told.</summary>
sealed class OrdinaryBattleFrame : IBenchRow
{
    const int Turns = 3, Frames = 100;

    public string Name => "a frame of a battle, beside the home screen";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        // Drawn before the battle is loaded, while there is nothing but the home screen.
        var home = Draw();
        BattleStage.Await(BattleRehearsalPresenter.LoadAsync());
        BattleStage.Open(1, isEndless: true);
        // Rest is used only to get past the opening. Its pause is lifted at once, so the frames
        // below show a battle that is being fought.
        BattleStage.Rest().Dispose();
        return new(Draw(), home, 3, "ms");
    });

    static double Draw() => Enumerable.Range(0, Turns)
        .Min(static _ => HomeScreen.Slowest([.. Enumerable.Range(0, Frames).Select(static _ => HomeScreen.DrawFrame())]));
}

/// <summary>The streaks between two waves, beside the other frames of the same battle.</summary>
sealed class WaveBlurFrame : IBenchRow
{
    const int Drawn = 10;

    public string Name => "a frame between two waves of a battle";

    public Figure Measure() => BattleStage.Alone(static () =>
    {
        var battle = BattleStage.Open(1).GetViewModel();
        var (blurred, others) = (new List<double>(), new List<double>());
        for (var frame = 0; battle.BattleResult.Value == BattleResultType.Running; frame++)
        {
            // Blurred frames are few, so all of them are drawn; of the others one in ten is
            // enough. Asking for the blur first keeps the streaks out of the numbers they are
            // compared with.
            if (BattleStage.IsBlurred) blurred.Add(HomeScreen.DrawFrame());
            else if (frame % Drawn == 0) others.Add(HomeScreen.DrawFrame());
            else BattleStage.Run(1 / 60f);
        }
        return new(HomeScreen.Slowest([.. blurred]), HomeScreen.Slowest([.. others]), 2, "ms");
    });
}

/// <summary>All that a player sees for the first time: cut-ins, an ultimate with its song, the next wave.</summary>
sealed class SlowestBattleFrame : PlayedRow
{
    public override string Name => "the slowest frame of a first battle";
    protected override bool IsCold => true;

    protected override void Play(PlayedFrames frames)
    {
        BattleStage.Await(BattleRehearsalPresenter.LoadAsync());
        var battle = BattleStage.Open(1005).GetViewModel();
        battle.SetBattleSpeed(3);
        while (BattleProviderFactory.Instance is not { ProgressManager.BattleTime.Value: > 0 }) HomeScreen.Step();
        // Only from here on are steps handed to frames, so loading and opening are not judged. The
        // text tells where in the battle a slow frame was.
        while (battle.BattleResult.Value == BattleResultType.Running)
            frames.Step($"{BattleProviderFactory.Instance.ProgressManager.BattleTime.Value:0.0} s of the battle");
    }

    /// <summary>
    /// The peer is the median frame of the same battle, the upper of the two middle ones if their
    /// number is even: of four frames the third. There must be at least one frame.
    /// </summary>
    protected override Figure Judge(PlayedFrame[] frames) =>
        Slowest(frames, frames.Select(static frame => frame.Milliseconds).Order().ElementAt(frames.Length / 2), 4);
}

sealed class IdleBattleGarbage : IBenchRow
{
    const int Settling = 150, Frames = 300;

    public string Name => "garbage of a battle in which all only breathe";

    public Figure Measure() => BattleStage.Alone(static () =>
    {
        BattleStage.Open(1, isEndless: true);
        using var rest = BattleStage.Rest();
        for (var i = 0; i < Settling; i++) GameLoop.Step(1 / 60f); // what the opening was drawn on is put away
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Frames; i++) GameLoop.Step(1 / 60f);
        // Divided as a double, so that even 30 bytes in 300 frames show as 0.1 and not as 0, which
        // is the goal.
        return Figure.Limit((GC.GetAllocatedBytesForCurrentThread() - before) / (double)Frames, 0, "B");
    });
}

/// <summary>What grows most of the heap, the objects of the scenes, and the memory that pictures lie in.</summary>
sealed class ManyBattles : IBenchRow
{
    const int First = 2, Last = 20, Drawn = 30;

    public string Name => "what is left of 20 battles, beside 2";
    public bool IsLong => true;

    public Figure Measure() => BattleStage.Alone(static () =>
    {
        double[] early = [];
        HomeScreen.DrawnOf = Drawn;
        for (var round = 1; round <= Last; round++)
        {
            BattleStage.PlayWhole();
            // The base is taken after the second battle, so that what the first loads once and
            // keeps doesn't count as growth.
            if (round == First) early = Count();
        }
        // Each number is divided by its early self and the worst one counts: 1.02, 1.00 and 1.12
        // give 1.12, over the goal of 1.1.
        return new(Count().Zip(early, static (late, early) => late / early).Max(), 1, 1.1, "x");
    });

    /// <summary>
    /// Heap bytes, scene objects and working set, in this order. Callers pair an early and a late
    /// count by position, so both must have the same order and length.
    /// </summary>
    internal static double[] Count()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        // The full collection here takes what the finalizers have just let go of. The working set
        // is read last, when that is done.
        return [GC.GetTotalMemory(forceFullCollection: true), Scenes.All.SelectMany(static scene => scene.Roots).Sum(static root => Objects(root.Transform)),
            Environment.WorkingSet];
    }

    /// <summary>
    /// The object itself and all below it: a root with two childless children counts 3.
    /// </summary>
    static int Objects(Transform transform) => 1 + transform.Children.Sum(Objects);
}
