/*
 * Checks weighted picks and shuffling with the shared Dice, seeded at the start of each test so
 * that its draws repeat.
 */
using Framework.Utility;
using Kelm.Extensions;

namespace Tests.Architecture;

public class RandomTests
{
    [Fact]
    public void A_weighted_pick_follows_the_weights()
    {
        Dice.Seed(3);
        (string, uint)[] lots = [("never", 0), ("often", 3), ("seldom", 1), ("never", 0)];
        var picks = Enumerable.Range(0, 4000).Select(_ => lots.RandomWithWeight()!).CountBy(x => x).ToDictionary();
        Assert.Equal(["often", "seldom"], picks.Keys.Order());
        // Weights 3 and 1 give "often" three quarters of 4000 picks, so 3000, with 150 allowed
        // either way.
        Assert.InRange(picks["often"], 2850, 3150);
    }

    [Fact]
    public void Without_weights_every_item_has_a_chance()
    {
        Dice.Seed(3);
        (string, uint)[] lots = [("a", 0), ("b", 0)];
        // When all weights are 0 they are ignored instead of leaving nothing to pick; only an
        // empty array gives null.
        Assert.Equal(["a", "b"], Enumerable.Range(0, 50).Select(_ => lots.RandomWithWeight()).Distinct().Order());
        Assert.Null(Array.Empty<(string, uint)>().RandomWithWeight());
    }

    [Fact]
    public void A_shuffle_does_not_move_the_draws_that_follow()
    {
        Dice.Seed(3);
        var expected = Dice.Next(0, 1000000);
        // Seeding alike must give the same draw even with a shuffle in between, so RandomSort may
        // take nothing from Dice.
        Dice.Seed(3);
        Assert.Equal([1, 2, 3], Enumerable.Range(1, 3).RandomSort().Order());
        Assert.Equal(expected, Dice.Next(0, 1000000));
    }
}
