// What the models need of the rules that are being built: each class moves from here into a file of its own.
#pragma warning disable CS8618
namespace Kelm.Scene.Battle.Manager
{
    /// <summary>
    /// Instance reads one static slot, so the process has one battle at a time, and code without a
    /// provider at hand reaches it here.
    /// </summary>
    public static class BattleProviderFactory
    {
        /// <summary>Null when no battle is being fought.</summary>
        public static IBattleProvider? Instance => Internal.ProviderOrNull;
        public static IBattleProvider Create(BattleStartData data, IQuestStageMaster? questStage) => throw new NotImplementedException();
    }

    /// <summary>
    /// The hub of a battle: whoever is handed it reaches the rest through its properties, as the
    /// main loop does with the waves, the characters and the rule.
    /// </summary>
    public sealed class BattleProvider : IBattleProvider, IBattleCharacterListGetter, IBattleProviderAccessor
    {
        public BattleWholeEventManager EventManager { get; }
        /// <summary>
        /// The frame stream, the quirk manager's subscription and the undo of a scripted speed hang
        /// on this, so one Dispose ends them together.
        /// </summary>
        public CompositeDisposable Disposable { get; }
        public BattleUserInputStateModel UserInputState { get; }
        public BattleContext Context { get; }
        public BattleSceneModel SceneModel { get; }
        public BattleCharaManager CharaManager { get; }
        public BattleWaveManager WaveManager { get; }
        public BattleQuirkyManager QuirkyManager { get; }
        public BattleUnitModel UnitModel { get; }
        /// <summary>
        /// Null until InjectViewModel is called, although the type doesn't say so; the start and
        /// the end of the battle are reported to it.
        /// </summary>
        public IBattleSceneViewModel ViewModel { get; private set; }
        public IBattleExternalController? ExternalController { get; }
        public BattleCharacterActionCalculator ActionCalculator { get; set; }
        public BattleLoggerModel? Logger { get; }
        public BattleProgressManager ProgressManager { get; }
        public BattleRuleBase Rule { get; }
        public ConsumeItem[]? ConsumeItems { get; }
        public int CharaCount { get; set; }
        public int LastSkillContextId { get; set; }
        public int LastGrantStateId { get; set; }
        public int LastActionResultId { get; set; }
        public int LastActionOrder { get; set; }
        /// <summary>
        /// A count, not a flag, so that holds can overlap: with two in force, ending one leaves 1
        /// and the battle still stands.
        /// </summary>
        public int PauseCount { get; set; }
        /// <summary>What still ends after this leaves no trace in the battle.</summary>
        public bool IsDestroyed { get; private set; }
        public ReadOnlyReactiveValue<float> BattleTime => throw new NotImplementedException();
        public ReadOnlyReactiveValue<float> UltGaugeValue => throw new NotImplementedException();
        public int MaxWaveNum => throw new NotImplementedException();
        IBattleProgressManager IBattleProvider.ProgressManager => ProgressManager;
        IBattleRule IBattleProvider.Rule => Rule;
        public void Initialize() => throw new NotImplementedException();
        public Task ReadyAsync() => throw new NotImplementedException();
        public void Start() => throw new NotImplementedException();
        /// <summary>
        /// IsDestroyed has to be true before the token is cancelled, because cancelling can run
        /// waiting code at once, and that code must already see it.
        /// </summary>
        public void Destroy() => throw new NotImplementedException();
        public void Retire() => throw new NotImplementedException();
        public void InjectViewModel(IBattleSceneViewModel viewModel) => throw new NotImplementedException();
        public BattleResultData GetBattleResultData() => throw new NotImplementedException();
        public IReadOnlyList<BattleCharacterModelBase> GetCharacterModelList() => throw new NotImplementedException();
        public void SetResult(BattleResultType resultType) => throw new NotImplementedException();
        public bool IsPausing() => throw new NotImplementedException();
        /// <summary>
        /// Wider than IsPausing, since the rule can hold the battle too. Tick and the start of new
        /// actions both ask this.
        /// </summary>
        public bool IsActionPending() => throw new NotImplementedException();
        /// <summary>
        /// Meant for a using statement, so the hold ends when the block is left, also by an
        /// exception.
        /// </summary>
        public BattlePause PauseWithUsing() => throw new NotImplementedException();
        public Task WaitAnotherCharaActionsAsync(IBattleCharacterModel actor, CancellationToken token) => throw new NotImplementedException();
        public Task ExecuteActionAsync(IBattleControlAction? action) => throw new NotImplementedException();
        /// <summary>
        /// Null when no such King is on the field; NeedKing turns that into an exception where a
        /// King is required.
        /// </summary>
        public BattleKingModel? GetKingByKingId(uint kingId) => throw new NotImplementedException();
        public BattleEnemyModel? GetEnemyByEnemyId(uint enemyId) => throw new NotImplementedException();
    }

    public sealed class BattleProgressManager : IBattleProgressManager
    {
        public ReadOnlyReactiveValue<float> BattleTime => throw new NotImplementedException();
        public uint TimeLimitSec { get; }
        /// <summary>
        /// Destroy cancels it. Scripted character actions and controller events get it, so they can
        /// stop with the battle.
        /// </summary>
        public CancellationToken CancellationToken => throw new NotImplementedException();
        /// <summary>
        /// For work the battle doesn't wait for on its way, such as the enemies' entrance. Finished
        /// tasks are dropped on each pass of the main loop.
        /// </summary>
        public void AddExtraTask(Task task) => throw new NotImplementedException();
        public BattleResultType GetResult() => throw new NotImplementedException();
        /// <summary>
        /// Interrupts nothing: the main loop sees the value at its next check and then goes through
        /// the ending.
        /// </summary>
        public void SetResult(BattleResultType result) => throw new NotImplementedException();
    }

    public sealed class BattleCharaManager
    {
        public List<BattleGuardianModel> Guardians { get; } = [];
        public List<BattleKingModel> Kings { get; } = [];
        public List<BattleEnemyModel> Enemies { get; } = [];
        /// <summary>Whoever subscribes hears first of everybody added before.</summary>
        public Observable<BattleCharacterModelBase> OnAddCharacter => throw new NotImplementedException();
        public void AddCharacter<T>(T model) where T : BattleCharacterModelBase => throw new NotImplementedException();
        /// <summary>
        /// Null is accepted, since a script's removal hands over the result of its search as it is.
        /// </summary>
        public void RemoveCharacter(BattleCharacterModelBase? model) => throw new NotImplementedException();
        public T? FindModel<T>(Func<T, bool>? predicate) where T : BattleCharacterModelBase => throw new NotImplementedException();
        public IReadOnlyList<BattleCharacterModelBase> GetCharacterModelList() => throw new NotImplementedException();
    }

    /// <summary>
    /// The numbers one battle is tuned by. They have no setters here; a script changes them through
    /// Override.
    /// </summary>
    public sealed class BattleContext
    {
        public float TensionUpPossibilityOnWaveChange { get; }
        public float TensionUpPossibilityOnKillEnemy { get; }
        public float TensionUpPossibilityOnWholeBarrier { get; }
        public float SkillGaugeDefault { get; }
        public float SkillGaugePerAction { get; }
        public float SkillGaugePerKill { get; }
        public float UltGaugeDefault { get; }
        public float UltGaugePerActionFrom { get; }
        public float UltGaugePerActionTo { get; }
        public float DotDamageCoef { get; }
        public float DotRecoverCoef { get; }
        public float WaitTimeBase { get; }
        public float WaitTimeReductionMax { get; }
        public float WaitTimeReductionNumerator { get; }
        public float TensionDownProbability { get; }
        public float GhostKingSkillGaugeMultiplier { get; }
        public float GhostKingUltGaugeMultiplier { get; }
        public void UpdateOnChangeWave(BattleEnemyModel[] enemyModels) => throw new NotImplementedException();
    }

    public sealed class BattleWaveManager
    {
        /// <summary>Null in a battle without waves, which only tools start.</summary>
        public BattleStageWaveModel? CurrentWave { get; set; }
        /// <summary>
        /// The number of waves, which is also the last wave's number, since they count from 1:
        /// three waves give 3.
        /// </summary>
        public int MaxWaveNum => throw new NotImplementedException();
    }

    public sealed class BattleQuirkyManager
    {
        /// <summary>
        /// Quirks that were not shown are left out, so a missing id means 0.
        /// </summary>
        public IReadOnlyDictionary<uint, uint> GetInvokeCounts() => throw new NotImplementedException();
    }
}

namespace Kelm.Scene.Battle.Model
{
    /// <summary>
    /// One use of an action or skill: by whom, of what type and at what level. TotalDamage is the
    /// one value that can be set afterwards, so it can be added to later; the rest has no setter.
    /// </summary>
    public sealed class BattleSkillContext
    {
        public BattleSkillContext(BattleCharacterModelBase owner, BattleActionType actionType, uint actionLevel, IBattleCharacterSkill? skill) => throw new NotImplementedException();
        public float CreateTime { get; }
        public int ContextId { get; }
        public BattleCharacterModelBase Owner { get; }
        public BattleActionType ActionType { get; }
        public uint ActionLevel { get; }
        public IBattleCharacterSkill? Skill { get; }
        public int TotalDamage { get; set; }
    }

    public sealed class BattleCharacterActionCalculator
    {
        /// <summary>Null when the use hit nobody or went wrong.</summary>
        public BattleCharacterSkillResult? CreateActionResult(BattleCharacterModelBase owner, IBattleCharacterSkill skill, uint skillLevel,
            Dictionary<BattleFilterTargetTeam, ISearchTargetStrategy?>? searchTargetStrategy) => throw new NotImplementedException();
    }

    /// <summary>
    /// A tree: one result holds a list of BattleActionResult, each of these a list per target, and
    /// each target a list of evaluators that yield the data. A reader walks it from the top down,
    /// and Dispose belongs to the top object alone.
    /// </summary>
    public sealed class BattleCharacterSkillResult : IDisposable
    {
        public IBattleCharacterSkill? Skill { get; }
        public BattleAttribute Attribute { get; }
        public BattleSkillContext? Context { get; }
        public List<BattleActionResult> ActionResults { get; } = [];
        /// <summary>
        /// This and UnionSkill are the two that can be filled in after the result is made; null
        /// means there is nothing of the kind.
        /// </summary>
        public IBattleCharacterModel? SpecialActionWholeBarrierOwner { get; set; }
        public BattleUnionSkillModel.Executor? UnionSkill { get; set; }
        public void Dispose() => throw new NotImplementedException();
    }

    public sealed class BattleActionResult
    {
        public BattleTeam TargetTeam { get; }
        public bool IsWholeTarget { get; }
        public List<BattleActionResultPerTarget> ResultList { get; } = [];
    }

    public sealed class BattleActionResultPerTarget
    {
        public IBattleCharacterModel TargetModel { get; }
        /// <summary>
        /// May be null while TargetModel isn't, so a target can count in the results without a view
        /// to show it on.
        /// </summary>
        public IBattleCharacterViewModel? HitTarget { get; }
        public List<BattleActionResultDataEvaluator> DataList { get; } = [];
    }

    public sealed class BattleActionResultDataEvaluator
    {
        public IReadOnlyList<BattleActionResultDataBase> GetResults() => throw new NotImplementedException();
    }

    public static class BattleActionResultCalculator
    {
        /// <summary>
        /// One effect per call. InvokeImmediateActions calls it once for each id, in the order
        /// given, with the same model as owner and target.
        /// </summary>
        public static void ExecuteAction(BattleProvider provider, BattleCharacterModelBase owner, BattleCharacterModelBase target, BattleActionEffectMaster effectMaster) => throw new NotImplementedException();
        public static void ExecuteExtraSkill(BattleProvider provider, BattleCharacterModelBase owner, IBattleCharacterSkill extraSkill) => throw new NotImplementedException();
    }

    /// <summary>
    /// Owner and filter are fixed when it is built, so one instance can be asked about many
    /// characters.
    /// </summary>
    public sealed class BattleActionTargetFilter
    {
        public BattleActionTargetFilter(IBattleCharacterModel owner, int filterId) => throw new NotImplementedException();
        public bool IsTarget(IBattleCharacterModel chara) => throw new NotImplementedException();
    }

    public interface ISearchTargetStrategy
    {
        /// <summary>The highest is chosen first.</summary>
        uint GetPriority(BattleCharacterModelBase chara);
    }

    public static class BattleGambitTypeExtension
    {
        public static ISearchTargetStrategy? CreateSearchStrategy(BattleCharacterModelBase chara, uint gambitId) => throw new NotImplementedException();
    }

    /// <summary>
    /// The numbers are written out, so moving or inserting a member doesn't change what a stored
    /// value means.
    /// </summary>
    public enum BattleCountingStoreTargetType { None = 0, Own = 1, Target = 2 }

    /// <summary>
    /// The first four need one character alone; the two dot values also need the target, so they
    /// have to be worked out per target.
    /// </summary>
    public static class BattleCalculator
    {
        public static float ActionWaitTime(BattleCharacterModelBase chara) => throw new NotImplementedException();
        public static float SkillGaugeAddOnAction(BattleCharacterModelBase chara) => throw new NotImplementedException();
        public static float SkillGaugeAddOnKill(BattleCharacterModelBase chara) => throw new NotImplementedException();
        public static float UltGaugeAddOnAction(BattleCharacterModelBase chara) => throw new NotImplementedException();
        public static int DotDamageValue(BattleCharacterModelBase actionOwner, IBattleCharacterModel target) => throw new NotImplementedException();
        public static int DotRecoverValue(BattleCharacterModelBase actionOwner, IBattleCharacterModel target) => throw new NotImplementedException();
    }

    /// <summary>When a King's tension moves by chance.</summary>
    public static class BattleStaticEventHandler
    {
        public static void OnDamaged(BattleCharacterModelBase target) => throw new NotImplementedException();
        public static void OnKillEnemy(BattleCharacterModelBase target) => throw new NotImplementedException();
        /// <summary>
        /// Gets no character, so it has to find those concerned through the live battle.
        /// </summary>
        public static void OnWholeBarrier() => throw new NotImplementedException();
    }

    public sealed class BattleLoggerModel
    {
        /// <summary>
        /// The generic struct constraint lets an entry be passed without boxing it. The provider's
        /// Logger is null when no log is kept, so callers need a null check.
        /// </summary>
        public void Add<T>(T entry) where T : struct, BattleLog.IBattleLogSetter => throw new NotImplementedException();
        public byte[] Export() => throw new NotImplementedException();
    }
}

namespace Kelm.Battle.Parameter
{
    public sealed class BattleFinalParameter : IBattleFinalParameter
    {
        /// <summary>
        /// Takes the status because the values depend on buffs and tension, and the disposable so
        /// that whatever it subscribes to can end with the owner.
        /// </summary>
        public BattleFinalParameter(uint level, IBattleParameter baseParameter, BattleCharacterStatusModel status, CompositeDisposable disposable) => throw new NotImplementedException();
        /// <summary>The values without buffs and tension.</summary>
        public IBattleParameter GetBaseParameter() => throw new NotImplementedException();
        /// <summary>
        /// Has no setter, so it stays as built, while the values below are worked out on each read.
        /// </summary>
        public uint Level { get; }
        public uint MaxHp => throw new NotImplementedException();
        public uint PhysicAttack => throw new NotImplementedException();
        public uint PhysicDefense => throw new NotImplementedException();
        public uint MagicAttack => throw new NotImplementedException();
        public uint MagicDefense => throw new NotImplementedException();
        public uint Speed => throw new NotImplementedException();
        public uint ResistRed => throw new NotImplementedException();
        public uint ResistBlue => throw new NotImplementedException();
        public uint ResistYellow => throw new NotImplementedException();
        public uint ResistGreen => throw new NotImplementedException();
        public uint ResistWhite => throw new NotImplementedException();
        public uint ResistBlack => throw new NotImplementedException();
        /// <summary>
        /// The bonuses are signed and may lower a value. The unsigned ones can't go below 0, and in
        /// unchecked code a subtraction under 0 wraps to a huge number.
        /// </summary>
        public int CriticalRateBonus => throw new NotImplementedException();
        public int CriticalDamageBonus => throw new NotImplementedException();
        public int HitRateBonus => throw new NotImplementedException();
        public uint DefCoefAttributeRed => throw new NotImplementedException();
        public uint DefCoefAttributeBlue => throw new NotImplementedException();
        public uint DefCoefAttributeYellow => throw new NotImplementedException();
        public uint DefCoefAttributeGreen => throw new NotImplementedException();
        public uint DefCoefAttributeWhite => throw new NotImplementedException();
        public uint DefCoefAttributeBlack => throw new NotImplementedException();
        public uint DefCoefForPhysic => throw new NotImplementedException();
        public uint DefCoefForMagic => throw new NotImplementedException();
        public uint TargetDefCoef => throw new NotImplementedException();
        /// <summary>
        /// Signed, so they can work against the character as well as for it. Damage here and
        /// recovery below each have an offset and a coef for receiving and for giving.
        /// </summary>
        public int ReceiveDamageOffset => throw new NotImplementedException();
        public int GiveDamageOffset => throw new NotImplementedException();
        public int ReceiveDamageCoef => throw new NotImplementedException();
        public int GiveDamageCoef => throw new NotImplementedException();
        public int ReceiveRecoverHpOffset => throw new NotImplementedException();
        public int GiveRecoverHpOffset => throw new NotImplementedException();
        public int ReceiveRecoverHpCoef => throw new NotImplementedException();
        public int GiveRecoverHpCoef => throw new NotImplementedException();
        public uint ActiveGaugeRate => throw new NotImplementedException();
        public uint UltGaugeRate => throw new NotImplementedException();
    }
}
