/*
 * Adds and scales the twelve battle values by running one function over pairs of them. Create, +
 * and * all go through Combine, and Sum folds its sources with +. A null operand of + stands for
 * no contribution, so the other operand comes back, and null plus null stays null. Results are new
 * objects except where + can return an operand as it is.
 */
#nullable disable
using Model.Battle;

namespace Kelm.MasterData.Extensions;

/// <summary>Battle values that are added up and scaled. An operation may hand back one of its operands, so the values never change.</summary>
public sealed class CompositeBattleParameter : IBattleParameter
{
    public uint MaxHp { get; init; }
    public uint PhysicAttack { get; init; }
    public uint PhysicDefense { get; init; }
    public uint MagicAttack { get; init; }
    public uint MagicDefense { get; init; }
    public uint Speed { get; init; }
    public uint ResistRed { get; init; }
    public uint ResistBlue { get; init; }
    public uint ResistYellow { get; init; }
    public uint ResistGreen { get; init; }
    public uint ResistWhite { get; init; }
    public uint ResistBlack { get; init; }

    public static CompositeBattleParameter Create(IBattleParameter param) => param == null ? new() : Combine(param, param, (value, _) => value);

    /// <summary>
    /// The fold starts from null, so an empty list, or one holding only nulls, gives null and not a
    /// row of zeros.
    /// </summary>
    public static CompositeBattleParameter Sum(params IBattleParameter[] parameters) =>
        parameters.Aggregate((CompositeBattleParameter)null, (sum, param) => sum + param);

    /// <summary>
    /// The null test on b comes first, so two nulls give null. Sums wrap around: 4294967295 + 1
    /// becomes 0.
    /// </summary>
    public static CompositeBattleParameter operator +(CompositeBattleParameter a, IBattleParameter b) => (a, b) switch
    {
        (_, null) => a,
        (null, _) => b as CompositeBattleParameter ?? Create(b),
        _ => Combine(a, b, (x, y) => unchecked(x + y)),
    };

    /// <exception cref="OverflowException">A product does not fit.</exception>
    public static CompositeBattleParameter operator *(CompositeBattleParameter p, float multiplier) =>
        p == null ? null : Combine(p, p, (value, _) => Convert.ToUInt32((double)(value * multiplier)));

    public static implicit operator BattleParameter(CompositeBattleParameter param) => BattleParameter.Create(param);

    /// <summary>
    /// Neither operand may be null here. Single-operand callers pass the same object twice and
    /// ignore the second value. A value left out of this list would stay 0 in every combined
    /// result.
    /// </summary>
    static CompositeBattleParameter Combine(IBattleParameter a, IBattleParameter b, Func<uint, uint, uint> combine) => new()
    {
        MaxHp = combine(a.MaxHp, b.MaxHp),
        PhysicAttack = combine(a.PhysicAttack, b.PhysicAttack),
        PhysicDefense = combine(a.PhysicDefense, b.PhysicDefense),
        MagicAttack = combine(a.MagicAttack, b.MagicAttack),
        MagicDefense = combine(a.MagicDefense, b.MagicDefense),
        Speed = combine(a.Speed, b.Speed),
        ResistRed = combine(a.ResistRed, b.ResistRed),
        ResistBlue = combine(a.ResistBlue, b.ResistBlue),
        ResistYellow = combine(a.ResistYellow, b.ResistYellow),
        ResistGreen = combine(a.ResistGreen, b.ResistGreen),
        ResistWhite = combine(a.ResistWhite, b.ResistWhite),
        ResistBlack = combine(a.ResistBlack, b.ResistBlack),
    };
}
