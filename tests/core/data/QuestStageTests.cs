/*
 * Checks that stage ids compare by value when they serve as dictionary keys, and how a stage
 * decides on automatic battles and remaining plays.
 */
namespace Tests.Data;

public class QuestStageTests
{
    [Fact]
    public void A_stage_is_found_by_type_and_id()
    {
        var stages = new Dictionary<QuestStageId, string> { [new() { Type = QuestStageType.Main, Id = 12 }] = "main" };
        Assert.Equal("main", stages[new() { Type = QuestStageType.Main, Id = 12 }]);
        Assert.False(stages.ContainsKey(new() { Type = QuestStageType.Area, Id = 12 }));
        Assert.Equal("(Main, 12)", stages.Keys.Single().ToString());
    }

    /// <summary>
    /// Null stars refuse the automatic battle, while an empty array allows it, because no star in
    /// it is missing.
    /// </summary>
    [Theory]
    [InlineData(null, false)]
    [InlineData(new bool[0], true)]
    [InlineData(new[] { true, true }, true)]
    [InlineData(new[] { true, false }, false)]
    public void Automatic_battles_need_every_star(bool[]? stars, bool can) =>
        Assert.Equal(can, new QuestStageData { ClearStars = stars }.CanAutoBattle());

    /// <summary>
    /// A limit of 0 does not restrict, so the stage can be played even though 0 plays remain.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(3, 0, false)]
    [InlineData(3, 1, true)]
    public void Plays_remain(uint limit, uint remain, bool some) =>
        Assert.Equal(some, new QuestStageData { TimesLimit = limit, TimesRemain = remain }.IsPlayTimesRemains());
}
