/*
 * Checks values that hold as long as their scopes live: ScopedData shows one of them,
 * TimeScaleController multiplies them, and UsingCounter counts its users. The time scale belongs
 * to the whole process, so its test must end with both scopes disposed.
 */
using Framework.Utility;
using Kelm.Core.Utils;

namespace Tests.Architecture;

public class ScopeTests
{
    [Fact]
    public void The_newest_living_scope_wins()
    {
        var data = new ScopedData<string?>();
        var seen = new List<string?>();
        // Subscribing reports the current value at once, hence the leading null.
        data.Current.Subscribe(seen.Add);
        var a = data.CreateScope("a");
        var b = data.CreateScope("b");
        var c = data.CreateScope("c");
        // b is not the newest, so its end is not reported; when c goes, the value falls back to a,
        // and the second Dispose of c adds nothing.
        b.Dispose();
        c.Dispose();
        c.Dispose();
        a.Dispose();
        Assert.Equal([null, "a", "b", "c", "a", null], seen);
    }

    [Fact]
    public void With_a_comparison_the_greatest_wins()
    {
        var data = new ScopedData<int>(static (x, y) => x.CompareTo(y));
        data.CreateScope(5);
        var nine = data.CreateScope(9);
        data.CreateScope(7);
        // 9 wins although 7 is newer; once it is gone, 7 beats 5.
        Assert.Equal(9, data.Current.Value);
        nine.Dispose();
        Assert.Equal(7, data.Current.Value);
    }

    [Fact]
    public void Time_runs_at_the_product_of_all_scopes()
    {
        var half = TimeScaleController.CreateScope(0.5f);
        using (TimeScaleController.CreateScope(2))
        {
            Assert.Equal(1, Time.Scale);
            // A living scope can change its value: 0.5 x 2 gave 1, and now 0.25 x 2 gives 0.5.
            half.Property.Set(0.25f);
            Assert.Equal(0.5f, Time.Scale);
        }
        Assert.Equal(0.25f, Time.Scale);
        half.Dispose();
        Assert.Equal((1, 1), (Time.Scale, TimeScaleController.TimeScale));
    }

    [Fact]
    public void A_user_leaves_only_once()
    {
        var counter = new UsingCounter();
        var first = counter.Increment();
        counter.Increment();
        first.Dispose();
        // Were this counted again, the second user would be lost and the count would be 0.
        first.Dispose();
        Assert.Equal(1, counter.Count);
    }
}
