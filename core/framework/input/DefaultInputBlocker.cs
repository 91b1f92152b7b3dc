namespace Vintrel.Input;

/// <summary>The full-screen picture that catches every touch during a block. Unseen, but for a veil in debug mode.</summary>
public sealed class DefaultInputBlocker : Component
{
    Image _image = null!;

    protected override void OnCreated()
    {
        InputBlockController.OnBlock.Subscribe(_ => _image.CatchesTouches = true).RegisterTo(DestroyToken);
        InputBlockController.OnRelease.Subscribe(_ => _image.CatchesTouches = false).RegisterTo(DestroyToken);
        _image.Color = new(1, 0, 1, 0);
    }

    protected override void OnUpdate()
    {
        if (InputBlockController.IsDebugMode) _image.Color = _image.Color.WithAlpha(_image.CatchesTouches ? 0.5f : 0);
    }
}
