/*
 * Checks how modules open over a screen, lie over one another, give their result and recover from
 * failure. Two scenes are made from one text, each with its presenter here: the closet answers
 * when a test completes Choice, the drawer waits until it is cancelled. Tests start a module, let
 * frames pass so that it is open, and only then answer. The closet's static fields carry input,
 * answer and behaviour between test and presenter.
 */
using Kelm.Core.UI.Popup;
using Kelm.Presentation;
using Kelm.UIParts.Popup;
using Vintrel.Input;

namespace Tests;

public sealed class ModuleTests : IDisposable
{
    /// <summary>
    /// The canvas at layer 50 belongs to the module; the tests put their screen just below, at 49.
    /// </summary>
    static readonly string s_scene =
        """<Object Name="Closet" World="true"><ClosetPresenter/><Object Name="Doors"><Canvas Order="50"/><ManagedCanvasHolder/></Object></Object>""";

    /// <summary>
    /// Replacing the word changes the scene's name and its presenter's tag together.
    /// </summary>
    readonly FrameStage _stage = new(("Closet", s_scene), ("Drawer", s_scene.Replace("Closet", "Drawer")));

    public void Dispose() => _stage.Dispose();

    sealed class ClosetPresenter : PopupModulePresenterBase<ClosetPresenter, string, string>, IGlobalUIHolder
    {
        public static TaskCompletionSource<string> Choice = new();
        public static Func<Task> Ready = static () => Task.CompletedTask;
        public static string Input = "";
        public static bool EndsQuietly;

        public GlobalUIPresenter GlobalUI => GlobalModulesPresenter.Instance!.GlobalUI;
        public void SetupGlobalUI(GlobalUISettingModel setting) => setting.EnableBackButton();
        protected override CanvasSortOrder BottomCanvasSortOrder => CanvasSortOrder.CharaInfo;
        protected override Task ReadyAsync(string input)
        {
            // The input is noted before Ready runs, so it can be read even if Ready fails.
            Input = input;
            return Ready();
        }

        protected override Task<string> WaitForResult(CancellationToken ct)
        {
            // Every wait begins with a new Choice. A test that answers before the module is
            // waiting would complete the old one, and the module would stay open.
            Choice = new();
            // On cancelling, the wait ends either with an empty answer or as cancelled, so that
            // both ways of closing can be tested.
            ct.Register(static () => _ = EndsQuietly ? Choice.TrySetResult("") : Choice.TrySetCanceled());
            return Choice.Task;
        }
    }

    sealed class DrawerPresenter : PopupModulePresenterBase<DrawerPresenter, string, string>
    {
        protected override Task ReadyAsync(string input) => Task.CompletedTask;
        protected override async Task<string> WaitForResult(CancellationToken ct)
        {
            // The condition stays true, so only the token can end this wait.
            await Wait.While(static () => true, ct);
            return "手袋";
        }
    }

    /// <summary>
    /// Half a second of frames takes the module through its opening. The task given back is still
    /// running unless the opening failed.
    /// </summary>
    static Task<string> Open()
    {
        var opening = ClosetPresenter.ShowModuleAsync("");
        FrameStage.Run(0.5f);
        return opening;
    }

    [Fact]
    public void A_module_covers_the_screen_until_the_player_has_chosen()
    {
        var below = SceneFiles.Read("below.xml", """<Object><Canvas Order="49"/><ManagedCanvasHolder/></Object>""")[0].Clone().GetComponent<Canvas>()!;
        var opening = Open();
        Assert.True(_stage.Shows("BackButton"));
        // Once the module is open the screen is hidden, but input must be free again or the player
        // could not choose.
        Assert.False(below.Enabled || InputBlockController.IsBlocking);

        ClosetPresenter.Choice.SetResult("冠");
        FrameStage.Run(0.5f);
        Assert.Equal("冠", opening.Result);
        Assert.True(below.Enabled);
        Assert.False(_stage.Shows("BackButton"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_door_to_a_module_that_lies_open_below_leads_back_to_it(bool endsQuietly)
    {
        ClosetPresenter.EndsQuietly = endsQuietly;
        _stage.Allow("読み込み中");
        var first = ClosetPresenter.ShowModuleAsync("服");
        // While the first call is still opening, the second ends at once with null, and its input
        // is dropped, as the check on Input further down shows.
        Assert.Null(ClosetPresenter.ShowModuleAsync("靴").Result); // the second of two quick taps
        FrameStage.Run(0.5f);
        // Now the drawer lies over the closet and a question over both.
        var above = DrawerPresenter.ShowModuleAsync("");
        FrameStage.Run(0.5f);
        PopupCreator.OnShowTask = null;
        var question = CommonPopup.ShowConfirmAsync("しまいますか？");
        FrameStage.Run(0.5f);
        Assert.Equal("服", ClosetPresenter.Input);

        // Asking for the closet again clears what lies over it: the question ends as no and the
        // drawer gives null. The closet is made ready again with the new input.
        var second = ClosetPresenter.ShowModuleAsync("靴");
        FrameStage.Run(1);
        Assert.False(question.Result);
        Assert.Empty(PopupCreator.OpenPopups);
        Assert.Null(above.Result);
        Assert.Equal("靴", ClosetPresenter.Input);
        Assert.True(_stage.Shows("BackButton"));
        // The first caller's wait was cancelled on the way, yet its task must not end: both
        // callers get the one answer given below.
        Assert.False(first.IsCompleted || second.IsCompleted || InputBlockController.IsBlocking);

        ClosetPresenter.Choice.SetResult("冠");
        FrameStage.Run(0.5f);
        Assert.Equal(("冠", "冠"), (first.Result, second.Result));
    }

    [Fact]
    public void A_module_that_fails_leaves_nothing_behind_and_can_be_opened_again()
    {
        // The first failure comes while the module gets ready; the second, below, while it waits
        // for the choice.
        ClosetPresenter.Ready = static () => Task.FromException(new IOException());
        Assert.IsType<IOException>(Open().Exception!.InnerException);
        // Ready is static, so it has to be put right before the closet is opened again.
        ClosetPresenter.Ready = static () => Task.CompletedTask;

        var opening = Open();
        ClosetPresenter.Choice.SetException(new IOException());
        FrameStage.Run(0.1f);
        Assert.True(opening.IsFaulted);
        Assert.False(_stage.Shows("BackButton") || InputBlockController.IsBlocking);
        // After the failure the scene is still loaded, only its root is switched off, and the next
        // opening works with it.
        Assert.False(PresenterHelper.GetLoadedScene<ClosetPresenter>().Roots[0].IsOn);

        opening = Open();
        ClosetPresenter.Choice.SetResult("冠");
        FrameStage.Run(0.5f);
        Assert.Equal("冠", opening.Result);
    }
}
