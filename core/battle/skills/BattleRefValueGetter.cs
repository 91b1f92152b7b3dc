/*
 * Turns a reference value of the master data into a number read from a character or from the use
 * of a skill. Get picks an accessor by the master's value type, wraps it in a getter and caches
 * that under the RefId, so later calls with the same id skip the choice. GetValue and Consume only
 * pass on to the accessor. An accessor keeps the master, parameter getter or id it was built with
 * and is handed the character and the context anew with each call, so one getter serves all
 * characters.
 */
namespace Kelm.Scene.Battle.Model;

public enum BattleCharaValueType { Undefined = 0, CalcType = 1, Attribute = 2, Level = 3, CurrentHp = 10, TentionValue = 20 }

/// <summary>Reads what a reference value of the master data points at: on a character or in the use of a skill.</summary>
public sealed class BattleRefValueGetter
{
    /// <summary>
    /// The key is the RefId alone: masters with the same RefId share the getter built for the first
    /// of them until the cache is cleared.
    /// </summary>
    static readonly Dictionary<uint, BattleRefValueGetter> s_cache = [];

    /// <summary>
    /// Getters hold on to master objects, so they must go when the master caches are cleared. The
    /// handler is bound to this one dictionary, which the field initializer creates before this
    /// constructor body runs; a dictionary swapped in later would not be cleared.
    /// </summary>
    static BattleRefValueGetter() => MasterConfig.OnClearCacheAll += s_cache.Clear;

    readonly IAccessor _accessor;

    BattleRefValueGetter(IAccessor accessor) => _accessor = accessor;

    public static BattleRefValueGetter? Get(BattleRefValueMaster? master)
    {
        if (master == null) return null;
        // The accessor is built before Add runs, so a value type that throws leaves no entry
        // behind.
        if (!s_cache.TryGetValue(master.RefId, out var getter)) s_cache.Add(master.RefId, getter = new(CreateAccessor(master)));
        return getter;
    }

    public int GetValue(IBattleCharacterModel chara, BattleSkillContext? context) => _accessor.GetValue(chara, context);

    /// <exception cref="NotSupportedException">The value is nothing that can be used up.</exception>
    public void Consume(IBattleCharacterModel chara, int count) => _accessor.Consume(chara, count);

    /// <summary>
    /// The meaning of ValueId depends on the value type: the id of a master, a parameter type, a
    /// character value type, a number from 1 to 3 or the key of a variable. A new value type needs
    /// its own arm here, or Get throws for it.
    /// </summary>
    static IAccessor CreateAccessor(BattleRefValueMaster master) => master.ValueType switch
    {
        BattleRefValueType.StateCount => new StateCount(BattleStateMaster.Get(master.ValueId)),
        BattleRefValueType.StateCrassificationCount => new StateClassificationCount(BattleStateClassificationMaster.Get(master.ValueId)),
        BattleRefValueType.CounterValue => new CounterCount(BattleCounterMaster.Get(master.ValueId)),
        BattleRefValueType.ParameterValue => new ParameterValue(BattleParameterGetter.Find((BattleParameterType)master.ValueId)),
        BattleRefValueType.ParameterBuffValue => new ParameterBuffValue(BattleParameterGetter.Find((BattleParameterType)master.ValueId)),
        BattleRefValueType.CharaValue => new CharaValue((BattleCharaValueType)master.ValueId),
        BattleRefValueType.ContextSourceValue => new ContextSourceValue(master.ValueId),
        BattleRefValueType.ContextVariable => new ContextVariable(master.ValueId),
        _ => throw new ArgumentOutOfRangeException("ValueType", master.ValueType, null),
    };

    interface IAccessor
    {
        int GetValue(IBattleCharacterModel chara, BattleSkillContext? context);
        /// <summary>
        /// StateCount and CounterCount declare their own Consume; the other accessors fall back to
        /// this one, and the message names their class.
        /// </summary>
        void Consume(IBattleCharacterModel chara, int count) => throw new NotSupportedException($"{GetType().Name} can't be consumed.");
    }

    sealed class StateCount(BattleStateMaster targetState) : IAccessor
    {
        public int GetValue(IBattleCharacterModel chara, BattleSkillContext? context) => chara.Status.GetActiveStateCount(targetState);
        public void Consume(IBattleCharacterModel chara, int count) => chara.Status.ConsumeStateCount(targetState, count);
    }

    sealed class StateClassificationCount(BattleStateClassificationMaster targetState) : IAccessor
    {
        public int GetValue(IBattleCharacterModel chara, BattleSkillContext? context) => chara.Status.GetActiveStateCount(targetState);
    }

    sealed class CounterCount(BattleCounterMaster counter) : IAccessor
    {
        /// <summary>
        /// The counters are reached through the base class and not the interface, so a character of
        /// another implementation fails at this cast.
        /// </summary>
        public int GetValue(IBattleCharacterModel chara, BattleSkillContext? context) => ((BattleCharacterModelBase)chara).Counter.Get(counter);
        public void Consume(IBattleCharacterModel chara, int count) => ((BattleCharacterModelBase)chara).Counter.Consume(counter, count);
    }

    sealed class ParameterValue(BattleParameterGetter.IGetter? getter) : IAccessor
    {
        public int GetValue(IBattleCharacterModel chara, BattleSkillContext? context) => getter?.GetInt(chara.Status.FinalParameter) ?? 0;
    }

    /// <summary>What the buffs add. A value that the plain set lacks counts whole.</summary>
    sealed class ParameterBuffValue(BattleParameterGetter.IGetter? getter) : IAccessor
    {
        public int GetValue(IBattleCharacterModel chara, BattleSkillContext? context)
        {
            if (getter == null) return 0;
            var final = (BattleFinalParameter)chara.Status.FinalParameter;
            // With IsBase set, a final 120 over a base 100 gives 20; without it nothing is
            // subtracted and the whole 120 counts. A final value below the base gives a negative
            // result.
            return getter.GetInt(final) - (getter.IsBase ? getter.GetInt(final.GetBaseParameter()) : 0);
        }
    }

    sealed class CharaValue(BattleCharaValueType type) : IAccessor
    {
        /// <summary>
        /// The id of the master data was cast to the enum unchecked, so Undefined and unknown
        /// numbers end in the last arm and read as 0.
        /// </summary>
        public int GetValue(IBattleCharacterModel chara, BattleSkillContext? context) => type switch
        {
            BattleCharaValueType.CalcType => (int)chara.CalcType,
            BattleCharaValueType.Attribute => (int)chara.Attribute,
            BattleCharaValueType.Level => (int)chara.Level,
            BattleCharaValueType.CurrentHp => chara.Status.Hp,
            BattleCharaValueType.TentionValue => chara.Status.Tension.Value.Value,
            _ => 0,
        };
    }

    sealed class ContextSourceValue(uint number) : IAccessor
    {
        /// <summary>
        /// The skill pattern matches no null, so a missing context, a context without a skill and a
        /// number outside 1 to 3 all read as 0.
        /// </summary>
        public int GetValue(IBattleCharacterModel chara, BattleSkillContext? context) => (number, context?.Skill) switch
        {
            (1, { } skill) => skill.SourceValue1,
            (2, { } skill) => skill.SourceValue2,
            (3, { } skill) => skill.SourceValue3,
            _ => 0,
        };
    }

    sealed class ContextVariable(uint key) : IAccessor
    {
        public int GetValue(IBattleCharacterModel chara, BattleSkillContext? context) => context?.GetVariable(key) ?? 0;
    }
}
