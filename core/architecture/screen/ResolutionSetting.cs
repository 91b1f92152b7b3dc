namespace Kelm.Core.UI;

/// <summary>The share of the screen's resolution at which the game is drawn, in percent of the way from the smallest to all of it.</summary>
public static class ResolutionSetting
{
    public const uint MaxResolutionSetting = 100;

    /// <summary>What a new player gets.</summary>
    public static uint GetDefaultResolution() => MaxResolutionSetting;
}
