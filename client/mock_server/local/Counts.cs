using MockServer.Logic;
using Kelm.Core.Utils;

namespace MockServer.Local;

/// <summary>The things that are counted. The numbers are stored.</summary>
public enum CountKind
{
    Recovery = 1,
    ItemTrade = 2,
    EventTrade = 3,
    ShopItem = 4,
    Product = 5,
    StagePlay = 6,
    Mission = 7,
    ReceivedMission = 8,
    PassPoint = 9,
    PassStatus = 10,
    ReceivedPassNormal = 11,
    ReceivedPassPremium = 12,
    ReceivedStarReward = 13,
    Challenge = 14,
    BossChallenge = 15,
    StageWin = 16,
    BoughtPlay = 17,
    Draw = 18,
    DrawGauge = 19,
    SpentYen = 20,
    LoginBonus = 21,
    DailyPackRest = 22,
    Visit = 23,
    Invitation = 31,
    InvitationMission = 32,
}

/// <summary>After which a count begins anew, in Japan time.</summary>
public enum Period { None, Day, Week, Month }

static class Counts
{
    /// <summary>For what takes two numbers to name.</summary>
    public static ulong Key(uint outer, uint inner) => (ulong)outer << 32 | inner;

    public static uint Get(CountKind kind, ulong id, Period period = Period.None) => CountTable.Instance.FindByKey((kind, id)) switch
    {
        { } row when IsNow(row.LastAt, period) => row.Count,
        { } row when IsNow(row.OtherAt, period) => row.OtherCount,
        _ => 0,
    };

    /// <summary>Whether it was done in the present day, week or month. What bears a later date was done while the clock was wrong.</summary>
    public static bool IsNow(long doneAt, Period period) =>
        period == Period.None || doneAt >= TimeUtility.ToUnixTime(StartOf(period)) && doneAt < TimeUtility.ToUnixTime(EndOf(period));

    /// <summary>Whole days since it was counted last; one when that was by a clock that ran ahead.</summary>
    public static uint DaysSince(CountKind kind, ulong id)
    {
        if (CountTable.Instance.FindByKey((kind, id)) is not { } row) return 0;
        var days = (StartOf(Period.Day) - TimeUtility.FromUnixTimeToLocalTime(row.LastAt).Date).Days;
        return days < 0 ? 1 : (uint)days;
    }

    /// <summary>What is left of a limit.</summary>
    public static uint Remain(uint limit, CountKind kind, ulong id, Period period = Period.None) => limit - Math.Min(limit, Get(kind, id, period));

    /// <summary>The new count.</summary>
    public static uint Add(CountKind kind, ulong id, uint number, Period period = Period.None) => Set(kind, id, Get(kind, id, period).Plus(number), period);

    /// <summary>What was counted in another period stays beside it, since the clock may be wrong now.</summary>
    public static uint Set(CountKind kind, ulong id, uint count, Period period = Period.None)
    {
        var row = new CountRow { Kind = kind, Id = id, Count = count, LastAt = TimeUtility.UnixTimeNow };
        if (CountTable.Instance.FindByKey((kind, id)) is { } last)
            (row.OtherCount, row.OtherAt) = IsNow(last.LastAt, period == Period.None ? Period.Day : period) // some that never end have a day, too
                ? (last.OtherCount, last.OtherAt) : (last.Count, last.LastAt);
        CountTable.Instance.Update(row);
        return count;
    }

    public static DateTime StartOf(Period period)
    {
        var today = TimeUtility.Now.Date;
        return period switch
        {
            Period.Day => today,
            Period.Week => today.StartOfWeek(DayOfWeek.Monday),
            Period.Month => new(today.Year, today.Month, 1),
            _ => TimeUtility.UnixEpoch,
        };
    }

    public static DateTime EndOf(Period period) => period switch
    {
        Period.Day => StartOf(period).AddDays(1),
        Period.Week => StartOf(period).AddDays(7),
        Period.Month => StartOf(period).AddMonths(1),
        _ => DateTime.MaxValue,
    };
}
