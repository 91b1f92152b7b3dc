#nullable disable

/// <summary>
/// Something that stories remember of the player, in the story variable Label.
/// One that resets daily does so at the hour ResetTimingValue.
/// </summary>
[Master]
public sealed partial class ScenarioFlagMaster(uint Id, string Label, string Description, int DefaultValue, uint ResetType,
    uint ResetTimingValue);

public enum ScenarioFlagResetType
{
    None = 0,
    DailyReset = 1,
}
