/*
 * Loads two screens through the game loop and checks the shared header they leave and the tasks
 * that run once a screen is open. A test and HallPresenter talk through static state: the
 * presenter's tasks write words into s_heard, and the first one returns whatever s_task gives. The
 * constructor resets both. HallPresenter leaves itself in Current, so that a test can ask it
 * afterwards whether tasks are still waiting.
 */
using Kelm.Core.Reboot;
using Kelm.Presentation;

namespace Tests;

public sealed class ScreenTests : IDisposable
{
    static readonly List<string> s_heard = [];
    static Func<Task> s_task = null!;

    readonly FrameStage _stage = new(("Hall", "<Object><HallPresenter/></Object>"), ("Cinema", "<Object><CinemaPresenter/></Object>"));

    public ScreenTests()
    {
        // Statics outlive the test instance, so words left by one case would otherwise be joined
        // to those of the next.
        s_heard.Clear();
        s_task = static () => Task.CompletedTask;
    }

    public void Dispose() => _stage.Dispose();

    sealed class HallPresenter : OutGameScenePresenterBase<HallPresenter, EmptyPresenterLoadModel>, IGlobalUIHolder
    {
        public static HallPresenter Current = null!;
        public new bool HasOpenFinishedTask => base.HasOpenFinishedTask;

        public void SetupGlobalUI(GlobalUISettingModel setting)
        {
            setting.EnableSceneName("大広間");
            setting.EnableBackButton();
            setting.EnableFooterMenu();
        }

        protected override Task OnLoadStartAsync(EmptyPresenterLoadModel model)
        {
            s_heard.Add("start");
            return Task.CompletedTask;
        }

        protected override Task OnLoadAsync(EmptyPresenterLoadModel model)
        {
            Current = this;
            AddOpenFinishedTask(static () =>
            {
                s_heard.Add("first");
                return s_task();
            });
            AddOpenFinishedTask(() =>
            {
                s_heard.Add("second");
                // This task is added while the waiting ones are being run, and is still expected
                // in the same run. Walking a copy of the list made beforehand would miss it.
                AddOpenFinishedTask(static () =>
                {
                    s_heard.Add("late");
                    return Task.CompletedTask;
                });
                return Task.CompletedTask;
            });
            return Task.CompletedTask;
        }
    }

    sealed class CinemaPresenter : ScenePresenterBase<CinemaPresenter, EmptyPresenterLoadModel>;

    [Fact]
    public void A_screen_has_the_header_it_asks_for_as_long_as_it_stands()
    {
        GameLoop.Run(HallPresenter.LoadAsync());
        Assert.True(_stage.Shows("BackButton") && _stage.Shows("SceneName") && _stage.Shows("QuestButtonView"));
        Assert.False(_stage.Shows("MenuButton") || _stage.Shows("PlayerStatus") || _stage.Shows("HomeButton"));

        GameLoop.Run(CinemaPresenter.LoadAsync());
        Assert.False(_stage.GlobalUI.Object.IsOn);
        // With the root off, its parts could seem hidden on that account alone. Switching it on
        // shows whether the buttons themselves were turned off.
        _stage.GlobalUI.Object.IsOn = true;
        Assert.False(_stage.Shows("BackButton") || _stage.Shows("QuestButtonView"));
    }

    public static TheoryData<Exception?, string> Endings => new()
    {
        { null, "first second late" },
        { new IOException(), "first second late" },
        { new OperationCanceledException(), "first" },
        { new RebootApplicationException(""), "first" },
    };

    [Theory, MemberData(nameof(Endings))]
    public void What_a_screen_does_once_it_is_open_survives_a_failure_but_no_cancellation(Exception? failure, string done)
    {
        _stage.Allow("I/O error");
        // The failure sits in the returned task and is not thrown by the call, so it is met when
        // the task is awaited.
        s_task = () => failure == null ? Task.CompletedTask : Task.FromException(failure);
        GameLoop.Run(HallPresenter.LoadAsync());
        FrameStage.Run(0.1f);
        Assert.Equal($"start {done}", string.Join(' ', s_heard));
        // A cancellation or reboot leaves the remaining tasks waiting, hence true where "first" is
        // all that was done; after an IOException the run goes on until none is left.
        Assert.Equal(done == "first", HallPresenter.Current.HasOpenFinishedTask);
    }
}
