/*
 * Connects the story engine with the game. ADVScenarioPlayer hands a new ADVPresentationModel to
 * ADVInstanceManager for each story, and the model fills that story's ADVProvider with tables and
 * managers. The other types are small adapters to the player's options, the master data and the
 * game's scripts.
 */
using Kelm.UseCase.GameOption;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Gives each story of the game its services.</summary>
public sealed class ADVPresentationModel : IADVPresentationModel
{
    public IADVUserSettings GetUserSettings() => new ADVUserSettings();

    public Task OnInitializeAsync(ADVProvider provider)
    {
        // New objects at each call, so no state in them passes to the next story.
        // ScenarioFlagManager needs ADVVariableManager registered before its own InitializeAsync.
        provider.Set(new ADVColorTable());
        provider.Set(new ADVBackgroundTable());
        provider.Set(new ADVVariableManager());
        provider.Set(new ADVViewObjectManager());
        provider.Set(new ADVMessageParameterManager());
        provider.Set(new ADVBacklogManager());
        provider.Set(new ADVSoundManager());
        provider.Set(new ADVAutoPositionManager());
        provider.Set(new ADVFunctionDefines());
        provider.Set(new ADVScreenEffectManager());
        return Task.CompletedTask;
    }

    public Task OnDestroyAsync(ADVProvider provider, ADVPlayResult result)
    {
        ADVDebugLog.Log("サウンドマネージャーを削除");
        // Runs whatever the result was, and does nothing if no sound manager was registered.
        provider.Get<ADVSoundManager>()?.StopOnExit();
        return Task.CompletedTask;
    }
}

/// <summary>The option as it stands at each moment.</summary>
public sealed class ADVUserSettings : IADVUserSettings
{
    readonly ReactiveValue<float> _textSpeed = GameOptionUseCaseFactory.Create().ADVSettings.TextSpeed;

    public float TextSpeed => _textSpeed.Value;
}

/// <summary>Tells a story what the master data say of it.</summary>
public sealed class ADVProjectDataManager(ScenarioMaster scenarioMaster) : IADVObject
{
    public ScenarioMaster ScenarioMaster => scenarioMaster;
}

/// <summary>Runs the game's own scripts.</summary>
public sealed class ADVExternalScriptManager : IADVExternalScriptManager
{
    DefaultScriptExecutor? _scriptExecutor;

    public Task ExecuteAsync(ADVProvider provider, string scriptName, string? scriptData, CancellationToken token)
    {
        // The executor is made at the first script and then kept. An unknown name is only logged,
        // and the completed task lets the caller go on.
        if ((_scriptExecutor ??= new()).GetExecutor(scriptName) is { } execute) return execute(provider, scriptData, token);
        Debug.LogError($"InvalidScript:{scriptName}:{scriptData}");
        return Task.CompletedTask;
    }
}
