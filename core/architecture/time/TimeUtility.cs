using System.Globalization;
using Vintrel;

namespace Kelm.Core.Utils;

/// <summary>Japan time, in which the whole game runs: its dates are of unspecified kind.</summary>
public static class TimeUtility
{
    public const DateTimeKind DateTimeKindJst = DateTimeKind.Unspecified;
    public const long JstTimeZoneOffset = 32400;
    public const string DateTimeFormatForParse = "yyyyMMddHHmmss";
    public const string DateTimeFormatForDisplay = "yyyy/MM/dd HH:mm:ss";
    public const string DateTimeFormatToMinute = "yyyy/MM/dd HH:mm";

    public static readonly DateTime UnixEpoch = DateTime.UnixEpoch;

    public static DateTime Now => FromUnixTimeToLocalTime(UnixTimeNow);
    public static long UnixTimeNow => UnixTime.Now;

    /// <summary>No term of the game begins before 2000. A clock that says so has lost the time, as happens when a battery is empty.</summary>
    public static bool IsClockLost => Now.Year < 2000;

    public static DateTime FromUnixTimeToLocalTime(long unixTime) => ToJstSameTime(UnixEpoch.AddSeconds(unixTime + JstTimeZoneOffset));

    public static long ToUnixTime(DateTime targetTime) => (long)(targetTime.Kind switch
    {
        DateTimeKindJst => targetTime.AddSeconds(-JstTimeZoneOffset),
        DateTimeKind.Local => targetTime.ToUniversalTime(),
        _ => targetTime,
    } - UnixEpoch).TotalSeconds;

    /// <summary>Reads a date with or without separators.</summary>
    public static DateTime ToDateTime(string str) =>
        DateTime.ParseExact(string.Concat(str.Split(' ', '-', ':', '/')), DateTimeFormatForParse, CultureInfo.CurrentCulture);

    public static string ToString(DateTime dateTime) => dateTime.ToString(DateTimeFormatForDisplay);
    public static string ToStringCommon(DateTime dateTime) => dateTime.ToString(DateTimeFormatToMinute);

    /// <summary>The largest unit of a remaining time. What is over has none left.</summary>
    public static string ToString(TimeSpan span) =>
        span.TotalDays >= 1 ? $"{span.Days}日" : span.TotalHours >= 1 ? $"{span.Hours}時間" : $"{Math.Max(span.Minutes, 0)}分";

    public static bool IsRangeDateTime(DateTime target, DateTime from, DateTime to) => from <= target && target <= to;
    public static bool IsNowBetween(DateTime from, DateTime to) => IsRangeDateTime(Now, from, to);

    /// <summary>The same digits, down to the millisecond, taken as Japan time.</summary>
    public static DateTime ToJstSameTime(DateTime dateTime) =>
        DateTime.SpecifyKind(dateTime.Truncate(TimeSpan.FromMilliseconds(1)), DateTimeKindJst);

    /// <summary>Whether something stays so long that players needn't be told its last day.</summary>
    public static bool IsEndless(DateTime end) => IsEndless(end - Now);
    public static bool IsEndless(TimeSpan left) => left.Days > 999;

    /// <summary>Whole years from one day to another: an age.</summary>
    public static int YearNumbers(DateTime from, DateTime to) =>
        to.Year - from.Year - ((to.Month, to.Day).CompareTo((from.Month, from.Day)) < 0 ? 1 : 0);
}
