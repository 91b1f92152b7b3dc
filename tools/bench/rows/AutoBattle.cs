/*
 * Measures the automatic run in two ways: what a frame of its music show costs beside a bare
 * replay of the same drawing, and how much is left behind after many rounds beside a few. Both
 * rows load a presenter, turn the battle camera off and step the game themselves until what they
 * want to see is there. The second row borrows its counts from ManyBattles.Count and has to go
 * through the rounds in rising order.
 */
using Kelm.Presentation;
using Kelm.Scene.AutoBattle;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.QuestMain;
using Kelm.UseCase.UnitEdit;
using MockServer.Logic;
using SkiaSharp;

namespace Bench;

/// <summary>The music show in a chorus, beside the bare drawing of the same picture.</summary>
sealed class MusicShowFrame : IBenchRow
{
    const int Frames = 100;

    public string Name => "a frame of the music show";

    public Figure Measure() => BattleStage.Alone(static () =>
    {
        var auto = BattleStage.Await(PresenterLoader.GetOrAddModuleAsync<AutoBattlePresenter>(null,
            static x => x.InitializeAsync(new(1, false, QuestStageType.None))))!;
        BattleConfig.HideBattleCamera.Set(true);
        auto.Object.GetComponentBelow<AutoBattleProductionPresenter>()!.ViewModel!.SendEvent(AutoBattleProductionEvent.ClimaxOfSongStart);
        BattleStage.Run(6);
        var surface = Surfaces.Rent(HomeScreen.Width, HomeScreen.Height);
        var (ours, bare) = (new double[Frames], new double[Frames]);
        for (var i = 0; i < Frames; i++)
        {
            ours[i] = HomeScreen.DrawFrame();
            using var recorder = new SKPictureRecorder();
            // Recorded after our frame is timed and before the next one, so that the recording is
            // in neither time and both times of a pair belong to the same moment.
            Painter.Paint(recorder.BeginRecording(new(0, 0, HomeScreen.Width, HomeScreen.Height)), HomeScreen.Width, HomeScreen.Height);
            using var picture = recorder.EndRecording();
            bare[i] = HomeScreen.Milliseconds(() => surface.Canvas.DrawPicture(picture));
        }
        return new(HomeScreen.Slowest(ours), HomeScreen.Slowest(bare), 1.5, "ms");
    });
}

sealed class ManyRounds : IBenchRow
{
    const int First = 3, Last = 30, Drawn = 30;

    public string Name => "what is left of 30 rounds of an automatic run, beside 3";
    public bool IsLong => true;

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        BattleDebug.KingParameterMultiplier = 3; // or one of so many might be lost
        MockLogicStamina.Change(static status => status.Stamina = 900);
        // Last + 2 is 32, the highest round that Count waits for when it is asked about round 30.
        BattleStage.Await(QuestMainPresenter.LoadAsync(new()
        {
            QuestStageMaster = MainQuestStageMaster.Get(1), Unit = UnitEditUseCaseFactory.Create().Get(1),
            AutoBattleSettings = new(Last + 2, false, QuestStageType.Main),
        }));
        var auto = Scenes.GetComponents<AutoBattlePresenter>().First();
        BattleConfig.BattleSpeed.Set(3);
        BattleConfig.HideBattleCamera.Set(true);
        HomeScreen.DrawnOf = Drawn;
        // Has to come before the count for Last: the round only rises, and RunTo returns to no
        // earlier one.
        var early = Count(auto, First);
        return new(Count(auto, Last).Zip(early, static (late, early) => late / early).Max(), 1, 1.1, "x");
    });

    /// <summary>The least of three rounds: in some of them one song has just given way to another, and both are there.</summary>
    static double[] Count(AutoBattlePresenter auto, int round) => [.. Enumerable.Range(round - 1, 3).Select(each =>
    {
        // For round 3 the range is 2, 3, 4, so this waits for rounds 3, 4 and 5. The least is then
        // taken of each number separately, not of one whole count.
        RunTo(auto, each + 1);
        return ManyBattles.Count();
    }).Aggregate(static (a, b) => [.. a.Zip(b, Math.Min)])];

    /// <summary>Counts are comparable when the same battle has just begun.</summary>
    static void RunTo(AutoBattlePresenter auto, int round)
    {
        while (auto.Round < round) HomeScreen.Step();
        BattleStage.Run(2);
    }
}
