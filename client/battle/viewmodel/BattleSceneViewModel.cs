/*
 * Stands between the running battle and its screen. The provider's values, such as time and gauge,
 * are exposed for views to watch, while the battle calls methods here to add characters, change
 * waves and play effects, which pass on to CharacterViewModelManager, the scene's effects or the
 * animation helper. Create builds the object and injects it into the provider. Loading tasks
 * gather as Kings are added, and WaitForLoading drains them. Speed and, outside automatic battles,
 * auto mode are kept in step with BattleConfig until BattleEnd drops the subscriptions and
 * publishes the result.
 */
using Framework.Utility;
using Kelm.DataModel;
using Kelm.Extensions;

namespace Kelm.Scene.Battle.ViewModel;

public sealed class BattleWaveViewModel(int maxWave)
{
    readonly ReactiveValue<IBattleWaveModel?> _currentWave = new();

    public int MaxWave => maxWave;
    public ReadOnlyReactiveValue<IBattleWaveModel?> CurrentWave => _currentWave;

    internal void SetCurrentWave(IBattleWaveModel? wave) => _currentWave.Set(wave);
}

/// <summary>The battle as its screen sees it, and the screen as the battle sees it.</summary>
public sealed class BattleSceneViewModel : IBattleSceneViewModel
{
    readonly List<Task> _loadingTasks = [];
    readonly ReactiveValue<int> _battleSpeed = new(1);
    readonly ReactiveValue<BattleResultType> _battleResult = new(BattleResultType.Running);
    readonly ReactiveValue<QuestFieldMaster?> _field = new();
    readonly ReactiveValue<BattleEnemyModel[]?> _enemies = new();
    readonly Subject<bool> _onStart = new();
    readonly float _timeLimitSec;
    CompositeDisposable? _disposable = [];

    BattleSceneViewModel(IBattleProvider provider, bool isAutoMode)
    {
        // Ends the subscriptions together with the provider too, should BattleEnd never be called.
        _disposable.AddTo(provider.Disposable);
        CharacterViewModelManager = new(this);
        UserInput = provider.UserInputState;
        WaveViewModel = new(provider.MaxWaveNum);
        BattleTime = provider.ProgressManager.BattleTime;
        OnInvokeQuirky = provider.EventManager.Quirky.Select(static fired => fired.Quirky);
        UltGaugeValue = provider.UltGaugeValue;
        _timeLimitSec = provider.ProgressManager.TimeLimitSec;
        IsTutorial = provider.IsTutorial;
        IsAutoMode = isAutoMode;

        // Read before the two are tied. A stored 0 becomes 1.
        _battleSpeed.Set(Math.Max(1, BattleConfig.BattleSpeed.Value));
        Tie(_battleSpeed, BattleConfig.BattleSpeed, _disposable);
        // Disposed with the subscriptions, so the battle's hold on the time scale ends in
        // BattleEnd.
        var timeScale = TimeScaleController.CreateScope(1).AddTo(_disposable);
        _battleSpeed.Subscribe(speed => timeScale.Property.Set(ToTimeScale(speed))).AddTo(_disposable);

        // An automatic battle forces AllAuto and isn't tied to the setting, so the player's own
        // choice stays as it was saved.
        if (isAutoMode) UserInput.AutoMode.Set(BattleAutoModeType.AllAuto);
        else
        {
            UserInput.AutoMode.Set(BattleConfig.AutoMode.Value);
            Tie(UserInput.AutoMode, BattleConfig.AutoMode, _disposable);
        }
    }

    public BattleUserInputStateModel UserInput { get; }
    public ReadOnlyReactiveValue<float> BattleTime { get; }
    /// <summary>
    /// Not cut off at 0: with a limit of 90, a time of 95 gives -5.
    /// </summary>
    public Observable<float> RestTime => BattleTime.Select(time => _timeLimitSec - time);
    public Observable<UserKingQuirky> OnInvokeQuirky { get; }
    public ReadOnlyReactiveValue<float> UltGaugeValue { get; }
    public BattleWaveViewModel WaveViewModel { get; }
    public BattleCharacterViewModelManager CharacterViewModelManager { get; }

    /// <summary>One round of an automatic battle.</summary>
    public bool IsAutoMode { get; }
    public bool IsTutorial { get; }

    /// <summary>1, 2 or 3.</summary>
    public ReadOnlyReactiveValue<int> BattleSpeed => _battleSpeed;
    public ReadOnlyReactiveValue<BattleResultType> BattleResult => _battleResult;
    public ReadOnlyReactiveValue<QuestFieldMaster?> QuestField => _field;

    /// <summary>Those of the present wave.</summary>
    public ReadOnlyReactiveValue<BattleEnemyModel[]?> Enemies => _enemies;
    /// <summary>
    /// A Subject keeps no value, so a view has to subscribe before BattleStart is called.
    /// </summary>
    public Observable<bool> OnStart => _onStart;

    public static BattleSceneViewModel Create(IBattleProvider provider, bool isAutoMode)
    {
        var viewModel = new BattleSceneViewModel(provider, isAutoMode);
        provider.InjectViewModel(viewModel);
        return viewModel;
    }

    public void AddCharacter(IBattleCharacterModel charaModel) => CharacterViewModelManager.AddCharacter(charaModel);
    public void RemoveCharacter(IBattleCharacterModel? charaModel) => CharacterViewModelManager.RemoveCharacter(charaModel);
    public void BattleStart() => _onStart.OnNext(true);

    public void BattleEnd(BattleResultType result)
    {
        // Done before the result goes out, so its watchers find the time scale scope released
        // already. The null lets a second call pass.
        _disposable?.Dispose();
        _disposable = null;
        _battleResult.Set(result);
    }

    public void UpdateField(QuestFieldMaster fieldMaster) => _field.Set(fieldMaster);
    public void UpdateEnemies(BattleEnemyModel[] enemies) => _enemies.Set(enemies);

    public Task StartWaveAsync(BattleWaveStartData data)
    {
        // Set first, so that the new wave is known while its start effect plays.
        WaveViewModel.SetCurrentWave(data.WaveModel);
        return BattleSceneView.Manager!.SceneEffect.WaveStartAsync(data);
    }

    public Task ExitWaveAsync(IBattleWaveModel? nextWaveModel) => BattleSceneView.Manager!.SceneEffect.WaveExitAsync(nextWaveModel, WaveViewModel.MaxWave);

    /// <summary>Something that the wave must not begin without.</summary>
    public void AddLoadingTask(Task task) => _loadingTasks.Add(task);

    public async Task WaitForLoading()
    {
        // A task may add further ones while it is awaited. Copying and clearing before the awaits
        // keeps those for the next round: if one of three tasks adds a fourth, the second round
        // awaits the fourth. A cancelled task isn't caught below and ends the whole wait.
        while (_loadingTasks.Count > 0)
        {
            var tasks = _loadingTasks.ToArray();
            _loadingTasks.Clear();
            // What can't be loaded has a stand-in. A battle that waits for it would wait for ever.
            foreach (var task in tasks)
                try { await task; }
                catch (Exception e) when (e is not OperationCanceledException) { Debug.LogException(e); }
        }
    }

    public void ShowActionEffects(BattleActionResultPerTarget result) => BattleCharacterAnimationHelper.DoEffect(result);

    public void ShowActionEffects(IBattleCharacterViewModel? viewModel, BattleActionResultDataBase resultDataBase)
    {
        if (viewModel != null) BattleCharacterAnimationHelper.DoEffect(viewModel, resultDataBase);
    }

    /// <summary>
    /// An automatic battle takes the first ultimate, so the King must have one enabled. Otherwise
    /// the player chooses, and the King must have gone through AddCharacter, which gives him the
    /// view model that is cast here.
    /// </summary>
    public async Task<KingActionIndex> SelectUltimateSkillAsync(BattleKingModel kingModel) => IsAutoMode
        ? kingModel.EnableUltimateSkills.First!.ActionIndex
        : (await BattleSceneView.Manager!.SceneEffect.SelectUltimateSkillAsync((BattleKingViewModel)kingModel.ViewModel!)).ActionIndex;

    /// <summary>
    /// Reaches BattleConfig too, through the tie, as long as the battle runs.
    /// </summary>
    public void SetBattleSpeed(int speed) => _battleSpeed.Set(speed);

    /// <summary>Somebody's, who calls out when the battle ends.</summary>
    public CardMaster? GetRandomMainCard() => CharacterViewModelManager.Kings.Random()?.MainCard;

    /// <summary>
    /// Speed 1 and anything else but 2 and 3 take the default from CommonValueType, which need not
    /// be a time scale of 1.
    /// </summary>
    static float ToTimeScale(int speed) => speed switch
    {
        2 => 2,
        3 => 3,
        _ => CommonValueType.BattleDefaultSpeedTimeScale.GetFloat(1),
    };

    /// <summary>
    /// Each value writes the other. This relies on Set staying quiet when the value is unchanged;
    /// otherwise the two would call each other for ever.
    /// </summary>
    static void Tie<T>(ReactiveValue<T> a, ReactiveValue<T> b, CompositeDisposable disposable)
    {
        a.Subscribe(b.Set).AddTo(disposable);
        b.Subscribe(a.Set).AddTo(disposable);
    }
}
