using Kelm.Core.Utils;

namespace MockServer.Local;

static class Terms
{
    static readonly TimeSpan s_grace = TimeSpan.FromHours(1);

    /// <summary>Long enough ago that nobody can have begun in time.</summary>
    public static bool IsOver(ITermMaster row) => row.EndAt < TimeUtility.Now - s_grace;

    /// <summary>Dates in master rows are Japan time, though they don't say so.</summary>
    public static long ToUnixTime(DateTime date) => date == default ? 0 : TimeUtility.ToUnixTime(TimeUtility.ToJstSameTime(date));
}
