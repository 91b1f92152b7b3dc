namespace Kelm.Core.UI;

/// <summary>A rectangle elsewhere on the screen that keeps to the same area as the <see cref="UIRootAdjuster"/> above it.</summary>
public sealed class UIRootSafeArea : Component
{
    Direction _direction;

    public enum Direction
    {
        Both,
        Horizontal,
        Vertical,
    }

    public void Apply(Vector2 anchorMin, Vector2 anchorMax)
    {
        if (_direction == Direction.Horizontal) (anchorMin.Y, anchorMax.Y) = (Rect.AnchorMin.Y, Rect.AnchorMax.Y);
        if (_direction == Direction.Vertical) (anchorMin.X, anchorMax.X) = (Rect.AnchorMin.X, Rect.AnchorMax.X);
        (Rect.AnchorMin, Rect.AnchorMax) = (anchorMin, anchorMax);
    }

    protected override void OnCreated()
    {
        if (GetComponentInParents<UIRootAdjuster>() is { } root) root.AddSafeArea(this);
        else Log.Error("UIRootAdjusterが見つかりません", this);
    }
}
