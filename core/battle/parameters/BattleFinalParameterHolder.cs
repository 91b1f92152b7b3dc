/*
 * Holds one lazy cell for each battle value. The constructor pairs a getter with a rounding rule
 * and enters the cell in _values under its type. GetValue calculates through the parent's
 * CalcCurrentParameter, rounds and keeps the result until ClearCache finds the cell by type and
 * marks it as stale. A new value needs a field and a line here, a getter in BattleParameterGetter
 * and a property on the parent.
 */
namespace Kelm.Battle.Parameter;

/// <summary>Keeps the final values of a character until something changes them.</summary>
public sealed class BattleFinalParameterHolder
{
    /// <summary>
    /// The same cells as in the fields below: the fields serve typed reads, this table serves
    /// clearing by type.
    /// </summary>
    readonly BattleParameterTypeDictionary<IValueHolder> _values = new();

    public readonly ValueHolder<uint> MaxHp, PhysicAttack, PhysicDefense, MagicAttack, MagicDefense, Speed;
    public readonly ValueHolder<uint> ResistRed, ResistBlue, ResistYellow, ResistGreen, ResistWhite, ResistBlack;
    public readonly ValueHolder<int> HitRateBonus, CriticalRateBonus, CriticalDamageBonus;
    public readonly ValueHolder<uint> ActiveGaugeRate, UltGaugeRate;
    public readonly ValueHolder<uint> DefCoefAttributeRed, DefCoefAttributeBlue, DefCoefAttributeYellow;
    public readonly ValueHolder<uint> DefCoefAttributeGreen, DefCoefAttributeWhite, DefCoefAttributeBlack;
    public readonly ValueHolder<uint> DefCoefForPhysic, DefCoefForMagic, TargetDefCoef;
    public readonly ValueHolder<int> ReceiveDamageOffset, GiveDamageOffset, ReceiveDamageCoef, GiveDamageCoef;
    public readonly ValueHolder<int> ReceiveRecoverHpOffset, GiveRecoverHpOffset, ReceiveRecoverHpCoef, GiveRecoverHpCoef;

    public BattleFinalParameterHolder(BattleFinalParameter parent)
    {
        // The number type of the getter decides: uint goes through Unsigned, int through Signed.
        // Unsigned stops at 0 and at the largest uint instead of wrapping round, so a value pushed
        // down to -5 reads 0.
        MaxHp = Unsigned(BattleParameterGetter.MaxHp);
        PhysicAttack = Unsigned(BattleParameterGetter.PhysicAttack);
        PhysicDefense = Unsigned(BattleParameterGetter.PhysicDefense);
        MagicAttack = Unsigned(BattleParameterGetter.MagicAttack);
        MagicDefense = Unsigned(BattleParameterGetter.MagicDefense);
        Speed = Unsigned(BattleParameterGetter.Speed);
        ResistRed = Unsigned(BattleParameterGetter.ResistRed);
        ResistBlue = Unsigned(BattleParameterGetter.ResistBlue);
        ResistYellow = Unsigned(BattleParameterGetter.ResistYellow);
        ResistGreen = Unsigned(BattleParameterGetter.ResistGreen);
        ResistWhite = Unsigned(BattleParameterGetter.ResistWhite);
        ResistBlack = Unsigned(BattleParameterGetter.ResistBlack);
        HitRateBonus = Signed(BattleParameterGetter.HitRateBonus);
        CriticalRateBonus = Signed(BattleParameterGetter.CriticalRateBonus);
        CriticalDamageBonus = Signed(BattleParameterGetter.CriticalDamageBonus);
        ActiveGaugeRate = Unsigned(BattleParameterGetter.ActiveGaugeRate);
        UltGaugeRate = Unsigned(BattleParameterGetter.UltGaugeRate);
        DefCoefAttributeRed = Unsigned(BattleParameterGetter.DefCoefAttributeRed);
        DefCoefAttributeBlue = Unsigned(BattleParameterGetter.DefCoefAttributeBlue);
        DefCoefAttributeYellow = Unsigned(BattleParameterGetter.DefCoefAttributeYellow);
        DefCoefAttributeGreen = Unsigned(BattleParameterGetter.DefCoefAttributeGreen);
        DefCoefAttributeWhite = Unsigned(BattleParameterGetter.DefCoefAttributeWhite);
        DefCoefAttributeBlack = Unsigned(BattleParameterGetter.DefCoefAttributeBlack);
        DefCoefForPhysic = Unsigned(BattleParameterGetter.DefCoefForPhysic);
        DefCoefForMagic = Unsigned(BattleParameterGetter.DefCoefForMagic);
        TargetDefCoef = Unsigned(BattleParameterGetter.TargetDefCoef);
        ReceiveDamageOffset = Signed(BattleParameterGetter.ReceiveDamageOffset);
        GiveDamageOffset = Signed(BattleParameterGetter.GiveDamageOffset);
        ReceiveDamageCoef = Signed(BattleParameterGetter.ReceiveDamageCoef);
        GiveDamageCoef = Signed(BattleParameterGetter.GiveDamageCoef);
        ReceiveRecoverHpOffset = Signed(BattleParameterGetter.ReceiveRecoverHpOffset);
        GiveRecoverHpOffset = Signed(BattleParameterGetter.GiveRecoverHpOffset);
        ReceiveRecoverHpCoef = Signed(BattleParameterGetter.ReceiveRecoverHpCoef);
        GiveRecoverHpCoef = Signed(BattleParameterGetter.GiveRecoverHpCoef);

        // Rounded towards the default: a coefficient of 149.9 reads 149, one of 50.5 reads 51.
        ValueHolder<uint> Unsigned(BattleParameterGetter.IGetter<uint> accessor) =>
            Hold(accessor, static (value, def) => value <= 0 ? 0 : uint.CreateSaturating(def + (long)(value - def)));
        // No floor at 0 here. With a default of 0, -12.7 reads -12; with a default of 100, 89.5
        // gives 100 + (int)(-10.5) = 90.
        ValueHolder<int> Signed(BattleParameterGetter.IGetter<int> accessor) =>
            Hold(accessor, static (value, def) => def + (int)(value - def));

        ValueHolder<T> Hold<T>(BattleParameterGetter.IGetter<T> accessor, Func<float, T, T> resultConvertor)
        {
            var holder = new ValueHolder<T>(parent, accessor, resultConvertor);
            // Getters must differ in type: a second one of the same type would take the place of
            // the first, whose cell could then no longer be cleared.
            _values[accessor.ParameterType] = holder;
            return holder;
        }
    }

    /// <summary>
    /// Calculates nothing itself. A type for which the table gives null is passed over.
    /// </summary>
    public void ClearCache(BattleParameterType type) => _values[type]?.Clear();

    /// <summary>
    /// Lets cells of uint and of int stand in one table, since clearing needs no number type.
    /// </summary>
    public interface IValueHolder
    {
        void Clear();
    }

    public sealed class ValueHolder<T>(BattleFinalParameter parent, BattleParameterGetter.IGetter<T> accessor, Func<float, T, T> resultConvertor) : IValueHolder
    {
        T _value = default!;
        /// <summary>
        /// A flag of its own, because 0 is a valid result and cannot stand for an empty cell.
        /// </summary>
        bool _hasValue;

        public T GetValue()
        {
            if (_hasValue) return _value;
            // Runs before the flag is set: if the calculation throws, the cell stays empty and the
            // next read tries again. The default goes along as the number to round towards.
            _value = resultConvertor(parent.CalcCurrentParameter(accessor), accessor.GetDefaultValue());
            _hasValue = true;
            return _value;
        }

        /// <summary>
        /// The old number stays in _value but is not given out again.
        /// </summary>
        public void Clear() => _hasValue = false;
    }
}
