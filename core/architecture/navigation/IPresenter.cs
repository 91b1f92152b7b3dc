namespace Kelm.Presentation;

/// <summary>
/// The component that stands for a scene. The scene bears its class name without "Presenter" and carries it on a top object.
/// </summary>
public interface IPresenter;

/// <summary>A whole screen.</summary>
public interface IScenePresenter : IPresenter
{
    GameScene Scene { get; }
    Task OnLoadAsync(IPresenterLoadModel model);
    Task OpenAsync(bool showAnimation);
    Task CloseAsync(bool showAnimation);
    Task OnOpenFinishedAsync();
}

/// <summary>A part that lies over a screen in a scene of its own.</summary>
public interface IModulePresenter : IPresenter
{
    Task OnLoadAsync();

    /// <summary>Hears which screen the module belongs to from now on.</summary>
    Task OnInjectAsync(IScenePresenter? scenePresenter);
    Task OpenAsync(bool showAnimation);
    Task CloseAsync(bool showAnimation);
}

/// <summary>Covers the change from one screen to the next.</summary>
public interface ITransitPresenter : IPresenter
{
    Task OnLoadAsync();
    Task OpenAsync();

    /// <summary>Closes the old screen and opens the new one, when and how the transition likes it.</summary>
    Task ProgressAsync(Func<bool, Task> closeAsync, Func<bool, Task> openAsync);
    Task CloseAsync();
}

/// <summary>Marks the field of a presenter that is to receive a module. The field's type says which.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ModuleAttribute : Attribute;
