/*
 * Plays one story through the configured player, then reports it to the server and takes it off
 * the list of forced stories. ScenarioFlagInteractor sends the report and stores the changed flags
 * on success. PlayAsync reads ExternalScriptManager and CallbackHandler when it starts, so they
 * must be set before.
 */
using Kelm.ADV;
using Kelm.Core.Reboot;
using Kelm.Repository;
using Vintrel;
using Vintrel.ADV;

namespace Kelm.UseCase.Scenario;

/// <summary>Plays one story and lets the server know.</summary>
public interface IScenarioPlayUseCase
{
    IADVExternalScriptManager? ExternalScriptManager { set; }
    IADVExternalCallbackHandler? CallbackHandler { set; }
    Task<ADVPlayResult> PlayAsync();
}

public static class ScenarioPlayUseCaseFactory
{
    public static IScenarioPlayUseCase Create(ScenarioMaster master) => new ScenarioPlayInteractor(master);
}

[MasterStringHolder]
public static class ScenarioUseCaseStrings
{
    public static readonly MasterString RewardReceived = "読了報酬を受け取りました";
}

sealed class ScenarioPlayInteractor(ScenarioMaster master) : UseCaseBase, IScenarioPlayUseCase
{
    [Repository] readonly IScenarioForcePlayDataRepository _scenarioForcePlayDataRepository = null!;
    [Repository] readonly IScenarioFlagRepository _scenarioFlagRepository = null!;

    public IADVExternalScriptManager? ExternalScriptManager { get; set; }
    public IADVExternalCallbackHandler? CallbackHandler { get; set; }

    public async Task<ADVPlayResult> PlayAsync()
    {
        // Taken before the story plays: the server gets the moment of the start, not a duration.
        var startTime = UnixTime.Now;
        var flagManager = new ScenarioFlagManager(_scenarioFlagRepository.GetAll());
        var scriptManager = ExternalScriptManager ?? ScenarioPlayerSettings.DefaultScriptManagerGetter?.Invoke();
        var result = await ScenarioPlayerSettings.Player.PlayAsync(new(master, [scriptManager, CallbackHandler, flagManager]));
        if (RebootApplicationHandler.IsRebooting) return ADVPlayResult.Canceled; // the player's data are on their way out

        var flags = flagManager.GetUpdateFlags();
        var isTutorial = master.Category == ScenarioCategory.Tutorial;
        // A tutorial story goes out under id 0, and not at all when it changed no flags. Other
        // stories are reported even without flags.
        if (!isTutorial || flags.Length > 0) await new ScenarioFlagInteractor().RecordAsync(isTutorial ? 0 : master.ScenarioId, startTime, flags);
        // Comes after the report, so that a report that throws leaves the story on the list.
        _scenarioForcePlayDataRepository.Remove(master.ScenarioId);
        return result;
    }
}
