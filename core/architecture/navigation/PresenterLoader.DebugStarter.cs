/*
 * Restarts a scene that was started by itself: unloads what is there, then runs the derived
 * class's PreLoadAsync and LoadAsync.
 */
namespace Kelm.Presentation;

public static partial class PresenterLoader
{
    /// <summary>Opens a scene that somebody looks at alone as the game would have opened it.</summary>
    public abstract class PresenterDebugStarterBase : Component
    {
        const string EmptyScene = "Empty";

        protected virtual Task PreLoadAsync() => Task.CompletedTask;
        protected virtual Task LoadAsync() => Task.CompletedTask;

        protected override void OnStart() => RunAsync().Forget();

        async Task RunAsync()
        {
            if (_current != default || _isLoading.Value) return;
            // Only a starter in the active scene goes on, and an existing empty scene shows that
            // another is already at work.
            if (Object.Scene?.Name != Scenes.Active.Name || Scenes.Find(EmptyScene) != null) return;
            // Made first, so that a scene remains while all the others are unloaded, the starter's
            // own among them.
            var empty = Scenes.Create(EmptyScene);
            foreach (var scene in Scenes.All.ToArray())
                if (scene != empty) await Scenes.UnloadAsync(scene);
            await PreLoadAsync();
            await LoadAsync();
            await Scenes.UnloadAsync(empty);
        }
    }
}
