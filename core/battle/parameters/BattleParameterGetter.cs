/*
 * Describes each battle value once: its type, how to read it and what to take where it is missing.
 * A getter is built either for a value of IBattleParameter or for one of IBattleFinalParameter,
 * and GetValue chooses its way by that. BattleFinalParameter reads the start of its calculation
 * through GetFloat, while BattleFinalParameterHolder uses the type for its table and the default
 * for its rounding. Find serves callers that have just the type at hand.
 */
namespace Kelm.Battle.Parameter;

/// <summary>Reads each battle value from a set of values. Plain sets lack the later ones: there a default stands in.</summary>
public static class BattleParameterGetter
{
    /// <summary>
    /// Built without a default, so GetDefaultValue gives 0 and the holder simply cuts fractions
    /// off: 120.9 reads 120.
    /// </summary>
    public static readonly Getter<uint>
        MaxHp = new(BattleParameterType.MaxHp, p => p.MaxHp),
        PhysicAttack = new(BattleParameterType.PhysicAttack, p => p.PhysicAttack),
        PhysicDefense = new(BattleParameterType.PhysicDefense, p => p.PhysicDefense),
        MagicAttack = new(BattleParameterType.MagicAttack, p => p.MagicAttack),
        MagicDefense = new(BattleParameterType.MagicDefense, p => p.MagicDefense),
        Speed = new(BattleParameterType.Speed, p => p.Speed),
        ResistRed = new(BattleParameterType.ResistRed, p => p.ResistRed),
        ResistBlue = new(BattleParameterType.ResistBlue, p => p.ResistBlue),
        ResistYellow = new(BattleParameterType.ResistYellow, p => p.ResistYellow),
        ResistGreen = new(BattleParameterType.ResistGreen, p => p.ResistGreen),
        ResistWhite = new(BattleParameterType.ResistWhite, p => p.ResistWhite),
        ResistBlack = new(BattleParameterType.ResistBlack, p => p.ResistBlack);

    /// <summary>
    /// With a default of 0 the holder rounds towards 0 from both sides: 7.8 reads 7 and -7.8 reads
    /// -7.
    /// </summary>
    public static readonly Getter<int>
        HitRateBonus = new(BattleParameterType.HitRateBonus, 0, p => p.HitRateBonus),
        CriticalRateBonus = new(BattleParameterType.CriticalRateBonus, 0, p => p.CriticalRateBonus),
        CriticalDamageBonus = new(BattleParameterType.CriticalDamageBonus, 0, p => p.CriticalDamageBonus);

    /// <summary>
    /// The default of 100 has two uses: on a plain set the calculation starts from it, and the
    /// holder rounds towards it.
    /// </summary>
    public static readonly Getter<uint>
        ActiveGaugeRate = new(BattleParameterType.ActiveGaugeRate, 100, p => p.ActiveGaugeRate),
        UltGaugeRate = new(BattleParameterType.UltGaugeRate, 100, p => p.UltGaugeRate),
        DefCoefAttributeRed = new(BattleParameterType.DefCoefAttributeRed, 100, p => p.DefCoefAttributeRed),
        DefCoefAttributeBlue = new(BattleParameterType.DefCoefAttributeBlue, 100, p => p.DefCoefAttributeBlue),
        DefCoefAttributeYellow = new(BattleParameterType.DefCoefAttributeYellow, 100, p => p.DefCoefAttributeYellow),
        DefCoefAttributeGreen = new(BattleParameterType.DefCoefAttributeGreen, 100, p => p.DefCoefAttributeGreen),
        DefCoefAttributeWhite = new(BattleParameterType.DefCoefAttributeWhite, 100, p => p.DefCoefAttributeWhite),
        DefCoefAttributeBlack = new(BattleParameterType.DefCoefAttributeBlack, 100, p => p.DefCoefAttributeBlack),
        DefCoefForPhysic = new(BattleParameterType.DefCoefForPhysic, 100, p => p.DefCoefForPhysic),
        DefCoefForMagic = new(BattleParameterType.DefCoefForMagic, 100, p => p.DefCoefForMagic),
        TargetDefCoef = new(BattleParameterType.TargetDefCoef, 100, p => p.TargetDefCoef);

    /// <summary>
    /// Offsets start from 0, coefficients from 100. Being int, these can go below 0, unlike the
    /// group above.
    /// </summary>
    public static readonly Getter<int>
        ReceiveDamageOffset = new(BattleParameterType.ReceiveDamageOffset, 0, p => p.ReceiveDamageOffset),
        GiveDamageOffset = new(BattleParameterType.GiveDamageOffset, 0, p => p.GiveDamageOffset),
        ReceiveDamageCoef = new(BattleParameterType.ReceiveDamageCoef, 100, p => p.ReceiveDamageCoef),
        GiveDamageCoef = new(BattleParameterType.GiveDamageCoef, 100, p => p.GiveDamageCoef),
        ReceiveRecoverHpOffset = new(BattleParameterType.ReceiveRecoverHpOffset, 0, p => p.ReceiveRecoverHpOffset),
        GiveRecoverHpOffset = new(BattleParameterType.GiveRecoverHpOffset, 0, p => p.GiveRecoverHpOffset),
        ReceiveRecoverHpCoef = new(BattleParameterType.ReceiveRecoverHpCoef, 100, p => p.ReceiveRecoverHpCoef),
        GiveRecoverHpCoef = new(BattleParameterType.GiveRecoverHpCoef, 100, p => p.GiveRecoverHpCoef);

    /// <summary>
    /// Must stay below the getters: static fields are set in the order of the text, and a getter
    /// further down would still be null here. One left out of this list still works through its
    /// field, but Find gives null for its type. Two of the same type make ToDictionary throw, and
    /// then the whole class cannot be used.
    /// </summary>
    static readonly Dictionary<BattleParameterType, IGetter> s_all = ((IGetter[])
    [
        MaxHp, PhysicAttack, PhysicDefense, MagicAttack, MagicDefense, Speed,
        ResistRed, ResistBlue, ResistYellow, ResistGreen, ResistWhite, ResistBlack,
        HitRateBonus, CriticalRateBonus, CriticalDamageBonus, ActiveGaugeRate, UltGaugeRate,
        DefCoefAttributeRed, DefCoefAttributeBlue, DefCoefAttributeYellow, DefCoefAttributeGreen, DefCoefAttributeWhite, DefCoefAttributeBlack,
        DefCoefForPhysic, DefCoefForMagic, TargetDefCoef,
        ReceiveDamageOffset, GiveDamageOffset, ReceiveDamageCoef, GiveDamageCoef,
        ReceiveRecoverHpOffset, GiveRecoverHpOffset, ReceiveRecoverHpCoef, GiveRecoverHpCoef,
    ]).ToDictionary(getter => getter.ParameterType);

    /// <summary>Null for what is no battle value.</summary>
    public static IGetter? Find(BattleParameterType type) => s_all.GetValueOrDefault(type);

    /// <summary>
    /// The view without a number type, so that uint and int getters fit in one table and
    /// CalcCurrentParameter can take either.
    /// </summary>
    public interface IGetter
    {
        BattleParameterType ParameterType { get; }
        /// <summary>Plain sets of values hold it too.</summary>
        bool IsBase { get; }
        float GetFloat(IBattleParameter parameter);
        int GetInt(IBattleParameter parameter);
    }

    public interface IGetter<out T> : IGetter
    {
        T GetDefaultValue();
        T GetValue(IBattleParameter parameter);
    }

    /// <summary>
    /// The constructor sets one of the two delegates and leaves the other null; IsBase tells which.
    /// </summary>
    public sealed class Getter<T> : IGetter<T> where T : struct, IBinaryInteger<T>
    {
        readonly Func<IBattleParameter, T>? _baseGetter;
        readonly Func<IBattleFinalParameter, T>? _finalGetter;
        readonly T _defValue;

        /// <summary>
        /// _defValue stays 0 here. GetValue does not fall back on it for such a getter, but the
        /// holder still rounds towards it.
        /// </summary>
        public Getter(BattleParameterType type, Func<IBattleParameter, T> baseGetter) => (ParameterType, _baseGetter) = (type, baseGetter);

        public Getter(BattleParameterType type, T defValue, Func<IBattleFinalParameter, T> finalGetter) =>
            (ParameterType, _defValue, _finalGetter) = (type, defValue, finalGetter);

        public BattleParameterType ParameterType { get; }
        public bool IsBase => _baseGetter != null;
        public T GetDefaultValue() => _defValue;
        /// <summary>
        /// A float holds whole numbers exactly up to 16,777,216; larger ones may come out slightly
        /// rounded.
        /// </summary>
        public float GetFloat(IBattleParameter parameter) => float.CreateTruncating(GetValue(parameter));
        /// <summary>
        /// Keeps the low 32 bits instead of throwing, so a uint above 2,147,483,647 turns negative.
        /// </summary>
        public int GetInt(IBattleParameter parameter) => int.CreateTruncating(GetValue(parameter));

        /// <summary>
        /// A base getter reads any set, and from a BattleFinalParameter it gets the buffed number.
        /// For the others the set is tested first: a final one answers itself, a plain one gives
        /// the default, so UltGaugeRate reads 100. The ! holds because a missing _baseGetter means
        /// that the second constructor ran.
        /// </summary>
        public T GetValue(IBattleParameter parameter) =>
            _baseGetter != null ? _baseGetter(parameter)
            : parameter is IBattleFinalParameter final ? _finalGetter!(final)
            : _defValue;
    }
}
