using System.Numerics;
using Kelm;
using Kelm.Scene.GachaProduction;
using Vintrel.Input;

namespace Bench;

/// <summary>
/// The frames in which drawn cards are unveiled, beside those of the home screen. 99 of 100 are quicker than what is told. Each show
/// has the same frames, and of each the quickest counts.
/// </summary>
sealed class Draw : IBenchRow
{
    const int Shows = 3, HomeFrames = 300, Frames = 780, BetweenTaps = 40;

    public string Name => "a frame while drawn cards are unveiled";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        var (home, shown) = (NoTimes(HomeFrames), NoTimes(Frames));
        for (var show = 0; show < Shows; show++)
        {
            Time(home, static _ => { });
            var showing = GachaProductionPresenter.ShowModuleAsync(new(isRareOpening: true, Npc.Undefined, GachaProductionExpectation.High,
                [Card(302, GachaProductionResultViewType.R), Card(101, GachaProductionResultViewType.RToSSR)], withoutBGM: true, canSkip: true));
            while (!Scenes.GetComponents<GachaProductionAnimatorController>().Any()) HomeScreen.Step();
            Time(shown, Tap);
            while (!showing.IsCompleted) HomeScreen.Step();
        }
        return new(HomeScreen.Slowest(shown), HomeScreen.Slowest(home), 2, "ms");
    });

    static double[] NoTimes(int frames) => [.. Enumerable.Repeat(double.MaxValue, frames)];

    static GachaProductionCardViewModel Card(uint id, GachaProductionResultViewType type) => new(CardMaster.Get(id), type, CardImageMode.Default);

    static void Time(double[] quickest, Action<int> before)
    {
        for (var i = 0; i < quickest.Length; i++)
        {
            before(i);
            quickest[i] = Math.Min(quickest[i], HomeScreen.DrawFrame());
        }
    }

    /// <summary>Again and again, as somebody who can't wait.</summary>
    static void Tap(int frame)
    {
        var middle = new Vector2(HomeScreen.Width, HomeScreen.Height) / 2;
        if (frame % BetweenTaps == 0) Touches.Press(middle);
        if (frame % BetweenTaps == 2) Touches.Release(middle);
    }
}
