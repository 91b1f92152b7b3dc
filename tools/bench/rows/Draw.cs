using System.Numerics;
using Kelm;
using Kelm.Scene.GachaProduction;
using Vintrel.Input;

namespace Bench;

/// <summary>
/// The frames in which drawn cards are unveiled, each beside the bare drawing of the home screen, so that a busy machine slows both.
/// 19 of 20 are quicker than what is told. Each show has the same frames, and of each the quickest counts.
/// </summary>
sealed class Draw : IBenchRow
{
    const int Shows = 3, Frames = 780, Drawn = 3, BetweenTaps = 40;

    public string Name => "a frame while drawn cards are unveiled";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        using var home = HomeScreen.Record();
        var surface = Surfaces.Rent(HomeScreen.Width, HomeScreen.Height);
        var (ours, peer) = (new double[Frames / Drawn], new double[Frames / Drawn]);
        Array.Fill(ours, double.MaxValue);
        Array.Fill(peer, double.MaxValue);
        for (var show = 0; show < Shows; show++)
        {
            var showing = GachaProductionPresenter.ShowModuleAsync(new(isRareOpening: true, Npc.Undefined, GachaProductionExpectation.High,
                [Card(302, GachaProductionResultViewType.R), Card(101, GachaProductionResultViewType.RToSSR)], withoutBGM: true, canSkip: true));
            while (!Scenes.GetComponents<GachaProductionAnimatorController>().Any()) HomeScreen.Step();
            for (var i = 0; i < Frames; i++)
            {
                Tap(i);
                if (i % Drawn != 0)
                {
                    BattleStage.Run(1 / 60f);
                    continue;
                }
                ours[i / Drawn] = Math.Min(ours[i / Drawn], HomeScreen.DrawFrame());
                peer[i / Drawn] = Math.Min(peer[i / Drawn], HomeScreen.Milliseconds(() => surface.Canvas.DrawPicture(home)));
            }
            while (!showing.IsCompleted) HomeScreen.Step();
        }
        return new(HomeScreen.Slowest(ours), HomeScreen.Slowest(peer), 2, "ms");
    });

    static GachaProductionCardViewModel Card(uint id, GachaProductionResultViewType type) => new(CardMaster.Get(id), type, CardImageMode.Default);

    /// <summary>Again and again, as somebody who can't wait.</summary>
    static void Tap(int frame)
    {
        var middle = new Vector2(HomeScreen.Width, HomeScreen.Height) / 2;
        if (frame % BetweenTaps == 0) Touches.Press(middle);
        if (frame % BetweenTaps == 2) Touches.Release(middle);
    }
}
