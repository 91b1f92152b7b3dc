/*
 * Builds a player's King from his card and keeps his gauges, gambits, equipment options and
 * report. The constructor sets up triggers and listens for skill requests; DoAppearAsync must
 * follow, since passive skill, tension bonus and conditional states wait for the entrance. During
 * the battle the On... methods turn kills, damage and recovery into gauge, voice and report
 * entries. The actions themselves are in the other half of the class, which reads the pattern,
 * strategies and union skills held here.
 */
using Kelm.Core.Sound;
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.Extensions;

namespace Kelm.Scene.Battle.Model;

/// <summary>A King who fights for the player with a card.</summary>
public sealed partial class BattleKingModel : BattleCharacterModelBase
{
    /// <summary>
    /// Static, so one stream serves all Kings and outlasts a battle; a subscriber has to end its
    /// own subscription.
    /// </summary>
    static readonly Subject<Unit> s_onUltSkillEnd = new();

    readonly KingActionPatternMaster _actionPattern;
    /// <summary>
    /// The order matters: a forced union skill takes the first entry.
    /// </summary>
    readonly List<BattleUnionSkillModel> _enableUnionSkills = [];
    readonly Subject<BattleActionType> _onActionStart = new();
    readonly EquipmentOptionMaster[] _equipmentOptions;
    readonly Dictionary<BattleActionType, int> _actionTypeCounts = [];
    /// <summary>
    /// By action, then by target team. An action without an entry is calculated with no strategy.
    /// </summary>
    readonly Dictionary<KingActionIndex, Dictionary<BattleFilterTargetTeam, ISearchTargetStrategy?>> _searchTargetStrategies = [];
    int _actionCount;
    /// <summary>
    /// Gathers until DoAppearAsync reads it, so later additions have no effect. Bonuses of 1 and 2
    /// arrive as a single TensionAdd(3).
    /// </summary>
    int _initTensionBonus;
    AudioPlayback _line;

    /// <summary>What a King is made of.</summary>
    public interface IInitData
    {
        uint Level { get; }
        CardMaster MainCardMaster { get; }
        ICardSkillLevels? SkillLevels { get; }
        CardImageMode ImageMode { get; }
        UserGambitConfig[]? Gambits { get; }
        UserEquipmentDataModel?[]? Equipments { get; }
        Tension InitTension { get; }
    }

    public BattleKingModel(IInitData data, IBattleParameter parameter, IEditUnitBuff[]? buffList, BattleKingContinueStatusModel? continueStatusModel)
        : base(data.Level, parameter, data.MainCardMaster.Attribute, BattleTeam.Player, data.InitTension, buffList)
    {
        _actionPattern = KingActionPatternMaster.Table.All.First;
        SkillLevels = data.SkillLevels;
        MainCardMaster = data.MainCardMaster;
        ImageMode = data.ImageMode;
        // Reads MainCardMaster, SkillLevels and ImageMode, which therefore have to be assigned
        // above.
        EnableUltimateSkills = new(MainCardMaster.GetEnableUltimateSkills(SkillLevels), ImageMode);
        Equipments = data.Equipments;
        // Hands out this King while he is still being built: equipment options and triggers come
        // only further down.
        SetupGambits(data.Gambits ?? []);
        Status.Tension.IsEnable = true;

        // Only the step from no request to some queues a plan. Counts of 0, 1, 2, 1, 0, 1 queue
        // two. The plan doesn't remember its source; DoActiveSkillAsync asks the input state again
        // when it runs.
        ServeRequests(Provider.UserInputState.GetActiveSkillReadyObservable(this));
        ServeRequests(Provider.UserInputState.GetUltSkillReadyObservable(this));

        foreach (var trigger in KingMaster.GetTriggerSkillList()) SetupTriggerSkill(trigger, DoTriggerSkillAsync);
        // Copes with no equipment, empty slots and missing option lists. The filtered list is kept
        // because DoAppearAsync takes the conditional states from the same options.
        _equipmentOptions = [.. (Equipments ?? []).SelectMany(static equipment => equipment?.OptionList ?? [])
            .OfType<EquipmentOptionMaster>().Where(option => option.IsMatchCondition(MainCardMaster))];
        foreach (var option in _equipmentOptions) SetupExtraTriggerSkill(option.GetSkill());
        SetupBuffTriggerSkill(MainCardMaster);

        if (continueStatusModel != null)
        {
            Status.SkillGauge.SetValue(continueStatusModel.InitialSkillGauge);
            Status.Tension.SetInitValue(continueStatusModel.InitialTension);
        }
        // Added on top of a restored gauge, not instead of it: 30 saved and a default of 20 ask
        // for 50.
        Status.SkillGauge.AddValue(Provider.Context.SkillGaugeDefault);
    }

    /// <summary>An ultimate skill has ended, a ghost King's included.</summary>
    public static Observable<Unit> OnUltSkillEnd => s_onUltSkillEnd;
    /// <summary>
    /// Also called by ghost Kings in BattleEnemyModel, so the event doesn't tell whose skill ended.
    /// </summary>
    internal static void NotifyUltSkillEnd() => s_onUltSkillEnd.OnNext(Unit.Default);

    public uint KingId => KingMaster.Id;
    public KingMaster KingMaster => MainCardMaster.King;
    public CardMaster MainCardMaster { get; }
    public ICardSkillLevels? SkillLevels { get; }
    public CardImageMode ImageMode { get; }
    public UltimateSkills EnableUltimateSkills { get; }
    public UserEquipmentDataModel?[]? Equipments { get; }
    public BattleReportKing Report { get; } = new();
    /// <summary>How often he used skills of each type.</summary>
    public IReadOnlyDictionary<BattleActionType, int> ActionTypeCounts => _actionTypeCounts;
    public Observable<BattleActionType> OnActionStart => _onActionStart;

    public bool HasUnionSkill => _enableUnionSkills.Count > 0;
    public bool IsUnionSkillStarter { get; private set; }
    public bool IsUnionSkillFollower { get; private set; }
    /// <summary>His next active skill becomes his first union skill.</summary>
    public bool ForceSelectUnionSkill { get; set; }

    public override BattleCalcType CalcType => MainCardMaster.CalcType;
    public override BattleCharacterType CharacterType => BattleCharacterType.King;
    public override string DebugInfo => $"[{BattleCharaId}]King:{MainCardMaster.CardAndKingName}";
    public override BattleAttributeRelation GetAttributeRelation(BattleAttribute attackAttribute) => BattleAttributeRelation.None;

    /// <summary>Takes effect at his entrance.</summary>
    public void AddInitTension(int addValue) => _initTensionBonus += addValue;

    public void AddEnableUnionSkill(BattleUnionSkillModel data) => _enableUnionSkills.Add(data);

    public async Task DoAppearAsync(CancellationToken token)
    {
        // The passive skill plays before the bonus and the conditional states, so neither is in
        // force while it is calculated.
        await DoActionAsync(MainCardMaster.MakeCompositePassiveSkill(), BattleConstants.PassiveSkillLevel, null, null, token);
        if (_initTensionBonus != 0) Status.Tension.TensionAdd(_initTensionBonus);
        foreach (var option in _equipmentOptions) SetupConditionalState(option.GetConditionalState());
        SetupBuffConditionalState(MainCardMaster);
        // Subscribed last, so the log begins with the tension that passive skill and bonus have
        // left, not with the steps towards it.
        Status.Tension.Value.Subscribe(Report.AddTensionLog).AddTo(Provider.Disposable);
    }

    /// <summary>He breaks off what he is saying, but not for a common attack.</summary>
    public void PlayVoice(SystemVoiceTiming voice)
    {
        // The && binds first: Undefined is always silent, while a normal attack is silent only
        // during another line.
        if (voice == SystemVoiceTiming.Undefined || voice == SystemVoiceTiming.BattleNormalAttack && _line.IsPlaying) return;
        _line.Stop();
        _line = SystemVoiceHelper.Play(voice, MainCardMaster,
            Status.TyrantMode.Value ? new(SystemVoiceCharaCondition.TyrantModeOn, 2) : new(SystemVoiceCharaCondition.TyrantModeOff, 1));
    }

    public override void OnKill(BattleCharacterModelBase target)
    {
        Status.SkillGauge.AddValue(BattleCalculator.SkillGaugeAddOnKill(this));
        BattleStaticEventHandler.OnKillEnemy(this);
        // The gauge and the event above count for whatever he kills; the report lists enemies
        // only.
        if (target is BattleEnemyModel enemy) Report.AddDefeatEnemy(enemy.EnemyMaster);
    }

    public override void OnTookDamage(BattleDamageData damageData)
    {
        // Other damage passes without voice or event, and none of it goes into the report.
        if (damageData.Judge != JudgeType.TensionDamaged) return;
        BattleStaticEventHandler.OnDamaged(this);
        PlayVoice(SystemVoiceTiming.BattleHit);
    }

    public override void OnHitDamage(BattleDamageData damageData)
    {
        // The total adds single hits, the maximum compares TotalDamage. Hits of 100 and 150, the
        // last one carrying a TotalDamage of 250, add 250 to the total and give a maximum of 250.
        Report.TotalHitDamageValue += damageData.Value;
        Report.MaxDamage = Math.Max(Report.MaxDamage, damageData.TotalDamage);
    }

    public override void OnRecovered(BattleRecoverData recoverData) => Report.TotalRecoveredValue += recoverData.Value;

    /// <summary>The player's request becomes an action that cuts whatever the King is doing.</summary>
    void ServeRequests(Observable<int> place) => place.Select(static x => x > 0).DistinctUntilChanged().Where(static isReady => isReady)
        .Subscribe(_ => AddActionPlan(token => DoActiveSkillAsync(isScripted: false, token), interrupt: false, cancelPreAction: true))
        .AddTo(Provider.Disposable);

    /// <summary>
    /// Where Sacred has gambits, Velorin ends up sharing that same dictionary and loses any of its
    /// own; without them Velorin keeps what it has.
    /// </summary>
    void SetupGambits(UserGambitConfig[] gambits)
    {
        foreach (var action in gambits.GroupBy(static gambit => gambit.ActionIndex))
        {
            var strategies = _searchTargetStrategies[action.Key] = [];
            // The first gambit for a team wins, and later ones for the same action and team are
            // ignored.
            foreach (var gambit in action)
                if (!strategies.ContainsKey(gambit.Team)) strategies[gambit.Team] = BattleGambitTypeExtension.CreateSearchStrategy(this, gambit.GambitId);
        }
        // Both are the same skill to the player.
        if (_searchTargetStrategies.TryGetValue(KingActionIndex.UltimateSacred, out var sacred))
            _searchTargetStrategies[KingActionIndex.UltimateVelorin] = sacred;
    }

    /// <summary>The ultimate skills that a King can use.</summary>
    public sealed class UltimateSkills(CardMaster.UltimateSkills skills, CardImageMode imageMode)
    {
        /// <summary>The one that is used when the player doesn't choose.</summary>
        public CardMaster.UltimateSkillData? First => imageMode == CardImageMode.Tyrant ? Tyrant : Sacred ?? Velorin;
        /// <summary>
        /// First comes to this only outside Tyrant mode and without a Sacred skill. In Tyrant mode
        /// it doesn't fall back, so it can be null although this one is set.
        /// </summary>
        public CardMaster.UltimateSkillData? Velorin => skills.Velorin;
        public CardMaster.UltimateSkillData? Sacred => skills.Sacred;
        public CardMaster.UltimateSkillData? Tyrant => skills.Tyrant;
        public int Length { get; } = skills.Length;
    }
}
