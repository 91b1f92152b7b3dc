namespace Kelm.Core.Utils;

public static class DateTimeExtensions
{
    /// <summary>Midnight of the latest such weekday, the day itself included.</summary>
    public static DateTime StartOfWeek(this DateTime dateTime, DayOfWeek startOfWeek) =>
        dateTime.Date.AddDays(-((7 + (int)dateTime.DayOfWeek - (int)startOfWeek) % 7));

    /// <summary>Another time of the same day.</summary>
    public static DateTime ModifyTime(this DateTime dateTime, int hour, int minute, int second) =>
        new(dateTime.Year, dateTime.Month, dateTime.Day, hour, minute, second);

    /// <summary>Whether it is still night: up to 05:59:59.</summary>
    public static bool IsMidnight(this DateTime dateTime) => dateTime <= dateTime.ModifyTime(5, 59, 59);

    public static DateTime Round(this DateTime dateTime, TimeSpan timeSpan) => dateTime.AddTicks(timeSpan.Ticks / 2).Truncate(timeSpan);

    public static DateTime Truncate(this DateTime dateTime, TimeSpan timeSpan) =>
        timeSpan == TimeSpan.Zero ? dateTime : dateTime.AddTicks(-(dateTime.Ticks % timeSpan.Ticks));

    public static DateTime RoundMillisecond(this DateTime dateTime) => dateTime.Round(TimeSpan.FromSeconds(1));
}
