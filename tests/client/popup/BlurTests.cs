/*
 * Checks the pictures taken of the screen's lower layers, and the blur made from them, by reading
 * pixels and textures back. The constructor lays a half white, half black canvas at order 10, and
 * the tests put a popup, a capture or a canvas of higher order above it. Nothing is drawn or
 * started until GameLoop.Step runs, so a change is followed by a step before it is checked;
 * Step(0) gives a frame in which no time passes.
 */
using Kelm.Popup.PopupParts;
using Kelm.Presentation;
using Kelm.UIParts.Popup;
using PostEffects.Capture;

namespace Tests;

public class BlurTests
{
    /// <summary>
    /// Kept for what its constructor does: it starts the loop, sizes the screen and sets up the
    /// cameras. As a field initializer it runs before the constructor's body, whose Show needs all
    /// that.
    /// </summary>
    readonly PopupStage _stage = new();

    /// <summary>Left half white, right half black, on a layer.</summary>
    public BlurTests() => Show("""
        <Object Name="Halves">
          <Canvas Order="10"/><ManagedCanvasHolder/><Image Color="black"/>
          <Object Anchor="0 0 0.5 1"><Image/></Object>
        </Object>
        """);

    [Fact]
    public void Behind_a_popup_the_screen_is_dim_and_soft_and_then_as_before()
    {
        Assert.Equal((1, 0), Edge());
        var popup = CommonPopup.ShowNoticeAsync("！");
        PopupStage.Settle();
        var (left, right) = Edge();
        // Unblurred, the two sides would still be 1 and 0. Left must darken to at most half, and
        // right must take some light from the white side without outshining it.
        Assert.InRange(left, 0.15f, 0.5f);
        Assert.InRange(right, 0.05f, left);
        PopupStage.TapOutside();
        GameLoop.Run(popup, atMost: 100);
        GameLoop.Step(0);
        Assert.Equal((1, 0), Edge());
    }

    [Fact]
    public void One_picture_of_the_lower_layers_is_taken_though_nobody_looks()
    {
        Show("<Object Name='Above'><Canvas Order='20'/><ManagedCanvasHolder/><Image Color='red'/></Object>");
        // Order 15 lies between the halves at 10 and the red canvas at 20, so red in the picture
        // would mean that a higher layer got in.
        using var capture = new PostEffectCaptureTexture((CanvasSortOrder)15);
        var texture = PopupStage.Finish(capture.GetTextureAsync(default));
        Assert.Equal((1334, 750), (texture.Width, texture.Height));
        Assert.Equal((Color.White, Color.Black), (texture.GetPixels()[100], texture.GetPixels()[1300]));
    }

    [Fact]
    public void A_blurred_background_follows_its_canvas()
    {
        var canvas = Show("""
            <Object Name="Glass">
              <Canvas Order="20"/><ManagedCanvasHolder/><UtilsBlurImage _rawImage="Picture"/>
              <Object Name="Picture" Size="200 200"><RawImage/></Object>
            </Object>
            """);
        var picture = canvas.GetComponentBelow<RawImage>()!;
        var first = picture.Texture!;
        // A quarter of the screen each way, rounded down: 1334 / 4 = 333.5 and 750 / 4 = 187.5.
        Assert.Equal((333, 187), (first.Width, first.Height));
        canvas.GetComponent<ManagedCanvasHolder>()!.UpdateOrder((CanvasSortOrder)30);
        GameLoop.Step(0);
        // The variable still holds its object, so it equals null only because a destroyed texture
        // compares so. A new order must free the old picture and supply another.
        Assert.True(first == null && picture.Texture != null);
        canvas.IsOn = false;
        Assert.Null(picture.Texture);
    }

    [Fact]
    public void A_snapshot_that_is_begun_anew_is_taken_once()
    {
        var heard = new List<string>();
        using var ready = CapturedTextureBlur.OnReady.Subscribe(_ => heard.Add("ready"));
        using var captured = CapturedTextureBlur.OnCaptured.Subscribe(_ => heard.Add("captured"));
        // The subscriptions come first because Show already runs a frame, in which the first
        // "ready" is due.
        var snapshot = Show("<Object Name='Snapshot'><Canvas Order='20'/><CapturedTextureBlur/><SnapshotImage Blur='8'/></Object>");
        (snapshot.IsOn, snapshot.IsOn) = (false, true);
        for (var i = 0; i < 9; i++) GameLoop.Step(0);
        // Switched off and on with no frame between, the snapshot reports ready a second time, but
        // the capture begun first must not report as well.
        Assert.Equal(["ready", "ready", "captured"], heard);
        Assert.True(snapshot.GetComponent<SnapshotImage>() is { IsActive: true, Texture: not null });
    }

    static SceneObject Show(string xml)
    {
        var shown = SceneFiles.Read("test.xml", xml)[0];
        shown.Transform.SetParent(new SceneObject("Screen").Transform, keepWorld: false);
        GameLoop.Step(0);
        return shown;
    }

    /// <summary>How light the screen is just left and right of its middle, near the upper edge.</summary>
    static (float Left, float Right) Edge()
    {
        // Rows count from the bottom, so 740 of 750 is near the top. The halves meet at x = 667,
        // and 665 and 669 lie two pixels either side; red alone will do for greys.
        var pixels = Screen.Capture().GetPixels();
        return (pixels[740 * 1334 + 665].R, pixels[740 * 1334 + 669].R);
    }
}
