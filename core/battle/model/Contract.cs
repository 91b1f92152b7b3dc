// What the rules need of the models that are being built: each class moves from here into a file of its own.
#pragma warning disable CS8618
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;

namespace Kelm.Scene.Battle.Model
{
    /// <summary>
    /// A hook that outside code sets on a character through its Interrupt property. OnDeadAsync may
    /// be unset, and its task may yield null, so whoever calls it has to allow for both.
    /// </summary>
    public sealed class BattleInterruptActionModel
    {
        /// <summary>Called when the death of the character is about to be shown. A recovery lets it live on.</summary>
        public Func<Task<BattleRecoverData?>>? OnDeadAsync { get; set; }
    }

    /// <summary>
    /// What Kings, enemies and the guardian share. A subclass must answer for its calculation type,
    /// character type, attribute relation and debug text, and may override the four event hooks.
    /// The other members aren't virtual, so code that holds this base type can rely on them being
    /// the same for each kind of character.
    /// </summary>
    public abstract class BattleCharacterModelBase : IBattleCharacterModel, IDisposable
    {
        /// <summary>
        /// A null buffList is allowed: both enemy constructors pass null, while the King and the
        /// guardian hand on the list of their unit.
        /// </summary>
        protected BattleCharacterModelBase(uint level, IBattleParameter parameter, BattleAttribute attribute, BattleTeam team, Tension initTension, IEditUnitBuff[]? buffList) => throw new NotImplementedException();
        public int BattleCharaId { get; }
        public uint Level { get; }
        public BattleAttribute Attribute => throw new NotImplementedException();
        public abstract BattleCalcType CalcType { get; }
        public abstract BattleCharacterType CharacterType { get; }
        public BattleTeam Team { get; }
        /// <summary>
        /// The constructor takes no view model, so a character exists before InjectViewModel is
        /// called. Readers have to allow for null.
        /// </summary>
        public IBattleCharacterViewModel? ViewModel { get; }
        public BattleCharacterStatusModel Status { get; }
        public BattleInterruptActionModel Interrupt { get; }
        public BattleValueCounter Counter { get; }
        /// <summary>
        /// This and LastActionTimeMs are separate settable values that nothing here ties together,
        /// so code that records an action has to write both.
        /// </summary>
        public BattleActionType LastActionType { get; set; }
        public int LastActionTimeMs { get; set; }
        public int EvaluatingCounter { get; set; }
        public abstract BattleAttributeRelation GetAttributeRelation(BattleAttribute attackAttribute);
        public abstract string DebugInfo { get; }
        public void InjectViewModel(IBattleCharacterViewModel viewModel) => throw new NotImplementedException();
        public void Update(float deltaTime) => throw new NotImplementedException();
        public void SetFirstWaitTime(float wt) => throw new NotImplementedException();
        /// <summary>
        /// Neither flag has a default, so each caller has to decide on interrupting and on
        /// cancelling the earlier action.
        /// </summary>
        public void AddActionPlan(IBattleCharacterModel.ActionDelegate actionFunc, bool interrupt, bool cancelPreAction) => throw new NotImplementedException();
        public void AddOnNextAction(Action action) => throw new NotImplementedException();
        public bool IsActionPlaying() => throw new NotImplementedException();
        public bool IsEvaluating() => throw new NotImplementedException();
        public int GetNextActionOrder() => throw new NotImplementedException();
        public void StartNextAction() => throw new NotImplementedException();
        public void StopCurrentAction() => throw new NotImplementedException();
        public bool IsEnableUseSkill(IBattleCharacterSkill? skill) => throw new NotImplementedException();
        public void AddExtraSkillPlan(IBattleCharacterSkill master) => throw new NotImplementedException();
        /// <summary>
        /// The answer may be null, so check it before calling Reset on it.
        /// </summary>
        public BattleTriggerModel? GetTriggerModel(TriggerSkillType type) => throw new NotImplementedException();
        /// <summary>
        /// These four hooks have empty bodies rather than being abstract: a subclass overrides the
        /// events that concern it and can ignore the rest without having to call the base.
        /// </summary>
        public virtual void OnKill(BattleCharacterModelBase target) { }
        public virtual void OnTookDamage(BattleDamageData damageData) { }
        public virtual void OnHitDamage(BattleDamageData damageData) { }
        public virtual void OnRecovered(BattleRecoverData recoverData) { }
        public void Dispose() => throw new NotImplementedException();
    }

    /// <summary>
    /// BattleUnitModel makes one for each filled frame of the unit. The same objects are then
    /// shared with the joint skills, which compare Kings by KingId and read their Status.
    /// </summary>
    public sealed class BattleKingModel : BattleCharacterModelBase
    {
        /// <summary>
        /// The constructor sees its data through this interface alone, so a King doesn't depend on
        /// BattleUnitChara, which implements it. Another source can supply a King by implementing
        /// the same members.
        /// </summary>
        public interface IInitData
        {
            uint Level { get; }
            CardMaster MainCardMaster { get; }
            ICardSkillLevels? SkillLevels { get; }
            CardImageMode ImageMode { get; }
            UserGambitConfig[]? Gambits { get; }
            /// <summary>
            /// The array may be null and so may its entries, so a reader has to check for each
            /// separately.
            /// </summary>
            UserEquipmentDataModel?[]? Equipments { get; }
            Tension InitTension { get; }
        }

        /// <summary>
        /// Fixed once built, since the members are init-only. Each skill may be null, and Length is
        /// supplied by whoever builds the object and not counted from the four skills here.
        /// </summary>
        public sealed class UltimateSkills
        {
            public CardMaster.UltimateSkillData? First { get; init; }
            public CardMaster.UltimateSkillData? Velorin { get; init; }
            public CardMaster.UltimateSkillData? Sacred { get; init; }
            public CardMaster.UltimateSkillData? Tyrant { get; init; }
            public int Length { get; init; }
        }

        /// <summary>
        /// One static stream serves all Kings, and Unit carries no data, so a subscriber can't tell
        /// from it whose skill ended. A subscription isn't tied to a King or a battle; its owner
        /// has to dispose of it.
        /// </summary>
        public static Observable<Unit> OnUltSkillEnd => throw new NotImplementedException();
        /// <summary>
        /// The parameter arrives with the buffs of the unit already in it, because BattleUnitModel
        /// runs it through WithBuffParameter first; adding them again from buffList would count
        /// them twice. A null continueStatusModel is a King without a saved status.
        /// </summary>
        public BattleKingModel(IInitData data, IBattleParameter parameter, IEditUnitBuff[]? buffList, BattleKingContinueStatusModel? continueStatusModel) : base(0, parameter, 0, 0, 0, buffList) => throw new NotImplementedException();
        /// <summary>
        /// Has to be unique within a unit: SetupUnionSkills uses it as a dictionary key, and a
        /// joint skill tells its starter from the other members by comparing it.
        /// </summary>
        public uint KingId { get; }
        public KingMaster KingMaster { get; }
        public CardMaster MainCardMaster { get; }
        public ICardSkillLevels? SkillLevels { get; }
        public CardImageMode ImageMode { get; }
        public UltimateSkills EnableUltimateSkills { get; }
        public UserEquipmentDataModel?[]? Equipments { get; }
        public BattleReportKing Report { get; }
        public bool IsUnionSkillStarter { get; }
        public bool IsUnionSkillFollower { get; }
        public bool ForceSelectUnionSkill { get; set; }
        public override BattleCalcType CalcType => throw new NotImplementedException();
        public override BattleCharacterType CharacterType => BattleCharacterType.King;
        public override BattleAttributeRelation GetAttributeRelation(BattleAttribute attackAttribute) => throw new NotImplementedException();
        public override string DebugInfo => throw new NotImplementedException();
        public void AddInitTension(int addValue) => throw new NotImplementedException();
        public void PlayVoice(SystemVoiceTiming voice) => throw new NotImplementedException();
        public Task DoAppearAsync(CancellationToken token) => throw new NotImplementedException();
        public Task<bool> DoActionAsync(KingActionIndex actionIndex, CancellationToken token) => throw new NotImplementedException();
        /// <summary>Serves the request at the head of the input queue. A script needs none: without one it is an active skill.</summary>
        public Task DoActiveSkillAsync(bool isScripted, CancellationToken token) => throw new NotImplementedException();
        public Task DoTriggerSkillAsync(ITriggerSkillRefMaster refMaster, Action? callback, CancellationToken token) => throw new NotImplementedException();
    }

    /// <summary>
    /// An enemy of a wave. BattleStageWaveModel creates it and later adds it to the character
    /// manager, so a newly built enemy isn't yet known there.
    /// </summary>
    public sealed class BattleEnemyModel : BattleCharacterModelBase
    {
        /// <summary>
        /// Reads data.BattleParameter for the base constructor, before its own body runs, so data
        /// must not be null. The status is null when no saved one has the index of this enemy.
        /// </summary>
        public BattleEnemyModel(BattleEnemyData data, BattleEnemyContinueStatusModel? continueStatusModel) : base(0, data.BattleParameter, 0, 0, 0, null) => throw new NotImplementedException();
        /// <summary>
        /// Level and parameter come in separately and go to the base as they are, so the caller has
        /// to see that they fit each other.
        /// </summary>
        public BattleEnemyModel(EnemyMaster master, uint level, IBattleParameter parameter, BattleEnemyContinueStatusModel? continueStatusModel) : base(level, parameter, 0, 0, 0, null) => throw new NotImplementedException();
        public EnemyMaster EnemyMaster { get; }
        public bool IsGhostKing => throw new NotImplementedException();
        public override BattleCalcType CalcType => throw new NotImplementedException();
        public override BattleCharacterType CharacterType => BattleCharacterType.Enemy;
        public override BattleAttributeRelation GetAttributeRelation(BattleAttribute attackAttribute) => throw new NotImplementedException();
        public override string DebugInfo => throw new NotImplementedException();
        public Task DoActionAsync(EnemyActionIndex actionIndex, CancellationToken token) => throw new NotImplementedException();
        public Task DoAppearAsync(CancellationToken token) => throw new NotImplementedException();
        public bool CheckAddActionPlanForUltSkill() => throw new NotImplementedException();
    }

    /// <summary>
    /// A unit has one at most. It is built after the Kings, because their buffed parameters go into
    /// its own, and it is left out when the rule excludes it.
    /// </summary>
    public sealed class BattleGuardianModel : BattleCharacterModelBase
    {
        /// <summary>
        /// CreateGuardian raises MaxHp to at least 1 before it calls this. A reduced starting HP
        /// isn't an argument here: it is set afterwards through Status.SetHp, once MaxHp can be
        /// read from the status.
        /// </summary>
        public BattleGuardianModel(UserShield shield, IBattleParameter parameter, IEditUnitBuff[]? buffList) : base(0, parameter, 0, 0, 0, buffList) => throw new NotImplementedException();
        /// <summary>
        /// This and ShieldLevelMaster may be null, so a shield without master rows has to be
        /// allowed for.
        /// </summary>
        public ShieldMaster? ShieldMaster { get; }
        public ShieldLevelMaster? ShieldLevelMaster { get; }
        public BattleReportGuardian Report { get; }
        public override BattleCalcType CalcType => throw new NotImplementedException();
        public override BattleCharacterType CharacterType => BattleCharacterType.Guardian;
        public override BattleAttributeRelation GetAttributeRelation(BattleAttribute attackAttribute) => throw new NotImplementedException();
        public override string DebugInfo => throw new NotImplementedException();
        public Task DoAppearAsync(CancellationToken token) => throw new NotImplementedException();
        public Task DoActionAsync(IBattleCharacterSkill? skill, uint skillLevel, CancellationToken token) => throw new NotImplementedException();
    }

    public sealed class BattleTriggerModel
    {
        public void Reset() => throw new NotImplementedException();
    }

    public sealed class BattleUnionSkillModel
    {
        /// <summary>
        /// One use of a joint skill, tied to the King who starts it, so another starter needs
        /// another executor.
        /// </summary>
        public sealed class Executor;
    }

    public sealed class BattleValueCounter
    {
        public void Count(BattleCounterMaster counter, int value) => throw new NotImplementedException();
        public void Consume(BattleCounterMaster counter, int value) => throw new NotImplementedException();
        public int Get(BattleCounterMaster counter) => throw new NotImplementedException();
        /// <summary>
        /// Takes the id alone, where the other methods take the master: dropping a value needs
        /// neither its CountType nor its MaxCount.
        /// </summary>
        public void Reset(uint counterId) => throw new NotImplementedException();
    }

    public sealed class BattleUserInputStateModel
    {
        /// <summary>
        /// Created together with the model and without a setter, so it can be subscribed to at once
        /// and a subscriber never loses it to a replacement.
        /// </summary>
        public ReactiveValue<BattleAutoModeType> AutoMode { get; } = new();
        public bool HasAnyQueue() => throw new NotImplementedException();
        /// <summary>
        /// A King has one active request in the queue at most. Asking again while it waits changes
        /// nothing, and he keeps his place.
        /// </summary>
        public void SetActiveSkillReady(BattleKingModel target) => throw new NotImplementedException();
        /// <summary>
        /// One ultimate request waits for the whole unit. While King A's is queued, a request of
        /// King B is dropped and not remembered, so he has to ask again after A's has left the
        /// queue.
        /// </summary>
        public void SetUltSkillReady(BattleKingModel target) => throw new NotImplementedException();
        /// <summary>Takes the requests of a King who leaves the battle out of the queue.</summary>
        public void Remove(BattleKingModel target) => throw new NotImplementedException();
    }

    /// <summary>
    /// What belongs to the battle as a whole and not to one character, such as the ultimate gauges,
    /// which are addressed by team.
    /// </summary>
    public sealed class BattleSceneModel
    {
        /// <summary>
        /// Gets the provider as an argument, whereas the wave and unit models read
        /// Internal.Provider themselves. A null continueModel is a new battle.
        /// </summary>
        public BattleSceneModel(BattleProvider provider, BattleContinueModel? continueModel) => throw new NotImplementedException();
        public uint ContinueCount { get; }
        /// <summary>
        /// Read-only for those who watch it. Changes go through AddUltGauge and UseUltGauge.
        /// </summary>
        public ReadOnlyReactiveValue<float> KingGaugeValue => throw new NotImplementedException();
        public bool IsMax(BattleTeam team) => throw new NotImplementedException();
        public bool UseUltGauge(BattleTeam team) => throw new NotImplementedException();
        public void AddUltGauge(BattleTeam team, float value) => throw new NotImplementedException();
    }

    public sealed class BattleStageWaveModel : IBattleWaveModel
    {
        /// <summary>
        /// NextWave has no setter, so a chain is built from its end: of three waves, the third
        /// comes first with null, then the second with the third, then the first with the second.
        /// </summary>
        public BattleStageWaveModel(BattleStageWaveData data, int waveNum, BattleStageWaveModel? nextWave, bool isSkipWave, IEnumerable<BattleEnemyContinueStatusModel>? enemyContinueStatusModels) => throw new NotImplementedException();
        public BattleStageWaveModel? NextWave { get; }
        public int WaveNum { get; }
        public bool IsBossBattle { get; }
        public bool IsSkipWave { get; }
        public bool IsCleared => throw new NotImplementedException();
        public Task ReadyAsync(CancellationToken token) => throw new NotImplementedException();
        /// <summary>
        /// The wave hands onEnemyAppear on to the view model, so the moment of the call is up to
        /// the screen.
        /// </summary>
        public Task StartAsync(CancellationToken token, Action onEnemyAppear) => throw new NotImplementedException();
        /// <summary>
        /// Without the animation the enemies are still removed and the loading is still awaited, so
        /// the flag changes what is seen and not what is cleaned up.
        /// </summary>
        public Task ExitAsync(CancellationToken token, bool isPlayAnimation) => throw new NotImplementedException();
    }

    public sealed class BattleUnitModel
    {
        public BattleUnitModel(BattleStartData.BattleUnit unit, BattleContinueModel? continueModel) => throw new NotImplementedException();
        /// <summary>
        /// Null when the rule's IsExcludeGuardian is true, so check it before use.
        /// </summary>
        public BattleGuardianModel? Guardian { get; }
        /// <summary>
        /// Empty frames are dropped, so an index here isn't a frame number: frames holding A, null
        /// and B give A at 0 and B at 1.
        /// </summary>
        public BattleKingModel[] KingModels { get; }
        public uint UnitId { get; }
    }

    /// <summary>
    /// What is carried over from an earlier attempt. Code that takes it treats null as a new
    /// battle, so an empty object isn't the same as none: with one present, the guardian ignores
    /// InitHpPpm.
    /// </summary>
    public sealed class BattleContinueModel
    {
        /// <summary>
        /// Its answer is what a wave's isSkipWave argument asks for: whether that wave was won in
        /// an earlier attempt.
        /// </summary>
        public bool IsClearedWave(int targetWaveNum) => throw new NotImplementedException();
        /// <summary>
        /// The array needn't match the wave in length or order, because a wave searches it by
        /// Index. An enemy that isn't found in it gets null.
        /// </summary>
        public BattleEnemyContinueStatusModel[] GetEnemyContinueStatuses(int waveNum) => throw new NotImplementedException();
    }

    /// <summary>
    /// Matched to a King by KingMasterId and not by position, so it still finds him if the frames
    /// were rearranged.
    /// </summary>
    public sealed class BattleKingContinueStatusModel;

    /// <summary>
    /// Matched by Index, the zero-based place of the enemy in the wave's data. If that data were
    /// reordered, a status would go to another enemy.
    /// </summary>
    public sealed class BattleEnemyContinueStatusModel;

    public sealed class BattleResultData
    {
        /// <summary>
        /// Sets the outcome alone: ClearTime stays 0, and UnitModel, RestEnemies and BattleLog stay
        /// null. Readers of such a result have to check these before use.
        /// </summary>
        public BattleResultData(bool isWin) => IsWin = isWin;
        public BattleResultData(BattleProvider provider) => throw new NotImplementedException();
        public bool IsWin { get; }
        public float ClearTime { get; }
        public BattleUnitModel? UnitModel { get; }
        public BattleEnemyModel[]? RestEnemies { get; }
        public byte[]? BattleLog { get; }
    }

    public sealed class BattleStartData
    {
        public BattleStageWaveData[] Waves { get; set; } = [];
        /// <summary>
        /// The null! supplies no value. The caller has to set this, because the constructor of
        /// BattleUnitModel reads the unit without a check.
        /// </summary>
        public BattleUnit PlayerUnit { get; set; } = null!;
        public uint TimeLimitSec { get; set; }
        public BattleRuleType BattleRule { get; set; }
        public ConsumeItem[]? ConsumeItemList { get; set; }
        public IBattleExternalController? ExternalController { get; set; }
        public BattleQuirky[]? QuirkyList { get; set; }
        public uint QuirkyTotalCountLimit { get; set; }
        public BattleContinueModel? ContinueModel { get; set; }
        public bool IsNeedsLogging { get; set; }

        public sealed class BattleUnit
        {
            public uint UnitId { get; set; }
            /// <summary>
            /// Must be set for a battle with a guardian, since CreateGuardian reads
            /// Shield.BattleParameter for the sum.
            /// </summary>
            public UserShield Shield { get; set; } = null!;
            public UserLevelMaster? UserLevel { get; set; }
            /// <summary>
            /// The position is the frame, so an empty frame is kept as null and not left out.
            /// </summary>
            public BattleUnitChara?[] Characters { get; set; } = [];
            /// <summary>
            /// In millionths: 1000000 is full HP and 250000 a quarter. It has an effect just below
            /// a million, and just in a new battle.
            /// </summary>
            public uint InitHpPpm { get; set; } = 1000000;
            public IEditUnitBuff[]? BuffList { get; set; }
        }

        public sealed class BattleUnitChara : BattleKingModel.IInitData
        {
            public UserKing? King { get; set; }
            public UserCardDataModel MainCard { get; set; } = null!;
            public UserCardDataModel[]? SubCards { get; set; }
            public UserEquipmentDataModel[]? Equipments { get; set; }
            public UserGambitConfig[]? Gambits { get; set; }
            public CardImageMode ImageMode { get; set; }
            public Tension InitTension { get; set; } = Tension.Normal;
            /// <summary>
            /// This and SkillLevels are read through MainCard at each call, so MainCard has to be
            /// set before a King is built from this object.
            /// </summary>
            public CardMaster MainCardMaster => MainCard.Master!;
            public ICardSkillLevels? SkillLevels => MainCard.SkillLevels;
            public uint Level => throw new NotImplementedException();
            /// <summary>
            /// Leaves out the buffs of the unit, because BattleUnitModel adds them to the result.
            /// Including them here would count them twice.
            /// </summary>
            public IBattleParameter GetParameter() => throw new NotImplementedException();
        }

        public sealed class BattleQuirky
        {
            public UserKingQuirky KingQuirky { get; set; } = null!;
            /// <summary>
            /// Applies to this quirk, beside QuirkyTotalCountLimit for the battle: two quirks with
            /// 3 each and a total of 4 may fire 4 times together, not 6.
            /// </summary>
            public uint Limits { get; set; }
        }
    }

    /// <summary>
    /// GetEffectResourceName chooses by these values and treats TimeReset like Start. A value added
    /// here yields an empty name until it gets a case there.
    /// </summary>
    public enum UpdateStateType { Start = 0, Consume = 1, End = 2, TimeReset = 3 }

    public enum BattleStateConsumeTriggerType { None = 0, EndangerByPhysicalDamage = 11, EndangerByMagicalDamage = 12, OnActiveSkill = 21 }

    /// <summary>
    /// The changing side of one character: HP, tension, skill gauge and the states it is under.
    /// What the states amount to is read from the members below, as toggles, sums or products, and
    /// Owner leads back to the character.
    /// </summary>
    public sealed class BattleCharacterStatusModel
    {
        public int MaxHp { get; }
        public int Hp { get; }
        /// <summary>
        /// The end of a wave hangs on this: the wave is cleared when it is true for each of its
        /// enemies. A dead King also keeps a joint skill from happening.
        /// </summary>
        public bool IsDead => throw new NotImplementedException();
        public IBattleFinalParameter FinalParameter { get; }
        public BattleCharacterValueTension Tension { get; }
        public BattleCharacterValueSkillGauge SkillGauge { get; }
        public IBattleCharacterModel Owner { get; }
        /// <summary>
        /// Type is the value that GetEffectResourceName needs to choose the effect for the change.
        /// </summary>
        public Observable<(BuffState State, UpdateStateType Type)> OnUpdateBuffState => throw new NotImplementedException();
        public void Damaged(int damageValue) => throw new NotImplementedException();
        public int Recover(int recValue) => throw new NotImplementedException();
        /// <summary>
        /// Takes the new HP itself, not a difference. CreateGuardian holds the value to at least 1
        /// before the call, so that a guardian doesn't start the battle dead.
        /// </summary>
        public void SetHp(int value) => throw new NotImplementedException();
        /// <summary>
        /// Returns the granted state, so that a caller can keep it and later end or extend just
        /// that one.
        /// </summary>
        public StateModel GrantBattleState(BattleStateMaster master, float duration, uint count, BattleStateFlag flag, int skillSettingValue, BattleSkillContext context) => throw new NotImplementedException();
        /// <summary>
        /// Names an event, where ConsumeStateCount names the state: the caller needn't know which
        /// states react to it.
        /// </summary>
        public void TriggeredConsume(BattleStateConsumeTriggerType trigger, int consumeCount) => throw new NotImplementedException();
        public void ConsumeStateCount(BattleStateMaster state, int consumeCount) => throw new NotImplementedException();
        /// <summary>
        /// A bare null would fit this overload and the next, so pass a typed variable.
        /// </summary>
        public int GetActiveStateCount(BattleStateMaster? state) => throw new NotImplementedException();
        public int GetActiveStateCount(BattleStateClassificationMaster? classification) => throw new NotImplementedException();
        /// <summary>
        /// A caller that leaves createIfEmpty false has to allow for a null result.
        /// </summary>
        public List<BuffState>? GetBuffList(BattleParameterType type, bool createIfEmpty = false) => throw new NotImplementedException();
        public List<CountingState>? GetCountingStateList(BattleCountTargetType type, bool createIfEmpty = false) => throw new NotImplementedException();
        /// <summary>A copy: whoever walks it may end and grant states.</summary>
        public IEnumerable<StateModel> GetActiveStateList() => throw new NotImplementedException();

        /// <summary>
        /// CheckExecutable wants this off for each member of a joint skill, so one frozen King
        /// prevents it for all of them.
        /// </summary>
        public BattleCharacterStateToggle Freeze { get; }
        public BattleCharacterStateToggle InvalidateDamage { get; }
        public BattleCharacterStateToggle AttackTargetToWhole { get; }
        public BattleCharacterStateToggle AttackToGuardian { get; }
        public BattleCharacterStateSumValue AttackTargetCountAdd { get; }
        public BattleCharacterStateAdditionalAction AdditionalAction { get; }
        public BattleCharacterStateToggle IgnoreGambit { get; }
        public BattleCharacterStateWholeBarrier WholeBarrier { get; }
        public BattleCharacterStateProvocation Provocation { get; }
        /// <summary>
        /// Members of this type give a whole-number sum for a given state. Those of
        /// BattleCharacterStateFilterTargetValue give a float factor for a given character, so the
        /// two can't be applied in the same way.
        /// </summary>
        public BattleCharacterStateClassificationTargetValue FixBuffStateValue { get; }
        public BattleCharacterStateClassificationTargetValue FixTakeStateHitRate { get; }
        public BattleCharacterStateClassificationTargetValue FixTakeStateDurationCoef { get; }
        public BattleCharacterStateClassificationTargetValue FixTakeStateDurationMs { get; }
        public BattleCharacterStateClassificationTargetValue FixGrantStateDurationCoef { get; }
        public BattleCharacterStateClassificationTargetValue FixGrantStateDurationMs { get; }
        public BattleCharacterStateFilterTargetValue FixDamageTo { get; }
        public BattleCharacterStateFilterTargetValue FixDamageFrom { get; }
        public BattleCharacterStateFilterTargetValue FixTargetDefense { get; }
        public BattleCharacterStateReplaceSkill ReplaceSkill { get; }
        public BattleCharacterStateMultipliedValue FixTensionDownProbability { get; }

        public sealed class StateModel
        {
            public BattleStateMaster StateMaster { get; }
            public bool IsActive => throw new NotImplementedException();
            public void End() => throw new NotImplementedException();
            public void TimeExtension(float rate) => throw new NotImplementedException();
        }

        public sealed class BuffState
        {
            public BattleStateMaster StateMaster => throw new NotImplementedException();
            public BattleBuffMaster BuffMaster { get; }
            public BattleParameterType TargetType { get; }
            public int Value { get; }
            public bool IsActive => throw new NotImplementedException();
        }

        public sealed class CountingState
        {
            public BattleCounterMaster TargetCounter { get; }
            public BattleCountingStoreTargetType StoreTarget { get; }
            public BattleActionTargetFilter OwnerFilter { get; }
            public BattleActionTargetFilter TargetFilter { get; }
            public bool IsActive => throw new NotImplementedException();
            public int CalcValue(int value) => throw new NotImplementedException();
        }
    }

    public abstract class BattleCharacterToggleStateBase
    {
        public bool Value => throw new NotImplementedException();
        public void ToggleCount(bool isOn) => throw new NotImplementedException();
        /// <summary>
        /// The release is tied to the returned object, so hold it in a using that spans just the
        /// code that needs it.
        /// </summary>
        public IDisposable TempRelease() => throw new NotImplementedException();
    }

    /// <summary>
    /// This type and the two after it add nothing to the base. Being separate types, they can't be
    /// passed for one another by mistake.
    /// </summary>
    public sealed class BattleCharacterStateToggle : BattleCharacterToggleStateBase;
    public sealed class BattleCharacterStateProvocation : BattleCharacterToggleStateBase;
    public sealed class BattleCharacterStateWholeBarrier : BattleCharacterToggleStateBase;

    public sealed class BattleCharacterStateSumValue
    {
        public int Value => throw new NotImplementedException();
    }

    public sealed class BattleCharacterStateMultipliedValue
    {
        public float Value => throw new NotImplementedException();
    }

    public sealed class BattleCharacterStateClassificationTargetValue
    {
        public int CalcSumValue(BattleStateMaster? targetState) => throw new NotImplementedException();
        /// <summary>A state that changes the values started or ended.</summary>
        public Observable<Unit> OnUpdated => throw new NotImplementedException();
    }

    public sealed class BattleCharacterStateFilterTargetValue
    {
        public float CalcMultipliedValue(IBattleCharacterModel target) => throw new NotImplementedException();
    }

    public sealed class BattleCharacterStateReplaceSkill
    {
        /// <summary>
        /// Null is a possible answer, and the caller then has to go on with the skill it already
        /// has.
        /// </summary>
        public BattleExtraSkillMaster? GetSkill(BattleActionType actionType) => throw new NotImplementedException();
    }

    public sealed class BattleCharacterStateAdditionalAction
    {
        /// <summary>
        /// The list isn't declared nullable, so a caller can loop over it without a check.
        /// </summary>
        public IReadOnlyList<IBattleCharacterAction> GetActions(BattleActionType actionType) => throw new NotImplementedException();
    }

    public sealed class BattleCharacterValueTension
    {
        public bool IsEnable => throw new NotImplementedException();
        public bool IsFixed => throw new NotImplementedException();
        /// <summary>
        /// Read-only for those who watch it; TensionAdd is the way to change it.
        /// </summary>
        public ReadOnlyReactiveValue<int> Value => throw new NotImplementedException();
        /// <summary>
        /// Carries the parameter types concerned, so a listener can recalculate those and leave the
        /// rest alone.
        /// </summary>
        public Observable<BattleParameterType[]> OnNeedsRecalculate => throw new NotImplementedException();
        public uint LastUpFrameCount { get; }
        public uint LastDownFrameCount { get; }
        public float CalculateParameterBuff(BattleParameterType parameterType, float value) => throw new NotImplementedException();
        public void TensionAdd(int addValue) => throw new NotImplementedException();
    }

    public sealed class BattleCharacterValueSkillGauge
    {
        public float Value => throw new NotImplementedException();
        public bool IsMax => throw new NotImplementedException();
        public void AddValue(float value) => throw new NotImplementedException();
        public void SetValue(float value) => throw new NotImplementedException();
    }
}

namespace Kelm.Scene.Battle
{
    /// <summary>
    /// Each member needs a bit of its own: the next would be 2, then 4. A value of 3 would contain
    /// KeepOnWaveChange and pass its test.
    /// </summary>
    [Flags]
    public enum BattleStateFlag { None = 0, KeepOnWaveChange = 1 }

    public sealed class BattleReportKing;

    public sealed class BattleReportGuardian;

    /// <summary>
    /// Static switches that hold for the whole process: a value set in one battle is still there in
    /// the next unless it is set back.
    /// </summary>
    public static class BattleDebug
    {
        public static bool IsGaugeMaxOnStart { get; set; }
        public static bool ForceLogging { get; set; }
        /// <summary>Tells a developer of broken skill data. Does nothing in a release build.</summary>
        public static Task ShowSkillMasterErrorAsync(IBattleCharacterModel? owner, IBattleCharacterSkill? skill) => throw new NotImplementedException();
    }
}

namespace Kelm.Scene.Battle.Core.BattleRule
{
    /// <summary>
    /// Create turns one of these values into a rule object, so a new value has to be handled there
    /// too.
    /// </summary>
    public enum BattleRuleType { Normal = 0, WithoutGuardian = 1, Tutorial = 99 }

    /// <summary>
    /// What battle code may ask of a rule. Initialize is left to BattleRuleBase, so code that holds
    /// just this interface can't set a rule up again.
    /// </summary>
    public interface IBattleRule
    {
        /// <summary>
        /// BattleUnitModel reads this once, in its constructor, so the answer has to be settled
        /// before the unit is built. A later change neither adds nor removes a guardian.
        /// </summary>
        bool IsExcludeGuardian { get; }
        bool IsPending { get; }
        bool IsSkipBattleStart { get; }
    }

    public abstract class BattleRuleBase : IBattleRule
    {
        public abstract bool IsExcludeGuardian { get; }
        public abstract bool IsPending { get; }
        /// <summary>
        /// Virtual where its neighbours are abstract: a rule has to answer for those but can leave
        /// this one to the base, as BattleRuleTutorial does.
        /// </summary>
        public virtual bool IsSkipBattleStart => throw new NotImplementedException();
        /// <summary>
        /// Create takes no provider, so a rule exists before it gets one here. Its constructor
        /// can't use the provider.
        /// </summary>
        public abstract void Initialize(BattleProvider provider);
    }

    public sealed class BattleRuleTutorial : BattleRuleBase
    {
        public override bool IsExcludeGuardian => throw new NotImplementedException();
        public override bool IsPending => throw new NotImplementedException();
        public override void Initialize(BattleProvider provider) => throw new NotImplementedException();
    }

    public static class BattleRuleTypeExtensions
    {
        /// <summary>
        /// Returns the base class and not the interface, so that the caller can go on to
        /// Initialize.
        /// </summary>
        public static BattleRuleBase Create(this BattleRuleType type) => throw new NotImplementedException();
    }
}
