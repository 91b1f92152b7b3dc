/// <summary>Through this the game's own code logs. Only errors are written in this build.</summary>
public static class Debug
{
    public static void Log(object? message) { }
    public static void LogWarning(object? message, object? context = null) { }

    public static void LogError(object? message, object? context = null) => Engine.Log.Error(message?.ToString() ?? "", context);
    public static void LogException(Exception exception, object? context = null) => Engine.Log.Exception(exception, context);

    [StartHook]
    static void Initialize() => Engine.Log.Filter = static level => level is LogLevel.Error or LogLevel.Exception;
}
