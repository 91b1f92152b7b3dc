/*
 * Sets up a small battle on the real provider and stands in for its scene, so that tests see skill
 * results take effect without anything on screen. The constructor loads master rows, builds the
 * start data and drives the game loop with the provider's readiness task; afterwards tests grant
 * states, move the clock and read the models. Characters announced by the provider get a Figure,
 * which notes each skill, awaits the Animation hook and applies the hits group by group. The log
 * subscription and the provider last until Dispose, so each battle has to be disposed.
 */
using Kelm.DataModel;
using Kelm.Scene.Battle;
using Kelm.Scene.Battle.Animation;
using Kelm.Scene.Battle.Manager;
using Kelm.Scene.Battle.Model;
using Kelm.Scene.Battle.ViewModel;
using static Tests.Master.MasterRows;

namespace Tests.Battle;

/// <summary>A battle in which nobody acts by himself: the test moves the clock and does the rest. Kings 1 to 3 against enemies 1 and 2.</summary>
sealed class QuietBattle : IBattleSceneViewModel, IDisposable
{
    /// <summary>
    /// Rows turns each pair into a CommonValueMaster row, with the value kept as text.
    /// </summary>
    static readonly (int Id, string Value)[] s_settings =
    [
        (80001, "100"), (80002, "3"), (80003, "7"), (80011, "0"), (80012, "0"), (80013, "0"), (80021, "1"), (80031, "1"),
        (80041, "3"), (80042, "0"), (80043, "100"), (80101, "0"), (80102, "0"),
    ];

    readonly List<string> _errors = [];

    /// <param name="rows">What the battle needs besides the characters, with ids above those below.</param>
    public QuietBattle(IEnumerable<object>? rows = null, Action<BattleStartData>? change = null)
    {
        GameLoop.Start();
        // A fixed seed starts each battle at the same point of the random sequence, so random
        // targets repeat from run to run.
        Dice.Seed(1);
        Log.Written += Remember;
        // Remember already listens here, so errors while loading are kept too. The rows must be in
        // place before the provider looks up ids such as KingMasterId 1.
        Load(Rows().Concat(rows ?? []));

        var data = new BattleStartData
        {
            TimeLimitSec = 1000,
            Waves = [new() { FieldId = 1, Enemies = [Enemy(1), Enemy(2)] }],
            PlayerUnit = new() { Shield = new() { BattleParameter = new() }, Characters = [King(1), King(2), King(3)] },
        };
        // Runs on the complete defaults and before the provider sees them, so a test can replace
        // one value, such as the time limit, and keep the rest.
        change?.Invoke(data);
        Provider = (BattleProvider)BattleProviderFactory.Create(data, null);
        // The view model comes before Initialize, so that characters announced from then on get
        // their Figure.
        Provider.InjectViewModel(this);
        Provider.Initialize();
        GameLoop.Run(Provider.ReadyAsync());
    }

    public BattleProvider Provider { get; }
    public BattleKingModel[] Kings => Provider.UnitModel.KingModels;
    public List<BattleEnemyModel> Enemies => Provider.CharaManager.Enemies;
    public IReadOnlyList<string> Errors => _errors;
    /// <summary>What characters were asked to play.</summary>
    public List<(IBattleCharacterModel Character, BattleActionType Type)> Played { get; } = [];
    /// <summary>The levels of the skills behind that.</summary>
    public List<uint> Levels { get; } = [];
    /// <summary>How long each animation takes.</summary>
    public Func<CancellationToken, Task> Animation { get; set; } = static _ => Task.CompletedTask;

    public static BattleEnemyData Enemy(uint id) => new() { EnemyId = id, Level = 1, BattleParameter = new() { MaxHp = 1000, Speed = 100 } };

    /// <summary>
    /// The attack of 100 comes from the king alone, as his card brings empty parameters; a buff of
    /// 50 thus shows up as 150. One id serves for king and card, which Rows creates in pairs.
    /// </summary>
    public static BattleStartData.BattleUnitChara King(uint id) => new()
    {
        King = new() { KingMasterId = id, BattleParameter = new() { MaxHp = 100, PhysicAttack = 100, Speed = 100 }, LevelAndExp = new() { Level = 5 } },
        MainCard = new(new UserCard { CardMasterId = id, BattleParameter = new() }),
    };

    /// <summary>Moves the clock by one step.</summary>
    public void Pass(float seconds) => Provider.ProgressManager.AddTime(seconds);

    /// <summary>
    /// Without a giver the receiver counts as one. The returned state can be an older one whose
    /// time was renewed, if the state's overlapping type says so and the skill is the same.
    /// </summary>
    public BattleCharacterStatusModel.StateModel Grant(uint stateId, BattleCharacterModelBase to, float duration = 10, uint count = 1, int value = 0,
        BattleStateFlag flag = BattleStateFlag.None, IBattleCharacterSkill? skill = null, BattleCharacterModelBase? from = null) =>
        to.Status.GrantBattleState(BattleStateMaster.Get(stateId), duration, count, flag, value, new(from ?? to, BattleActionType.ActiveSkill1, 1, skill));

    public void Dispose()
    {
        // Remember still listens during Destroy, so errors from the teardown are kept. It must be
        // removed afterwards, because the static event would otherwise hold on to this battle.
        Provider.Destroy();
        Log.Written -= Remember;
    }

    void Remember(LogEntry entry)
    {
        if (entry.Level is LogLevel.Error or LogLevel.Exception) _errors.Add(entry.Message);
    }

    /// <summary>The rules of a battle between those who strike in turn and can do nothing else.</summary>
    internal static IEnumerable<object> Rows()
    {
        foreach (var (id, value) in s_settings) yield return Row<CommonValueMaster>(new { Id = id, Value = value });
        for (var i = 1; i <= 3; i++)
        {
            yield return Row<KingMaster>(new { Id = i, CharacterName = $"K{i}" });
            yield return Row<CardMaster>(new { Id = i, __KingId__ = i, CalcType = BattleCalcType.Physical, Attribute = BattleAttribute.Red });
        }
        yield return Row<KingActionPatternMaster>(new { PatternId = 1, ActionIds = new uint[] { 0 } });
        yield return Row<EnemyGroupMaster>(new { GroupId = 1, ActionPatternGroupId = 1 });
        yield return Row<EnemyActionPatternMaster>(new
        {
            PatternId = 1, ActionPatternGroupId = 1, TargetLevelFrom = 1, TargetLevelTo = 99, ActionIds = new uint[] { 0 }, SkillLevel = 1,
        });
        for (var i = 1; i <= 2; i++)
            yield return Row<EnemyMaster>(new { EnemyId = i, __EnemyGroupId__ = 1, CalcType = BattleCalcType.Physical, Attribute = BattleAttribute.Red });
        yield return Row<QuestFieldMaster>(new { FieldId = 1 });
        yield return Row<BattleExtraSkillMaster>(new { SkillId = 100001, ActionType = BattleActionType.NormalAttack });
        // The normal attack hits one opponent once: filter 1 picks the other team, and effect 1
        // leads to execute effect 1, an attack with the value 100 from table 1.
        yield return Row<BattleExtraSkillActionMaster>(new { SkillId = 100001, Index = 1, TargetFilterId = 1, TargetNum = 1, EffectId = 1, ActionCount = 1 });
        yield return Row<BattleActionFilterMaster>(new { Id = 1, Index = 1, Team = BattleFilterTargetTeam.OpponentTeam });
        yield return Row<BattleActionFilterMaster>(new { Id = 2, Index = 1, Team = BattleFilterTargetTeam.SameTeam });
        yield return Row<BattleActionFilterMaster>(new { Id = 3, Index = 1, SpecialTarget = 1 });
        yield return Row<BattleExecuteEffectMaster>(new { Id = 1, EffectType = BattleExecuteEffectType.Attack });
        yield return Row<BattleExecuteEffectMaster>(new { Id = 2, EffectType = BattleExecuteEffectType.TensionAdd });
        yield return Row<BattleExecuteEffectMaster>(new { Id = 3, EffectType = BattleExecuteEffectType.TensionSub });
        yield return Row<BattleActionEffectMaster>(new { Id = 1, HitRateValueId = 1, __ExecuteEffectId__ = 1, EffectValueId = 1 });
        // This effect and 90000111 raise and lower tension by the 1 in table 2; their hit rate is
        // the 100 in table 1.
        yield return Row<BattleActionEffectMaster>(new { Id = 90000101, HitRateValueId = 1, __ExecuteEffectId__ = 2, EffectValueId = 2 });
        yield return Row<BattleActionEffectMaster>(new { Id = 90000111, HitRateValueId = 1, __ExecuteEffectId__ = 3, EffectValueId = 2 });
        yield return Row<BattleActionValuesMaster>(new { TableId = 1, Values = new[] { 100 } });
        yield return Row<BattleActionValuesMaster>(new { TableId = 2, Values = new[] { 1 } });
        yield return Row<BattleEffectViewMaster>(new { Id = 1 });
        // Tension 0 to 2 gets the rate 0, tension 3 and 4 gets 100, with nothing in between.
        for (var tension = 0; tension <= 4; tension++)
            yield return Row<BattleTensionEffectMaster>(new { Tension = tension, QuirkyBehaviorRate = tension >= 3 ? 100 : 0 });
    }

    void IBattleSceneViewModel.AddCharacter(IBattleCharacterModel charaModel) =>
        ((BattleCharacterModelBase)charaModel).InjectViewModel(new Figure(this, charaModel));
    void IBattleSceneViewModel.RemoveCharacter(IBattleCharacterModel? charaModel) { }
    void IBattleSceneViewModel.BattleStart() { }
    void IBattleSceneViewModel.BattleEnd(BattleResultType result) { }
    void IBattleSceneViewModel.UpdateField(QuestFieldMaster fieldMaster) { }
    void IBattleSceneViewModel.UpdateEnemies(BattleEnemyModel[] enemies) { }
    Task IBattleSceneViewModel.StartWaveAsync(BattleWaveStartData data) => Task.CompletedTask;
    Task IBattleSceneViewModel.ExitWaveAsync(IBattleWaveModel? nextWaveModel) => Task.CompletedTask;
    Task IBattleSceneViewModel.WaitForLoading() => Task.CompletedTask;
    void IBattleSceneViewModel.ShowActionEffects(BattleActionResultPerTarget result) => Apply(result);
    void IBattleSceneViewModel.ShowActionEffects(IBattleCharacterViewModel? viewModel, BattleActionResultDataBase resultDataBase) { }
    /// <summary>
    /// Takes the first enabled ultimate skill, so the king must have one when this is called.
    /// </summary>
    Task<KingActionIndex> IBattleSceneViewModel.SelectUltimateSkillAsync(BattleKingModel kingModel) =>
        Task.FromResult(kingModel.EnableUltimateSkills.First!.ActionIndex);

    static void Apply(BattleActionResultPerTarget result)
    {
        // GetResults is called for its effect on the target, not for what it returns; until then a
        // hit is only pending.
        foreach (var evaluator in result.DataList) evaluator.GetResults();
    }

    sealed class Figure(QuietBattle battle, IBattleCharacterModel model) : IBattleCharacterViewModel
    {
        public IBattleCharacterModel Model => model;
        public ReadOnlyReactiveValue<int> Hp { get; } = new ReactiveValue<int>();

        public async Task AnimationAsync<T>(BattleCharacterAnimationType.Define<T> type, T data, CancellationToken token)
        {
            if (data is not BattleCharacterSkillResult result) return;
            // Played and Levels grow together, so one index means the same use in both. They are
            // filled before the wait, so a use whose animation is still running or gets cancelled
            // is noted as well.
            battle.Played.Add((model, result.Skill!.ActionType));
            battle.Levels.Add(result.Context!.ActionLevel);
            await battle.Animation(token);
            // The loop walks a copy because each group leaves the list as it is applied. If the
            // animation throws, the groups stay in the list and nothing is applied.
            foreach (var group in result.ActionResults.ToArray())
            {
                result.ActionResults.Remove(group);
                group.ResultList.ForEach(Apply);
            }
        }
    }
}
