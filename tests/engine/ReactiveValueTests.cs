/*
 * Pins down what subscribers of a ReactiveValue hear, and in which order, when values are
 * assigned, repeated or disposed of, also from within a notification.
 */
namespace Tests;

public class ReactiveValueTests
{
    [Fact]
    public void Everybody_ends_on_the_newest_value_when_one_assigns_inside_its_notification()
    {
        var value = new ReactiveValue<int>(0);
        List<int> first = [], last = [];
        value.Subscribe(first.Add);
        value.Subscribe(v => { if (v == 1) value.Set(2); });
        value.Subscribe(last.Add);

        // The second subscriber answers 1 by setting 2, which reaches everybody at once. The
        // interrupted round must then not deliver its outdated 1 to the last subscriber, who would
        // end on the wrong value.
        value.Set(1);

        Assert.Equal([0, 1, 2], first);
        Assert.Equal([0, 2], last);
    }

    [Fact]
    public void A_subscriber_that_joins_during_a_notification_hears_the_value_once()
    {
        var value = new ReactiveValue<string>("a");
        List<string> late = [];
        // Subscribing hands over the current value immediately, so the round still in progress
        // must not bring the same value to the newcomer again.
        value.Changes.Take(1).Subscribe(_ => value.Subscribe(late.Add));
        value.Set("b");
        Assert.Equal(["b"], late);
    }

    [Fact]
    public void An_equal_value_is_silent_unless_sent_again()
    {
        var value = new ReactiveValue<int>(5);
        var heard = 0;
        value.Changes.Subscribe(_ => heard++);
        value.Set(5);
        Assert.Equal(0, heard);
        value.Resend();
        Assert.Equal(1, heard);
    }

    [Fact]
    public void A_subscribers_failure_reaches_whoever_assigned()
    {
        var value = new ReactiveValue<int>(0);
        // The exception has to come through the operators and out of Set unchanged and unwrapped.
        value.Changes.Where(v => v > 0).Select(v => v * 2).Subscribe(_ => throw new InvalidOperationException("mine"));
        Assert.Equal("mine", Assert.Throws<InvalidOperationException>(() => value.Set(1)).Message);

        var subject = new Subject<int>();
        subject.Subscribe(_ => throw new InvalidOperationException("mine"));
        Assert.Equal("mine", Assert.Throws<InvalidOperationException>(() => subject.OnNext(1)).Message);
    }

    [Fact]
    public void After_disposal_the_last_value_can_be_read_and_nothing_is_heard()
    {
        var value = new ReactiveValue<int>(3);
        var ended = false;
        value.Subscribe(_ => { }, _ => ended = true);
        value.Dispose();
        // Ignored without an exception. A subscriber who comes later is still given the last
        // value, 3.
        value.Set(4);
        Assert.True(ended);
        Assert.Equal(3, value.Value);
        var seen = 0;
        value.Subscribe(v => seen = v);
        Assert.Equal(3, seen);
    }
}
