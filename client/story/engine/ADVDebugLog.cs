namespace Vintrel.ADV;

/// <summary>The log of stories: to the engine's log, and to whoever watches a story.</summary>
public static class ADVDebugLog
{
    public enum LogType { Error, Warning, Assert, Exception, Default }

    static readonly Subject<(string Log, LogType Type)> _onPrintLog = new();

    /// <summary>Stories say nothing while it is set.</summary>
    public static bool Invalid { get; set; }

    public static Observable<(string Log, LogType Type)> OnPrintLog => _onPrintLog;

    public static void LogWarning(object? log) => Log(log, LogType.Warning);
    public static void LogError(object? log) => Log(log, LogType.Error);

    /// <summary>An assertion reaches only those who watch.</summary>
    public static void Log(object? log, LogType logType = LogType.Default)
    {
        if (log == null || Invalid) return;
        var text = log.ToString() ?? "";
        switch (logType)
        {
            case LogType.Error: Engine.Log.Error(text); break;
            case LogType.Warning: Engine.Log.Warning(text); break;
            case LogType.Exception: Engine.Log.Exception(log as Exception ?? new Exception(text)); break;
            case LogType.Default: Engine.Log.Info(text); break;
        }
        _onPrintLog.OnNext((text, logType));
    }
}
