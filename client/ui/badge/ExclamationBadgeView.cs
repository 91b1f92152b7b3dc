namespace Kelm.UIParts.Badge;

/// <summary>Says only that there is something.</summary>
public sealed class ExclamationBadgeView : BadgeViewBase
{
    public override void SetBadge(int value) => _badgeView!.IsOn = value > 0;
}
