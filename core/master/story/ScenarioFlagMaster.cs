#nullable disable

[Master]
public sealed partial class ScenarioFlagMaster(uint Id, string Label, string Description, int DefaultValue, uint ResetType,
    uint ResetTimingValue);

public enum ScenarioFlagResetType
{
    None = 0,
    DailyReset = 1,
}
