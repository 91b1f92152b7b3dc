namespace Kelm.Core.Reboot;

/// <summary>
/// Sees every <see cref="RebootApplicationException"/> that nobody caught, and returns to the title. All of them reach
/// the engine's log: those of callbacks as well as those of tasks that nobody awaits.
/// </summary>
public static class RebootApplicationHandler
{
    public delegate Task RebootAsyncDelegate(RebootApplicationException exception);

    static RebootAsyncDelegate? s_rebootAsync;
    static bool s_isRebooting;
    static RebootApplicationException? s_last;

    /// <summary>Runs once, when the next return to the title is done.</summary>
    public static event Action? OnReboot;

    /// <summary>The game is on its way back to the title.</summary>
    public static bool IsRebooting => s_isRebooting;

    public static void Initialize(RebootAsyncDelegate rebootAsync)
    {
        (s_rebootAsync, s_isRebooting) = (rebootAsync, false);
        Log.Handler = new LogHandler(Log.Handler);
    }

    /// <summary>Returns to the title at once. Whoever must not go on throws what this gives, and it may get lost on its way.</summary>
    /// <param name="message">What the player is told first.</param>
    public static RebootApplicationException Reboot(string message = "")
    {
        var reboot = new RebootApplicationException(message);
        RebootAsync(reboot).Forget();
        return reboot;
    }

    static async Task RebootAsync(RebootApplicationException exception)
    {
        if (s_rebootAsync == null || s_isRebooting || exception == s_last) return;
        (s_isRebooting, s_last) = (true, exception);
        try { await s_rebootAsync(exception); }
        finally { s_isRebooting = false; }
        var done = OnReboot;
        OnReboot = null;
        foreach (var forget in done?.GetInvocationList() ?? [])
            try { ((Action)forget)(); }
            catch (Exception e) { Log.Exception(e); } // the others must forget the old game all the same
    }

    sealed class LogHandler(ILogHandler inner) : ILogHandler
    {
        public void Write(LogEntry entry)
        {
            if (entry.Exception is RebootApplicationException reboot) RebootAsync(reboot).Forget();
            else inner.Write(entry);
        }
    }
}
