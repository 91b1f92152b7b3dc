using Kelm.Rule;

namespace Kelm.Core.UI;

/// <summary>A camera of the field that shows at least what the design shows, on every screen: on a narrow one more above and below.</summary>
public sealed class DesignCamera : Component
{
    readonly Camera _camera = null!;

    /// <summary>Pictures as large as the design. They grow until they fill the screen.</summary>
    readonly SceneObject[] _backdrops = [];
    float _fieldOfView;

    /// <param name="fieldOfView">On a screen of the design's shape.</param>
    public static float Widen(float fieldOfView, Resolution resolution)
    {
        var half = MathF.Tan(float.DegreesToRadians(fieldOfView) / 2) * Math.Max(1, Narrowness(resolution));
        return float.RadiansToDegrees(MathF.Atan(half)) * 2;
    }

    protected override void OnCreated()
    {
        _fieldOfView = _camera.FieldOfView;
        Apply(DeviceResolutionInfo.DeviceResolution);
        DeviceResolutionInfo.OnUpdateDeviceResolution.Subscribe(Apply).RegisterTo(DestroyToken);
    }

    static float Narrowness(Resolution resolution) => DesignRules.DefaultWindowAspectRatio * resolution.Height / resolution.Width;

    void Apply(Resolution resolution)
    {
        _camera.FieldOfView = Widen(_fieldOfView, resolution);
        var narrowness = Narrowness(resolution);
        foreach (var backdrop in _backdrops) backdrop.Transform.LocalScale = Vector3.One * Math.Max(narrowness, 1 / narrowness);
    }
}
