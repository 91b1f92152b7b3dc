/*
 * Keeps a character's HP and maximum, and a holder for each special state type that needs a
 * running result. A state update goes through GetHolder to the holder of its type, which brings
 * its own value up to date; other code reads the holders' properties. The battle time drives
 * UpdateStates, and buff updates can move the maximum through UpdateMaxHp. The subscriptions made
 * here hang on the provider's disposables, so they last until those are released, not until the
 * character dies.
 */
using Vintrel.Helpers;

namespace Kelm.Scene.Battle.Model;

/// <summary>How a character of the battle stands right now.</summary>
public sealed partial class BattleCharacterStatusModel
{
    /// <summary>
    /// Read once and shared, since the constructor walks through the types for each character.
    /// </summary>
    static readonly BattleSpecialStateType[] StateTypes = EnumHelper.GetValues<BattleSpecialStateType>();

    readonly BattleProvider _provider;
    /// <summary>
    /// The single source for Hp, IsDead, HpRate and the HP observables. Each change goes through
    /// Set, so none passes the observers by.
    /// </summary>
    readonly ReactiveValue<int> _hp = new();
    readonly Subject<int> _onExceptionalHpChange = new();

    /// <summary>
    /// The order matters. The final parameters are given this object, so the holders that need
    /// constructor arguments are made before them, and the starting HP is read from them
    /// afterwards. The owner must already have its Level, which is the default of
    /// ActionPatternRefLevel.
    /// </summary>
    internal BattleCharacterStatusModel(BattleCharacterModelBase owner, IBattleParameter baseParameter, BattleAttribute attribute, Tension initTension,
        BattleProvider provider)
    {
        _provider = provider;
        Owner = owner;
        Attribute = new(attribute, id => (BattleAttribute)id);
        ActionPatternRefLevel = new(owner.Level, level => level);
        // TyrantMode exists by now, because property initializers run before the constructor's
        // body.
        Tension = new(initTension, TyrantMode);
        FinalParameter = new BattleFinalParameter(owner.Level, baseParameter, this, provider.Disposable);
        // The cast drops the fraction, here as in UpdateMaxHp, so the two can be compared as whole
        // numbers.
        MaxHp = (int)FinalParameter.MaxHp;
        _hp.Set(MaxHp);

        provider.BattleTime.Subscribe(_ => UpdateStates(force: false)).AddTo(provider.Disposable);
        // After the final parameters, which have dropped the old value by then.
        _onUpdateBuffState.Subscribe(_ => UpdateMaxHp()).AddTo(provider.Disposable);
        // Types without a holder give null here, and their updates are passed over.
        _onUpdateSpecialState.Subscribe(update => GetHolder(update.State.StateType)?.OnUpdate(update.State, update.Type)).AddTo(provider.Disposable);
        foreach (var type in StateTypes)
        {
            // Initialize has an empty default in the interface, so only holders that need the
            // status or the battle time do anything with it.
            GetHolder(type)?.Initialize(this, provider);
            // Holders with something to release are handed over here, so a new disposable holder
            // needs no extra line once GetHolder returns it.
            if (GetHolder(type) is IDisposable disposable) disposable.AddTo(provider.Disposable);
        }
    }

    public BattleCharacterModelBase Owner { get; }
    public IBattleFinalParameter FinalParameter { get; }
    public BattleCharacterValueTension Tension { get; }
    public BattleCharacterValueSkillGauge SkillGauge { get; } = new(BattleConstants.MaxSkillGauge);

    public int MaxHp { get; private set; }
    /// <summary>May stand above the maximum when that has fallen.</summary>
    public int Hp => _hp.Value;
    /// <summary>
    /// Tests for exactly 0, which relies on Damaged and SetHp never going below it.
    /// </summary>
    public bool IsDead => Hp == 0;
    /// <summary>Percent, rounded down.</summary>
    public long HpRate => Hp * 100L / MaxHp;

    public Observable<int> OnChangeHp => _hp;
    /// <summary>Fires at the first HP of 0, and from then on with every change.</summary>
    public Observable<Unit> OnDead => _hp.SkipWhile(_ => !IsDead).Select(_ => Unit.Default);
    /// <summary>The HP that came with a higher maximum.</summary>
    public Observable<int> OnExceptionalHpChange => _onExceptionalHpChange;

    public BattleCharacterStateToggle Freeze { get; } = new();
    public BattleCharacterStateDotDamage DotDamage { get; } = new();
    public BattleCharacterStateDotRecovery DotRecovery { get; } = new();
    public BattleCharacterStateToggle InvalidateDamage { get; } = new();
    public BattleCharacterStateToggle AttackTargetToWhole { get; } = new();
    public BattleCharacterStateToggle AttackToGuardian { get; } = new();
    public BattleCharacterStateSumValue AttackTargetCountAdd { get; } = new();
    public BattleCharacterStateAdditionalAction AdditionalAction { get; } = new();
    public BattleCharacterStateToggle IgnoreGambit { get; } = new();
    public BattleCharacterStateWholeBarrier WholeBarrier { get; } = new();
    public BattleCharacterStateToggle KingsMagicCircle { get; } = new();
    public BattleCharacterStateProvocation Provocation { get; } = new();
    public BattleCharacterStateToggle SacredField { get; } = new();
    public BattleCharacterStateToggle TyrantMode { get; } = new();
    /// <summary>
    /// These six are asked with the master of a state and sum up only the entries whose
    /// classifications match it. The Coef and Ms kinds are separate sums, so they have to be read
    /// separately.
    /// </summary>
    public BattleCharacterStateClassificationTargetValue FixBuffStateValue { get; } = new();
    public BattleCharacterStateClassificationTargetValue FixTakeStateHitRate { get; } = new();
    public BattleCharacterStateClassificationTargetValue FixTakeStateDurationCoef { get; } = new();
    public BattleCharacterStateClassificationTargetValue FixTakeStateDurationMs { get; } = new();
    public BattleCharacterStateClassificationTargetValue FixGrantStateDurationCoef { get; } = new();
    public BattleCharacterStateClassificationTargetValue FixGrantStateDurationMs { get; } = new();
    /// <summary>
    /// These three are asked with a character and give a fraction: +20 yields 0.2 against a target
    /// that the filters admit and 0 against others.
    /// </summary>
    public BattleCharacterStateFilterTargetValue FixDamageTo { get; } = new();
    public BattleCharacterStateFilterTargetValue FixDamageFrom { get; } = new();
    public BattleCharacterStateFilterTargetValue FixTargetDefense { get; } = new();
    public BattleCharacterStateReplaceSkill ReplaceSkill { get; } = new();
    public BattleCharacterStateInvalidateTrigger InvalidateTrigger { get; } = new();
    public BattleCharacterStateReplacableValue<BattleAttribute> Attribute { get; }
    public BattleCharacterStateReplacableValue<uint> ActionPatternRefLevel { get; }
    public BattleCharacterStateTriggerTypeValue FixTriggerCount { get; } = new();
    public BattleCharacterStateMultipliedValue FixTensionDownProbability { get; } = new();

    /// <summary>
    /// Stops at 0: 150 damage at 100 HP leaves 0, not -50, which IsDead would not take for death.
    /// </summary>
    public void Damaged(int damageValue) => _hp.Set(Math.Max(0, Hp - damageValue));

    /// <summary>Returns what the HP has gained.</summary>
    public int Recover(int recValue)
    {
        var before = Hp;
        var after = Math.Min(MaxHp, before + recValue);
        _hp.Set(after);
        return after - before;
    }

    /// <summary>
    /// Unlike Damaged and Recover this sets the HP outright. A value above the maximum is cut to
    /// it, and 0 or less makes the character dead.
    /// </summary>
    public void SetHp(int value) => _hp.Set(Math.Clamp(value, 0, MaxHp));

    /// <summary>
    /// A higher maximum gives its growth to the HP as well: 400 of 1000 becomes 600 of 1200, and
    /// 200 is reported. A fall back to 1000 leaves the HP at 600 and reports nothing.
    /// </summary>
    void UpdateMaxHp()
    {
        var growth = (int)FinalParameter.MaxHp - MaxHp;
        // Set before the HP, so that an observer of the HP that reads HpRate already sees the new
        // maximum.
        MaxHp += growth;
        if (growth <= 0) return;
        _hp.Set(Hp + growth);
        _onExceptionalHpChange.OnNext(growth);
    }

    /// <summary>
    /// The one link between a state type and its holder. A holder that is missing here gets neither
    /// Initialize nor updates and stays at its starting value, so a new property needs its own arm.
    /// </summary>
    IBattleCharacterState? GetHolder(BattleSpecialStateType type) => type switch
    {
        BattleSpecialStateType.DotDamage => DotDamage,
        BattleSpecialStateType.DotRecover => DotRecovery,
        BattleSpecialStateType.Freeze => Freeze,
        BattleSpecialStateType.FixBuffStateValue => FixBuffStateValue,
        BattleSpecialStateType.FixTakeStateHitRate => FixTakeStateHitRate,
        BattleSpecialStateType.FixTakeStateDurationCoef => FixTakeStateDurationCoef,
        BattleSpecialStateType.FixTakeStateDurationMs => FixTakeStateDurationMs,
        BattleSpecialStateType.FixGrantStateDurationCoef => FixGrantStateDurationCoef,
        BattleSpecialStateType.FixGrantStateDurationMs => FixGrantStateDurationMs,
        BattleSpecialStateType.AttackTargetToWhole => AttackTargetToWhole,
        BattleSpecialStateType.AttackToGuardian => AttackToGuardian,
        BattleSpecialStateType.AttackTargetCountAdd => AttackTargetCountAdd,
        BattleSpecialStateType.AdditionalAction => AdditionalAction,
        BattleSpecialStateType.ReplaceSkill => ReplaceSkill,
        BattleSpecialStateType.InvalidateTrigger => InvalidateTrigger,
        BattleSpecialStateType.ReplaceAttribute => Attribute,
        BattleSpecialStateType.ReplaceActionPattern => ActionPatternRefLevel,
        BattleSpecialStateType.FixTriggerCount => FixTriggerCount,
        BattleSpecialStateType.FixTensionDownProbability => FixTensionDownProbability,
        BattleSpecialStateType.FixDamageTo => FixDamageTo,
        BattleSpecialStateType.FixDamageFrom => FixDamageFrom,
        BattleSpecialStateType.FixTargetDefense => FixTargetDefense,
        BattleSpecialStateType.WholeBarrier => WholeBarrier,
        BattleSpecialStateType.KingsMagicCircle => KingsMagicCircle,
        BattleSpecialStateType.Provocation => Provocation,
        BattleSpecialStateType.SacredField => SacredField,
        BattleSpecialStateType.TyrantMode => TyrantMode,
        BattleSpecialStateType.IgnoreGambit => IgnoreGambit,
        BattleSpecialStateType.InvalidateDamage => InvalidateDamage,
        _ => null,
    };
}
