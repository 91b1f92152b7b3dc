namespace Kelm.Presentation;

/// <summary>What all screens share: header, footer and menu, the signs above everything, cameras, and the place of popups.</summary>
public sealed class GlobalModulesPresenter : Component, IModulePresenter
{
    static GlobalModulesPresenter? s_instance;

    readonly GlobalUIPresenter _globalUI = null!;
    readonly CameraStackingManager _cameraManager = null!;

    /// <summary>None before the game has come that far, and while it returns to the title.</summary>
    public static GlobalModulesPresenter? Instance => s_instance.OrNull();

    /// <summary>Popups and stories stand below it.</summary>
    public Transform CreationParent { get; } = null!;

    public GlobalUIPresenter GlobalUI => _globalUI;
    public CameraStackingManager CameraManager => _cameraManager;

    public Task OnLoadAsync()
    {
        s_instance = this;
        _cameraManager.Initialize();
        ManagedCanvasManager.Initialize(_cameraManager);
        _globalUI.Initialize();
        return Task.CompletedTask;
    }

    public Task OnInjectAsync(IScenePresenter? scenePresenter) => Task.CompletedTask;
    public Task OpenAsync(bool showAnimation) => Task.CompletedTask;
    public Task CloseAsync(bool showAnimation) => Task.CompletedTask;
}
