/*
 * Checks how battle parameters are added, scaled and turned into a plain record, above all with
 * missing operands and numbers beyond the range of uint. The operands are static and shared, and
 * Sum may hand back one of them itself, so no test may change a result.
 */
using Model.Battle;

namespace Tests.Master;

public class CompositeBattleParameterTests
{
    static readonly CompositeBattleParameter s_one = new() { MaxHp = uint.MaxValue, ResistBlack = 1 };
    static readonly CompositeBattleParameter s_two = new() { MaxHp = 2, ResistBlack = 3 };
    static readonly BattleParameter s_record = new() { MaxHp = 7, Speed = 8 };

    [Fact]
    public void SumSkipsWhatIsMissingAndKeepsASingleOperand()
    {
        Assert.Null(CompositeBattleParameter.Sum());
        Assert.Null(CompositeBattleParameter.Sum(null, null));
        Assert.Same(s_one, CompositeBattleParameter.Sum(null, s_one, null));
        Assert.Same(s_one, s_one + null);
        // A plain record is no composite, so even as the single operand it is copied into a new
        // one.
        Assert.Equal((7u, 8u), CompositeBattleParameter.Sum(s_record) is var copy ? (copy.MaxHp, copy.Speed) : default);
        // Addition wraps and doesn't throw: uint.MaxValue + 2 gives 1.
        Assert.Equal((1u, 4u), s_one + s_two is var sum ? (sum.MaxHp, sum.ResistBlack) : default);
    }

    /// <summary>
    /// Halves go to the even number: 2.5 gives 2 and 3.5 gives 4. The product is a float, which
    /// can't hold 16777217, so even a multiplier of 1 loses one. It also turns uint.MaxValue into
    /// 2^32, which no longer fits and throws, as -1 does.
    /// </summary>
    [Theory]
    [InlineData(100u, 0.3f, 30u)]
    [InlineData(12345u, 0.3f, 3704u)]
    [InlineData(5u, 0.5f, 2u)]
    [InlineData(7u, 0.5f, 4u)]
    [InlineData(16777217u, 1f, 16777216u)]
    [InlineData(0u, -1f, 0u)]
    [InlineData(1u, -1f, null)]
    [InlineData(uint.MaxValue, 1f, null)]
    public void ScalingRoundsToEvenAndRefusesWhatDoesNotFit(uint value, float multiplier, uint? expected)
    {
        uint Scaled() => (new CompositeBattleParameter { MagicDefense = value } * multiplier).MagicDefense;
        if (expected is { } fits) Assert.Equal(fits, Scaled());
        else Assert.Throws<OverflowException>(() => Scaled());
    }

    [Fact]
    public void ARecordOfNothingHoldsZeros()
    {
        // The null goes through the conversion to BattleParameter, which gives a record of zeros
        // and not null.
        BattleParameter record = (CompositeBattleParameter)null!;
        Assert.Equal(0u, record.MaxHp);
    }
}
