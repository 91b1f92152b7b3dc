namespace Kelm.Presentation;

/// <summary>
/// Puts the cameras over one another: first those that scenes bring along, then the one with the post effects, if there are any,
/// and the main camera on top.
/// </summary>
public sealed class CameraStackingManager : Component
{
    const int BaseCameraDepth = 10;

    readonly Camera _postProcessingCamera = null!;
    readonly Camera _mainCamera = null!;
    readonly List<CameraStateHolder> _extraCameraList = [];
    bool _isEnablePostProcessing;
    bool _dirty;

    public Camera MainCamera => _mainCamera;
    public Camera PostProcessingCamera => _postProcessingCamera;
    public bool HasAnyExtraCamera => _extraCameraList.Exists(static x => x.State.Value);

    public void Initialize()
    {
        _mainCamera.Depth = 1;
        _postProcessingCamera.Enabled = false;
    }

    public void SetEnablePostprocessing(bool enable)
    {
        if (_isEnablePostProcessing == enable) return;
        _isEnablePostProcessing = enable;
        _dirty = true;
    }

    /// <summary>The cameras take part until the handle is disposed, whenever their objects are switched on.</summary>
    public IDisposable AddCamera(params IEnumerable<Camera> cameras)
    {
        var handles = new CompositeDisposable();
        foreach (var camera in cameras)
        {
            var holder = CameraStateHolder.Create(camera);
            _extraCameraList.Add(holder);
            handles.Add(holder.State.Subscribe(_ => _dirty = true));
            handles.Add(Disposable.Create(() =>
            {
                _extraCameraList.Remove(holder);
                _dirty = true;
            }));
        }
        return handles;
    }

    protected override void OnLateUpdate()
    {
        if (!_dirty) return;
        _dirty = false;
        Camera? baseCamera = null;
        foreach (var holder in _extraCameraList)
            if (holder.State.Value) Stack(holder.Camera);
        if (_isEnablePostProcessing) Stack(_postProcessingCamera);
        _postProcessingCamera.Enabled = _isEnablePostProcessing;
        Stack(_mainCamera);

        void Stack(Camera camera)
        {
            if (baseCamera == null)
            {
                baseCamera = camera;
                camera.IsOverlay = false;
                camera.ClearOverlays();
            }
            else
            {
                camera.IsOverlay = true;
                baseCamera.AddOverlay(camera);
            }
            camera.Depth = baseCamera.Overlays.Count + BaseCameraDepth;
        }
    }
}
