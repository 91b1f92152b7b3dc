using Kelm.Presentation;
using Vintrel.Input;

namespace Tests;

public sealed class ModuleTests : IDisposable
{
    static readonly string s_scene =
        """<Object Name="Closet" World="true"><ClosetPresenter/><Object Name="Doors"><Canvas Order="50"/><ManagedCanvasHolder/></Object></Object>""";

    readonly FrameStage _stage = new(("Closet", s_scene));

    public void Dispose() => _stage.Dispose();

    sealed class ClosetPresenter : PopupModulePresenterBase<ClosetPresenter, string, string>, IGlobalUIHolder
    {
        public static TaskCompletionSource<string> Choice = new();
        public static Func<Task> Ready = static () => Task.CompletedTask;

        public GlobalUIPresenter GlobalUI => GlobalModulesPresenter.Instance!.GlobalUI;
        public void SetupGlobalUI(GlobalUISettingModel setting) => setting.EnableBackButton();
        protected override CanvasSortOrder BottomCanvasSortOrder => CanvasSortOrder.CharaInfo;
        protected override Task ReadyAsync(string input) => Ready();
        protected override Task<string> WaitForResult(CancellationToken ct)
        {
            Choice = new();
            ct.Register(() => Choice.TrySetCanceled(ct));
            return Choice.Task;
        }
    }

    static Task<string> Open()
    {
        var opening = ClosetPresenter.ShowModuleAsync("");
        FrameStage.Run(0.5f);
        return opening;
    }

    [Fact]
    public void A_module_covers_the_screen_until_the_player_has_chosen()
    {
        _stage.Allow("すでに開いている");
        var below = SceneFiles.Read("below.xml", """<Object><Canvas Order="49"/><ManagedCanvasHolder/></Object>""")[0].Clone().GetComponent<Canvas>()!;
        var opening = Open();
        Assert.True(_stage.Shows("BackButton"));
        Assert.False(below.Enabled || InputBlockController.IsBlocking);
        Assert.Null(Open().Result); // it is open already
        Assert.False(opening.IsCompleted);

        ClosetPresenter.Choice.SetResult("冠");
        FrameStage.Run(0.5f);
        Assert.Equal("冠", opening.Result);
        Assert.True(below.Enabled);
        Assert.False(_stage.Shows("BackButton"));
    }

    [Fact]
    public void A_module_that_fails_leaves_nothing_behind_and_can_be_opened_again()
    {
        ClosetPresenter.Ready = static () => Task.FromException(new IOException());
        Assert.IsType<IOException>(Open().Exception!.InnerException);
        ClosetPresenter.Ready = static () => Task.CompletedTask;

        var opening = Open();
        ClosetPresenter.Choice.SetException(new IOException());
        FrameStage.Run(0.1f);
        Assert.True(opening.IsFaulted);
        Assert.False(_stage.Shows("BackButton") || InputBlockController.IsBlocking);
        Assert.False(PresenterHelper.GetLoadedScene<ClosetPresenter>().Roots[0].IsOn);

        opening = Open();
        ClosetPresenter.Choice.SetResult("冠");
        FrameStage.Run(0.5f);
        Assert.Equal("冠", opening.Result);
    }
}
