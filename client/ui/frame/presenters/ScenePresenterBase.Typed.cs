namespace Kelm.Presentation;

/// <summary>A screen that knows the class of what it is opened with.</summary>
public abstract class ScenePresenterBase<T, TM> : ScenePresenterBase
    where T : ScenePresenterBase<T, TM>
    where TM : class, IPresenterLoadModel, new()
{
    /// <summary>Brings the player to this screen.</summary>
    public static Task LoadAsync(TM? model = null) => PresenterLoader.LoadAsync<T>(model ?? new());

    protected virtual Task OnLoadAsync(TM model) => Task.CompletedTask;

    /// <summary>Before the header changes from the last screen's to this one's.</summary>
    protected virtual Task OnLoadStartAsync(TM model) => Task.CompletedTask;

    protected sealed override Task OnLoadGenericPresenterAsync(IPresenterLoadModel model) => OnLoadAsync((TM)model);
    protected sealed override Task OnLoadStartGenericPresenterAsync(IPresenterLoadModel model) => OnLoadStartAsync((TM)model);
}

/// <summary>A screen of the menus, as opposed to title and battle.</summary>
public abstract class OutGameScenePresenterBase<T, TM> : ScenePresenterBase<T, TM>
    where T : OutGameScenePresenterBase<T, TM>
    where TM : class, IPresenterLoadModel, new();
