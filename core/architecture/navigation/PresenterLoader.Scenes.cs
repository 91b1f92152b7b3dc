namespace Kelm.Presentation;

public static partial class PresenterLoader
{
    /// <summary>Gives the module there is already, or loads the scene and finds its presenter.</summary>
    static async Task<T> LoadSceneAsync<T>(Properties data, List<GameScene> loaded) where T : class, IPresenter
    {
        if (FindModule(_currentModules, data) is T module) return module;
        var loading = Scenes.LoadAsync(data.SceneName);
        loaded.Add(Scenes.All[^1]);
        var scene = await loading;
        return (T?)(object?)scene.Roots.Select(x => x.GetComponent(data.PresenterType)).FirstOrDefault(static x => x)
            ?? throw new InvalidOperationException($"The scene \"{data.SceneName}\" has no {data.PresenterType.Name}.");
    }

    static Task UnloadSceneAsync(IPresenter? presenter) =>
        presenter is Component { Object.Scene: { } scene } ? Scenes.UnloadAsync(scene) : Task.CompletedTask;

    /// <summary>A return to the title destroys all scenes, also under somebody who still waits for his.</summary>
    static void StopIfGone(IPresenter presenter)
    {
        if (presenter is Component component && !component)
            throw new OperationCanceledException($"The scene \"{GetSceneName(presenter)}\" is gone.");
    }

    static void InjectModules(IPresenter presenter, IModulePresenter?[] modules, Properties properties)
    {
        foreach (var field in properties.ModulesField)
            if (Array.Find(modules, x => x?.GetType().Name == field.FieldType.Name) is { } module) field.SetValue(presenter, module);
    }
}
