/*
 * Checks how a buff applies a list of values to a parameter, and how a state is matched with
 * classifications. Buffs are built directly, while states look up their definition in a table, so
 * MasterRows must load both first.
 */
using static BattleBuffMaster.DuplicateCalcTypeEnum;
using static BattleBuffMaster.ValueCalcTypeEnum;

namespace Tests.Master;

public class BuffTests
{
    /// <summary>
    /// Mul reads values as percent. With 20 and 30, Sum gives 50 × 1.5 = 75, Individual 50 × 1.2 ×
    /// 1.3 = 78 and Max 50 × 1.3 = 65. Values are bound to -100 and 100, so 500 adds 100. The sum
    /// may wrap before that: int.MaxValue + 1 becomes the lowest int, is bound to -100 and gives
    /// -99. No values leave the parameter as it is, and an unknown enum value gives 0.
    /// </summary>
    [Theory]
    [InlineData(Mul, Sum, 50, 75, 20, 30), InlineData(Mul, Individual, 50, 78, 20, 30), InlineData(Mul, Max, 50, 65, 20, 30)]
    [InlineData(Mul, Sum, 50, 0, -200)]
    [InlineData(Div, Sum, 100, 80, 25), InlineData(Div, Sum, 100, 100, -50)]
    [InlineData(Add, Sum, 1, 101, 500), InlineData(Add, Sum, 1, -99, int.MaxValue, 1)]
    [InlineData(Add, Max, 1, 1), InlineData(Add, Max, 1, 1, int.MinValue), InlineData(Add, Individual, 1, 1)]
    [InlineData((BattleBuffMaster.ValueCalcTypeEnum)9, Sum, 50, 0, 20), InlineData(Add, (BattleBuffMaster.DuplicateCalcTypeEnum)9, 50, 0, 20)]
    public void ValuesChangeAParameter(BattleBuffMaster.ValueCalcTypeEnum how, BattleBuffMaster.DuplicateCalcTypeEnum together,
        float before, float after, params int[] values)
    {
        var buff = new BattleBuffMaster(1, BattleParameterType.Speed, 0, (uint)how, (uint)together, MinValue: -100, MaxValue: 100, ValueMultiplier: 1);
        Assert.Equal(after, buff.Calculate(before, values), 3);
    }

    /// <summary>
    /// 7 × -0.5 = -3.5 keeps its fraction. Where the bounds cross, as with 10 and 5, the minimum
    /// wins and 7 becomes 10.
    /// </summary>
    [Theory]
    [InlineData(10, 5, 1f, 7, 10)]
    [InlineData(-100, 100, -0.5f, 7, -3.5f)]
    public void AValueIsScaledAndThenBound(int min, int max, float multiplier, int value, float applied) =>
        Assert.Equal(applied, new BattleBuffMaster(1, 0, 0, (uint)Add, (uint)Sum, min, max, multiplier).CalculateSingle(0, value));

    [Fact]
    public void AStateBelongsToTheClassificationsOfItsDefinition()
    {
        // State 1 has the classifications 7 and 8, state 2 a definition whose list is null, and
        // state 3 no definition that is loaded. One match is enough, here 8; whatever is missing
        // means false and doesn't throw.
        MasterRows.Load(new BattleStateDefinitionMaster(5, "", "", "", [7, 8]), new BattleStateDefinitionMaster(6, "", "", "", null),
            MasterRows.Row<BattleStateMaster>(new { Id = 1, __DefinitionId__ = 5 }), MasterRows.Row<BattleStateMaster>(new { Id = 2, __DefinitionId__ = 6 }),
            MasterRows.Row<BattleStateMaster>(new { Id = 3 }));

        Assert.Equal([true, false, false], BattleStateMaster.Table.All.Select(state => state.HasTargetClassification([1, 8])));
        Assert.False(BattleStateMaster.Get(1).HasTargetClassification([1]));
        Assert.False(BattleStateMaster.Get(1).HasTargetClassification(null));
    }
}
