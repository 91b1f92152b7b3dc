/*
 * Passes the main values before and after a change to their value views, where colour and arrow
 * are worked out. The total isn't summed here.
 */
namespace Kelm.Parameter.UIParts;

/// <summary>The six main values of a character and their sum. A panel may leave some out.</summary>
public sealed class StatusView : Component
{
    /// <summary>
    /// A view that is null is skipped.
    /// </summary>
    readonly StatusValueView? _hp, _atk, _def, _mAtk, _mDef, _spd, _total;

    public void UpdateView(IBattleParameter parameter) => UpdateView(parameter, parameter);

    public void UpdateView(IBattleParameter before, IBattleParameter after)
    {
        _hp?.UpdateView(before.MaxHp, after.MaxHp);
        _atk?.UpdateView(before.PhysicAttack, after.PhysicAttack);
        _def?.UpdateView(before.PhysicDefense, after.PhysicDefense);
        _mAtk?.UpdateView(before.MagicAttack, after.MagicAttack);
        _mDef?.UpdateView(before.MagicDefense, after.MagicDefense);
        _spd?.UpdateView(before.Speed, after.Speed);
    }

    public void UpdateTotalView(uint value) => UpdateTotalView(value, value);
    /// <summary>
    /// UpdateView leaves the total as it is, so the caller hands in the sum separately.
    /// </summary>
    public void UpdateTotalView(uint before, uint after) => _total?.UpdateView(before, after);
}
