#nullable disable

[Master]
public sealed partial class AdvResourceScheduleMaster(uint Id, uint Priority, uint TargetType, string TargetName, string ReplacedName,
    string WeekDayFlag, string StartTimeAt, string EndTimeAt);
