/*
 * Shows a count and hides its whole object at zero or below.
 */
namespace Kelm.UIParts.Badge;

/// <summary>Says how many, up to 99.</summary>
public sealed class CountBadgeView : BadgeViewBase
{
    const int Most = 99;

    RichLabel _valueText = null!;
    SceneObject _plusText = null!;

    public override void SetBadge(int value)
    {
        Object.IsOn = value > 0;
        if (value <= 0) return;
        _valueText.Text = $"{Math.Min(value, Most)}";
        _badgeView.OrNull()?.IsOn = true;
        // 99 shows as 99 alone; 100 shows as 99 with the plus.
        _plusText.IsOn = value > Most;
    }
}
