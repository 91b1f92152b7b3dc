namespace Engine;

/// <summary>What decides the size: the rectangle's own height or width, or its parent, which it lies inside of or covers.</summary>
public enum AspectRule { Height, Width, Inside, Cover }

/// <summary>Keeps the rectangle at a proportion, for pictures that must not be distorted.</summary>
public sealed class AspectKeeper : Component
{
    float _ratio = 1;
    AspectRule _rule = AspectRule.Cover;

    /// <summary>Width ÷ height.</summary>
    public float Ratio
    {
        get => _ratio;
        set { _ratio = value; Apply(); }
    }

    public AspectRule Rule
    {
        get => _rule;
        set { _rule = value; Apply(); }
    }

    protected override void OnEnabled() => Apply();
    protected override void OnRectChanged() => Apply();

    void Apply()
    {
        if (!IsActive || !(_ratio > 0) || !float.IsFinite(_ratio)) return;
        if (_rule == AspectRule.Height) Rect.Size = new(Rect.Size.Y * _ratio, Rect.Size.Y);
        else if (_rule == AspectRule.Width) Rect.Size = new(Rect.Size.X, Rect.Size.X / _ratio);
        else if (Rect.Parent is UiRect parent)
        {
            // Hung on all corners, it hears when the parent changes.
            Rect.Fill();
            var isWide = parent.Size.X > parent.Size.Y * _ratio;
            Rect.Size = isWide == (_rule == AspectRule.Cover) ? new(parent.Size.X, parent.Size.X / _ratio) : new(parent.Size.Y * _ratio, parent.Size.Y);
        }
    }
}
