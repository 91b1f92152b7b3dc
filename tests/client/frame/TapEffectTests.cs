/*
 * Checks that a touch sets off new particle systems, except while a CapturedTextureBlur still has
 * its picture to take.
 */
namespace Tests;

public sealed class TapEffectTests : IDisposable
{
    readonly FrameStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void No_paper_flies_while_a_picture_of_the_screen_is_taken(bool isTaken)
    {
        Assert.True(FliesFromTouch());
        var popup = SceneFiles.Read("popup.xml", """<Object><Canvas/><SnapshotImage/><CapturedTextureBlur _snapshot="."/></Object>""")[0].Clone();
        Assert.False(FliesFromTouch());
        // Half a second is enough for the picture; destroying the popup must lift the ban as well.
        if (isTaken) FrameStage.Run(0.5f);
        else popup.Destroy();
        Assert.True(FliesFromTouch());
    }

    bool FliesFromTouch()
    {
        var count = Count();
        Touches.Press(new(400, 300));
        GameLoop.Step(0);
        var flies = Count() > count;
        // The touch is ended and two frames pass, so that the next call starts with a fresh press.
        Touches.Cancel();
        GameLoop.Step(0);
        GameLoop.Step(0);
        return flies;

        int Count() => _stage.Modules.Object.GetComponentsBelow<ParticleSystem>().Count();
    }
}
