using Kelm.Core.Utils;

namespace MockServer.Local;

static class Terms
{
    /// <summary>Dates in master rows are Japan time, though they don't say so.</summary>
    public static long ToUnixTime(DateTime date) => date == default ? 0 : TimeUtility.ToUnixTime(TimeUtility.ToJstSameTime(date));
}
