using Vintrel.Input;

namespace Tests;

public class InputBlockTests
{
    readonly EnableCounter _counter = new();
    readonly List<string> _heard = [];

    public InputBlockTests()
    {
        _counter.OnEnabled.Subscribe(_ => _heard.Add("on"));
        _counter.OnDisabled.Subscribe(_ => _heard.Add("off"));
    }

    [Fact]
    public void It_is_on_while_anybody_holds_it()
    {
        _counter.Disable();
        var hold = _counter.EnableWithUsing();
        Assert.Same(hold, _counter.EnableWithUsing());
        hold.Dispose();
        Assert.True(_counter.Enabled);
        hold.Dispose();
        _counter.Enable();
        _counter.Disable(5);
        Assert.Equal(["on", "off", "on", "off"], _heard);
    }

    [Fact]
    public void A_lift_cancels_only_the_holds_of_its_moment()
    {
        _counter.TempDisableWithUsing().Dispose(); // nothing to lift
        _counter.Enable();
        _counter.Enable();
        var lift = _counter.TempDisableWithUsing();
        Assert.False(_counter.Enabled);
        _counter.Enable();
        Assert.True(_counter.Enabled);
        lift.Dispose();
        Assert.Equal(["on", "off", "on"], _heard);

        var forgotten = _counter.TempDisableWithUsing();
        _counter.ForceDisable();
        _counter.Enable();
        forgotten.Dispose();
        Assert.True(_counter.Enabled);
    }
}
