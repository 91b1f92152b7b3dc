using Kelm.Core.Utils;

namespace MockServer.Local;

static class Terms
{
    static readonly TimeSpan s_grace = TimeSpan.FromHours(1);

    /// <summary>Long enough ago that nobody can have begun in time.</summary>
    public static bool IsOver(ITermMaster row) => row.EndAt < TimeUtility.Now - s_grace;

    /// <summary>Nobody has longer than the whole time. Where more seems to be left, a clock ran ahead when it began, and it begins now.</summary>
    public static long Limit(long endAt, uint minutes) => Math.Min(endAt, TimeUtility.UnixTimeNow + minutes * 60);

    /// <summary>Dates in master rows are Japan time, though they don't say so.</summary>
    public static long ToUnixTime(DateTime date) => date == default ? 0 : TimeUtility.ToUnixTime(TimeUtility.ToJstSameTime(date));
}
