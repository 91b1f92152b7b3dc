namespace Kelm.UIParts.Badge;

/// <summary>Marks that something waits behind a button.</summary>
public abstract class BadgeViewBase : Component
{
    protected SceneObject? _badgeView;

    /// <summary>How many things wait; 0 hides the badge.</summary>
    public abstract void SetBadge(int value);
}
