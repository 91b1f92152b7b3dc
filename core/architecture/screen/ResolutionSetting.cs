namespace Kelm.Core.UI;

/// <summary>
/// The share of the screen's resolution at which the game is drawn. Qualities run from 0, the smallest picture that is
/// still good to look at, to 100, the full resolution.
/// </summary>
public static class ResolutionSetting
{
    const uint MaxResolutionSetting = 100;
    const float MinResolutionHeight = 640;
    const float TargetResolutionScale = 0.75f;
    const float TargetResolutionHeightMin = 750;
    const float TargetResolutionHeightMax = 1080;

    public static void SetResolution(uint resolutionQuality)
    {
        var min = HeightToRenderScale(MinResolutionHeight);
        Screen.RenderScale = min + Math.Min(resolutionQuality / (float)MaxResolutionSetting, 1) * (1 - min);
    }

    /// <summary>What a new player gets: three quarters of the screen's height, within limits.</summary>
    public static uint GetDefaultResolution()
    {
        var min = HeightToRenderScale(MinResolutionHeight);
        if (1 - min < 0.000001f) return 0;
        var height = Math.Clamp(TargetResolutionScale * Screen.Height, TargetResolutionHeightMin, TargetResolutionHeightMax);
        return (uint)((HeightToRenderScale(height) - min) * MaxResolutionSetting / (1 - min));
    }

    /// <summary>The smallest scale at which the picture has this many lines, and the columns that go with them.</summary>
    static float HeightToRenderScale(float targetHeight) => Math.Min(1, Math.Max(
        targetHeight / Math.Max(Screen.Height, 1),
        targetHeight * (Screen.DesignSize.X / Screen.DesignSize.Y) / Math.Max(Screen.Width, 1)));
}
