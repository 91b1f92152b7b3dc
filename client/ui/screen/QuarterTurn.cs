namespace Kelm.Core.UI;

/// <summary>Fills its parent turned by a quarter: upright for whoever turns the device.</summary>
public sealed class QuarterTurn : Component
{
    protected override void OnEnabled() => Apply();
    protected override void OnRectChanged() => Apply();

    void Apply()
    {
        if (!IsActive || Rect.Parent is not UiRect parent) return;
        Rect.Fill(); // hung on all corners, it hears when the parent changes
        Rect.Size = new(parent.Size.Y, parent.Size.X);
        Rect.LocalAngles = new(0, 0, 90);
    }
}
