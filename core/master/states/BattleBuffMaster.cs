#nullable disable

/// <summary>One kind of buff or debuff, and how its values change a parameter.</summary>
[Master]
public sealed partial class BattleBuffMaster(uint Id, BattleParameterType TargetType, int CalcOrder, uint ValueCalcType, uint DuplicateCalcType,
    int MinValue, int MaxValue, float ValueMultiplier)
{
    public enum ValueCalcTypeEnum { Add = 1, Mul = 2, Div = 3 }
    public enum DuplicateCalcTypeEnum { Sum = 1, Individual = 2, Max = 3 }

    public float CalculateSingle(float before, int rawValue)
    {
        // The lower bound comes last: it wins when the bounds cross.
        var value = MathF.Max(MathF.Min(rawValue * ValueMultiplier, MaxValue), MinValue);
        return (ValueCalcTypeEnum)ValueCalcType switch
        {
            ValueCalcTypeEnum.Add => before + value,
            ValueCalcTypeEnum.Mul => (value + 100) * before / 100,
            ValueCalcTypeEnum.Div => before * 100 / MathF.Max(value + 100, 100),
            _ => 0,
        };
    }

    /// <summary>Applies all values that a character holds of this buff.</summary>
    public float Calculate(float before, IEnumerable<int> values)
    {
        switch ((DuplicateCalcTypeEnum)DuplicateCalcType)
        {
            case DuplicateCalcTypeEnum.Sum:
                return CalculateSingle(before, values.Aggregate(0, (sum, value) => unchecked(sum + value)));
            case DuplicateCalcTypeEnum.Individual:
                return values.Aggregate(before, CalculateSingle);
            case DuplicateCalcTypeEnum.Max:
                var max = values.Aggregate(int.MinValue, Math.Max);
                return CalculateSingle(before, max == int.MinValue ? 0 : max);
            default:
                Log.Error($"Error DuplicateCalcType:{DuplicateCalcType}");
                return 0;
        }
    }
}
