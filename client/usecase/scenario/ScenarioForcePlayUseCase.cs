namespace Kelm.UseCase.Scenario;

/// <summary>Stories that the server wants played as soon as the player comes to a screen.</summary>
public interface IScenarioForcePlayUseCase : IDisposable
{
    Task OnLoadAsync();
    Task OnSceneOpenFinishedAsync();
}

public static class ScenarioForcePlayUseCaseFactory
{
    public static IScenarioForcePlayUseCase Create(string sceneName) => new ScenarioForcePlayInteractor();
}

sealed class ScenarioForcePlayInteractor : IScenarioForcePlayUseCase
{
    public Task OnLoadAsync() => Task.CompletedTask;
    public Task OnSceneOpenFinishedAsync() => Task.CompletedTask;
    public void Dispose() { }
}
