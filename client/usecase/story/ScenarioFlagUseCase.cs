using Kelm.Repository;

namespace Kelm.UseCase.Scenario;

/// <summary>What the stories remember of the player.</summary>
public interface IScenarioFlagUseCase
{
    IEnumerable<ScenarioFlag> GetAll();
    Task SaveAsync(IEnumerable<ScenarioFlag> list);
}

public static class ScenarioFlagUseCaseFactory
{
    public static IScenarioFlagUseCase Create() => new ScenarioFlagInteractor();
}

sealed class ScenarioFlagInteractor : UseCaseBase, IScenarioFlagUseCase
{
    [Repository] readonly IScenarioFlagRepository _scenarioFlagRepository = null!;

    public IEnumerable<ScenarioFlag> GetAll() => _scenarioFlagRepository.GetAll();

    public Task SaveAsync(IEnumerable<ScenarioFlag> list) => RecordAsync(0, 0, [.. list]);

    /// <summary>Tells the server of a story that was played, and keeps the flags once it has accepted them.</summary>
    public async Task RecordAsync(uint scenarioId, long readTime, ScenarioFlag[] flags)
    {
        var response = await new Api.Scenario.Record.Read.Request { ScenarioId = scenarioId, ReadTime = readTime, UpdateFlags = flags }.ConnectAsync();
        if (response.IsSuccess) _scenarioFlagRepository.UpdateRange(flags);
    }
}
