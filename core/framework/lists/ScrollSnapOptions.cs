namespace Vintrel.List;

public enum ScrollSnapMode
{
    /// <summary>Only as far as needed to see the whole item.</summary>
    ClosestContentsRect,
    /// <summary>Up to the beginning of the view.</summary>
    TopLeft,
}

/// <summary>How a list moves to an item.</summary>
public class ScrollSnapOptions
{
    public static readonly ScrollSnapOptions ImmediateTopLeft = new() { Mode = ScrollSnapMode.TopLeft };

    public ScrollSnapMode Mode;

    /// <summary>Seconds.</summary>
    public float SnapDuration;
    public Ease EaseType;
}
