/*
 * Runs three transitions over a green picture, each brought in by Load, opened and closed by
 * CoversAndUncovers, and judged by IsCovered from the pixels of the captured screen.
 */
using Kelm.Presentation;

namespace Tests.Frame;

public sealed class TransitTests : IDisposable
{
    static readonly Color s_below = new(0, 1, 0);

    readonly FrameStage _stage = new();

    public void Dispose() => _stage.Dispose();

    static T Load<T>() where T : TransitPresenterBase
    {
        GameLoop.Run(Scenes.LoadAsync(PresenterLoader.GetSceneName<T>()));
        var transit = PresenterHelper.GetLoadedPresenter<T>();
        GameLoop.Run(transit.OnLoadAsync());
        return transit;
    }

    static bool IsCovered()
    {
        // A step of no time lets a frame pass without moving an animation on. A single pixel of
        // exactly s_below is enough to count as not covered.
        GameLoop.Step(0);
        return !Screen.Capture().GetPixels().Contains(s_below);
    }

    static void CoversAndUncovers<T>() where T : TransitPresenterBase
    {
        // The #0F0 must equal s_below, or IsCovered would find none of it and the first check
        // would fail.
        SceneFiles.Read("below.xml", """<Object><Canvas/><ManagedCanvasHolder/><Image Color="#0F0"/></Object>""")[0].Clone();
        var transit = Load<T>();
        Assert.False(IsCovered());
        GameLoop.Run(transit.OpenAsync());
        Assert.True(IsCovered());
        GameLoop.Run(transit.CloseAsync());
        Assert.False(IsCovered());
    }

    [Fact] public void The_simple_transition_covers_the_screen() => CoversAndUncovers<SimpleTransitPresenter>();
    [Fact] public void The_curtain_covers_the_screen() => CoversAndUncovers<DefaultTransitPresenter>();
    [Fact] public void The_way_into_battle_covers_the_screen() => CoversAndUncovers<BattleReadyTransitPresenter>();
}
