/*
 * Checks which canvases stay visible while hide scopes are open, and which camera draws a canvas
 * while an effect is on. Each test adds canvases at chosen layers, opens scopes on
 * ManagedCanvasManager and lets frames pass before it looks. The scopes influence each other, so
 * the order in which they are opened and closed is what is being tested.
 */
using Kelm.Presentation;
using PostEffects;

namespace Tests;

public sealed class CanvasTests : IDisposable
{
    readonly FrameStage _stage = new();

    public void Dispose() => _stage.Dispose();

    static Canvas Add(int layer) =>
        SceneFiles.Read("layer.xml", $"""<Object><Canvas Order="{layer}"/><ManagedCanvasHolder/></Object>""")[0].Clone().GetComponent<Canvas>()!;

    /// <summary>
    /// Lets one frame of no length pass, then lists the layers of the enabled canvases in the order
    /// given, not sorted.
    /// </summary>
    static string Shown(params Canvas[] canvases)
    {
        GameLoop.Step(0);
        return string.Join(' ', canvases.Where(static x => x.Enabled).Select(static x => x.Order));
    }

    [Fact]
    public void Whoever_was_last_says_which_layers_are_hidden()
    {
        Canvas[] all = [Add(10), Add(50), Add(70)];
        var heard = 0;
        using var listening = all[1].GetComponent<ManagedCanvasHolder>()!.OnCanvasEnabled.Subscribe(_ => heard++);
        Assert.Equal("10 50 70", Shown(all));
        var high = ManagedCanvasManager.CreateHideScope(CanvasSortOrder.GlobalMenu);
        Assert.Equal("70", Shown(all));
        // The later scope wins although it hides less: layer 50 returns while the first scope is
        // still open.
        var low = ManagedCanvasManager.CreateHideScope(CanvasSortOrder.CharaList);
        Assert.Equal("50 70", Shown(all));
        // Moved to layer 0, the canvas falls under the open scope and is hidden.
        all[1].GetComponent<ManagedCanvasHolder>()!.UpdateOrder(CanvasSortOrder.Default);
        Assert.Equal("70", Shown(all));
        // The older scope is closed first, so closing need not mirror opening.
        high.Dispose();
        low.Dispose();
        Assert.Equal("10 0 70", Shown(all));
        // The middle canvas was visible in three spells: at the start, under the second scope and
        // at the end.
        Assert.Equal(3, heard);
    }

    [Fact]
    public void A_screen_is_seen_whatever_the_one_before_has_hidden()
    {
        Canvas[] all = [Add(30), Add(49), Add(51)];
        using var before = ManagedCanvasManager.CreateHideScope(CanvasSortOrder.Shop);
        Assert.Equal("51", Shown(all));
        // Even layer 30, below the given screen, is back until this inner scope ends; then the
        // shop's scope rules again.
        using (ManagedCanvasManager.HideScreensOver(all[1].GetComponent<ManagedCanvasHolder>()!)) Assert.Equal("30 49 51", Shown(all));
        Assert.Equal("51", Shown(all));
    }

    [Fact]
    public void An_effect_lies_on_everything_below_its_layer_and_on_the_field()
    {
        var cameras = _stage.Modules.CameraManager;
        var (screen, popup) = (Add(30), Add(91));
        var extra = new SceneObject("Field").AddComponent<Camera>();
        using var field = cameras.AddCamera(extra);
        using (ManagedCanvasManager.CreatePostEffectScope((CanvasSortOrder)91, new EmptyPostEffectRenderer()))
        {
            GameLoop.Step(0);
            GameLoop.Step(0);
            // The effect sits at layer 91, so the canvas at 30 moves to the effect's camera, while
            // the one at 91 itself stays on the main camera.
            Assert.Equal((cameras.PostProcessingCamera, cameras.MainCamera), (screen.Camera, popup.Camera));
            Assert.Equal([extra, cameras.PostProcessingCamera, cameras.MainCamera], Camera.All);
        }
        // Switching the object off takes its camera out of the list, though its scope is still
        // open.
        extra.Object.IsOn = false;
        GameLoop.Step(0);
        GameLoop.Step(0);
        Assert.Equal(cameras.MainCamera, screen.Camera);
        Assert.Equal([cameras.MainCamera], Camera.All);
    }
}
