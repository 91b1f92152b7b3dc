#nullable disable

/// <summary>Another text for a setting while the row is in period. The highest index wins.</summary>
[Master("ValueType", "ValueIndex")]
public sealed partial class ScheduledValueMaster(CommonValueType ValueType, uint ValueIndex, string Value, string WeekDayFlag, string StartTimeAt, string EndTimeAt);
