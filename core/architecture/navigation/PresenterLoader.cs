using Kelm.Core.CrashReport;
using Kelm.Core.Reboot;
using Vintrel.Input;

namespace Kelm.Presentation;

/// <summary>Brings the player from screen to screen.</summary>
public static partial class PresenterLoader
{
    /// <summary>Run at the start of every change of screen, which goes on when all have ended.</summary>
    public static readonly List<Func<IPresenterLoadModel, Task>> OnLoadStartTasks = [];
    public static readonly List<Func<IPresenterLoadModel, Task>> OnLoadEndTasks = [];

    static readonly ReactiveValue<bool> _isLoading = new();
    static (Properties? Properties, IScenePresenter? Presenter) _current;
    static RunningLoad? _load;

    /// <summary>The next screen can't be had, and the player stays where he is: whatever the start of the load has changed is given back.</summary>
    public static event Action? OnLoadRefused;

    /// <summary>What the player is told when a screen can't be opened and the game begins anew.</summary>
    public static string FailureMessage { get; set; } = "";

    /// <summary>A screen or a module is on its way.</summary>
    public static ReadOnlyReactiveValue<bool> IsLoading => _isLoading;
    public static string? CurrentSceneName => _current.Properties?.SceneName;

    /// <summary>Forgets the screen and all modules: the game begins anew.</summary>
    public static void Initialize()
    {
        _current = default;
        _currentModules.Clear();
        _stack.Clear();
        _openedTransit = null;
        EndLoad();
        // A return to the title ends a load of the old game before the new one has come as far as calling this.
        RebootApplicationHandler.OnReboot -= Initialize;
        RebootApplicationHandler.OnReboot += Initialize;
    }

    public static Task LoadAsync<T>(IPresenterLoadModel model) where T : IScenePresenter => LoadAsync(GetProperties<T>(), model);

    static Task LoadAsync(Properties properties, IPresenterLoadModel model) => LoadAsync(properties, model, [.. _stack]);

    /// <param name="way">The way back from the present screen.</param>
    static async Task LoadAsync(Properties properties, IPresenterLoadModel model, (Properties, IPresenterLoadModelStackable)[] way)
    {
        if (_isLoading.Value) throw new InvalidOperationException($"PresenterLoader is already loading.{properties.PresenterType.Name}");
        var load = BeginLoad();
        using var hold = InputBlockController.BlockWithUsing();
        var isFirst = _current.Presenter == null;
        IScenePresenter presenter;
        try { presenter = await ChangeSceneAsync(properties, model, load); }
        catch (OperationCanceledException refusal) when (load == _load && !isFirst && !load.HasClosedOld && !RebootApplicationHandler.IsRebooting)
        {
            await StayAsync(load, way);
            throw new ScreenRefusedException(refusal);
        }
        catch (Exception e) when (load == _load)
        {
            // The old screen may be half gone by now: only a fresh start leads out of that.
            if (isFirst) await UndoAsync(load);
            else if (e is not RebootApplicationException) RebootApplicationHandler.Reboot(FailureMessage);
            throw;
        }
        await Wait.All(OnLoadEndTasks.Select(end => end(model)));
        presenter.OnOpenFinishedAsync().Forget();
    }

    static async Task<IScenePresenter> ChangeSceneAsync(Properties properties, IPresenterLoadModel model, RunningLoad load)
    {
        CrashReportMetaDataSetter.SetSceneName(properties.SceneName);
        await Wait.All(OnLoadStartTasks.Select(start => start(model)));

        var old = _current;
        var transitData = GetTransit(old.Presenter?.GetType(), properties.PresenterType);
        PushStackInfo(properties, model);
        var missing = properties.Modules.Where(static wanted => FindModule(_currentModules, wanted) == null).ToArray();
        var dropped = _currentModules.Where(x => !properties.Modules.Contains(x.Properties)).ToArray();
        var kept = _currentModules.Except(dropped).ToArray();

        var transit = load.Transit = TakeOpenedTransit() ?? await CoverOldAsync(transitData, load.Scenes);
        var (presenter, added) = await LoadNewAsync(properties, missing, load.Scenes);
        IModulePresenter[] modules = [.. added, .. kept.Select(static x => x.Module)];
        InjectModules(presenter, modules, properties);
        await Wait.All(added.Select(static x => x.OnLoadAsync()));
        await presenter.OnLoadAsync(model);
        await Wait.All(modules.Select(x => x.OnInjectAsync(presenter)));
        if (transit != null) await Resources.AwaitReadingAsync();
        await Resources.PreparePicturesAsync();
        StopIfGone(presenter);
        Scenes.Active = presenter.Scene;

        if (transit != null) await transit.ProgressAsync(CloseOldAsync, OpenNewAsync);
        else
        {
            await CloseOldAsync(true);
            await OpenNewAsync(true);
        }
        List<Task> unloading = [.. dropped.Select(static x => UnloadSceneAsync(x.Module)), UnloadSceneAsync(old.Presenter)];
        if (transit != null)
        {
            await transit.CloseAsync();
            unloading.Add(UnloadSceneAsync(transit));
        }
        StopIfGone(presenter);

        _current = (properties, presenter);
        _currentModules.Clear();
        _currentModules.AddRange([.. missing.Zip(added), .. load.AdditionalModules, .. kept]);
        load.AdditionalModules = _currentModules; // for those who are still loading
        await Wait.All(unloading);
        if (load == _load) EndLoad();
        return presenter;

        Task CloseOldAsync(bool showAnimation)
        {
            load.HasClosedOld = true;
            return Wait.All(
            [
                .. dropped.Select(x => x.Module.CloseAsync(showAnimation)), old.Presenter?.CloseAsync(showAnimation) ?? Task.CompletedTask,
            ]);
        }

        Task OpenNewAsync(bool showAnimation)
        {
            load.HasOpened = true;
            return Wait.All(
            [
                .. added.Select(x => x.OpenAsync(showAnimation)), presenter.OpenAsync(showAnimation),
                .. load.AdditionalModules.Select(x => x.Module.OpenAsync(showAnimation)),
            ]);
        }
    }

    /// <summary>None where the screens change without a transition.</summary>
    static async Task<ITransitPresenter?> CoverOldAsync(Properties? transitData, List<GameScene> scenes)
    {
        if (await LoadTransitAsync(transitData, scenes) is not { } transit) return null;
        await transit.OpenAsync();
        StopIfGone(transit);
        return transit;
    }

    static async Task<(IScenePresenter Presenter, IModulePresenter[] Modules)> LoadNewAsync(
        Properties properties, Properties[] missing, List<GameScene> scenes)
    {
        var presenter = LoadSceneAsync<IScenePresenter>(properties, scenes);
        var modules = Wait.All(missing.Select(x => LoadSceneAsync<IModulePresenter>(x, scenes)));
        await Wait.All(presenter, modules);
        return (presenter.Result, modules.Result);
    }

    /// <summary>A load under way, of a screen or a module.</summary>
    sealed class RunningLoad
    {
        /// <summary>What it has brought so far, and must take back if it fails.</summary>
        public readonly List<GameScene> Scenes = [];

        /// <summary>Where modules go that were asked for meanwhile.</summary>
        public List<(Properties Properties, IModulePresenter Module)> AdditionalModules = [];

        /// <summary>Covers the old screen.</summary>
        public ITransitPresenter? Transit;

        /// <summary>There is no way back any more.</summary>
        public bool HasClosedOld;

        /// <summary>Whoever comes later opens by himself.</summary>
        public bool HasOpened;
    }

    static RunningLoad BeginLoad()
    {
        _load = new();
        _isLoading.Set(true);
        return _load;
    }

    static void EndLoad()
    {
        _load = null;
        _isLoading.Set(false);
    }

    /// <summary>The player has been told why he can't go on. The old screen is as he left it, and so is the way back from there.</summary>
    static async Task StayAsync(RunningLoad load, (Properties, IPresenterLoadModelStackable)[] way)
    {
        CrashReportMetaDataSetter.SetSceneName(_current.Properties!.SceneName);
        if (load.Transit is Component { Object.Scene: { } cover }) load.Scenes.Remove(cover);
        await RemoveScenesAsync(load);
        _stack.Clear();
        foreach (var entry in way.Reverse()) _stack.Push(entry);
        OnLoadRefused?.Invoke();
        if (load.Transit is { } transit)
        {
            await transit.CloseAsync();
            await UnloadSceneAsync(transit);
        }
        if (load == _load) EndLoad();
    }

    static async Task UndoAsync(RunningLoad load)
    {
        await RemoveScenesAsync(load);
        if (load == _load) EndLoad();
    }

    /// <summary>Removes whatever a failed load has brought, also what still comes in meanwhile.</summary>
    static async Task RemoveScenesAsync(RunningLoad load)
    {
        while (load.Scenes.Count > 0)
        {
            var scenes = load.Scenes.ToArray();
            load.Scenes.Clear();
            await Wait.All(scenes.Select(Scenes.UnloadAsync));
        }
    }
}
