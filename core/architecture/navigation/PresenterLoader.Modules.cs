/*
 * Loads modules, hands out those that are there and unloads them. GetOrAddModuleAsync looks among
 * the current modules, then either joins the running load or starts one through
 * LoadModuleAloneAsync. Both ways lead to LoadModuleAsync, which calls GetOrAddModuleAsync again
 * for the submodules.
 */
using Framework.Utility;
using Vintrel.Input;

namespace Kelm.Presentation;

public static partial class PresenterLoader
{
    /// <summary>Run with the module's class whenever a module has been loaded on its own.</summary>
    public static readonly List<Func<Type, Task>> OnLoadModuleTasks = [];
    /// <summary>
    /// Run with the module's class once its scene is unloaded and it has left the current modules.
    /// </summary>
    public static readonly List<Func<Type, Task>> OnUnloadModuleTasks = [];

    static readonly List<(Properties Properties, IModulePresenter Module)> _currentModules = [];
    static readonly ScopedData<Type> _loadingModules = new();

    /// <summary>
    /// Gives the module, loaded and open. None while the same module is loading for somebody else. During a change of screen
    /// it opens with the screen; the initializer has run by then.
    /// </summary>
    public static async Task<T?> GetOrAddModuleAsync<T>(IScenePresenter? loader = null, Func<T, Task>? initializer = null)
        where T : Component, IModulePresenter =>
        (T?)await GetOrAddModuleAsync(GetProperties<T>(), loader, initializer == null ? null : module => initializer((T)module));

    public static async Task<IModulePresenter?> GetOrAddModuleAsync(
        Properties properties, IScenePresenter? loader, Func<IModulePresenter, Task>? initializer)
    {
        if (_loadingModules.All.Contains(properties.PresenterType))
        {
            Debug.LogError($"読み込み中のModule：{properties.PresenterType}");
            return null;
        }
        // Held until this method ends, by whatever way, so a second request for the same class
        // meanwhile gets null above.
        using var loading = _loadingModules.CreateScope(properties.PresenterType);
        if (FindModule(_currentModules, properties) is { } current) return current;
        if (_load is not { } load) return await LoadModuleAloneAsync(properties, loader, initializer);

        if (FindModule(load.AdditionalModules, properties) is { } added) return added;
        var module = await LoadModuleAsync(properties, loader, initializer, load);
        load.AdditionalModules.Add((properties, module));
        // A load that has already begun to open its modules won't open this one, so it is opened
        // here; otherwise the load does it.
        if (load.HasOpened) await module.OpenAsync(true);
        return module;
    }

    /// <summary>Destroys the module. Its owner has closed it before.</summary>
    public static async Task UnloadModuleSceneAsync(IModulePresenter module)
    {
        var properties = GetProperties(module);
        await UnloadSceneAsync(module);
        _currentModules.RemoveAll(x => x.Properties == properties);
        await Wait.All(OnUnloadModuleTasks.Select(unload => unload(properties.PresenterType)));
    }

    static async Task<IModulePresenter> LoadModuleAloneAsync(
        Properties properties, IScenePresenter? loader, Func<IModulePresenter, Task>? initializer)
    {
        var load = BeginLoad();
        using var hold = InputBlockController.BlockWithUsing();
        try
        {
            var module = await LoadModuleAsync(properties, loader, initializer, load);
            await Wait.All(OnLoadModuleTasks.Select(hook => hook(properties.PresenterType)));
            // Set before the opening is awaited, so that a module which is added meanwhile opens
            // itself instead of staying closed.
            load.HasOpened = true;
            await Wait.All(load.AdditionalModules.Select(static x => x.Module).Append(module).Select(static x => x.OpenAsync(true)));
            StopIfGone(module);
            // The additions are copied before the lists become one; the other way round they would
            // be entered twice. After that, a late Add to this load lands in the current modules
            // directly.
            _currentModules.AddRange([(properties, module), .. load.AdditionalModules]);
            load.AdditionalModules = _currentModules; // for those who are still loading
            // Another load may have taken over during the waits, and that one must not be ended
            // from here.
            if (load == _load) EndLoad();
            return module;
        }
        catch when (load == _load)
        {
            await UndoAsync(load);
            throw;
        }
    }

    static async Task<IModulePresenter> LoadModuleAsync(
        Properties properties, IScenePresenter? loader, Func<IModulePresenter, Task>? initializer, RunningLoad load)
    {
        var module = await LoadSceneAsync<IModulePresenter>(properties, load.Scenes);
        try
        {
            // Submodules get the same loader but no initializer. One that is already loaded is
            // shared, and one that is loading elsewhere comes back as null.
            var subModules = await Wait.All(properties.Modules.Select(x => GetOrAddModuleAsync(x, loader, null)));
            InjectModules(module, subModules, properties);
            await module.OnLoadAsync();
            await module.OnInjectAsync(loader);
            // Runs after the module has been loaded and injected but before it opens, so it can
            // prepare what will be seen.
            if (initializer != null) await initializer(module);
            StopIfGone(module);
            return module;
        }
        catch
        {
            // When a step fails, the scene is taken down again, so no half-prepared module stays
            // behind; the caller still gets the error.
            await UnloadSceneAsync(module);
            throw;
        }
    }

    /// <summary>
    /// When nothing fits, Find gives a default tuple, whose Module is null.
    /// </summary>
    static IModulePresenter? FindModule(List<(Properties Properties, IModulePresenter Module)> modules, Properties properties) =>
        modules.Find(x => x.Properties == properties).Module;
}
