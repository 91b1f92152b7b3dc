using System.Globalization;
using Kelm.Core.Utils;
using Vintrel;
using Walking;

namespace App;

/// <summary>
/// The clock of a walk: it begins on a fixed day and follows game time, for the game and its server alike. It lies with the
/// player's data, so that it goes on when the game starts again.
/// </summary>
sealed class WalkClock : TimeProvider, IDisposable
{
    static readonly DateTime s_firstDay = new(2027, 4, 7, 12, 0, 0); // a Wednesday

    static WalkClock? s_current;

    readonly string _file = Path.Combine(Folders.Persistent, "clock");
    DateTimeOffset _start;

    public WalkClock()
    {
        s_current = this;
        UnixTime.Device = this;
        Set(File.Exists(_file) ? DateTime.Parse(File.ReadAllText(_file), CultureInfo.InvariantCulture) : s_firstDay);
    }

    public override DateTimeOffset GetUtcNow() => _start.AddSeconds(Time.UnscaledNow);

    public void Dispose() => File.WriteAllText(_file, TimeUtility.Now.ToString("s", CultureInfo.InvariantCulture));

    /// <summary><c>clock 2099/12/30 18:27:49</c></summary>
    [WalkCommand("clock")]
    static void Set(WalkLine line)
    {
        var text = string.Join(' ', line.Words.Select(static word => word.Text));
        if (!DateTime.TryParse(text, CultureInfo.InvariantCulture, out var now)) throw line.Wrong($"\"{text}\" is no day and time");
        s_current!.Set(now);
    }

    /// <param name="now">In Japan.</param>
    void Set(DateTime now) => _start = DateTimeOffset.FromUnixTimeSeconds(TimeUtility.ToUnixTime(now)).AddSeconds(-Time.UnscaledNow);
}
