namespace Kelm.Presentation;

/// <summary>For any scene that needs nothing to be opened with.</summary>
public sealed class CommonDebugStarter : PresenterDebugStarterBase
{
    string _sceneName = "";

    protected override void OnCreated() => _sceneName = Object.Scene!.Name;
    protected override Task LoadAsync() => InnerLinkDefinesToSceneFallback.ExecuteAsync(_sceneName);
}
