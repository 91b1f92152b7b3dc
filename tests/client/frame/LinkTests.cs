/*
 * Follows inner links and checks what they open, what becomes of open popups and which addresses
 * reach the system. The frame gets two small scenes, Garden as a screen and Well as a module,
 * whose presenters stand here. Follow runs a link to its end, while a link whose module is to stay
 * open is started without waiting. WellPresenter keeps its input and its answer in static fields,
 * through which the tests watch and steer it.
 */
using Kelm.Core.UI.Popup;
using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.UIParts.Popup;

namespace Tests;

public sealed class LinkTests : IDisposable
{
    readonly FrameStage _stage = new(("Garden", "<Object><GardenPresenter/></Object>"), ("Well", "<Object><WellPresenter/><Canvas/></Object>"));

    public void Dispose() => _stage.Dispose();

    sealed class GardenPresenter : ScenePresenterBase<GardenPresenter, EmptyPresenterLoadModel>;

    /// <summary>
    /// A link without parameters must still yield an input, so this type has a number and a nested
    /// struct to be filled with defaults: Length 0 and Turns 0.
    /// </summary>
    public sealed record Rope(int Length, Rope.Knot End)
    {
        public readonly record struct Knot(int Turns);
    }

    sealed class WellPresenter : PopupModulePresenterBase<WellPresenter, Rope, bool>
    {
        public static Rope? Opened;
        /// <summary>
        /// Already completed, so the module closes as soon as it is open. A test that wants it to
        /// stay puts an unfinished task here first.
        /// </summary>
        public static Task<bool> Way = Task.FromResult(false);
        protected override Task ReadyAsync(Rope input)
        {
            Opened = input;
            return Task.CompletedTask;
        }
        protected override Task<bool> WaitForResult(CancellationToken ct) => Way;
    }

    /// <summary>
    /// Gives back whether the link was followed. It does not return before the link is done, so a
    /// module left waiting would hold it up.
    /// </summary>
    static bool Follow(string link)
    {
        var following = InnerLinkManager.Instance.EvalAsync(link);
        GameLoop.Run(following);
        return following.Result;
    }

    [Fact]
    public void A_link_opens_any_screen_or_module_by_its_name()
    {
        (InnerLinkManager.OnFollow, PopupCreator.CreateParent) = (PopupUtility.MakeWay, null!); // it may open the game, before there are popups
        Assert.True(Follow("/MoveTo/Garden"));
        Assert.Equal("Garden", PresenterLoader.CurrentSceneName);
        Assert.True(Follow("/MoveTo/Well"));
        var first = WellPresenter.Opened;
        Assert.Equal(new Rope(0, new(0)), first);
        Assert.True(Follow("/MoveTo/Well"));
        // Equal would not be enough: after the second visit it is the very same object as after
        // the first.
        Assert.Same(first, WellPresenter.Opened);
    }

    [Theory]
    [InlineData("/MoveTo/Garden", false)]
    [InlineData("/MoveTo/Well", true)]
    [InlineData("/OpenURL?url=", true)]
    public void Open_popups_go_with_the_screen_that_a_link_leaves(string link, bool stays)
    {
        _stage.Allow("Only web and mail addresses");
        ShowNotice();
        Follow(link);
        FrameStage.Run(1);
        // Only the change of screen closes the notice; a module that ends at once and a link with
        // no address leave it open.
        Assert.Equal(stays, PopupCreator.OpenPopups.Any());
    }

    [Fact]
    public void Open_popups_make_way_for_a_module_that_has_been_there_before_and_come_back_after_it()
    {
        // The first visit loads the module, so that the one below is a return.
        Follow("/MoveTo/Well");
        ShowNotice();
        var way = new TaskCompletionSource<bool>();
        WellPresenter.Way = way.Task;
        // Way is still unfinished, so this link is not waited for; the result set further down
        // lets the module close and the notice return.
        InnerLinkManager.Instance.Eval("/MoveTo/Well");
        FrameStage.Run(1);
        Assert.Empty(PopupCreator.OpenPopups);
        way.SetResult(false);
        FrameStage.Run(1);
        Assert.Single(PopupCreator.OpenPopups);
    }

    static void ShowNotice()
    {
        InnerLinkManager.OnFollow = PopupUtility.MakeWay;
        PopupCreator.CreateParent = new SceneObject("Popups").Transform;
        PopupCreator.OnShowTask = null;
        // The notice ends only when it is closed, so its task is let go and a second of frames
        // brings it up.
        CommonPopup.ShowNoticeAsync("幕間です").Forget();
        FrameStage.Run(1);
    }

    [Theory]
    [InlineData("/OpenURL?url=https://example.com/a", "https://example.com/a")]
    [InlineData("/OpenURL?url=file:///bin/sh", null)]
    [InlineData("/OpenURL?url=", null)]
    public void Only_web_and_mail_addresses_are_handed_to_the_system(string link, string? opened)
    {
        _stage.Allow("Only web and mail addresses");
        string? heard = null;
        var before = Device.Opener;
        // Notes the address in place of opening it. The opener is shared by the whole process,
        // hence the finally that puts the old one back.
        Device.Opener = address => (heard = address) != null;
        try { Follow(link); }
        finally { Device.Opener = before; }
        // For a file address or an empty one nothing is noted and null remains.
        Assert.Equal(opened, heard);
    }
}
