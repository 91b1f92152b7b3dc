namespace Engine;

/// <summary>What a child of a layout group wants to measure. Below 0: its own size, or that of its content.</summary>
public sealed class LayoutElement : Component
{
    float _minWidth, _minHeight, _preferredWidth = -1, _preferredHeight = -1;
    bool _ignoresLayout;

    public float MinWidth { get => _minWidth; set => Layout.Set(this, ref _minWidth, value); }
    public float MinHeight { get => _minHeight; set => Layout.Set(this, ref _minHeight, value); }
    public float PreferredWidth { get => _preferredWidth; set => Layout.Set(this, ref _preferredWidth, value); }
    public float PreferredHeight { get => _preferredHeight; set => Layout.Set(this, ref _preferredHeight, value); }

    /// <summary>The group places the others as if this one were not there.</summary>
    public bool IgnoresLayout { get => _ignoresLayout; set => Layout.Set(this, ref _ignoresLayout, value); }

    internal float Min(int axis) => axis == 0 ? _minWidth : _minHeight;
    internal float Preferred(int axis) => axis == 0 ? _preferredWidth : _preferredHeight;

    protected override void OnEnabled()
    {
        Rect.Element = this;
        Layout.Dirty(Rect);
    }

    protected override void OnDisabled()
    {
        Rect.Element = null;
        Layout.Dirty(Rect);
    }
}
