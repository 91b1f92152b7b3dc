namespace Kelm.Core.Utils;

/// <summary>Seven flags, Sunday first: "0000011" is Friday and Saturday.</summary>
public sealed class WeekDayChecker
{
    readonly string _flags;

    WeekDayChecker(string flags) => _flags = flags;

    public static WeekDayChecker? Create(string weekDayFlags)
    {
        var flags = string.Concat(weekDayFlags.Where(c => c is '0' or '1'));
        if (flags.Length == 7)
            return new(flags);

        Log.Error("WeekDayFlagのフォーマットが正しくありません。" + weekDayFlags);
        return null;
    }

    /// <summary>Whether the weekday of a time is flagged, and when the next day begins.</summary>
    public bool Check(long targetTime, out DateTime? nextCheckTime)
    {
        var current = TimeUtility.FromUnixTimeToLocalTime(targetTime);
        nextCheckTime = current.Date.AddDays(1);
        return _flags[(int)current.DayOfWeek] == '1';
    }
}
