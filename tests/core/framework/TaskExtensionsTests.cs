/*
 * Checks WhenAll on a sequence of tasks and a subscription whose handler is asynchronous. A
 * TaskCompletionSource holds the work open, so the test decides when it goes on.
 */
using Vintrel.Extensions;

namespace Tests.Framework;

public class TaskExtensionsTests
{
    [Fact]
    public async Task Results_come_in_the_order_of_the_tasks()
    {
        var first = new TaskCompletionSource<int>();
        // The second task is already done when the first still waits, yet its result must come
        // second.
        var both = new[] { first.Task, Task.FromResult(2) }.WhenAll();
        Assert.False(both.IsCompleted);
        first.SetResult(1);
        var results = await both;
        Assert.Equal([1, 2], results);
        Assert.True(new List<Task>().WhenAll().IsCompletedSuccessfully);
    }

    [Fact]
    public void A_subscriber_may_be_a_task()
    {
        GameLoop.Start();
        var values = new Subject<int>();
        var gate = new TaskCompletionSource();
        var started = new List<int>();
        using (values.Subscribe(async x => { started.Add(x); await gate.Task; started.Add(-x); }))
        {
            values.OnNext(1);
            // The handler for 1 still waits at the gate, but 2 starts at once: handlers overlap
            // and don't queue.
            values.OnNext(2);
        }
        values.OnNext(3);
        Assert.Equal([1, 2], started);
        // The end of the subscription keeps 3 out but doesn't cancel the two waiting handlers.
        // Their order of finishing is left open, hence the sorting.
        gate.SetResult();
        GameLoop.Step(0);
        Assert.Equal([-2, -1, 1, 2], started.Order());
    }
}
