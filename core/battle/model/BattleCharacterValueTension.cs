namespace Kelm.Scene.Battle.Model;

/// <summary>The mood of a King. It moves with the battle and changes attack and speed.</summary>
public sealed class BattleCharacterValueTension(Tension initTension, BattleCharacterStateToggle tyrantMode)
{
    static readonly float[] TensionBuffValueForAttack = [0.8f, 0.9f, 1, 1.1f, 1.2f];
    static readonly float[] TensionBuffValueForSpeed = [0.9f, 1, 1, 1, 1.1f];
    static readonly BattleParameterType[] TensionBuffTarget = [BattleParameterType.PhysicAttack, BattleParameterType.MagicAttack, BattleParameterType.Speed];

    readonly ReactiveValue<int> _value = new((int)initTension);

    /// <summary>Off for the guardian and for common enemies: their tension neither moves nor counts.</summary>
    public bool IsEnable { get; internal set; }

    /// <summary>A tyrant's tension counts as the highest and doesn't move.</summary>
    public bool IsFixed => tyrantMode.Value;

    public ReadOnlyReactiveValue<int> Value => _value;

    /// <summary>The parameters that the tension has just changed.</summary>
    public Observable<BattleParameterType[]> OnNeedsRecalculate =>
        _value.Changes.Select(_ => TensionBuffTarget).Merge(tyrantMode.Changes.Select(_ => TensionBuffTarget));

    /// <summary>The frame of the last rise, also when the tension was at its limit.</summary>
    public uint LastUpFrameCount { get; private set; }
    public uint LastDownFrameCount { get; private set; }

    public float CalculateParameterBuff(BattleParameterType parameterType, float value)
    {
        if (!IsEnable || !TensionBuffTarget.AsSpan().Contains(parameterType)) return value;
        var rates = parameterType == BattleParameterType.Speed ? TensionBuffValueForSpeed : TensionBuffValueForAttack;
        return value * rates[IsFixed ? BattleConstants.MaxTension : _value.Value];
    }

    public void TensionAdd(int addValue)
    {
        if (!IsEnable || IsFixed) return;
        if (addValue > 0) LastUpFrameCount = (uint)Time.Frame;
        else if (addValue < 0) LastDownFrameCount = (uint)Time.Frame;
        _value.Set(Math.Clamp(_value.Value + addValue, 0, BattleConstants.MaxTension));
    }

    internal void SetInitValue(Tension tension)
    {
        if (IsEnable) _value.Set(Math.Clamp((int)tension, 0, BattleConstants.MaxTension));
    }
}
