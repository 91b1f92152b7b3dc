#nullable disable

[Master]
public sealed partial class AdvCostumeScheduleMaster(uint Id, string CastName, uint Priority, string TargetBodyName,
    string ReplacedBodyName, string WeekDayFlag, string StartTimeAt, string EndTimeAt);
