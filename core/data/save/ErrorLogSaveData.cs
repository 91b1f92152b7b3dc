#nullable disable

using System.Globalization;
using Kelm.Core.Reboot;
using Kelm.Core.Utils;
using Vintrel.SaveData;

/// <summary>The last errors, so that a mail to the support can carry them.</summary>
[MessagePackObject]
public class ErrorLogSaveData : SaveData<ErrorLogSaveData>
{
    public const int LimitCount = 10;

    static readonly string[] s_machinery =
    [
        "System.Runtime.CompilerServices.", "System.Runtime.ExceptionServices.", "System.Threading.", "System.Action",
        "System.Environment.", "Engine.Log.", "Engine.Wait.", "Engine.Forgotten.",
    ];

    readonly Lock _lock = new();

    /// <summary>The oldest first.</summary>
    [Key(0)] public List<string> Logs { get; set; } = [];

    /// <summary>Until the result is disposed, every error that reaches the log is kept, and saved at once.</summary>
    public IDisposable StartLogging()
    {
        Log.Written += Keep;
        return Disposable.Create(() => Log.Written -= Keep);
    }

    protected override void Migrate()
    {
        Logs ??= [];
        Logs.RemoveAll(static x => x == null);
    }

    void Keep(LogEntry entry)
    {
        if (entry.Level is not (LogLevel.Error or LogLevel.Exception) || entry.Exception is RebootApplicationException) return;
        lock (_lock)
        {
            Logs.Add(ToLogString(entry.Message, entry.Stack));
            while (Logs.Count > LimitCount) Logs.RemoveAt(0);
            Save();
        }
    }

    static string ToLogString(string message, string stackTrace) =>
        $"{Trim(message)}\n\n[Date]{TimeUtility.Now.ToString(CultureInfo.InvariantCulture)}\n[Scene]{Scenes.Active?.Name}\n\n{Trim(stackTrace)}";

    /// <summary>Leaves out what the runtime adds between the game's own calls.</summary>
    static string Trim(string text) => string.Join('\n', text.ReplaceLineEndings("\n").Split('\n')
        .TakeWhile(static line => !line.StartsWith("--- End of stack trace", StringComparison.Ordinal))
        .Where(static line => !s_machinery.Any(line.Replace("   at ", "").StartsWith)));
}
