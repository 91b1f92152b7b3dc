/*
 * Plays the opening of new content through an in-game link, stepping the frames by hand, and
 * checks the shown texts and that the link's task is done after a tap on the button.
 */
using Kelm.Core.Utils;
using Kelm.Scene.OpenAnimation;

namespace Tests;

public sealed class OpenAnimationTests : IDisposable
{
    readonly FrameStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_link_opens_a_lock_and_the_player_goes_on_when_it_is_open()
    {
        foreach (var description in (string[])["第二幕へ", ""]) // the second time the scene is there already
        {
            var link = InnerLinkManager.Instance.EvalAsync($"/ShowOpenAnimation?title=迷宮探索開放&description={description}");
            FrameStage.Run(1.8f);
            var module = Kelm.Presentation.PresenterHelper.GetLoadedPresenter<OpenAnimationPresenter>();
            // An empty description must leave out its label altogether, so one text is expected
            // and not two.
            Assert.Equal(description == "" ? ["迷宮探索開放"] : ["迷宮探索開放", description], module.GetComponentsBelow<RichLabel>().Select(static x => x.ShownText));
            FrameStage.Run(0.3f);
            Stage.Tap(module.Object.GetComponentBelow<ClickButton>()!);
            FrameStage.Run(0.5f);
            Assert.True(link.IsCompletedSuccessfully);
        }
    }
}
