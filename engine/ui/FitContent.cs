namespace Engine;

/// <summary>Makes the rectangle as large as what stands on the same object: a text, or a group with its children.</summary>
public sealed class FitContent : Component
{
    bool _width, _height = true;

    public bool Width { get => _width; set => Layout.Set(this, ref _width, value); }
    public bool Height { get => _height; set => Layout.Set(this, ref _height, value); }

    internal bool Fits(int axis) => axis == 0 ? _width : _height;

    protected override void OnEnabled()
    {
        Rect.Fitter = this;
        Layout.Dirty(Rect);
    }

    protected override void OnDisabled() => Rect.Fitter = null;
}
