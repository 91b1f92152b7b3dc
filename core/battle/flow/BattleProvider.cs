namespace Kelm.Scene.Battle.Manager;

public static class BattleProviderFactory
{
    /// <summary>Null when no battle is being fought.</summary>
    public static IBattleProvider? Instance => Internal.ProviderOrNull;

    /// <param name="questStage">Null in a battle that belongs to no stage.</param>
    /// <exception cref="InvalidOperationException">The last battle was not destroyed.</exception>
    public static IBattleProvider Create(BattleStartData data, IQuestStageMaster? questStage) => Instance == null
        ? new BattleProvider(data, questStage)
        : throw new InvalidOperationException("BattleProviderのインスタンスが残っています");
}

/// <summary>One battle with everything that belongs to it.</summary>
public sealed partial class BattleProvider : IBattleProvider, IBattleCharacterListGetter, IBattleProviderAccessor
{
    BattleResultData? _resultData;

    public BattleProvider(BattleStartData data, IQuestStageMaster? questStage)
    {
        // First of all: the characters take their ids from the live battle while they are made.
        Internal.ProviderOrNull = this;
        R3.Disposable.Create(static () => Internal.ProviderOrNull = null).AddTo(Disposable);
        try
        {
            Context = new(questStage);
            Logger = data.IsNeedsLogging || BattleDebug.ForceLogging ? new(data) : null;
            Rule = data.BattleRule.Create();
            ProgressManager = new(this, data.TimeLimitSec);
            SceneModel = new(this, data.ContinueModel);
            UnitModel = new(data.PlayerUnit, data.ContinueModel);
            CharaManager = new(this);
            ActionCalculator = new(this);
            WaveManager = new(data.Waves, data.ContinueModel);
            QuirkyManager = new(this, data.QuirkyList, data.QuirkyTotalCountLimit, UnitModel.KingModels);
            ExternalController = data.ExternalController;
            ConsumeItems = data.ConsumeItemList;
            InvokeItemEffect();
        }
        catch
        {
            Disposable.Dispose();
            throw;
        }
    }

    public BattleWholeEventManager EventManager { get; } = new();
    /// <summary>Whatever lives as long as the battle.</summary>
    public CompositeDisposable Disposable { get; } = [];
    public BattleUserInputStateModel UserInputState { get; } = new();
    public BattleContext Context { get; }
    public BattleSceneModel SceneModel { get; }
    public BattleCharaManager CharaManager { get; }
    public BattleWaveManager WaveManager { get; }
    public BattleQuirkyManager QuirkyManager { get; }
    public BattleUnitModel UnitModel { get; }
    public IBattleSceneViewModel ViewModel { get; private set; } = null!;
    public IBattleExternalController? ExternalController { get; }
    public BattleCharacterActionCalculator ActionCalculator { get; set; }
    /// <summary>Null when no log is kept.</summary>
    public BattleLoggerModel? Logger { get; }
    public BattleProgressManager ProgressManager { get; }
    public BattleRuleBase Rule { get; }
    public ConsumeItem[]? ConsumeItems { get; }

    // The last id given of each kind. Whoever needs one takes the next.
    public int CharaCount { get; set; }
    public int LastSkillContextId { get; set; }
    public int LastGrantStateId { get; set; }
    public int LastActionResultId { get; set; }
    public int LastActionOrder { get; set; }

    /// <summary>The battle stands still while this is above 0.</summary>
    public int PauseCount { get; set; }
    /// <summary>What still ends after this leaves no trace in the battle.</summary>
    public bool IsDestroyed { get; private set; }

    public ReadOnlyReactiveValue<float> BattleTime => ProgressManager.BattleTime;
    public ReadOnlyReactiveValue<float> UltGaugeValue => SceneModel.KingGaugeValue;
    public int MaxWaveNum => WaveManager.MaxWaveNum;
    IBattleProgressManager IBattleProvider.ProgressManager => ProgressManager;
    IBattleRule IBattleProvider.Rule => Rule;

    public void InjectViewModel(IBattleSceneViewModel viewModel) => ViewModel = viewModel;

    public void Initialize()
    {
        if (UnitModel.Guardian != null) CharaManager.AddCharacter(UnitModel.Guardian);
        foreach (var king in UnitModel.KingModels) CharaManager.AddCharacter(king);
        Rule.Initialize(this);
        ExternalController?.Initialize(this);
    }

    public Task ReadyAsync() => ProgressManager.ReadyAsync();
    public void Start() => ProgressManager.Start(isDebugMode: false);
    public void Retire() => SetResult(BattleResultType.Retire);
    public void SetResult(BattleResultType resultType) => ProgressManager.SetResult(resultType);

    public void Destroy()
    {
        IsDestroyed = true;
        Disposable.Dispose();
        ProgressManager.Destroy();
    }

    /// <summary>The result of the battle, made once; before its end a picture of how it stands.</summary>
    public BattleResultData GetBattleResultData()
    {
        if (ProgressManager.GetResult() != BattleResultType.Running) return _resultData ??= new(this);
        Log.Error("GetBattleResultData on Running");
        return new(this);
    }

    public IReadOnlyList<BattleCharacterModelBase> GetCharacterModelList() => CharaManager.GetCharacterModelList();

    public bool IsPausing() => PauseCount > 0;
    /// <summary>Neither the clock nor new actions may start.</summary>
    public bool IsActionPending() => IsPausing() || Rule.IsPending;
    public BattlePause PauseWithUsing() => new(this);

    public Task WaitAnotherCharaActionsAsync(IBattleCharacterModel actor, CancellationToken token) =>
        ProgressManager.WaitAnotherCharaActions(actor, token);

    public BattleKingModel? GetKingByKingId(uint kingId)
    {
        var king = CharaManager.Kings.Find(king => king.KingId == kingId);
        if (king == null) Log.Error($"BattleKingModel not found. KingId={kingId}");
        return king;
    }

    public BattleEnemyModel? GetEnemyByEnemyId(uint enemyId)
    {
        var enemy = CharaManager.Enemies.Find(enemy => enemy.EnemyMaster.EnemyId == enemyId);
        if (enemy == null) Log.Error($"BattleEnemyModel not found. EnemyId={enemyId}");
        return enemy;
    }

    /// <summary>Items spent on the battle cheer up the Kings as they enter.</summary>
    void InvokeItemEffect()
    {
        foreach (var item in ConsumeItems ?? [])
        {
            var tension = ItemMaster.Get(item.ItemMasterId).GetValues<TensionUpItemValues>().TensionUpValue * item.Number;
            foreach (var king in UnitModel.KingModels) king.AddInitTension((int)tension);
        }
    }
}
