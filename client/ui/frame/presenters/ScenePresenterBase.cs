using Kelm.Core.Reboot;
using Kelm.UseCase.PlayGuide;
using Kelm.UseCase.Scenario;

namespace Kelm.Presentation;

/// <summary>
/// A whole screen. It has the header, footer and menu it asks for, and once it is open it works off what was queued while it
/// loaded: the screen's own tasks, then play guide, forced stories and forced tips.
/// </summary>
public abstract class ScenePresenterBase : Component, IScenePresenter
{
    [Module] protected readonly GlobalModulesPresenter GlobalModules = null!;

    readonly Queue<Func<Task>> _openFinishedTaskQueue = [];
    IScenarioForcePlayUseCase? _scenarioForcePlayUseCase;
    IGlobalUIScope? _globalUIScope;

    public GameScene Scene => Object.Scene!;
    public GlobalUIPresenter GlobalUI => GlobalModules.GlobalUI;

    protected bool HasOpenFinishedTask => _openFinishedTaskQueue.Count > 0;

    /// <summary>To be done when the screen is open and everything queued before has ended.</summary>
    protected void AddOpenFinishedTask(Func<Task> task) => _openFinishedTaskQueue.Enqueue(task);

    public async Task OnLoadAsync(IPresenterLoadModel model)
    {
        OpenScreens.Add(this, OnReturnAsync, OnNewDayAsync).RegisterTo(DestroyToken);
        await OnLoadStartGenericPresenterAsync(model);
        SetUpGlobalUI();
        await OnLoadGenericPresenterAsync(model);

        var sceneName = PresenterLoader.GetSceneName(this);
        AddOpenFinishedTask(() => PlayGuideUseCaseFactory.Create().CheckBeginAsync(sceneName));
        _scenarioForcePlayUseCase ??= ScenarioForcePlayUseCaseFactory.Create(sceneName);
        await _scenarioForcePlayUseCase.OnLoadAsync();
        AddOpenFinishedTask(_scenarioForcePlayUseCase.OnSceneOpenFinishedAsync);
        if (_globalUIScope != null) AddOpenFinishedTask(_globalUIScope.ShowForceTipsAsync);
    }

    public virtual Task OpenAsync(bool showAnimation) => Task.CompletedTask;
    public virtual Task CloseAsync(bool showAnimation) => Task.CompletedTask;

    public virtual async Task OnOpenFinishedAsync()
    {
        while (this && _openFinishedTaskQueue.TryDequeue(out var task)) // one of them may have led to another screen
            try { await task(); }
            catch (Exception e) when (e is not (OperationCanceledException or RebootApplicationException)) { Debug.LogError(e, this); }
    }

    /// <summary>Something was done over the screen, and the player is back: what that can have changed is shown anew. Touches are off.</summary>
    protected virtual Task OnReturnAsync() => Task.CompletedTask;

    /// <summary>A new day has begun while the screen was open, and nothing lies over it: what it shows of the day is shown anew. Touches are off.</summary>
    protected virtual Task OnNewDayAsync() => Task.CompletedTask;

    protected abstract Task OnLoadGenericPresenterAsync(IPresenterLoadModel model);

    /// <summary>Before the header changes from the last screen's to this one's.</summary>
    protected abstract Task OnLoadStartGenericPresenterAsync(IPresenterLoadModel model);

    protected override void OnDestroyed()
    {
        _globalUIScope?.Dispose();
        _scenarioForcePlayUseCase?.Dispose();
    }

    void SetUpGlobalUI()
    {
        GlobalUI.Object.IsOn = this is IGlobalUIHolder;
        if (this is not IGlobalUIHolder holder) return;
        _globalUIScope?.Dispose();
        _globalUIScope = holder.CreateScope();
    }
}
