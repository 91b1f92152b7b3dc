using Kelm.Core.Utils;

namespace Kelm.MasterData.Extensions;

/// <summary>A row that counts in periods: a term that may repeat, weekdays, or both. An empty text sets no limit.</summary>
public interface IScheduledMaster
{
    string WeekDayFlag { get; }
    string StartTimeAt { get; }
    string EndTimeAt { get; }
}

/// <summary>Tells whether a scheduled row is in period. A row whose schedule can't be read never is.</summary>
public sealed class ScheduleChecker
{
    readonly bool _skipTermCheck;
    readonly WildTermChecker? _termChecker;
    readonly bool _skipWeekDayCheck;
    readonly WeekDayChecker? _weekDayChecker;

    ScheduleChecker(IScheduledMaster master)
    {
        _skipTermCheck = string.IsNullOrEmpty(master.StartTimeAt) && string.IsNullOrEmpty(master.EndTimeAt);
        _skipWeekDayCheck = string.IsNullOrEmpty(master.WeekDayFlag);
        if (!_skipTermCheck)
            _termChecker = CreateTermChecker(master);
        if (!_skipWeekDayCheck)
            _weekDayChecker = WeekDayChecker.Create(master.WeekDayFlag);
    }

    public static ScheduleChecker Create(IScheduledMaster master) => new(master);

    public bool IsInPeriod(long targetTime) => Check(targetTime, out _);

    /// <summary>Also tells when the answer may next change.</summary>
    public bool Check(long targetTime, out DateTime? nextCheckTime)
    {
        nextCheckTime = null;
        if ((!_skipTermCheck && _termChecker is null) || (!_skipWeekDayCheck && _weekDayChecker is null))
            return false;

        var inTerm = _termChecker?.Check(targetTime, out nextCheckTime) ?? true;
        if (_weekDayChecker is null)
            return inTerm;

        var onDay = _weekDayChecker.Check(targetTime, out var nextDay);
        if (nextCheckTime is null || nextDay < nextCheckTime)
            nextCheckTime = nextDay;
        return inTerm && onDay;
    }

    // One row that can't be read must not stop every screen that reads its value.
    static WildTermChecker? CreateTermChecker(IScheduledMaster master)
    {
        try
        {
            var checker = WildTermChecker.Create(master.StartTimeAt ?? "", master.EndTimeAt ?? "");
            checker?.Check(TimeUtility.UnixTimeNow, out _); // only this finds a 13th month
            return checker;
        }
        catch (Exception e) when (e is FormatException or OverflowException or ArgumentOutOfRangeException)
        {
            Log.Error($"{master.GetType().Name}: \"{master.StartTimeAt}\" - \"{master.EndTimeAt}\" is no term.");
            return null;
        }
    }
}
