using Vintrel.Extensions;

namespace Tests.Framework;

public class CollectionExtensionsTests
{
    static readonly (string Name, int Key)[] s_items = [("a", 3), ("b", 5), ("c", 5), ("d", 3)];

    [Fact]
    public void The_first_of_several_extremes_wins()
    {
        Assert.Equal("b", EnumerableExtensions.MaxBy(s_items, x => x.Key).Name);
        Assert.Equal("a", EnumerableExtensions.MinBy(s_items, x => x.Key).Name);
        Assert.Equal(0, EnumerableExtensions.MaxBy(Array.Empty<int>(), x => x));
    }

    [Fact]
    public void Search_sum_and_text()
    {
        int[] numbers = [4, 7, 7];
        Assert.Equal(1, numbers.FirstIndexOf(x => x == 7));
        Assert.Equal(-1, numbers.FirstIndexOf(x => x == 9));
        Assert.Equal("4,7,7", numbers.Join());
        Assert.Equal("ids=[4, 7, 7]", numbers.Dump("ids="));
        Assert.Equal(1u, new[] { uint.MaxValue, 2u }.Sum());
    }

    [Fact]
    public void Pairs_end_with_the_shorter_sequence()
    {
        var pairs = new List<string>();
        new[] { "+1", "+10", "max" }.ZipExecute(new[] { 1, 10 }, (text, step) => pairs.Add(text + step));
        Assert.Equal(["+11", "+1010"], pairs);
    }

    [Fact]
    public void Lists_as_queue_and_stack()
    {
        List<int> list = [1, 2, 3, 4];
        Assert.Equal((1, 4), (list.Dequeue(), list.Pop()));
        Assert.Equal((2, 3, 2), (list.ElementAtClamped(-3), list.ElementAtClamped(99), list.Count));
        var (first, second) = list;
        Assert.Equal((2, 3), (first, second));
    }

    [Fact]
    public void Shuffling_keeps_every_element_and_reaches_every_order()
    {
        Dice.Seed(1);
        var orders = new HashSet<string>();
        for (var i = 0; i < 200; i++)
        {
            List<int> list = [1, 2, 3];
            list.Shuffle();
            orders.Add(list.Join());
        }
        Assert.Equal(["1,2,3", "1,3,2", "2,1,3", "2,3,1", "3,1,2", "3,2,1"], orders.Order());
    }
}
