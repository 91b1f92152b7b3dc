/*
 * Checks two timers on a game loop stepped by hand: a countdown that can be stopped and begun
 * again, and a timer running towards a date. GameLoop.Start comes before a timer is made, and Pass
 * then moves time in steps of one second, so the expected remainder can be counted out.
 * Completions are counted through subscriptions to OnComplete.
 */
using Kelm.Core.Utils;

namespace Tests;

public class TimerTests
{
    static void Pass(int seconds)
    {
        for (var i = 0; i < seconds; i++)
            GameLoop.Step(1);
    }

    [Fact]
    public void A_countdown_pauses_and_begins_anew()
    {
        GameLoop.Start();
        using var timer = new CountdownTimer(3, autoStart: true);
        var completed = 0;
        timer.OnComplete.Subscribe(_ => completed++);
        Pass(2);
        timer.Stop();
        // These five seconds fall while the timer is stopped, so 3 − 2 = 1 remains.
        Pass(5);
        Assert.Equal((1, 0), (timer.RemainSeconds.Value, completed));
        timer.Start();
        Pass(5);
        Assert.Equal((0, 1, false), (timer.RemainSeconds.Value, completed, timer.IsRunning));
        timer.Restart();
        Pass(1);
        Assert.Equal((2, true), (timer.RemainSeconds.Value, timer.IsRunning));
    }

    [Fact]
    public void A_due_date_follows_the_servers_clock_and_is_looked_at_on_return()
    {
        GameLoop.Start();
        var due = new DateTime(2034, 4, 1);
        using var clock = new TestClock(due.AddSeconds(-10));
        using var timer = new DueDateTimer(due);
        var completed = 0;
        timer.OnComplete.Subscribe(_ => completed++);
        Assert.Equal(10, timer.RemainSeconds.Value);

        clock.Set(due.AddSeconds(-7));
        Pass(1);
        Assert.Equal(7, timer.RemainSeconds.Value);

        clock.Set(due.AddSeconds(5));
        // The date has passed, but completion waits for the return and the steps after it.
        GameLoop.Paused.OnNext(true);
        Assert.Equal(0, completed);
        GameLoop.Paused.OnNext(false);
        Pass(3);
        Assert.Equal((0, 1), (timer.RemainSeconds.Value, completed));
    }

    [Fact]
    public void A_date_already_past_is_due_at_once()
    {
        GameLoop.Start();
        using var timer = new DueDateTimer(0);
        var again = 0;
        timer.OnComplete.Subscribe(_ => again++);
        Pass(3);
        Assert.Equal((0, 0), (timer.RemainSeconds.Value, again));
    }
}
