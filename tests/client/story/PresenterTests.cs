/*
 * Runs whole stories through an ADVPresenter on a test stage and checks how each of them ends.
 * Make stores the story text in the shared Scripts, shows the presenter and hands it a Model. The
 * presenter calls that Model at the start to be given its services, and at the end the Model
 * writes the result into Ended. A story moves on only while GameLoop.Run turns the loop, so a test
 * starts the task first and reads its result afterwards. Once the story is over, the presenter
 * compares equal to null.
 */
using Vintrel.ADV;

namespace Tests;

public sealed class PresenterTests : IDisposable
{
    readonly Scripts _scripts = new();
    readonly Stage _stage = new();

    public void Dispose() => _scripts.Dispose();

    /// <summary>What a story asks of the game, written down.</summary>
    sealed class Model(Scripts scripts, IADVExternalCallbackHandler? caller) : IADVPresentationModel, IADVUserSettings
    {
        public string Ended = "";
        public float TextSpeed { get; set; } = 2;
        public IADVUserSettings GetUserSettings() => this;

        public Task OnInitializeAsync(ADVProvider provider)
        {
            // The same Scripts object that the test holds goes in here, which is how the lines of
            // the story end up in its Told.
            provider.Set(scripts);
            if (caller != null) provider.Set(caller);
            return Task.CompletedTask;
        }

        public Task OnDestroyAsync(ADVProvider provider, ADVPlayResult result)
        {
            // Adds instead of replacing, so a story that ended twice would show up as "ErrorError"
            // and fail the comparison.
            Ended += result;
            return Task.CompletedTask;
        }
    }

    sealed class Caller : IADVExternalCallbackHandler
    {
        public readonly TaskCompletionSource Begin = new();
        public bool IsReady;

        public Task OnInitializedAsync()
        {
            IsReady = true;
            // No test completes Begin, so a story with this caller stays held at this point until
            // it is left.
            return Begin.Task;
        }

        public Task OnFinishAsync() => Task.CompletedTask;
    }

    sealed class BareRoot : ADVRootViewBase;

    (ADVPresenter Presenter, Model Model) Make(string story, IADVExternalCallbackHandler? caller = null)
    {
        _scripts.Files["ScenarioData/test.txt"] = story;
        var presenter = _stage.Show<ADVPresenter>("<Object Name=\"ADV\"><BareRoot/><ADVPresenter _view=\".\"/></Object>");
        var model = new Model(_scripts, caller);
        presenter.OnCreateInstance(model);
        return (presenter, model);
    }

    static T Run<T>(Task<T> task)
    {
        GameLoop.Run(task);
        return task.Result;
    }

    [Fact]
    public void A_story_begins_ends_and_is_gone()
    {
        var (presenter, model) = Make("{ Initialize\nまえ\n}\n{ Main\nいち\n}");
        // The player's speed of 2 has already become 0.4 in the status before anything is played.
        Assert.Equal((0.4f, 1), (presenter.Provider.Status.TextSpeed, presenter.Provider.Status.ViewSpeed));
        Assert.Equal(ADVPlayResult.Finish, Run(presenter.PlayAsync("test")));
        Assert.Equal(["まえ", "いち"], _scripts.Told);
        Assert.Equal("Finish", model.Ended);
        Assert.True(presenter == null);
    }

    [Theory]
    [InlineData("{ Main\n［@SetParam：a］\n}")] // no formula
    [InlineData("{ Main\n［@Selection：a］\n}")] // no choice
    public void What_goes_wrong_ends_the_story(string story)
    {
        _scripts.Provider.Set(_scripts.Variables);
        var told = new List<string>();
        Log.Written += Hear;
        var (presenter, model) = Make(story);
        // Has to follow Make, since the Model registers only the Scripts and the caller, and a
        // story that sets parameters needs the variables.
        presenter.Provider.Set(_scripts.Variables);
        Assert.Equal(ADVPlayResult.Error, Run(presenter.PlayAsync("test")));
        Log.Written -= Hear;
        Assert.Equal("Error", model.Ended);
        Assert.Contains("シナリオが止まりました：test:Main(2)", told);
        Assert.True(presenter == null);

        void Hear(LogEntry entry) => told.Add(entry.Message);
    }

    [Fact]
    public void A_story_that_waits_for_its_caller_can_be_left()
    {
        var caller = new Caller();
        var (presenter, model) = Make("{ Main\nいち\n}", caller);
        var playing = presenter.PlayAsync("test");
        // Exit must meet a story that is already held by its caller, so the loop turns until the
        // caller has been reached.
        GameLoop.Run(Wait.Until(() => caller.IsReady));
        presenter.Exit();
        Assert.Equal(ADVPlayResult.Canceled, Run(playing));
        Assert.Equal("Canceled", model.Ended);
        Assert.Empty(_scripts.Told);
    }

    [Fact]
    public void A_story_that_never_began_ends_as_an_error()
    {
        var (presenter, model) = Make("");
        presenter.Exit();
        // The second call must change nothing: Ended stays a single "Error".
        presenter.Exit();
        // There is no task to wait for here, as PlayAsync was never called, so the ending gets two
        // frames to run.
        GameLoop.Run(Wait.Frames(2));
        Assert.Equal("Error", model.Ended);
        Assert.True(presenter == null);
    }
}
