/*
 * Fights a battle without a screen by acting as the battle's view model itself. The constructor
 * creates the provider and hooks this object in, Start gets the battle ready, and Run steps the
 * GameLoop until BattleEnd is called. Results that a screen would animate are evaluated at once,
 * which applies their effects. GameLoop and Dice are static, so BattleRunner.Fight restarts and
 * seeds them before it creates the battle. Dispose destroys the provider.
 */
namespace Kelm.Scene.Battle;

/// <summary>A battle that nobody watches, fought as fast as it is stepped: for tests, measurements and balancing.</summary>
public sealed class UnseenBattle : IBattleSceneViewModel, IDisposable
{
    /// <summary>Always this: in a frame only one action starts, so longer ones would make another battle.</summary>
    const float Frame = 1 / 60f;

    /// <summary>
    /// Characters whose death has been handled; one found alive again is removed, so a later death
    /// counts anew.
    /// </summary>
    readonly HashSet<IBattleCharacterModel> _dead = [];

    public UnseenBattle(BattleStartData data, IQuestStageMaster? stage = null)
    {
        Provider = BattleProviderFactory.Create(data, stage);
        // Injected before Initialize, so that any call to the view model from there reaches this
        // object.
        Provider.InjectViewModel(this);
        Provider.Initialize();
    }

    public IBattleProvider Provider { get; }
    /// <summary>Running until the battle is over.</summary>
    public BattleResultType Result { get; private set; }
    /// <summary>How often the end was announced.</summary>
    public int EndCount { get; private set; }

    public void Start()
    {
        GameLoop.Run(Provider.ReadyAsync(), Frame);
        Provider.Start();
    }

    /// <summary>Until the battle ends or <paramref name="until"/> holds.</summary>
    /// <exception cref="TimeoutException">The battle hangs.</exception>
    public void Run(int atMostFrames = 200_000, Func<bool>? until = null)
    {
        while (EndCount == 0 && until?.Invoke() != true)
        {
            // Exactly atMostFrames steps are allowed; the default of 200,000 is about 3,333
            // seconds of battle.
            if (atMostFrames-- == 0) throw new TimeoutException("The battle does not end.");
            GameLoop.Step(Frame);
        }
    }

    public void Dispose() => Provider.Destroy();

    void IBattleSceneViewModel.AddCharacter(IBattleCharacterModel charaModel) =>
        ((BattleCharacterModelBase)charaModel).InjectViewModel(new UnseenCharacter(charaModel));

    void IBattleSceneViewModel.RemoveCharacter(IBattleCharacterModel? charaModel) { }
    void IBattleSceneViewModel.BattleStart() { }
    void IBattleSceneViewModel.BattleEnd(BattleResultType result) => (Result, EndCount) = (result, EndCount + 1);
    void IBattleSceneViewModel.UpdateField(QuestFieldMaster fieldMaster) { }
    void IBattleSceneViewModel.UpdateEnemies(BattleEnemyModel[] enemies) { }

    Task IBattleSceneViewModel.StartWaveAsync(BattleWaveStartData data)
    {
        data.OnEnemyAppearCallback?.Invoke();
        return Task.CompletedTask;
    }

    Task IBattleSceneViewModel.ExitWaveAsync(IBattleWaveModel? nextWaveModel) => Task.CompletedTask;
    Task IBattleSceneViewModel.WaitForLoading() => Task.CompletedTask;

    void IBattleSceneViewModel.ShowActionEffects(BattleActionResultPerTarget result)
    {
        // Asking for the results is what applies the effects and ends their evaluation, so this
        // precedes the death check.
        foreach (var evaluator in result.DataList) evaluator.GetResults();
        ShowDeath(result.TargetModel);
    }

    void IBattleSceneViewModel.ShowActionEffects(IBattleCharacterViewModel? viewModel, BattleActionResultDataBase resultDataBase)
    {
        if (viewModel != null) ShowDeath(viewModel.Model);
    }

    Task<KingActionIndex> IBattleSceneViewModel.SelectUltimateSkillAsync(BattleKingModel kingModel)
    {
        // The first skill present in this order is chosen; at least one must exist.
        var skills = kingModel.EnableUltimateSkills;
        return Task.FromResult((skills.First ?? skills.Sacred ?? skills.Velorin ?? skills.Tyrant)!.ActionIndex);
    }

    void ShowDeath(IBattleCharacterModel chara)
    {
        // A target still being evaluated is not recorded, so a later call can handle its death
        // once the pending effects are applied. Add is true only the first time, so repeated hits
        // on a dead character start OnDeadAsync once.
        if (!chara.Status.IsDead) _dead.Remove(chara);
        else if (!chara.IsEvaluating() && _dead.Add(chara) && chara.Interrupt.OnDeadAsync is { } onDead) Provider.ProgressManager.AddExtraTask(onDead());
    }

    sealed class UnseenCharacter(IBattleCharacterModel model) : IBattleCharacterViewModel
    {
        public IBattleCharacterModel Model => model;
        public ReadOnlyReactiveValue<int> Hp { get; } = new ReactiveValue<int>(model.Status.Hp);

        /// <summary>Everything hits at once and takes one frame.</summary>
        public async Task AnimationAsync<T>(BattleCharacterAnimationType.Define<T> type, T data, CancellationToken token)
        {
            if (data is BattleCharacterSkillResult result)
            {
                // Only skill results have effects to show; the start calls come before ShowAll.
                if (result.Skill?.ActionType.IsUltSkill() == true) BattleUltSkillHelper.OnStart((BattleCharacterModelBase)model);
                result.UnionSkill?.Start();
                result.ShowAll();
            }
            await Wait.NextFrame();
        }
    }
}
