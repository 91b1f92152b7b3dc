#nullable disable
using Kelm.Core.Utils;

/// <summary>Another text for a setting while the row is in period. The highest index wins.</summary>
[Master("ValueType", "ValueIndex")]
public sealed partial class ScheduledValueMaster(
    CommonValueType ValueType, uint ValueIndex, string Value, string WeekDayFlag, string StartTimeAt, string EndTimeAt)
    : IScheduledMaster
{
    static ILookup<CommonValueType, ScheduledValueMaster> s_byType;

    ScheduleChecker _scheduleChecker;

    static ScheduledValueMaster() => MasterConfig.OnClearCacheAll += () => s_byType = null;

    /// <summary>The row in period that wins, or null.</summary>
    public static ScheduledValueMaster GetByCommonValueType(CommonValueType type) => RowsOf(type).FirstOrDefault(row => row.IsInPeriod());

    /// <summary>All rows in period, the winner first.</summary>
    public static ScheduledValueMaster[] GetArrayByCommonValueType(CommonValueType type) => [.. RowsOf(type).Where(row => row.IsInPeriod())];

    static IEnumerable<ScheduledValueMaster> RowsOf(CommonValueType type) =>
        MasterDatabase.Current is null ? [] : (s_byType ??= Table.AllReverse.ToLookup(row => row.ValueType))[type];

    bool IsInPeriod() => (_scheduleChecker ??= ScheduleChecker.Create(this)).IsInPeriod(TimeUtility.UnixTimeNow);
}
