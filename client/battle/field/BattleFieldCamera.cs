using Framework.Utility;
using Kelm.Core.UI;
using Kelm.Presentation;
using Kelm.Utility.Extensions;

namespace Kelm.Scene.Battle.View;

/// <summary>
/// The camera of the field. Its root moves and rolls, the camera below it shakes. The root looks straight at what it is told
/// to look at.
/// </summary>
public sealed class BattleFieldCamera : Component
{
    readonly Transform _cameraRoot = null!;
    readonly Camera _mainCamera = null!;
    readonly Camera _waveChangeCamera = null!;
    Vector3 _defaultCameraPosition;
    Vector3 _focusCameraDiff;
    float _baseFieldOfView;
    [Live] Func<Vector3>? _followTarget;
    [Live] Tween? _focusTween, _shakeTween;

    public Transform CameraRoot => _cameraRoot;
    public Camera MainCamera => _mainCamera;

    /// <summary>Rolls in degrees, added up for as long as their scopes live.</summary>
    [Live] public ValueStacker<float> Rotation { get; } = new();

    public void Initialize(bool isPlaying)
    {
        if (isPlaying)
        {
            BattleConfig.HideBattleCamera.Subscribe(isHidden => Object.IsOn = !isHidden).RegisterTo(DestroyToken);
            GlobalModulesPresenter.Instance?.CameraManager.AddCamera(_mainCamera, _waveChangeCamera).RegisterTo(DestroyToken);
        }
        Rotation.OnUpdate.Subscribe(angles => _cameraRoot.LocalAngles = new(0, 0, angles.Sum())).RegisterTo(DestroyToken);
        _defaultCameraPosition = _cameraRoot.Position;
        _baseFieldOfView = _mainCamera.FieldOfView;
        if (isPlaying)
        {
            ResizeCameraFieldOfView(DeviceResolutionInfo.DeviceResolution);
            DeviceResolutionInfo.OnUpdateDeviceResolution.Subscribe(ResizeCameraFieldOfView).RegisterTo(DestroyToken);
        }
        _focusCameraDiff = Vector3.Zero;
    }

    public void ResizeCameraFieldOfView(Resolution resolution) => _mainCamera.FieldOfView = DesignCamera.Widen(_baseFieldOfView, resolution);

    /// <summary>Moves so that a point of the field is seen where its origin was, this much larger, and follows it from then on.</summary>
    /// <param name="follow">None: it stays there.</param>
    public void FocusTo(Vector3 focusTarget, Func<Vector3>? follow, float scale, float duration)
    {
        _focusTween?.Complete();
        _followTarget = follow;
        var point = BattleSceneView.Manager!.LocalToWorld(focusTarget);
        _focusCameraDiff = CalcFocusCameraDiff(point, scale);
        var tween = Tween.To(() => _cameraRoot.Position, p => _cameraRoot.Position = p, point - _focusCameraDiff, duration).Unscaled().LinkTo(_cameraRoot);
        _focusTween = tween.IsRunning ? tween.OnComplete(() => _focusTween = null) : null;
    }

    public void FocusTo(Func<Vector3> follow, float scale, float duration) => FocusTo(follow(), follow, scale, duration);
    public void FocusTo(Vector3 focusTarget, float scale, float duration) => FocusTo(focusTarget, null, scale, duration);

    public Vector3 CalcFocusCameraDiff(Vector3 worldPosition, float scale) =>
        _cameraRoot.Forward * (Vector3.Distance(_defaultCameraPosition, worldPosition) / scale);

    /// <summary>Where the root must stand to look at a point of somebody, or of the field without a target.</summary>
    public Vector3 CalcFocusPosition(IBattleActionTargetPosition? target, BattleActionTargetPositionType type, float scale, Vector3 fieldOffset) =>
        CalcFocusPosition(BattleSceneView.Manager!.LocalToWorld((target?.Get(type, Vector3.Zero) ?? Vector3.Zero) + fieldOffset), scale);

    public Vector3 CalcFocusPosition(Transform target, float scale) => CalcFocusPosition(target.Position, scale);

    /// <summary>How far left of somebody the camera must look for him to be seen this part of the screen's width right of its middle.</summary>
    public float CalcFocusSide(IBattleActionTargetPosition target, float scale, float part)
    {
        var manager = BattleSceneView.Manager!;
        var distance = CalcFocusCameraDiff(manager.LocalToWorld(target.GetCenter()), scale).Length();
        var width = 2 * distance * MathF.Tan(float.DegreesToRadians(_mainCamera.FieldOfView) / 2) * Screen.Width / Screen.Height;
        return manager.ToLocalDirection(Vector3.UnitX).X * width * part;
    }

    public Task WaitFocusFinished() => Wait.While(() => _focusTween is { IsRunning: true });

    /// <summary>Back to where it stood at the start, at once.</summary>
    public void ResetCameraPosition()
    {
        _focusTween?.Kill();
        _focusTween = null;
        _followTarget = null;
        _cameraRoot.Position = _defaultCameraPosition;
    }

    /// <summary>A cancellation ends it at rest.</summary>
    public Tween Shake(float duration, float strength, int vibrato, CancellationToken ct)
    {
        _shakeTween?.Kill();
        _mainCamera.Transform.LocalPosition = Vector3.Zero;
        _shakeTween = _mainCamera.Transform.Shake(new(strength), duration, vibrato, 180);
        _shakeTween.CompleteWithCancel(ct).Forget();
        return _shakeTween;
    }

    public void ShakeDefault(CancellationToken ct) => Shake(1, 0.1f, 10, ct);

    protected override void OnLateUpdate()
    {
        if (_followTarget != null && _focusTween is not { IsRunning: true })
            _cameraRoot.Position = BattleSceneView.Manager!.LocalToWorld(_followTarget()) - _focusCameraDiff;
    }

    protected override void OnDestroyed()
    {
        _focusTween?.Kill();
        _followTarget = null;
    }

    Vector3 CalcFocusPosition(Vector3 worldPosition, float scale) => worldPosition - CalcFocusCameraDiff(worldPosition, scale);
}
