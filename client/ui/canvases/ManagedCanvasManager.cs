using Framework.Utility;
using PostEffects;

namespace Kelm.Presentation;

/// <summary>Gives a post effect its renderer each time the canvases are placed.</summary>
public interface IPostEffectRendererGetter
{
    IPostEffectRenderer GetRenderer();
}

/// <summary>A canvas under management.</summary>
public interface IManagedCanvasData : IDisposable
{
    ReadOnlyReactiveValue<CanvasSortOrder> CanvasSortOrder { get; }

    /// <summary>Fires when the canvas is shown again after it was hidden.</summary>
    Observable<Unit> OnCanvasEnabled { get; }

    void UpdateOrder(CanvasSortOrder sortOrder);
}

/// <summary>
/// Places all root canvases on their layers. While a module covers the screen the layers below it are switched off; while a post
/// effect is wanted the layers below its threshold are drawn by the camera that has the effects. All changes of a frame are
/// carried out together after its updates.
/// </summary>
public sealed class ManagedCanvasManager
{
    static readonly ManagedCanvasManager s_instance = new();

    readonly HashSet<Data> _updateTargets = [];
    readonly ScopedData<PostEffectSetting?> _postEffectSetting = new(static (a, b) => a!.Threshold.CompareTo(b!.Threshold));
    readonly ScopedData<CanvasSortOrder> _hideCanvasSetting = new();
    List<Data> _orderedList = [];
    CompositeDisposable _disposables = [];
    CameraStackingManager? _cameraManager;
    bool _isNeedUpdate;

    ManagedCanvasManager() { }

    /// <summary>Until this is called, and after the cameras are gone, every canvas stays as its scene has it.</summary>
    public static void Initialize(CameraStackingManager cameraManager) => s_instance.Start(cameraManager);

    /// <summary>None for a canvas that cannot be managed; an error tells why.</summary>
    public static IManagedCanvasData? Add(Canvas canvas, CanvasSortOrder sortOrder) => s_instance.Register(canvas, sortOrder);

    /// <summary>Switches off every canvas below a layer, as long as nobody opens another such scope.</summary>
    public static IDisposable CreateHideScope(CanvasSortOrder target) => s_instance._hideCanvasSetting.CreateScope(target);

    /// <summary>
    /// Switches off what other screens show above a layer now, until the handle is disposed. What is opened later stays in sight,
    /// and so does whatever all screens share.
    /// </summary>
    public static IDisposable HideScreensAbove(CanvasSortOrder layer) => s_instance.Cover(data => data.SortOrder > (int)layer && data.Canvas!.Enabled);

    /// <summary>
    /// The same for a screen that has just been opened: header and menu lead from any screen to any other, but each has a fixed
    /// layer, and one that was there before must not lie over the new one, not even when the menu that hides it now has closed.
    /// </summary>
    public static IDisposable HideScreensOver(ManagedCanvasHolder screen)
    {
        var layer = screen.CanvasSortOrder.Value;
        var covers = s_instance.Cover(data =>
            data.SortOrder > (int)layer && data.SortOrder < (int)CanvasSortOrder.GlobalMenu && data.Canvas!.Object.Scene != screen.Object.Scene);
        // The screen before may have switched off all that lies below itself, and so the new one too.
        return s_instance._hideCanvasSetting.Current.Value > layer ? new CompositeDisposable(covers, CreateHideScope(CanvasSortOrder.Default)) : covers;
    }

    /// <summary>An effect on all that lies below a layer. Of several the one with the highest layer is in force.</summary>
    public static IDisposable CreatePostEffectScope(CanvasSortOrder target, IPostEffectRendererGetter getter) =>
        s_instance._postEffectSetting.CreateScope(new((int)target, getter));

    public static IDisposable CreatePostEffectScope(CanvasSortOrder target, IPostEffectRenderer renderer) =>
        CreatePostEffectScope(target, new SimpleEffectGetter(renderer));

    public static (int Width, int Height) MainCameraScaledPixel => s_instance._cameraManager.OrNull()?.MainCamera.PixelSize ?? (Screen.Width, Screen.Height);

    void Start(CameraStackingManager cameraManager)
    {
        _disposables.Dispose();
        _cameraManager = cameraManager;
        _disposables =
        [
            Observable.EveryUpdate(Frames.LateUpdate).Subscribe(_ => UpdateIfNeeded()),
            _postEffectSetting.Current.Changes.Subscribe(_ => UpdateAll()),
            _hideCanvasSetting.Current.Changes.Subscribe(_ => UpdateAll()),
        ];
    }

    Data? Register(Canvas canvas, CanvasSortOrder sortOrder)
    {
        if (!canvas.IsOverlay)
        {
            Debug.LogError("CanvasのrenderModeが正しくありません。ScreenSpaceOverlayに変更が必要です", canvas);
            return null;
        }
        if (!canvas.IsRoot)
        {
            Debug.LogError("対象のCanvasがRootCanvasではありません", canvas);
            return null;
        }
        if (_cameraManager != null) SwitchOff(canvas);
        var data = new Data(this, canvas, sortOrder);
        MarkForUpdate(data);
        return data;
    }

    IDisposable Cover(Func<Data, bool> isMeant)
    {
        var shared = _cameraManager.OrNull()?.Object.Scene;
        var covered = _orderedList.Where(data => data.Canvas is { Object.IsActive: true } canvas && canvas.Object.Scene != shared && isMeant(data)).ToArray();
        Change(1);
        return Disposable.Create(() => Change(-1));

        void Change(int count)
        {
            foreach (var data in covered)
            {
                data.Covers += count;
                MarkForUpdate(data);
            }
        }
    }

    void MarkForUpdate(Data data)
    {
        _updateTargets.Add(data);
        _isNeedUpdate = true;
    }

    void UpdateAll()
    {
        _updateTargets.UnionWith(_orderedList);
        _isNeedUpdate = true;
    }

    void UpdateIfNeeded()
    {
        if (!_isNeedUpdate || _cameraManager == null) return;
        _isNeedUpdate = false;
        PlaceCanvases(_cameraManager);
    }

    void PlaceCanvases(CameraStackingManager cameras)
    {
        var hideLevel = (int)_hideCanvasSetting.Current.Value;
        var effect = _postEffectSetting.Current.Value;
        var threshold = effect?.Threshold ?? int.MinValue;
        var listed = new HashSet<Data>();
        var list = new List<Data>();
        var isAnyBelow = false;
        foreach (var data in _orderedList)
        {
            if (data.IsInvalid) continue;
            if (listed.Add(data)) list.Add(data);
            isAnyBelow |= hideLevel <= data.SortOrder && data.SortOrder < threshold;
        }
        var targets = _updateTargets.ToArray();
        _updateTargets.Clear(); // what a listener of a canvas that appears asks for belongs to the next pass
        foreach (var data in targets)
        {
            if (data.Canvas is not { } canvas) continue;
            if (listed.Add(data)) list.Add(data);
            if (data.SortOrder < hideLevel || data.Covers > 0)
            {
                SwitchOff(canvas);
                continue;
            }
            var wasEnabled = canvas.Enabled;
            canvas.Enabled = true;
            canvas.Order = data.SortOrder;
            canvas.IsOverlay = false;
            canvas.Camera = data.SortOrder < threshold ? cameras.PostProcessingCamera : cameras.MainCamera;
            isAnyBelow |= data.SortOrder < threshold;
            if (!wasEnabled) data.NotifyOnCanvasEnabled();
        }
        var isEffectWanted = isAnyBelow || (threshold >= 1 && threshold >= hideLevel && cameras.HasAnyExtraCamera);
        PostEffectPassFeature.SetRenderer(isEffectWanted ? effect?.RendererGetter.GetRenderer() : null);
        cameras.SetEnablePostprocessing(isEffectWanted);
        _orderedList = [.. list.OrderBy(static x => x.SortOrder)];
    }

    static void SwitchOff(Canvas canvas)
    {
        canvas.Enabled = false;
        canvas.Order = -1;
        canvas.IsOverlay = true;
        canvas.Camera = null;
    }

    sealed record PostEffectSetting(int Threshold, IPostEffectRendererGetter RendererGetter);

    sealed class SimpleEffectGetter(IPostEffectRenderer renderer) : IPostEffectRendererGetter
    {
        public IPostEffectRenderer GetRenderer() => renderer;
    }

    sealed class Data(ManagedCanvasManager manager, Canvas canvas, CanvasSortOrder sortOrder) : IManagedCanvasData
    {
        readonly ReactiveValue<CanvasSortOrder> _sortOrder = new(sortOrder);
        readonly Subject<Unit> _onCanvasEnabled = new();
        Canvas? _canvas = canvas;

        public Canvas? Canvas => _canvas.OrNull();
        public int SortOrder => (int)_sortOrder.Value;
        public bool IsInvalid => _canvas == null;

        /// <summary>How many screens want it out of sight.</summary>
        public int Covers { get; set; }
        public ReadOnlyReactiveValue<CanvasSortOrder> CanvasSortOrder => _sortOrder;
        public Observable<Unit> OnCanvasEnabled => _onCanvasEnabled;

        public void UpdateOrder(CanvasSortOrder sortOrder)
        {
            _sortOrder.Set(sortOrder);
            manager.MarkForUpdate(this);
        }

        public void NotifyOnCanvasEnabled() => _onCanvasEnabled.OnNext(Unit.Default);

        public void Dispose() => _canvas = null;
    }
}
