namespace Engine;

public enum LogLevel { Error, Warning, Info, Exception }

/// <summary>One entry of the log. <paramref name="Context"/> is the object it speaks of, if any.</summary>
public sealed record LogEntry(LogLevel Level, string Message, string Stack, Exception? Exception, object? Context);

/// <summary>Where log entries go. The game may put its own handler in front of <see cref="Log.Handler"/>.</summary>
public interface ILogHandler
{
    void Write(LogEntry entry);
}

/// <summary>The engine's log: console and, for whoever listens, an event.</summary>
public static class Log
{
    [ThreadStatic] static bool t_inListener;

    public static ILogHandler Handler { get; set; } = new ConsoleLog();

    /// <summary>Tells which levels pass.</summary>
    public static Func<LogLevel, bool> Filter { get; set; } = static _ => true;

    /// <summary>Fires at once for every entry that passed. An error raised or logged in a listener is not heard again.</summary>
    public static event Action<LogEntry>? Written;

    public static void Info(string message, object? context = null) => Write(new(LogLevel.Info, message, "", null, context));
    public static void Warning(string message, object? context = null) => Write(new(LogLevel.Warning, message, "", null, context));
    public static void Error(string message, object? context = null) => Write(new(LogLevel.Error, message, Environment.StackTrace, null, context));
    public static void Exception(Exception exception, object? context = null) =>
        Write(new(LogLevel.Exception, $"{exception.GetType().Name}: {exception.Message}", exception.StackTrace ?? "", exception, context));

    static void Write(LogEntry entry)
    {
        if (!Filter(entry.Level)) return;
        Handler.Write(entry);
        if (t_inListener) return;
        t_inListener = true;
        try { Written?.Invoke(entry); }
        catch (Exception e) { Handler.Write(new(LogLevel.Exception, e.Message, e.StackTrace ?? "", e, null)); }
        finally { t_inListener = false; }
    }

    sealed class ConsoleLog : ILogHandler
    {
        public void Write(LogEntry entry)
        {
            var to = entry.Level is LogLevel.Info ? Console.Out : Console.Error;
            to.WriteLine(entry.Level is LogLevel.Exception ? $"{entry.Message}\n{entry.Stack}" : entry.Message);
        }
    }
}
