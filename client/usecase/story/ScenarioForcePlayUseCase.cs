using Kelm.Presentation;
using Kelm.Repository;
using Vintrel.ADV;
using Vintrel.Input;

namespace Kelm.UseCase.Scenario;

/// <summary>Stories that the server wants played as soon as the player comes to a screen.</summary>
public interface IScenarioForcePlayUseCase : IDisposable
{
    Task OnLoadAsync();

    /// <summary>Ends with the first story, or at once while one goes on that began before. The others follow by themselves.</summary>
    Task OnSceneOpenFinishedAsync();
}

public static class ScenarioForcePlayUseCaseFactory
{
    public static IScenarioForcePlayUseCase Create(string sceneName) => new ScenarioForcePlayInteractor(sceneName);
}

sealed class ScenarioForcePlayInteractor : UseCaseBase, IScenarioForcePlayUseCase
{
    [Repository] readonly IScenarioForcePlayDataRepository _scenarioForcePlayDataRepository = null!;
    readonly List<ScenarioForcePlayData> _waitingDataList;
    ADVSceneViewLinker? _linker;
    bool _disposed;

    /// <summary>On a screen that opens during a story nothing is forced; it is tried again on the next visit.</summary>
    public ScenarioForcePlayInteractor(string sceneName)
    {
        _waitingDataList = [.. _scenarioForcePlayDataRepository.GetAll().Where(data => data.TargetScene == sceneName)];
        if (_waitingDataList.Count > 0 && ScenarioPlayerSettings.Player.IsPlaying) _waitingDataList.Clear();
    }

    public async Task OnLoadAsync()
    {
        if (_waitingDataList.Count == 0 || ScenarioPlayerSettings.Player.IsPlaying) return;
        while (TakeNext(ScenarioForcePlayType.LoadingWait) is { } scenario) await PlayBeforeCurtainAsync(scenario);
        if (TakeNext(ScenarioForcePlayType.LoadingStart) is not { } held) return;
        _linker = new();
        PlayHeldAsync(held, _linker).Forget();
        await _linker.WaitForADVInitialized;
    }

    public Task OnSceneOpenFinishedAsync()
    {
        if (_linker == null) return PlayNextAsync();
        _linker.OnSceneOpenFinished();
        return Task.CompletedTask;
    }

    public void Dispose() => _disposed = true;

    /// <summary>While a screen loads, the curtain is shut and touches are kept off: nobody could read the story behind it.</summary>
    static async Task PlayBeforeCurtainAsync(ScenarioMaster scenario)
    {
        using var curtain = ManagedCanvasManager.HideScreensAbove(CanvasSortOrder.ADVOverlay);
        using var touches = InputBlockController.TempReleaseWithUsing();
        await ScenarioPlayUseCaseFactory.Create(scenario).PlayAsync();
    }

    async Task PlayHeldAsync(ScenarioMaster scenario, ADVSceneViewLinker linker)
    {
        var play = ScenarioPlayUseCaseFactory.Create(scenario);
        play.CallbackHandler = linker;
        try { await play.PlayAsync(); }
        finally { linker.OnEnded(); }
        await linker.WaitForSceneOpen;
        await PlayNextAsync();
    }

    async Task PlayNextAsync()
    {
        if (_disposed || (TakeNext(ScenarioForcePlayType.LoadingStart) ?? TakeNext(ScenarioForcePlayType.OnOpenFinished)) is not { } scenario) return;
        await ScenarioPlayUseCaseFactory.Create(scenario).PlayAsync();
        PlayNextAsync().Forget();
    }

    ScenarioMaster? TakeNext(ScenarioForcePlayType type)
    {
        if (_waitingDataList.Find(data => data.PlayType == (uint)type) is not { } next) return null;
        _waitingDataList.Remove(next);
        return ScenarioMaster.GetOrDefault(next.ScenarioId);
    }

    /// <summary>Holds a story at its beginning until the screen behind it is open.</summary>
    sealed class ADVSceneViewLinker : IADVExternalCallbackHandler
    {
        readonly TaskCompletionSource _initTcs = new();
        readonly TaskCompletionSource _sceneOpenTcs = new();

        /// <summary>Also over when the story has ended without coming so far: the screen must open all the same.</summary>
        public Task WaitForADVInitialized => _initTcs.Task;
        public Task WaitForSceneOpen => _sceneOpenTcs.Task;

        public Task OnInitializedAsync()
        {
            _initTcs.TrySetResult();
            return _sceneOpenTcs.Task;
        }

        public Task OnFinishAsync() => Task.CompletedTask;
        public void OnEnded() => _initTcs.TrySetResult();
        public void OnSceneOpenFinished() => _sceneOpenTcs.TrySetResult();
    }
}
