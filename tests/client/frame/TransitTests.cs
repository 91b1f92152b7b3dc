/*
 * Loads a transition, opens it and closes it over a green canvas, and checks that it covers the
 * screen just while it is open. The transition's own claim, HidesAllBelow, is checked against
 * captured pixels.
 */
using Kelm.Presentation;

namespace Tests;

public sealed class TransitTests : IDisposable
{
    readonly FrameStage _stage = new();

    public void Dispose() => _stage.Dispose();

    static T Load<T>() where T : TransitPresenterBase
    {
        GameLoop.Run(Scenes.LoadAsync(PresenterLoader.GetSceneName<T>()));
        var transit = PresenterHelper.GetLoadedPresenter<T>();
        // The presenter can be looked up once its scene is loaded, and its own loading has to end
        // before it is opened.
        GameLoop.Run(transit.OnLoadAsync());
        return transit;
    }

    /// <summary>What isn't drawn under a curtain may not shine through either.</summary>
    static bool IsCovered(TransitPresenterBase transit)
    {
        GameLoop.Step(0);
        var canvas = transit.Object.GetComponent<Canvas>()!;
        var (hides, seen) = (canvas.HidesAllBelow, Screen.Capture().GetPixels());
        // Without the claim the canvases below are drawn again. If the picture changes, the
        // curtain has let something through, such as the green image.
        canvas.HidesAllBelow = false;
        Assert.Equal(Screen.Capture().GetPixels(), seen);
        return hides;
    }

    static void CoversAndUncovers<T>() where T : TransitPresenterBase
    {
        SceneFiles.Read("below.xml", """<Object><Canvas/><ManagedCanvasHolder/><Image Color="#0F0"/></Object>""")[0].Clone();
        var transit = Load<T>();
        Assert.False(IsCovered(transit));
        GameLoop.Run(transit.OpenAsync());
        Assert.True(IsCovered(transit));
        GameLoop.Run(transit.CloseAsync());
        Assert.False(IsCovered(transit));
    }

    [Fact] public void The_simple_transition_covers_the_screen() => CoversAndUncovers<SimpleTransitPresenter>();
    [Fact] public void The_curtain_covers_the_screen() => CoversAndUncovers<DefaultTransitPresenter>();
    [Fact] public void The_way_into_battle_covers_the_screen() => CoversAndUncovers<BattleReadyTransitPresenter>();
}
