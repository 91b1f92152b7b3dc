namespace Kelm.Scene.Battle.Manager;

/// <summary>A battle as its screen drives it.</summary>
public interface IBattleProvider
{
    /// <summary>Brings the unit onto the field. The view-model must have been injected.</summary>
    void Initialize();
    Task ReadyAsync();
    void Start();
    void Destroy();
    void Retire();
    void InjectViewModel(IBattleSceneViewModel viewModel);
    BattleWholeEventManager EventManager { get; }
    BattleCharaManager CharaManager { get; }
    BattleUserInputStateModel UserInputState { get; }
    ReadOnlyReactiveValue<float> UltGaugeValue { get; }
    int MaxWaveNum { get; }
    IBattleProgressManager ProgressManager { get; }
    IBattleRule Rule { get; }
    IBattleSceneViewModel ViewModel { get; }
    CompositeDisposable Disposable { get; }
    bool IsTutorial => Rule is BattleRuleTutorial;
    BattleResultData GetBattleResultData();
}

public interface IBattleProgressManager
{
    /// <summary>Seconds that the battle has run.</summary>
    ReadOnlyReactiveValue<float> BattleTime { get; }
    uint TimeLimitSec { get; }
    CancellationToken CancellationToken { get; }
    /// <summary>Something that the end of a wave waits for.</summary>
    void AddExtraTask(Task task);
}

/// <summary>A battle as a script controls it.</summary>
public interface IBattleProviderAccessor
{
    BattlePause PauseWithUsing();
    Task ExecuteActionAsync(IBattleControlAction? action);
}

public interface IBattleCharacterListGetter
{
    /// <summary>Everybody on the field, the dead included, in the order in which they came.</summary>
    IReadOnlyList<BattleCharacterModelBase> GetCharacterModelList();
}

/// <summary>The battle stands still until this is disposed.</summary>
public sealed class BattlePause : IDisposable
{
    BattleProvider? _provider;

    internal BattlePause(BattleProvider provider)
    {
        _provider = provider;
        provider.PauseCount++;
    }

    public void Dispose()
    {
        if (_provider != null) _provider.PauseCount--;
        _provider = null;
    }
}
