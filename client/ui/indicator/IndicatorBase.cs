namespace Kelm.UIParts.Indicator;

/// <summary>Shows which of several pages is seen. Unseen while there is only one.</summary>
public abstract class IndicatorBase : Component
{
    public abstract int SelectedIndex { get; set; }

    /// <summary>The page that was tapped. None where pages cannot be tapped.</summary>
    public abstract Observable<int>? OnClickSelectItem { get; }

    public abstract void Initialize(int count);
}
