namespace Kelm.Presentation;

/// <summary>Finds the presenter of a scene by its class.</summary>
public static class PresenterHelper
{
    public static bool IsLoadedScene(GameScene? scene) => scene is { IsValid: true, IsLoaded: true };

    public static bool IsLoadedPresenter<T>() where T : IPresenter => IsLoadedScene(GetScene<T>());

    public static GameScene GetLoadedScene<T>() where T : IPresenter =>
        GetScene<T>() is { IsLoaded: true } scene ? scene : throw new InvalidOperationException("シーンがロードされていません");

    public static async Task<GameScene> GetLoadedSceneAsync<T>() where T : IPresenter
    {
        await Wait.Until(IsLoadedPresenter<T>);
        return GetLoadedScene<T>();
    }

    /// <summary>Also one that is switched off, as a battle is behind its result.</summary>
    public static T GetLoadedPresenter<T>() where T : class, IPresenter =>
        GetLoadedScene<T>().Roots.Select(static x => x.GetComponent<T>() ?? x.GetComponentBelow<T>()).FirstOrDefault(static x => x != null)
        ?? throw new InvalidOperationException("Presenterが存在しません");

    public static async Task<T> GetLoadedPresenterAsync<T>() where T : class, IPresenter
    {
        await Wait.Until(IsLoadedPresenter<T>);
        return GetLoadedPresenter<T>();
    }

    /// <summary>The module in a screen's field of exactly this type, once the screen has it.</summary>
    public static TModule? GetModule<TModule>(this IScenePresenter self) where TModule : Component, IModulePresenter =>
        PresenterLoader.GetProperties(self).GetModuleFieldInfo<TModule>()?.GetValue(self) as TModule;

    /// <summary>For the one way out of a screen: when the next one is refused, of which the player was told, all of this begins again.</summary>
    public static async Task LeaveAsync(Func<Task> load)
    {
        while (true)
            try
            {
                await load();
                return;
            }
            catch (ScreenRefusedException) { }
    }

    /// <summary>The one way out of a screen that leads back to the one before, when the player is done.</summary>
    public static Task GoBackAfterAsync(Func<Task> waitUntilDone) => LeaveAsync(async () =>
    {
        await waitUntilDone();
        await PresenterLoader.LoadBackAsync();
    });

    internal static GameScene? GetScene<T>() where T : IPresenter => Scenes.Find(PresenterLoader.GetSceneName<T>());
}
