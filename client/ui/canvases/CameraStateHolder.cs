namespace Kelm.Presentation;

/// <summary>On a camera that a scene brings along: tells whether its object is switched on.</summary>
public sealed class CameraStateHolder : Component
{
    readonly ReactiveValue<bool> _state = new();

    public ReadOnlyReactiveValue<bool> State => _state;
    public Camera Camera { get; private set; } = null!;

    public static CameraStateHolder Create(Camera camera)
    {
        var holder = camera.Object.GetOrAddComponent<CameraStateHolder>();
        holder.Camera = camera;
        holder._state.Set(camera.Object.IsActive);
        return holder;
    }

    protected override void OnEnabled() => _state.Set(true);
    protected override void OnDisabled() => _state.Set(false);
}
