/*
 * Checks pools of three kinds: lists rented from a static pool, objects handed out in the order
 * they were made, and clones of a component. The list pool outlives a test, so the tests use
 * different element types and cannot meet each other's lists.
 */
using Kelm.Core.Utility;

namespace Tests.Architecture;

public class PoolTests
{
    [Fact]
    public void A_returned_list_comes_back_empty()
    {
        using var outer = PooledList.Rent<string>(out var first);
        var inner = PooledList.Rent<string>(out var second);
        Assert.NotSame(first, second);
        second.Add("a");
        inner.Dispose();
        // A rental may be given back once only; a second return would let two renters share one
        // list.
        Assert.Throws<InvalidOperationException>(inner.Dispose);

        using var again = PooledList.Rent<string>(out var third);
        Assert.Same(second, third);
        Assert.Empty(third);
    }

    [Fact]
    public void A_list_filled_after_its_return_is_noticed()
    {
        PooledList.Rent<Guid>(out var list).Dispose();
        // The list is written to after its return, and the next renter of that type finds this
        // out.
        list.Add(default);
        Assert.Throws<InvalidOperationException>(() => PooledList.Rent<Guid>(out _));
    }

    [Fact]
    public void The_same_objects_come_in_the_same_order()
    {
        var made = 0;
        var returned = new List<int>();
        var pool = new OrderedPool<int>(() => ++made, onReturn: returned.Add);
        Assert.Equal([1, 2], [pool.Get(), pool.Get()]);
        pool.ReturnAll();
        Assert.Equal(1, pool.Get());
        Assert.Equal([1], pool.GetActiveObjects());
        pool.ReturnAll();
        // Each ReturnAll reports both objects, although only 1 was out the second time.
        Assert.Equal([1, 2, 1, 2], returned);
        Assert.Equal([1, 2], pool.GetAllObjects());
    }

    class Row : Component;

    [Fact]
    public void Clones_stand_beside_their_template()
    {
        var list = new SceneObject("list");
        // The template is switched off; a clone is switched on when taken and off when returned,
        // and stands next to the template under the same parent.
        var template = new SceneObject("row", list.Transform) { IsOn = false }.AddComponent<Row>();
        var pool = new OrderedComponentPool<Row>(template);
        var first = pool.Get();
        Assert.True(first.Object.IsOn);
        Assert.Equal([template.Transform, first.Transform], list.Transform.Children);
        pool.ReturnAll();
        Assert.False(first.Object.IsOn);
        Assert.Same(first, pool.Get());
        list.Destroy();
    }
}
