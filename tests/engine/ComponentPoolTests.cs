/*
 * Rents, returns and destroys copies of a switched-off template to pin down the order in which a
 * ComponentPool reuses them and which ones it drops.
 */
namespace Tests;

public class ComponentPoolTests
{
    [Fact]
    public void The_longest_idle_comes_first_and_too_many_idle_ones_go()
    {
        GameLoop.Start();
        var template = new SceneObject("Spark", ui: true).AddComponent<Image>();
        template.Object.IsOn = false;
        using var pool = new ComponentPool<Image>(template);

        var (a, b, c) = (pool.Rent(), pool.Rent(), pool.Rent());
        Assert.True(a.IsActive);
        // Returned as b, a, c, so b has been idle longest and comes first. Then a is destroyed
        // while idle, and the pool must skip it and give c.
        foreach (var spark in (Image[])[b, a, c]) pool.Return(spark);
        Assert.False(a.IsActive);
        Assert.Same(b, pool.Rent());
        a.Object.Destroy();
        Assert.Same(c, pool.Rent());

        pool.Return(b);
        pool.Return(c);
        pool.StartShrinkTimer(TimeSpan.FromSeconds(1), keptShare: 0.2f, keptAtLeast: 1);
        // Eleven steps make 1.1 seconds, just past the interval. Of the idle two, b was returned
        // first and goes, while keptAtLeast saves c.
        for (var i = 0; i < 11; i++) GameLoop.Step(0.1f);
        Assert.Null(b.OrNull());
        Assert.NotNull(c.OrNull());

        pool.Dispose();
        Assert.Null(c.OrNull());
        Assert.Throws<ObjectDisposedException>(pool.Rent);
    }
}
