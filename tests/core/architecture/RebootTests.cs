/*
 * Checks how an uncaught reboot exception, or a direct call, leads to a notice and then to
 * OnReboot. The class is itself the log handler, set before Initialize, and collects what still
 * reaches the log. The notice returns the task of _reset, so a test decides when the time between
 * notice and OnReboot ends.
 */
using Kelm.Core.Reboot;

namespace Tests.Architecture;

public class RebootTests : IDisposable, ILogHandler
{
    readonly ILogHandler _before = Log.Handler;
    readonly List<string> _logged = [];
    readonly List<string> _notices = [];
    readonly TaskCompletionSource _reset = new();

    public RebootTests()
    {
        Log.Handler = this;
        RebootApplicationHandler.Initialize(e =>
        {
            _notices.Add(e.Message);
            return _reset.Task;
        });
    }

    public void Dispose()
    {
        // Set before Initialize, so that the call finds the old handler and not this object, and
        // again afterwards to replace whatever the call put there.
        Log.Handler = _before;
        RebootApplicationHandler.Initialize(static _ => Task.CompletedTask);
        Log.Handler = _before;
    }

    void ILogHandler.Write(LogEntry entry) => _logged.Add(entry.Message);

    [Fact]
    public void What_nobody_caught_returns_to_the_title_once()
    {
        var reboots = 0;
        RebootApplicationHandler.OnReboot += () => reboots++;
        Task.FromException(new RebootApplicationException("お知らせ")).Forget();
        // A reboot is already under way until _reset ends, so this one brings neither notice nor
        // log line, while the plain error passes.
        Log.Exception(new RebootApplicationException("meanwhile"));
        Log.Error("an error");
        Assert.Equal(["お知らせ"], _notices);
        Assert.Equal(["an error"], _logged);
        Assert.Equal(0, reboots);

        _reset.SetResult();
        Assert.Equal(1, reboots);
        // _reset has ended, so this is a new reboot with an empty message. Logging its exception
        // later starts no third one, and the subscriber hears only the first.
        var late = RebootApplicationHandler.Reboot();
        Assert.Equal(["お知らせ", ""], _notices);
        Log.Exception(late); // somebody on its way had something to finish first
        Assert.Equal(["お知らせ", ""], _notices);
        Assert.Equal(1, reboots);
    }

    /// <summary>Or the next player would find what the last one had.</summary>
    [Fact]
    public void Who_fails_to_forget_the_old_game_keeps_nobody_else_from_it()
    {
        var hasForgotten = false;
        // The failing subscriber comes first: a plain call of the event would stop there and never
        // reach the second.
        RebootApplicationHandler.OnReboot += static () => throw new InvalidOperationException("no rules");
        RebootApplicationHandler.OnReboot += () => hasForgotten = true;
        _reset.SetResult();
        RebootApplicationHandler.Reboot();
        Assert.True(hasForgotten);
        Assert.Equal(["InvalidOperationException: no rules"], _logged);
    }
}
