using Kelm.Core.Downloader;
using Kelm.Core.Reboot;
using Kelm.Core.UI.Popup;
using Kelm.Network;
using Kelm.Presentation;
using Kelm.UseCase;
using Vintrel.Input;

namespace Tests;

/// <summary>
/// The game as its real start leaves it, on a fresh device with the server on it. Whoever needs a part of the game more brings
/// it up in a class of his own. At the end nothing may have logged an error that the test hasn't allowed.
/// </summary>
class StartedGame : IDisposable
{
    readonly (ILogHandler Handler, Func<LogLevel, bool> Filter, int FrameRate, float RenderScale) _before = (Log.Handler, Log.Filter, Time.TargetFrameRate,
        Screen.RenderScale);
    readonly List<string> _errors = [];
    readonly List<string> _allowed = [];

    public StartedGame()
    {
        GameLoop.Start();
        InputBlockController.ForceRelease(); // a test before may have been left waiting
        Screen.Resize(1334, 750);
        foreach (var tasks in (System.Collections.IList[])[PresenterLoader.OnLoadStartTasks, PresenterLoader.OnLoadEndTasks,
            PresenterLoader.OnUnloadModuleTasks]) tasks.Clear();
        RepositoryBinder.UnbindAll();
        StartHookAttribute.RunAll(typeof(Request).Assembly, typeof(Kelm.UIParts.Button.ButtonView).Assembly);
        RebootApplicationHandler.Initialize(Reboot);
        PresenterLoader.Initialize();
        Log.Written += Note;
    }

    public ServedDevice Device { get; } = new();
    public TestClock Clock => Device.Clock;

    /// <summary>What the player was told when the game wanted to go back to its title. It stays where it is.</summary>
    public List<string> Reboots { get; } = [];

    /// <summary>An error with this text is what the test is about.</summary>
    public void Allow(string text) => _allowed.Add(text);

    public static void Run(float seconds)
    {
        for (var i = 0; i < seconds * 60; i++) GameLoop.Step(1 / 60f);
    }

    /// <summary>As the game does it when it can't go on.</summary>
    public static void ReturnToTitle()
    {
        RepositoryBinder.Reset();
        RebootApplicationHandler.Reboot();
    }

    public virtual void Dispose()
    {
        Log.Written -= Note;
        ReturnToTitle();
        PresenterLoader.Initialize();
        GameLoop.Start();
        MasterDataDownloader.Destroy();
        ExtraAssetDownloader.Destroy();
        GameLoop.Run(AssetBundleDownloader.DestroyAsync());
        Request.Core.ExtraConnection = null;
        Request.Core.ResponseHandler = null;
        Request.Core.ResetHmacKey();
        RepositoryBinder.UnbindAll();
        PopupCreator.OnShowTask = null;
        (Log.Handler, Log.Filter, Time.TargetFrameRate, Screen.RenderScale) = _before;
        Device.Dispose();
        if (_errors.Find(error => !_allowed.Any(error.Contains)) is { } error) Assert.Fail(error);
    }

    Task Reboot(RebootApplicationException exception)
    {
        Reboots.Add(exception.Message);
        return Task.CompletedTask;
    }

    void Note(LogEntry entry)
    {
        if (entry.Level is LogLevel.Error or LogLevel.Exception && entry.Exception is not RebootApplicationException)
            _errors.Add($"{entry.Message}\n{entry.Stack}");
    }
}
