namespace Vintrel.ADV;

/// <summary>The log of stories: to the engine's log, and to whoever watches a story.</summary>
public static class ADVDebugLog
{
    public enum LogType { Error, Warning, Assert, Exception, Default }

    static readonly Subject<(string Log, LogType Type)> _onPrintLog = new();

    public static Observable<(string Log, LogType Type)> OnPrintLog => _onPrintLog;

    public static void LogWarning(object log) => Print(log, LogType.Warning);
    public static void LogError(object log) => Print(log, LogType.Error);

    static void Print(object log, LogType type)
    {
        var text = log.ToString() ?? "";
        if (type == LogType.Warning) Log.Warning(text);
        else Log.Error(text);
        _onPrintLog.OnNext((text, type));
    }
}
