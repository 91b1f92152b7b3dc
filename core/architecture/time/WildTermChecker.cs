using System.Text.RegularExpressions;

namespace Kelm.Core.Utils;

/// <summary>
/// A term whose dates may begin with wildcards: "*/*/* 22:00:00" to "*/*/* 02:00:00" is every night. Both ends belong to it.
/// </summary>
public sealed partial class WildTermChecker
{
    const int WildCard = -1;

    static readonly Func<DateTime, int, DateTime>[] s_addUnit =
    [
        (date, n) => date.AddYears(n), (date, n) => date.AddMonths(n), (date, n) => date.AddDays(n),
        (date, n) => date.AddHours(n), (date, n) => date.AddMinutes(n), (date, n) => date.AddSeconds(n),
    ];

    // Year, month, day, hour, minute, second.
    readonly int[] _from;
    readonly int[] _to;

    WildTermChecker(int[] from, int[] to) => (_from, _to) = (from, to);

    /// <summary>Null when the wildcards of both ends differ or don't come first.</summary>
    public static WildTermChecker? Create(string termFrom, string termTo)
    {
        var (from, to) = (Parse(termFrom), Parse(termTo));
        var wild = from.Count(IsWild);
        return from.Take(wild).All(IsWild) && from.Select(IsWild).SequenceEqual(to.Select(IsWild)) ? new(from, to) : null;
    }

    /// <summary>Whether the term holds at a time, and when that may next change.</summary>
    public bool Check(long targetTime, out DateTime? nextCheckTime)
    {
        var current = TimeUtility.FromUnixTimeToLocalTime(targetTime);
        var wild = _from.Count(IsWild);
        var (from, to) = (Fill(_from, current), Fill(_to, current));

        DateTime[] changes = wild == 0 ? [from, to] : [from, to, AddUnit(from, 1), AddUnit(to, 1)];
        nextCheckTime = changes.Where(change => change > current).Select(change => (DateTime?)change).Min();

        if (from < to)
            return TimeUtility.IsRangeDateTime(current, from, to);
        return wild > 0 && (TimeUtility.IsRangeDateTime(current, AddUnit(from, -1), to) || TimeUtility.IsRangeDateTime(current, from, AddUnit(to, 1)));

        DateTime AddUnit(DateTime date, int count) => s_addUnit[wild - 1](date, count);
    }

    static DateTime Fill(int[] fields, DateTime current)
    {
        int[] now = [current.Year, current.Month, current.Day, current.Hour, current.Minute, current.Second];
        var filled = fields.Select((field, i) => IsWild(field) ? now[i] : field).ToArray();
        // A monthly term up to day 31 ends with every month, however long it is.
        var day = Math.Min(filled[2], DateTime.DaysInMonth(filled[0], filled[1]));
        return new(filled[0], filled[1], day, filled[3], filled[4], filled[5]);
    }

    static bool IsWild(int field) => field == WildCard;

    static int[] Parse(string term) => Term().Match(term) is { Success: true } match
        ? [.. match.Groups.Values.Skip(1).Select(group => group.Value == "*" ? WildCard : int.Parse(group.Value))]
        : throw new FormatException(term);

    [GeneratedRegex("^(.+)/(.+)/(.+) (.+):(.+):(.+)$")]
    private static partial Regex Term();
}
