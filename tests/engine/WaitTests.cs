/*
 * Checks when awaiting code goes on, relative to the frames of the loop, and how tasks are joined,
 * raced and forgotten. Each test starts the loop, sets waiters going with Forget or Subscribe, and
 * then steps the loop by hand, so that what they record can be compared without real time passing.
 */
namespace Tests;

/// <summary>The loop starts inside each test: between constructor and test xunit puts a context of its own in place.</summary>
public class WaitTests
{
    [Fact]
    public void Cancelling_runs_the_waiters_clean_up_before_it_returns()
    {
        GameLoop.Start();
        var cleaned = false;
        using var source = new CancellationTokenSource();
        Waiting().Forget();
        GameLoop.Step(0.1f);
        // The finally block has to run inside this call, as no further step is made that could
        // resume the waiter.
        source.Cancel();
        Assert.True(cleaned);

        async Task Waiting()
        {
            try { await Wait.Delay(10_000, source.Token); }
            finally { cleaned = true; }
        }
    }

    [Fact]
    public void A_frame_wait_goes_on_in_the_next_frame_and_a_delay_when_its_time_is_summed()
    {
        GameLoop.Start();
        List<int> frames = [];
        Frame().Forget();
        Delay().Forget();
        // Sixty frames make up the 1000 milliseconds. The ten more show that nothing is added
        // later.
        for (var i = 0; i < 70; i++) GameLoop.Step(1 / 60f);
        Assert.Equal([1, 2, 60], frames);

        async Task Frame()
        {
            await Wait.NextFrame();
            frames.Add(Time.Frame);
            await Wait.NextFrame(CancellationToken.None);
            frames.Add(Time.Frame);
        }

        async Task Delay()
        {
            await Wait.Delay(1000);
            frames.Add(Time.Frame);
        }
    }

    [Fact]
    public void The_points_of_a_frame_come_in_order()
    {
        GameLoop.Start();
        List<string> order = [];
        Observable.EveryUpdate().Take(1).Subscribe(_ => order.Add("stream"));
        Walk().Forget();
        // One step carries Walk through three waits, since each of them is met at a later point of
        // the same frame.
        GameLoop.Step(0.1f);
        Assert.Equal(["stream", "update", "after late", "end"], order);

        async Task Walk()
        {
            await Wait.NextFrame();
            order.Add("update");
            await Wait.AfterLateUpdate();
            order.Add("after late");
            await Wait.EndOfFrame();
            order.Add("end");
        }
    }

    [Fact]
    public void A_join_fails_with_the_first_failure_and_a_race_prefers_the_first_listed()
    {
        GameLoop.Start();
        var never = new TaskCompletionSource();
        var failing = new TaskCompletionSource();
        // The join fails although its first task never ends, so it can't be waiting for the
        // others.
        var all = Wait.All(never.Task, failing.Task);
        failing.SetException(new InvalidOperationException("mine"));
        Assert.Equal("mine", all.Exception!.InnerException!.Message);

        Assert.True(Wait.All().IsCompletedSuccessfully);
        // Gives the index of the winner. Task 0 never ends, and of the two already finished the
        // one listed first wins.
        Assert.Equal(1, Wait.First(never.Task, Task.CompletedTask, Task.CompletedTask).Result);
    }

    [Fact]
    public void The_failure_of_a_forgotten_task_is_heard_at_once()
    {
        GameLoop.Start();
        var heard = "";
        Forgotten.Failed += e => heard = e.Message;
        Task.FromException(new InvalidOperationException("mine")).Forget();
        // A cancelled task isn't reported as a failure, so "mine" stays the last thing heard.
        Task.FromCanceled(new CancellationToken(true)).Forget();
        Assert.Equal("mine", heard);
    }

    [Fact]
    public void Timers_count_unscaled_time()
    {
        GameLoop.Start();
        Time.Scale = 0;
        var ticks = 0;
        using var _ = Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => ticks++);
        // 180 frames are three seconds, which tick three times although the scale of 0 stops
        // scaled time.
        for (var i = 0; i < 180; i++) GameLoop.Step(1 / 60f);
        Assert.Equal(3, ticks);
    }
}
