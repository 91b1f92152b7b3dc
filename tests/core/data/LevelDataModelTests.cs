/*
 * Checks the level gauge against a small table of cumulative experience, up to the highest level,
 * where there is no next threshold.
 */
using Model.Level;

namespace Tests.Data;

public class LevelDataModelTests
{
    static readonly uint[] s_needs = [0, 100, 250]; // levels 1 to 3

    /// <summary>
    /// With 40 owned and 100 added the total is 140, which passes the thresholds 0 and 100, so the
    /// level is 2 and the gauge holds 140 - 100 = 40 of 250 - 100 = 150.
    /// </summary>
    static LevelDataModel Model(uint exp, int levels = 3) => new(
        new() { Level = 1, Exp = exp },
        level => s_needs[(int)level - 1],
        total => (uint)s_needs.Take(levels).Count(need => need <= total),
        () => (uint)levels);

    [Theory]
    [InlineData(40, 0, 1, 40, 100)]
    [InlineData(40, 100, 2, 40, 150)]
    [InlineData(40, 900, 3, 150, 150)] // the highest level shows the last one's gauge, filled
    public void The_gauge_shows_the_level_that_the_experience_reaches(uint exp, uint add, uint level, uint current, uint next)
    {
        var gauge = Model(exp).GetGaugeDataModel(add);
        Assert.Equal((level, current, next), (gauge.Level, gauge.CurrentExp, gauge.NextExp));
        Assert.Equal((float)current / next, gauge.ExpRate);
    }

    [Fact]
    public void A_single_level_is_full() => Assert.Equal(1, Model(40, levels: 1).GetGaugeDataModel(0).ExpRate);

    [Fact]
    public void A_model_without_data_says_so() => Assert.False(default(LevelDataModel).IsValid);
}
