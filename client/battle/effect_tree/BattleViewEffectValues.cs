/*
 * Supplies the numbers that steps request through BattleViewEffectValue.Calculate as they play, so
 * that a distance is measured from where the effect stands then.
 */
namespace Kelm.Scene.Battle.Animation.EffectTree;

public sealed class BattleViewEffectValueSolid : IBattleViewEffectValueCalculator
{
    readonly float _value;

    public float GetValue(BattleEffectOptions options) => _value;
}

public sealed class BattleViewEffectValueSum : IBattleViewEffectValueCalculator
{
    readonly IBattleViewEffectValueCalculator?[] _values = [];

    /// <summary>
    /// Empty entries add 0, and so does an empty list.
    /// </summary>
    public float GetValue(BattleEffectOptions options) => _values.Sum(v => v?.GetValue(options) ?? 0);
}

/// <summary>So that a ribbon reaches exactly to its target.</summary>
public sealed class BattleViewEffectValueToTargetDistance : IBattleViewEffectValueCalculator
{
    readonly IBattleViewEffectTargetPosition? _target;
    readonly float _distanceCoef = 1;

    /// <summary>
    /// The coefficient turns distance into scale: 500 apart with 0.01 gives 5.
    /// </summary>
    public float GetValue(BattleEffectOptions options) =>
        _target == null ? 0 : Vector3.Distance(options.EffectView.Transform.LocalPosition, _target.CalcTargetLocalPosition(options)) * _distanceCoef;
}
