namespace Engine;

/// <summary>Places the active children of its object. Switched off, it leaves them where they are.</summary>
public abstract class LayoutGroup : Component, ILayoutContent
{
    Edges _padding;
    Vector2 _align = new(0, 1);

    public Edges Padding { get => _padding; set => Layout.Set(this, ref _padding, value); }

    /// <summary>Where the children stand when there is room left: 0, 0 is the lower left corner, 1, 1 the upper right one.</summary>
    public Vector2 Align { get => _align; set => Layout.Set(this, ref _align, value); }

    public float PreferredWidth => Measure(0);
    public float PreferredHeight => Measure(1);

    /// <summary>Sizes and places the children along an axis: 0 is x, 1 is y.</summary>
    internal abstract void Place(int axis);

    private protected abstract float Measure(int axis);

    private protected float PaddingAlong(int axis) => axis == 0 ? _padding.Left + _padding.Right : _padding.Top + _padding.Bottom;

    /// <summary>Start and length of the room between the paddings.</summary>
    private protected (float Start, float Length) Inside(int axis)
    {
        var area = Rect.Area;
        return axis == 0
            ? (area.X + _padding.Left, area.Width - PaddingAlong(0))
            : (area.Y + _padding.Bottom, area.Height - PaddingAlong(1));
    }

    /// <summary>The next child that takes part, from this index on; none at the end.</summary>
    private protected UiRect? Next(ref int index)
    {
        var children = Transform.Children;
        while (index < children.Count)
            if (children[index++] is UiRect { Object.IsActive: true, Element: not { IgnoresLayout: true } } child) return child;
        return null;
    }

    protected override void OnEnabled()
    {
        Rect.Group = this;
        Layout.Dirty(Rect);
    }

    protected override void OnDisabled() => Rect.Group = null;
}
