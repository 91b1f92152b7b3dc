namespace Kelm.Rule;

/// <summary>The screen that everything is laid out for.</summary>
public static class DesignRules
{
    public const bool IsScreenHorizontal = true;
    public const int DefaultWindowWidth = 1334;
    public const int DefaultWindowHeight = 750;
    public const float DefaultWindowAspectRatio = 1334 / 750f;
    public const float MaxAspectRatioForUIRoot = 7 / 3f;

    /// <summary>A narrower window shows the picture between bars, as does one wider than the other.</summary>
    public const float NarrowestPicture = 4 / 3f;
}
