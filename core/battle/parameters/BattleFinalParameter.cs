/*
 * Gives a character's values after buffs and tension, calculated on first read and then kept. A
 * property asks its cell in _holder, and the cell calls back into CalcCurrentParameter when it has
 * no kept number. The three subscriptions of the constructor are what drops kept numbers, so a
 * change that raises none of those events goes unseen in values already read. They live as long as
 * the disposable that the caller passes in.
 */
using Vintrel.Helpers;

namespace Kelm.Battle.Parameter;

/// <summary>The values of a character as they are now: its own, changed by its buffs, then by its tension.</summary>
public sealed class BattleFinalParameter : IBattleFinalParameter
{
    readonly IBattleParameter _baseParameter;
    readonly BattleCharacterStatusModel _status;
    readonly BattleFinalParameterHolder _holder;

    public BattleFinalParameter(uint level, IBattleParameter baseParameter, BattleCharacterStatusModel status, CompositeDisposable disposable)
    {
        Level = level;
        _baseParameter = baseParameter;
        _status = status;
        // Stands after the fields above because the cells call back into this object. Here they
        // just store the reference and calculate nothing.
        _holder = new(this);

        // Drops the one value the buff acts on. It is calculated anew at the next read, so several
        // updates between two reads cost one calculation.
        status.OnUpdateBuffState.Subscribe(update => _holder.ClearCache(update.State.TargetType)).AddTo(disposable);
        status.Tension.OnNeedsRecalculate.Subscribe(types => Array.ForEach(types, _holder.ClearCache)).AddTo(disposable);
        status.FixBuffStateValue.OnUpdated.Subscribe(_ => ClearBuffed()).AddTo(disposable);
    }

    public uint Level { get; }
    public uint MaxHp => _holder.MaxHp.GetValue();
    public uint PhysicAttack => _holder.PhysicAttack.GetValue();
    public uint PhysicDefense => _holder.PhysicDefense.GetValue();
    public uint MagicAttack => _holder.MagicAttack.GetValue();
    public uint MagicDefense => _holder.MagicDefense.GetValue();
    public uint Speed => _holder.Speed.GetValue();
    public uint ResistRed => _holder.ResistRed.GetValue();
    public uint ResistBlue => _holder.ResistBlue.GetValue();
    public uint ResistYellow => _holder.ResistYellow.GetValue();
    public uint ResistGreen => _holder.ResistGreen.GetValue();
    public uint ResistWhite => _holder.ResistWhite.GetValue();
    public uint ResistBlack => _holder.ResistBlack.GetValue();
    public int CriticalRateBonus => _holder.CriticalRateBonus.GetValue();
    public int CriticalDamageBonus => _holder.CriticalDamageBonus.GetValue();
    public int HitRateBonus => _holder.HitRateBonus.GetValue();
    public uint DefCoefAttributeRed => _holder.DefCoefAttributeRed.GetValue();
    public uint DefCoefAttributeBlue => _holder.DefCoefAttributeBlue.GetValue();
    public uint DefCoefAttributeYellow => _holder.DefCoefAttributeYellow.GetValue();
    public uint DefCoefAttributeGreen => _holder.DefCoefAttributeGreen.GetValue();
    public uint DefCoefAttributeWhite => _holder.DefCoefAttributeWhite.GetValue();
    public uint DefCoefAttributeBlack => _holder.DefCoefAttributeBlack.GetValue();
    public uint DefCoefForPhysic => _holder.DefCoefForPhysic.GetValue();
    public uint DefCoefForMagic => _holder.DefCoefForMagic.GetValue();
    public uint TargetDefCoef => _holder.TargetDefCoef.GetValue();
    public int ReceiveDamageOffset => _holder.ReceiveDamageOffset.GetValue();
    public int GiveDamageOffset => _holder.GiveDamageOffset.GetValue();
    public int ReceiveDamageCoef => _holder.ReceiveDamageCoef.GetValue();
    public int GiveDamageCoef => _holder.GiveDamageCoef.GetValue();
    public int ReceiveRecoverHpOffset => _holder.ReceiveRecoverHpOffset.GetValue();
    public int GiveRecoverHpOffset => _holder.GiveRecoverHpOffset.GetValue();
    public int ReceiveRecoverHpCoef => _holder.ReceiveRecoverHpCoef.GetValue();
    public int GiveRecoverHpCoef => _holder.GiveRecoverHpCoef.GetValue();
    public uint ActiveGaugeRate => _holder.ActiveGaugeRate.GetValue();
    public uint UltGaugeRate => _holder.UltGaugeRate.GetValue();

    /// <summary>The values without buffs and tension.</summary>
    public IBattleParameter GetBaseParameter() => _baseParameter;

    /// <summary>
    /// Starts from the base value, or from the getter's default where the base set lacks it. The
    /// result is an unrounded float: nothing is rounded between the steps here, the holder does
    /// that once at the end.
    /// </summary>
    public float CalcCurrentParameter(BattleParameterGetter.IGetter getter)
    {
        var value = getter.GetFloat(_baseParameter);
        // Buffs of one master go into Calculate together, and the groups run by CalcOrder, each on
        // the result of the one before; equal orders keep the order of the list. ToFixedBuffValue
        // multiplies before its whole-number division: a value of 30 with a sum of 25 becomes 30 +
        // 750 / 100 = 37.
        if (_status.GetBuffList(getter.ParameterType) is { Count: > 0 } buffs)
            foreach (var sameBuff in buffs.Where(static buff => buff.IsActive)
                .GroupBy(static buff => buff.BuffMaster).OrderBy(static group => group.Key.CalcOrder))
                value = sameBuff.Key.Calculate(value, sameBuff.Select(ToFixedBuffValue));
        // Tension acts on the buffed value, so it must come last; it is also asked when there are
        // no buffs.
        return _status.Tension.CalculateParameterBuff(getter.ParameterType, value);
    }

    /// <summary>Some states make other states stronger or weaker.</summary>
    int ToFixedBuffValue(BattleCharacterStatusModel.BuffState buff) =>
        buff.Value + buff.Value * _status.FixBuffStateValue.CalcSumValue(buff.StateMaster) / 100;

    void ClearBuffed()
    {
        // The fix values enter the calculation through buffs alone, so a value with no buff in its
        // list is still right and stays kept.
        foreach (var type in EnumHelper.GetValues<BattleParameterType>())
            if (_status.GetBuffList(type) is { Count: > 0 }) _holder.ClearCache(type);
    }
}
