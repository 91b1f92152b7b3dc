namespace Walking;

/// <summary>Hears every error that the game logs, so that nobody has to read the log: a walk fails on the first.</summary>
/// <param name="isMeant">What the game throws on purpose.</param>
public sealed class LoggedErrors : IDisposable
{
    readonly Func<Exception, bool> _isMeant;
    readonly List<string> _allowed = [];
    readonly List<string> _heard = [];

    public LoggedErrors(Func<Exception, bool> isMeant)
    {
        _isMeant = isMeant;
        Log.Filter = static level => level != LogLevel.Info; // a stand-in for something missing is only a warning
        Log.Written += Hear;
    }

    /// <summary>From now on, and for what was heard already.</summary>
    public void Allow(string text) => _allowed.Add(text);

    /// <summary>Fails with everything heard since the last time.</summary>
    public void Check()
    {
        string[] heard;
        lock (_heard)
        {
            heard = [.. _heard.Where(message => !_allowed.Exists(message.Contains)).Distinct()];
            _heard.Clear();
        }
        if (heard.Length > 0) throw new Flaw($"the game logged:\n    {string.Join("\n    ", heard)}");
    }

    public void Dispose() => Log.Written -= Hear;

    void Hear(LogEntry entry)
    {
        if (entry.Level == LogLevel.Info || entry.Exception is { } exception && _isMeant(exception)) return;
        lock (_heard) _heard.Add(entry.Message);
    }
}
